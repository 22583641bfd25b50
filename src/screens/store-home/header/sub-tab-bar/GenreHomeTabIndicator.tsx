import { PixelRatio, StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { isIos } from '#/bridges/platform';
import { Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { VizeDezoz } from '#/ui/theme/colours';
import { blendPages } from '../../pager/page-row';
import { BUBBLE_HEIGHT, placeBubble } from './bubble';

/** Rounds to whole pixels. Android draws with a rounded density. */
function toPixel(length: number): number {
  const density = PixelRatio.get();
  return Math.round(length * density) / (isIos() ? density : Math.round(density));
}

interface Props {
  swipePosition: SharedValue<number>;
  /** Widths of the labels' texts. */
  widths: readonly number[];
}

/** Bubble that slides between the labels. It animates only transforms, never the layout. */
export function GenreHomeTabIndicator({ swipePosition, widths }: Props) {
  const { left, middle, right, stretch } = placeBubble(widths, toPixel);
  const leftPlace = useAnimatedStyle(() => ({ transform: [{ translateX: blendPages(left, swipePosition.get()) }] }));
  const middlePlace = useAnimatedStyle(() => ({
    transform: [{ translateX: blendPages(middle, swipePosition.get()) }, { scaleX: blendPages(stretch, swipePosition.get()) }],
  }));
  const rightPlace = useAnimatedStyle(() => ({ transform: [{ translateX: blendPages(right, swipePosition.get()) }] }));
  return (
    <>
      <Animated.View testID="subTabBubble" style={[styles.piece, leftPlace]}>
        <ThemedImage asset={Images.buttonBubbleLeft} themeColor={VizeDezoz.blue} />
        <ThemedImage asset={Images.buttonBubbleRight} themeColor={VizeDezoz.blue} />
      </Animated.View>
      <Animated.View style={[styles.piece, middlePlace]}>
        <ThemedImage asset={Images.buttonBubbleMiddle} themeColor={VizeDezoz.blue} />
      </Animated.View>
      <Animated.View style={[styles.piece, rightPlace]}>
        <ThemedImage asset={Images.buttonBubbleRight} themeColor={VizeDezoz.blue} />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  piece: { position: 'absolute', left: 0, height: BUBBLE_HEIGHT, flexDirection: 'row' },
});
