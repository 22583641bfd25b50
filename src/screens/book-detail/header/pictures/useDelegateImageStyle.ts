import { Extrapolation, interpolate, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { useHeaderImageOverlayStyle } from './header-motion';

const { CLAMP } = Extrapolation;

/** How far, in header widths, both backgrounds stay behind the finger. */
const LAG = 0.3;

/** The layers of the header with two pages, which move at different speeds with the offset of its pager. */
export function useDelegateImageStyle() {
  const [width] = useContentsHomeScreenSize();
  const overlay = useHeaderImageOverlayStyle();
  const slidingAnimation = useSharedValue(0);

  const mainWrapperStyle = useAnimatedStyle(() => ({
    flexDirection: 'row',
    width: 2 * width,
    transform: [{ translateX: -slidingAnimation.get() }],
  }));
  /** Moves against the pager, so that the top edge of the page's body stays in place. */
  const infoTopStyle = useAnimatedStyle(() => ({ ...overlay, width, transform: [{ translateX: slidingAnimation.get() }] }));
  const bgImageWrapperStyle = useAnimatedStyle(() => ({
    flexDirection: 'row',
    transform: [{ translateX: interpolate(slidingAnimation.get(), [0, width], [0, -width], CLAMP) }],
  }));
  const delegateBgStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(slidingAnimation.get(), [-width, 0, width], [LAG * width, 0, LAG * width], CLAMP) }],
  }));
  const coverBgStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(slidingAnimation.get(), [0, width, 2 * width], [-LAG * width, 0, -LAG * width], CLAMP) }],
  }));
  // The fillers are visible only while the pager is pulled past one of its ends.
  const leftSideBgStyle = useAnimatedStyle(() => ({
    left: -width,
    transform: [{ translateX: interpolate(slidingAnimation.get(), [-width, 0], [width, 0], CLAMP) }],
  }));
  const rightSideBgStyle = useAnimatedStyle(() => ({
    right: 0,
    transform: [{ translateX: interpolate(slidingAnimation.get(), [width, 2 * width], [width, -0.1 * width], CLAMP) }],
  }));

  return {
    slidingAnimation,
    mainWrapperStyle,
    infoTopStyle,
    bgImageWrapperStyle,
    leftSideBgStyle,
    rightSideBgStyle,
    delegateBgStyle,
    coverBgStyle,
  };
}
