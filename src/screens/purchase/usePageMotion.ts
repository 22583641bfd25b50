import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useWindowInfo } from '#/context/WindowInfo';
import { useBackKey } from '#/hooks/useBackKey';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';

const MOTION = { duration: 100 };

/** Fades in the backdrop. The back key slides the page out of the window before it calls `leave`. */
export function usePageMotion(leave: () => void) {
  const { height } = useWindowInfo();
  const opacity = useSharedValue(0);
  const slide = useSharedValue(0);
  const isFocused = useSafeIsFocused();

  useEffect(() => opacity.set(withTiming(1, MOTION)), [opacity]);
  useBackKey(() => {
    // A link may have opened a screen above the checkout.
    if (isFocused) slide.set(withTiming(1, MOTION, () => scheduleOnRN(leave)));
    return isFocused;
  });

  return {
    backdropStyle: useAnimatedStyle(() => ({ opacity: opacity.get() })),
    pageStyle: useAnimatedStyle(() => ({ transform: [{ translateY: slide.get() * height }] })),
  };
}
