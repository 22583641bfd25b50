import { useLayoutEffect, useState } from 'react';
import { useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { SLIDE_EASING } from '#/ui/animation/slide-easing';
import { GENRE_HOME_GENRE_HEIGHT } from '#/ui/layout/sizes';
import { ACTIVE_OFFSET_X } from '#/ui/lists/swipe';
import { pageAfterDrag } from '#/ui/pager/page-moves';
import { useSidewaysPan } from '#/ui/pager/useSidewaysPan';
import { blendPages, dragRow } from './page-row';
import type { SubTabActionType } from './pager-props';

const SETTLE_MS = 300;
/** Share of the width that a drag must cover to change the page. */
const TURN_SHARE = 0.1;

interface Options {
  isEnabled: boolean;
  initialPage: number;
  /** For each page, whether it begins with a cover behind the transparent header. */
  needsOverlayBackground: readonly boolean[];
  /** A new array of pages resets the row to `initialPage`. */
  pages: readonly unknown[];
  onSettled(page: number, actionType: SubTabActionType): void;
}

/** Moves the row of pages by drags and by `setPage`. */
export function usePageRow({ initialPage, isEnabled, needsOverlayBackground, onSettled, pages }: Options) {
  const { width } = useWindowInfo();
  const lastPage = pages.length - 1;

  /** The page that the row stands on or slides to. */
  const page = useSharedValue(initialPage);
  /** Position in pages, so that it is valid for any window width. */
  const rowPosition = useSharedValue(initialPage);
  const swipePosition = useSharedValue(initialPage);
  /** Page at the start of a drag, or `null` while no drag is active. */
  const dragStart = useSharedValue<number | null>(null);

  const restingLooks = needsOverlayBackground.map(isOverCover => (isOverCover ? 0 : 1));
  const pageLooks = useSharedValue<number[]>(restingLooks);
  const headerProgress = useDerivedValue(() => blendPages(pageLooks.get(), rowPosition.get()));

  const [, setDrawnPages] = useState(pages);
  const startAnew = useStableCallback(() => {
    // A second render applies the animated styles of new labels before they are visible.
    setDrawnPages(pages);
    dragStart.set(null);
    page.set(initialPage);
    rowPosition.set(initialPage);
    swipePosition.set(initialPage);
    pageLooks.set(restingLooks);
  });
  useLayoutEffect(() => startAnew(), [pages, startAnew]);

  const report = useStableCallback(onSettled);
  const gesture = useSidewaysPan({
    enabled: isEnabled,
    activeOffsetX: ACTIVE_OFFSET_X,
    onStart: () => {
      'worklet';
      dragStart.set(page.get());
    },
    onMove: travel => {
      'worklet';
      const start = dragStart.get();
      if (start === null) return;
      const position = dragRow(start, travel / width, lastPage);
      rowPosition.set(position);
      swipePosition.set(position);
    },
    onEnd: travel => {
      'worklet';
      const start = dragStart.get();
      if (start === null) return;
      dragStart.set(null);
      const next = pageAfterDrag(start, lastPage, travel, TURN_SHARE * width);
      const motion = { duration: SETTLE_MS, easing: SLIDE_EASING };
      page.set(next);
      rowPosition.set(withTiming(next, motion));
      swipePosition.set(withTiming(next, motion));
      scheduleOnRN(report, next, 'swipe');
    },
  });

  const slideTo = (next: number) => {
    'worklet';
    const distance = Math.max(1, Math.abs(swipePosition.get() - next));
    // Ignores a drag that is still going on.
    dragStart.set(null);
    page.set(next);
    swipePosition.set(next);
    rowPosition.set(withTiming(next, { duration: SETTLE_MS / distance, easing: SLIDE_EASING }));
  };

  /**
   * Makes the header opaque as a cover scrolls away. `startsWithCover`, from the loaded page, overrides
   * `needsOverlayBackground`.
   */
  const handleSubTabScroll = (index: number, offset: number, startsWithCover?: boolean) => {
    const isOverCover = startsWithCover ?? needsOverlayBackground[index];
    const look = isOverCover ? Math.min(Math.max(offset / GENRE_HOME_GENRE_HEIGHT, 0), 1) : 1;
    pageLooks.modify(looks => {
      'worklet';
      looks[index] = look;
      return looks;
    });
  };

  return {
    gesture,
    handleSubTabScroll,
    headerProgress,
    pageLooks,
    rowPosition,
    swipePosition,

    setPage(next: number) {
      scheduleOnUI(slideTo, next);
      onSettled(next, 'tab');
    },
  };
}
