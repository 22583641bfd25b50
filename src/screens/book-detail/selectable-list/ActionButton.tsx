/*
 * Draws one row with the optional wish button, the cart button and the order buttons, under a
 * hairline. It holds no state: the caller decides whether the bar is visible, which buttons it has
 * and what a press does. An empty `buttons` array also disables the cart and wish buttons, so the
 * caller can block the whole bar with that one value.
 */
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { HAIRLINE } from '#/ui/layout/hairline';
import { SELECTABE_ACTION_BUTTON_HEIGHT } from '#/ui/layout/product-list-sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { VizeDezoz } from '#/ui/theme/colours';
import { ActionButtonChildren } from '../purchase-bar/ActionButtonChildren';
import { ActionButtonWrapper } from '../purchase-bar/ActionButtonWrapper';
import { CartButton } from '../purchase-bar/CartButton';
import { useActionButtonWrapper } from '../purchase-bar/useActionButtonWrapper';
import { WishButton } from '../purchase-bar/WishButton';

interface Props extends Pick<ComponentProps<typeof ActionButtonChildren>, 'buttons'> {
  isVisible: boolean;
  isWishButtonVisible: boolean;
  onPressCart(): void;
  onPressWish(): void;
}

/** Bar that orders the selected episodes or adds them to the cart or the wish list. */
export function ActionButton({ buttons, isVisible, isWishButtonVisible, onPressCart, onPressWish }: Props) {
  // Stays above the early return because hooks must run in the same order whether the bar is
  // hidden or shown.
  const { marginBottom } = useActionButtonWrapper(useWindowInfo().isCompactLayout);
  if (!isVisible) return null;
  // The same element is used on both sides of the icon buttons, so the gaps stay equal: 10 wide
  // with the wish button, 7 without it.
  const space = <EmptyBlock width={isWishButtonVisible ? 10 : 7} />;
  return (
    <ActionButtonWrapper marginBottom={marginBottom}>
      <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} />
      <View testID="selectionBar" style={styles.row}>
        {space}
        {isWishButtonVisible && <WishButton disabled={buttons.length === 0} onPress={onPressWish} />}
        <CartButton disabled={buttons.length === 0} onPress={onPressCart} />
        {space}
        <ActionButtonChildren buttons={buttons} height={SELECTABE_ACTION_BUTTON_HEIGHT} />
      </View>
    </ActionButtonWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: 8 },
});
