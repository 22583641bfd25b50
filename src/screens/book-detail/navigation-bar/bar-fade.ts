import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { getHeaderHeight } from '../header/header-sizes';
import { useContentsHomeScreenSize } from '../useContentsHomeScreenSize';

/** Top inset assumed in a window without a status bar. */
const LEAST_INSET = 20;

/** Fades in the bar's background and title as the header's picture scrolls away. */
export function useBarFade(listScrollAnimation: SharedValue<number>) {
  const { top } = useSafeAreaInsets();
  const [width] = useContentsHomeScreenSize();
  const end = getHeaderHeight(width) - TOOLBAR_HEIGHT;
  const start = end - (top || LEAST_INSET);
  return useAnimatedStyle(() => ({ opacity: interpolate(listScrollAnimation.get(), [start, end], [0, 1], 'clamp') }));
}

export type BarFade = ReturnType<typeof useBarFade>;
