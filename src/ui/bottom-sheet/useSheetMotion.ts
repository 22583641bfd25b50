import { useEffect, useRef } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useVisit } from '#/store/late-answers';
import type { AnimationOptions } from './animation-options';
import { ScreenState, type StateHeights } from './sheet-gestures';

/**
 * Returns the sheet's animated values, `moveTo` and `fadeOut`. Both functions call `onEnd` even if another animation
 * replaces theirs, but not after the sheet has unmounted: that would close whichever screen is in front.
 */
export function useSheetMotion(heights: StateHeights, initialState: ScreenState, options: AnimationOptions) {
  const raised = useSharedValue(0);
  const backdropOpacity = useSharedValue(0);
  const sheetOpacity = useSharedValue(0);
  const visit = useVisit();

  /** The state that the sheet is in, or moves to. */
  const target = useRef(initialState);

  const fade = { duration: options.backdropOpacityDuration, easing: options.backdropOpacityEasing };
  const getMove = (state: ScreenState) => ({
    duration: options.bottomSheetAnimationDuration[state],
    easing: state === ScreenState.NONE ? options.bottomSheetCloseEasing : options.bottomSheetOpenEasing,
  });

  const open = useStableCallback(() => {
    sheetOpacity.set(withTiming(1, fade));
    backdropOpacity.set(withTiming(options.backdropOpacity, fade));
    raised.set(withTiming(heights[target.current], getMove(target.current)));
  });
  const halfHeight = heights[ScreenState.HALF];
  const fullHeight = heights[ScreenState.FULL];
  // The effect runs again when the window changes, which gives the sheet other heights.
  useEffect(() => open(), [halfHeight, fullHeight, open]);

  const moveTo = (state: ScreenState, onEnd: (state: ScreenState) => void) => {
    const isShown = visit.follow();
    const tell = () => {
      if (isShown()) onEnd(state);
    };
    target.current = state;
    raised.set(withTiming(heights[state], getMove(state), () => scheduleOnRN(tell)));
  };

  const fadeOut = (onEnd: () => void) => {
    const isShown = visit.follow();
    const tell = () => {
      if (isShown()) onEnd();
    };
    sheetOpacity.set(withTiming(0, fade));
    backdropOpacity.set(withTiming(0, fade, () => scheduleOnRN(tell)));
  };

  return { raised, backdropOpacity, sheetOpacity, moveTo, fadeOut };
}
