import { memo, type Ref, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { LOG_SWIPE_THRESHOLD } from './swipe';

export interface FlatListWithLogSwipeProps<Item> extends FlatListProps<Item> {
  /** Called once for each drag that moves the list further sideways than the threshold, also while it glides on. */
  logSwipeEvent?: () => void;
  swipeThreshold?: number;
  ref?: Ref<FlatList<Item>>;
}

function SwipeLoggingList<Item>({
  logSwipeEvent,
  swipeThreshold = LOG_SWIPE_THRESHOLD,
  onScroll,
  onScrollBeginDrag,
  ref,
  ...props
}: FlatListWithLogSwipeProps<Item>) {
  const dragStart = useRef<number | null>(null);
  return (
    <FlatList
      {...props}
      ref={ref}
      onScrollBeginDrag={event => {
        dragStart.current = event.nativeEvent.contentOffset.x;
        onScrollBeginDrag?.(event);
      }}
      onScroll={event => {
        const start = dragStart.current;
        if (logSwipeEvent && start !== null && Math.abs(event.nativeEvent.contentOffset.x - start) > swipeThreshold) {
          dragStart.current = null;
          logSwipeEvent();
        }
        onScroll?.(event);
      }}
    />
  );
}

export const FlatListWithLogSwipe = memo(SwipeLoggingList) as typeof SwipeLoggingList;
