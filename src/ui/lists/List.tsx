import { memo, useEffect, useRef, useState } from 'react';
import { RefreshControl } from 'react-native';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { FlatListWithLogSwipe, type FlatListWithLogSwipeProps } from './FlatListWithLogSwipe';

export interface ListProps<Item> extends Omit<FlatListWithLogSwipeProps<Item>, 'data' | 'onEndReached' | 'onRefresh' | 'refreshing'> {
  data: readonly Item[];
  /** Prefix of the items' keys, if there is no `keyExtractor`. */
  keyPrefix?: string;
  /** Called once for each length of the data, or again if the returned promise rejected. */
  onEndReached?: (info: { distanceFromEnd: number }) => unknown;
  /** Enables pull-to-refresh. The spinner turns until the promise settles. */
  onRefresh?: () => Promise<unknown>;
}

const DEFAULT_THRESHOLD = 0.7;
/**
 * Pause before a failed page can be requested again. When its spinner disappears, the end of the list moves, but only a
 * scroll by the user should retry.
 */
const RETRY_PAUSE_MS = 500;

function PagedList<Item>({
  data,
  keyPrefix,
  keyExtractor,
  onEndReached,
  onEndReachedThreshold,
  onRefresh,
  onScrollEndDrag,
  ...props
}: ListProps<Item>) {
  const threshold = onEndReachedThreshold || DEFAULT_THRESHOLD;
  const [refreshing, setRefreshing] = useState(false);
  const drawnLength = useRef(0);
  const reachedLength = useRef(0);
  const failedAt = useRef(0);

  useEffect(() => {
    // A list that became shorter was reloaded, so its pages are requested from the start again.
    if (data.length < drawnLength.current) reachedLength.current = failedAt.current = 0;
    drawnLength.current = data.length;
  }, [data.length]);

  function reachEnd(info: { distanceFromEnd: number }) {
    const length = drawnLength.current;
    if (length === 0 || length === reachedLength.current || Date.now() - failedAt.current < RETRY_PAUSE_MS) return;
    reachedLength.current = length;
    const request = onEndReached?.(info);
    if (!(request instanceof Promise)) return;
    request.catch(() => {
      failedAt.current = Date.now();
      if (reachedLength.current === length) reachedLength.current = 0;
    });
  }

  async function refresh() {
    setRefreshing(true);
    // The caller shows the error; the spinner stops either way.
    await onRefresh?.().catch(() => {});
    reachedLength.current = 0;
    setRefreshing(false);
  }

  return (
    <FlatListWithLogSwipe
      bounces={Boolean(onRefresh)}
      overScrollMode="never"
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={refresh} progressViewOffset={NAVBAR_HEIGHT} />}
      scrollEventThrottle={1}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      {...props}
      data={data}
      keyExtractor={keyExtractor ?? ((_, index) => `${keyPrefix}-${index}`)}
      onEndReached={reachEnd}
      onEndReachedThreshold={threshold}
      onScrollEndDrag={event => {
        const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
        const distanceFromEnd = contentSize.height - (contentOffset.y + layoutMeasurement.height);
        if (distanceFromEnd <= layoutMeasurement.height * threshold) reachEnd({ distanceFromEnd });
        onScrollEndDrag?.(event);
      }}
    />
  );
}

/**
 * The app's list, with pull-to-refresh and one request for more items at each length of the data.
 *
 * Each scroll step renders the rows whose props have changed. So `renderItem` must stay the same function, values that
 * rows share (sizes, handlers) are created once outside it, and each row reads its own state (chosen, downloaded,
 * followed) by its id.
 */
export const List = memo(PagedList) as typeof PagedList;
