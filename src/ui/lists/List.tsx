import { memo, useEffect, useRef, useState } from 'react';
import { RefreshControl } from 'react-native';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { FlatListWithLogSwipe, type FlatListWithLogSwipeProps } from './FlatListWithLogSwipe';

export interface ListProps<Item> extends Omit<FlatListWithLogSwipeProps<Item>, 'data' | 'onEndReached' | 'onRefresh' | 'refreshing'> {
  data: readonly Item[];
  /** Begins the items' keys where there is no `keyExtractor`. */
  keyPrefix?: string;
  /** Asked once for each length of the data. A promise that is rejected may be asked for again. */
  onEndReached?: (info: { distanceFromEnd: number }) => unknown;
  /** Offers pull-to-refresh, whose spinner turns until the promise settles. */
  onRefresh?: () => Promise<unknown>;
}

const DEFAULT_THRESHOLD = 0.7;
/** A spinner that goes when a page has failed moves the end, which asks again at once: only the reader should. */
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
    // A list that begins anew pages from its start, whatever length it had reached.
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
    // A failure is for the caller to show; the spinner stops in any case.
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
 * The app's list: pull-to-refresh, and one request for more at each length that it is scrolled through.
 *
 * Each step of a scroll draws every row anew whose props changed, so they must not: `renderItem` keeps its identity, what
 * rows share (sizes, handlers) is made once outside it, and what changes for one row alone (chosen, downloaded, followed)
 * the row reads by its id.
 */
export const List = memo(PagedList) as typeof PagedList;
