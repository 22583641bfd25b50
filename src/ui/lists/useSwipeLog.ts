import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { LOG_SWIPE_THRESHOLD } from './swipe';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Logs one swipe for each drag that scrolls a list sideways beyond the threshold, momentum included. */
export function useSwipeLog(logSwipeEvent?: () => void, threshold = LOG_SWIPE_THRESHOLD) {
  const dragStart = useRef<number | null>(null);

  const beginDrag = ({ nativeEvent }: ScrollEvent) => {
    dragStart.current = nativeEvent.contentOffset.x;
  };

  const followDrag = ({ nativeEvent }: ScrollEvent) => {
    if (!logSwipeEvent || dragStart.current === null) return;
    if (Math.abs(nativeEvent.contentOffset.x - dragStart.current) <= threshold) return;
    dragStart.current = null;
    logSwipeEvent();
  };

  return { beginDrag, followDrag };
}
