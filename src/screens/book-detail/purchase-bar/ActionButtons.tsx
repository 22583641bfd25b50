/*
 * Puts the wish and cart toggles and the purchase buttons in a bar that can be moved vertically
 * through a shared value. The toggles are left out if the prices rule them out or the book turns
 * out to be owned. While loading, the button area gets an empty list and so shows its skeleton.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { HAIRLINE } from '#/ui/layout/hairline';
import { CONTENTS_HOME_ACTION_BUTTON_HEIGHT } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { VizeDezoz } from '#/ui/theme/colours';
import type { BookPageProps } from '../page-props';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';
import { ActionButtonChildren } from './ActionButtonChildren';
import { ActionButtonWrapper } from './ActionButtonWrapper';
import { CartButton } from './CartButton';
import { useActionButtonWrapper } from './useActionButtonWrapper';
import { WishButton } from './WishButton';

interface Props extends Pick<BookPageProps, 'buttons' | 'isInCart' | 'isInWish' | 'onPressCart' | 'onPressWish'> {
  /** Whether the book's prices allow the cart and the wish list. */
  hasToggles: boolean;
  isLoading?: boolean;
  translateY: SharedValue<number>;
}

/**
 * In dark mode the line keeps its height but can't be seen.
 */
const LINE_COLOR = { light: VizeDezoz.grey300.light, dark: 'transparent' };

/** The bar at the bottom of an e-book's page. */
export function ActionButtons({ buttons, hasToggles, isLoading = false, translateY, ...props }: Props) {
  // With a bottom inset of 34 the space below the buttons is 42 at full width and 56 in the split
  // layout. Without an inset it is 16 in both.
  const { marginBottom } = useActionButtonWrapper(!useIsSplitLayout());
  // The shared value is read inside the animated style, so the bar moves without a React render.
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: translateY.get() }] }));

  // After a purchase the cart and wish buttons stay hidden while the page is open.
  const [areTogglesShown, setAreTogglesShown] = useState(hasToggles);
  // Setting state during render makes React render again before it shows the toggles. The check of
  // areTogglesShown ends the loop, and nothing sets the state back to true.
  if (areTogglesShown && buttons.some(({ buttonType }) => buttonType === 'ownership')) setAreTogglesShown(false);

  // The animated view covers its whole parent, so box-none is needed to let touches outside the
  // bar through to the page.
  return (
    <Animated.View testID="purchaseBar" pointerEvents="box-none" style={[StyleSheet.absoluteFill, place]}>
      <ActionButtonWrapper marginBottom={marginBottom}>
        <BottomLine height={HAIRLINE} themeColor={LINE_COLOR} />
        <View style={styles.row}>
          {areTogglesShown ? (
            <View style={styles.toggles}>
              <WishButton disabled={buttons.length === 0} isActive={props.isInWish} onPress={props.onPressWish} />
              <CartButton disabled={buttons.length === 0} isActive={props.isInCart} onPress={props.onPressCart} />
            </View>
          ) : (
            <View style={styles.noToggles} />
          )}
          <ActionButtonChildren buttons={isLoading ? [] : buttons} height={CONTENTS_HOME_ACTION_BUTTON_HEIGHT} />
        </View>
      </ActionButtonWrapper>
    </Animated.View>
  );
}

/**
 * Without toggles, a spacer of 16 matches the margin to the right of the buttons.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: 8 },
  toggles: { flexDirection: 'row', paddingHorizontal: 10 },
  noToggles: { width: 16 },
});
