import type { ViewStyle } from 'react-native';
import { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useContentsHomeScreenSize } from '../../useContentsHomeScreenSize';
import { getHeaderHeight, getInfoOverlap } from '../header-sizes';

const { CLAMP } = Extrapolation;

/** Progress at which the foreground starts to appear, from the right. */
const FOREGROUND_START = 0.07;
/** Progress at which the background is fully visible. */
const BACKGROUND_END = 0.9;

/** Height of the background, in column heights, when the list is pulled down by a whole column. */
const STRETCH = 1.4;
const LONGEST_PULL = 5000;

const shade = ['rgba(0, 0, 0, 0.2)', 'rgba(0, 0, 0, 0)'] as const;

/** Keeps the status bar and the buttons readable over the picture. */
export const useHeaderImageGradient = () => shade;

export function useLoadingStyle(loadingAnimation: SharedValue<number>) {
  return useAnimatedStyle(() => {
    const progress = loadingAnimation.get();
    return {
      opacity: interpolate(progress, [0, FOREGROUND_START, 1], [0, 0, 1]),
      transform: [{ translateX: interpolate(progress, [0, FOREGROUND_START, 1], [20, 20, 0]) }],
    };
  });
}

/** Scrolls the background half as fast as the page, and enlarges it while the list is pulled down. */
export function useBackgroundStyle(loadingAnimation: SharedValue<number>, listScrollAnimation: SharedValue<number>) {
  const [width, columnHeight] = useContentsHomeScreenSize();
  const height = getHeaderHeight(width);
  return useAnimatedStyle(() => {
    const offset = listScrollAnimation.get();
    return {
      position: 'absolute',
      width: '100%',
      height: '100%',
      opacity: interpolate(loadingAnimation.get(), [0, BACKGROUND_END, 1], [0, 1, 1]),
      transform: [
        { translateY: interpolate(offset, [-LONGEST_PULL, 0, height], [-LONGEST_PULL / 2, 0, height / 2], CLAMP) },
        { scale: interpolate(offset, [-columnHeight, 0], [(STRETCH * columnHeight) / height, 1], CLAMP) },
      ],
    };
  });
}

/** The shade stays at the top of the screen while the list is pulled down. */
export function useHeaderStyle(listScrollAnimation: SharedValue<number>) {
  const [, columnHeight] = useContentsHomeScreenSize();
  return useAnimatedStyle(() => ({
    position: 'absolute',
    top: 0,
    width: '100%',
    height: 110,
    transform: [{ translateY: interpolate(listScrollAnimation.get(), [-columnHeight, 0], [-columnHeight, 0], CLAMP) }],
  }));
}

/** The rounded top edge of the page's body, which rises over the picture. */
export function useHeaderImageOverlayStyle(): ViewStyle {
  const [width] = useContentsHomeScreenSize();
  const overlap = getInfoOverlap(width);
  return { position: 'absolute', left: 0, width: '100%', bottom: -overlap, height: 2 * overlap, borderRadius: 16 };
}
