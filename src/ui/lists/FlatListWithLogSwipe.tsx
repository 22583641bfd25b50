import { memo, type Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { useSwipeLog } from './useSwipeLog';

export interface FlatListWithLogSwipeProps<Item> extends FlatListProps<Item> {
  /** Called once for each drag that scrolls the list sideways beyond the threshold, momentum included. */
  logSwipeEvent?: () => void;
  swipeThreshold?: number;
  ref?: Ref<FlatList<Item>>;
}

function SwipeLoggingList<Item>({
  logSwipeEvent,
  swipeThreshold,
  onScroll,
  onScrollBeginDrag,
  ref,
  ...props
}: FlatListWithLogSwipeProps<Item>) {
  const { beginDrag, followDrag } = useSwipeLog(logSwipeEvent, swipeThreshold);
  return (
    <FlatList
      // As in `ScrollView`.
      scrollsToTop={!props.horizontal}
      {...props}
      ref={ref}
      onScrollBeginDrag={event => {
        beginDrag(event);
        onScrollBeginDrag?.(event);
      }}
      onScroll={event => {
        followDrag(event);
        onScroll?.(event);
      }}
    />
  );
}

export const FlatListWithLogSwipe = memo(SwipeLoggingList) as typeof SwipeLoggingList;
