import { startTransition, useEffect, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useEffectRef } from '#/hooks/useEffectRef';
import { useStableCallback } from '#/hooks/useStableCallback';
import { SLIDE_EASING } from '#/ui/animation/slide-easing';
import { useSidewaysPan } from '#/ui/pager/useSidewaysPan';
import { clampPage, getSnapWindow, pageAtOffset, restOffset, snapAfterDrag, type SnapPages } from './snap-pages';
import { ACTIVE_OFFSET_X, LOG_SWIPE_THRESHOLD } from './swipe';

const SETTLE = { duration: 300, easing: SLIDE_EASING };

export interface SnapOptions {
  snapToOffsets: readonly number[];
  /** Number of items on a page. */
  viewableColumnCount: number;
  /** Width of one column. */
  containerWidth: number;
  maxScrollIndex?: number;
  maxScrollOffset?: number;
  initialScrollOffset?: number;
  /** Called once for each drag beyond the threshold. */
  logSwipeEvent?: () => void;
  swipeThreshold?: number;
  /** `false` keeps every item that was once mounted. */
  unmountEnabled?: boolean;
  /** Called after every drag with the offset where the list stops. */
  onScroll?: (offset: number) => void;
}

/** Returns a carousel's pan gesture, position and range of mounted items. */
export function useSnapList(items: { itemCount: number; viewCount: number; hasHeader: boolean }, options: SnapOptions) {
  const { snapToOffsets, containerWidth, initialScrollOffset = 0, swipeThreshold = LOG_SWIPE_THRESHOLD, unmountEnabled = true } = options;
  const columnCount = options.viewableColumnCount;
  const end = snapToOffsets.at(-1) ?? 0;
  const pages: SnapPages = {
    snapToOffsets,
    maxScrollIndex: options.maxScrollIndex ?? Math.max(0, Math.ceil(snapToOffsets.length / columnCount) - 1),
    maxScrollOffset: options.maxScrollOffset ?? Math.max(0, end - containerWidth),
  };

  /** The position is kept as an item, not a page, since the number of columns on a page can change. */
  const [initialItem] = useState(() => pageAtOffset(pages, initialScrollOffset) * columnCount);
  const firstItem = useSharedValue(initialItem);
  const translateX = useSharedValue(-initialScrollOffset);
  /** Offset of the row at the start of a drag. The row may still be moving after the last drag. */
  const heldAt = useSharedValue(initialScrollOffset);
  const isLogged = useSharedValue(false);
  const [held, setHeld] = useState({ from: initialItem, to: initialItem });

  const hold = (item: number) =>
    setHeld(({ from, to }) => (unmountEnabled ? { from: item, to: item } : { from: Math.min(from, item), to: Math.max(to, item) }));

  const latest = useEffectRef(options);
  const logSwipe = () => latest.current.logSwipeEvent?.();
  const settled = (item: number, offset: number) => {
    latest.current.onScroll?.(offset);
    // A transition mounts the items without interrupting the movement.
    startTransition(() => hold(item));
  };

  const panGesture = useSidewaysPan({
    enabled: end >= containerWidth,
    activeOffsetX: ACTIVE_OFFSET_X,
    onStart: () => {
      'worklet';
      heldAt.set(-translateX.get());
      translateX.set(-heldAt.get());
      isLogged.set(false);
    },
    onMove: travel => {
      'worklet';
      translateX.set(-Math.min(heldAt.get() - travel, snapToOffsets[pages.maxScrollIndex] ?? 0));
      if (isLogged.get() || Math.abs(travel) <= swipeThreshold) return;
      isLogged.set(true);
      scheduleOnRN(logSwipe);
    },
    onEnd: travel => {
      'worklet';
      const page = snapAfterDrag(pages, Math.floor(firstItem.get() / columnCount), travel);
      const offset = restOffset(pages, page);
      firstItem.set(page * columnCount);
      translateX.set(withTiming(-offset, SETTLE));
      scheduleOnRN(settled, page * columnCount, offset);
    },
  });

  const align = useStableCallback(() => {
    const page = clampPage(pages, Math.floor(firstItem.get() / columnCount));
    const offset = restOffset(pages, page);
    firstItem.set(page * columnCount);
    translateX.set(withTiming(-offset, SETTLE));
    hold(page * columnCount);
  });
  const geometry = [columnCount, pages.maxScrollIndex, pages.maxScrollOffset, ...snapToOffsets].join();
  useEffect(() => {
    const frame = requestAnimationFrame(() => align());
    return () => cancelAnimationFrame(frame);
  }, [geometry, align]);

  const window = getSnapWindow(Math.floor(held.from / columnCount), Math.floor(held.to / columnCount), { ...items, columnCount });
  return { panGesture, translateX, ...window };
}
