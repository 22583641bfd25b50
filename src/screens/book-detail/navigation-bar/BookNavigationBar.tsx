/*
 * Draws the bar as layers over the scrolling page: a background, a centred title and a row of
 * buttons. One scroll value drives them all: it yields a single fade style, which is handed down
 * to every part that changes, and it also goes to the status bar component. Scrolling therefore
 * changes opacity without new props, and the memo wrapper skips renders as long as the parent
 * passes identical props.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { NavigationBarBackButton, NavigationBarTitle } from '#/ui/screen/NavigationBar';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';
import { useBarFade } from './bar-fade';
import { InterestButton } from './InterestButton';
import { ShareButton } from './ShareButton';
import { StatusBar } from './StatusBar';
import type { InterestProps } from './useHeaderAnimation';

interface Props extends InterestProps {
  /** Whether the follow status is still loading. */
  isLoading: boolean;
  /**
   * When true, the interest button is left out, while the share button stays.
   */
  isSet: boolean;
  listScrollAnimation: SharedValue<number>;
  /**
   * While this is empty, as it is by default, neither the interest button nor the share button is
   * rendered.
   */
  title?: string;
  onPressShare(): void;
}

/** Transparent over the header's picture. As that scrolls away, the bar gets a background and the book's title. */
export const BookNavigationBar = memo(function BookNavigationBar({
  isLoading,
  isSet,
  listScrollAnimation,
  title = '',
  onPressShare,
  ...interest
}: Props) {
  const { left, right, top } = useSafeAreaInsets();
  const fade = useBarFade(listScrollAnimation);
  // The box-none containers let touches between the buttons reach the page below. The second back
  // button is only a coloured copy that fades in over the white one. It ignores touches, so the
  // white one underneath handles the press at any opacity.
  return (
    <View pointerEvents="box-none" style={[styles.bar, { height: NAVBAR_HEIGHT + top }]}>
      <StatusBar listScrollAnimation={listScrollAnimation} />
      <Animated.View pointerEvents="none" style={[styles.background, { left, right }, fade]}>
        <ThemedView themeColor={VizeDezoz.bgBase} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <View pointerEvents="box-none" style={[styles.controls, { marginTop: top }]}>
        <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, fade]}>
          <NavigationBarTitle title={title} titleStyle={styles.title} />
        </Animated.View>
        <View style={styles.back}>
          <NavigationBarBackButton themeColor={VizeDezoz.white} />
          <Animated.View aria-hidden pointerEvents="none" style={[styles.overlay, fade]}>
            <NavigationBarBackButton themeColor={VizeDezoz.fillPrimary} />
          </Animated.View>
        </View>
        {title !== '' && !isLoading && (
          <>
            {!isSet && <InterestButton {...interest} fade={fade} />}
            <ShareButton fade={fade} onPressShare={onPressShare} />
          </>
        )}
      </View>
    </View>
  );
});

/**
 * The automatic margin after the back button pushes the other buttons to the right end of the row.
 * The title is laid over the whole row and takes no space in it.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, width: '100%', zIndex: Position.NavigationBar },
  background: { position: 'absolute', top: 0, bottom: 0 },
  controls: { flexDirection: 'row', height: NAVBAR_HEIGHT, alignItems: 'center' },
  title: { paddingHorizontal: 124 },
  back: { marginRight: 'auto' },
  overlay: { position: 'absolute' },
});
