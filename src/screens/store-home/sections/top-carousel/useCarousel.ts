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

/** The width of a banner on wide windows. */
export const TOP_CAROUSEL_BANNER_TABLET_SIZE = 412;

const AUTOPLAY_PERIOD = 4000;
const AUTOPLAY_DURATION = 1200;
const RELEASE_DURATION = AUTOPLAY_DURATION * 0.1;
/** A drag turns the page from this part of the window's width on. */
const CAROUSEL_THRESHOLD = 0.01;

interface CarouselOptions<Item> {
  items: readonly Item[];
  /** From the start of one slide to the next. */
  sliderWidth: number;
  /** Slides that are drawn again beyond each end; none for a single one. */
  loopClonesPerSide: number;
  /** Gets the carousel's handle, and again whenever the owner has to decide anew whether it plays. */
  updateTopCarouselRef(handle: TopCarouselHandle): void;
  /** Whether the user is on the owner's page. */
  isFocusedSubTab: boolean;
  /** Called once for each drag that goes further than the threshold. */
  logSwipeEvent(): void;
  /** A worklet: whether drags that start at this height of the window are none of the carousel's. */
  getIsDisabled?: (absoluteY: number) => boolean;
}

/** An endless row of slides that moves on by itself while it is seen, and slide by slide under the finger. */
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
  // There may be fewer items than a moment ago.
  const currentPage = itemCount ? page % itemCount : 0;

  /** In slides, and beyond the ends: what is drawn comes round. */
  const position = useSharedValue(0);
  /** Where it rests, or is on its way to. */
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
    // Whether a drag counts is decided here for all of it.
    onStart: touchY => {
      'worklet';
      isFollowing.set(!disabledGesture.get() && !getIsDisabled?.(touchY));
      if (!isFollowing.get()) return;
      startPosition.set(position.get());
      // A slide that is under way ends here.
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
      // A finger may have been quicker, and in a window that isn't drawn no slide comes to its end.
      if (!isFollowing.get() && position.get() === currentPageForGesture.get()) slideTo(currentPageForGesture.get() + 1, AUTOPLAY_DURATION);
    }),
  );
  const isPlaying = autoplay === 'start' && !isDragged && itemCount > 1;
  useEffect(() => {
    if (!isPlaying) return;
    const timer = setInterval(advance, AUTOPLAY_PERIOD);
    return () => clearInterval(timer);
  }, [isPlaying, itemCount, loopClonesPerSide, screenOrientation, sliderWidth, advance]);

  // A row of a new shape takes drags once its owner lets it play.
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
    // The owner knows what is seen once it has laid out what it draws.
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
