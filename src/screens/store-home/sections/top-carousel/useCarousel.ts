import { useEffect, useState } from 'react';
import { useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { SLIDE_EASING } from '#/ui/animation/slide-easing';
import { ACTIVE_OFFSET_X, Direction, LOG_SWIPE_THRESHOLD } from '#/ui/lists/swipe';
import { useSidewaysPan } from '#/ui/pager/useSidewaysPan';
import type { TopCarouselHandle } from '../section-props';
import { getCarouselSlots, isSlotLoaded, wrapPosition } from './carousel-slots';

/** Width of a banner in wide windows. */
export const TOP_CAROUSEL_BANNER_TABLET_SIZE = 412;

const AUTOPLAY_PERIOD = 4000;
const AUTOPLAY_DURATION = 1200;
const RELEASE_DURATION = AUTOPLAY_DURATION * 0.1;
/** Shortest drag that turns a slide, as a fraction of the window's width. */
const CAROUSEL_THRESHOLD = 0.01;

interface CarouselOptions<Item> {
  items: readonly Item[];
  /** Distance from the start of one slide to the next. */
  sliderWidth: number;
  /** Number of slides repeated beyond each end. 0 for a single slide. */
  loopClonesPerSide: number;
  /** Called with the carousel's handle whenever the page must decide anew whether the carousel plays. */
  updateTopCarouselRef(handle: TopCarouselHandle): void;
  isFocusedSubTab: boolean;
  /** Called once for each drag beyond the threshold. */
  logSwipeEvent(): void;
  /** A worklet that returns whether to ignore a drag that starts at `absoluteY`. */
  getIsDisabled?: (absoluteY: number) => boolean;
}

/** Moves an endless row of slides: by itself while visible, and by one slide for each drag. */
export function useCarousel<Item extends object>({
  getIsDisabled,
  isFocusedSubTab,
  items,
  logSwipeEvent,
  loopClonesPerSide,
  sliderWidth,
  updateTopCarouselRef,
}: CarouselOptions<Item>) {
  const { screenOrientation, width: windowWidth } = useWindowInfo();
  const itemCount = items.length;

  const [page, setPage] = useState(0);
  const [autoplay, setAutoplay] = useState<'start' | 'stop'>('stop');
  const [isViewable, setIsViewable] = useState(true);
  const [isDragged, setIsDragged] = useState(false);
  // The number of items may have shrunk since `page` was set.
  const currentPage = itemCount ? page % itemCount : 0;

  /** Current position in slides, which may lie beyond the ends. `translateX` wraps it. */
  const position = useSharedValue(0);
  /** Position at which the row rests, or will rest. */
  const currentPageForGesture = useSharedValue(0);
  const startPosition = useSharedValue(0);
  const isLogged = useSharedValue(false);
  const isFollowing = useSharedValue(false);
  const disabledGesture = useSharedValue(true);
  const translateX = useDerivedValue(() => -wrapPosition(position.get(), itemCount) * sliderWidth);

  const logSwipe = useStableCallback(logSwipeEvent);
  const take = (index: number) => {
    setPage(index);
    setIsDragged(true);
  };
  const rest = (index: number) => {
    setPage(index);
    setIsDragged(false);
  };

  const slideTo = (next: number, duration: number) => {
    'worklet';
    currentPageForGesture.set(next);
    position.set(
      withTiming(next, { duration, easing: SLIDE_EASING }, isFinished => {
        if (!isFinished) return;
        const index = wrapPosition(next, itemCount);
        currentPageForGesture.set(index);
        position.set(index);
        scheduleOnRN(rest, index);
      }),
    );
  };

  const panGesture = useSidewaysPan({
    enabled: itemCount > 1,
    activeOffsetX: ACTIVE_OFFSET_X,
    // The start of a drag decides whether the whole drag counts.
    onStart: touchY => {
      'worklet';
      isFollowing.set(!disabledGesture.get() && !getIsDisabled?.(touchY));
      if (!isFollowing.get()) return;
      startPosition.set(position.get());
      // Setting the position stops a running animation.
      position.set(startPosition.get());
      isLogged.set(false);
      scheduleOnRN(take, wrapPosition(currentPageForGesture.get(), itemCount));
    },
    onMove: travel => {
      'worklet';
      if (!isFollowing.get()) return;
      position.set(startPosition.get() - travel / sliderWidth);
      if (isLogged.get() || Math.abs(travel) <= LOG_SWIPE_THRESHOLD) return;
      isLogged.set(true);
      scheduleOnRN(logSwipe);
    },
    onEnd: travel => {
      'worklet';
      if (!isFollowing.get()) return;
      isFollowing.set(false);
      const isTurned = Math.abs(travel / windowWidth) >= CAROUSEL_THRESHOLD;
      const step = isTurned ? (travel > 0 ? Direction.LTR : Direction.RTL) : 0;
      slideTo(currentPageForGesture.get() + step, RELEASE_DURATION);
    },
  });

  const advance = useStableCallback(() =>
    scheduleOnUI(() => {
      'worklet';
      // Autoplay skips its turn during a drag or an animation. Animations never finish in a window that isn't drawn.
      if (!isFollowing.get() && position.get() === currentPageForGesture.get()) slideTo(currentPageForGesture.get() + 1, AUTOPLAY_DURATION);
    }),
  );
  const isPlaying = autoplay === 'start' && !isDragged && itemCount > 1;
  useEffect(() => {
    if (!isPlaying) return;
    const timer = setInterval(advance, AUTOPLAY_PERIOD);
    return () => clearInterval(timer);
  }, [isPlaying, itemCount, loopClonesPerSide, screenOrientation, sliderWidth, advance]);

  // A stopped row ignores drags after a change of its layout, until the page starts autoplay.
  const isStopped = useStableCallback(() => autoplay === 'stop');
  useEffect(() => {
    disabledGesture.set(isStopped());
  }, [disabledGesture, itemCount, loopClonesPerSide, screenOrientation, sliderWidth, isStopped]);

  useEffect(() => {
    const handle: TopCarouselHandle = {
      handleAutoplay: command => {
        setAutoplay(command);
        if (command === 'start') disabledGesture.set(false);
      },
      handleViewable: setIsViewable,
    };
    // The page knows its visible sections only after its layout, so it gets the handle a frame later.
    const frame = requestAnimationFrame(() => updateTopCarouselRef(handle));
    return () => cancelAnimationFrame(frame);
  }, [disabledGesture, isFocusedSubTab, itemCount, loopClonesPerSide, sliderWidth, updateTopCarouselRef]);

  const row = { clonesPerSide: loopClonesPerSide, itemCount };
  return {
    carouselItems: getCarouselSlots(items, loopClonesPerSide),
    currentPage,
    isLoaded: (slot: number) => isSlotLoaded(slot, currentPage, row),
    isViewable,
    panGesture,
    translateX,
  };
}
