/*
 * Turns successive scroll offsets into a shared value that moves a bar out of view or back,
 * starting an animation only when the direction calls for a change.
 */
import { useRef } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { SUB_TAB_FILTER_HEIGHT } from '../kit/DetailTabText';

const HIDDEN = -(SUB_TAB_FILTER_HEIGHT + 2);
const DURATION = 500;

/** Slides the bar above a list out of view while the user scrolls down. */
export function useSlidingBar() {
  const translateY = useSharedValue(0);
  const latest = useRef({ isHidden: false, offset: 0 });

  const hide = (isHidden: boolean) => {
    if (latest.current.isHidden === isHidden) return;
    latest.current.isHidden = isHidden;
    translateY.set(withTiming(isHidden ? HIDDEN : 0, { duration: DURATION }));
  };
  return {
    followScroll(offset: number) {
      const moved = offset - latest.current.offset;
      latest.current.offset = offset;
      // A bounce from -30 to 0 moves downward, yet the bar stays because the offset isn't above 0.
      if (Math.abs(moved) > 1) hide(moved > 0 && offset > 0);
    },
    translateY,
  };
}
