import { useEffect, useRef } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { AnimationOptions } from './animation-options';
import { ScreenState, type StateHeights } from './sheet-gestures';

/**
 * The sheet's animated values, and its moves and fades. Both tell when they have ended, also when something else took
 * their place, but never a sheet that has gone: it would close whatever is on the screen now.
 */
export function useSheetMotion(heights: StateHeights, initialState: ScreenState, options: AnimationOptions) {
  const raised = useSharedValue(0);
  const backdropOpacity = useSharedValue(0);
  const sheetOpacity = useSharedValue(0);
  const isMounted = useRef(true);

  const { backdropOpacityDuration, backdropOpacityEasing, bottomSheetAnimationDuration, bottomSheetOpenEasing } = options;
  const fade = { duration: backdropOpacityDuration, easing: backdropOpacityEasing };
  const openingHeight = heights[initialState];
  const openingDuration = bottomSheetAnimationDuration[initialState];

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  // Also when the window changes, which gives the sheet another height.
  useEffect(() => {
    const fadeIn = { duration: backdropOpacityDuration, easing: backdropOpacityEasing };
    sheetOpacity.set(withTiming(1, fadeIn));
    backdropOpacity.set(withTiming(options.backdropOpacity, fadeIn));
    raised.set(withTiming(openingHeight, { duration: openingDuration, easing: bottomSheetOpenEasing }));
  }, [
    raised,
    backdropOpacity,
    sheetOpacity,
    openingHeight,
    openingDuration,
    options.backdropOpacity,
    backdropOpacityDuration,
    backdropOpacityEasing,
    bottomSheetOpenEasing,
  ]);

  const moveTo = (state: ScreenState, onEnd: (state: ScreenState) => void) => {
    const tell = () => {
      if (isMounted.current) onEnd(state);
    };
    const easing = state === ScreenState.NONE ? options.bottomSheetCloseEasing : bottomSheetOpenEasing;
    raised.set(withTiming(heights[state], { duration: bottomSheetAnimationDuration[state], easing }, () => scheduleOnRN(tell)));
  };

  const fadeOut = (onEnd: () => void) => {
    const tell = () => {
      if (isMounted.current) onEnd();
    };
    sheetOpacity.set(withTiming(0, fade));
    backdropOpacity.set(withTiming(0, fade, () => scheduleOnRN(tell)));
  };

  return { raised, backdropOpacity, sheetOpacity, moveTo, fadeOut };
}
