import { useEffect, useLayoutEffect, useState } from 'react';
import { type SharedValue, useAnimatedRef, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import type Animated from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { afterLayout } from '#/ui/layout/after-layout';

/** Follows the two pages of the header's pager, and keeps the one shown when their width changes. */
export function useHeaderPages(width: number, slidingAnimation: SharedValue<number>, onSlide: () => void) {
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const [page, setPage] = useState(1);
  const shownPage = useSharedValue(1);
  /** Whether the pager, after a change of width, has yet to scroll to its page. Until then its offsets are ignored. */
  const isMoving = useSharedValue(false);

  const turn = (next: number) => {
    onSlide();
    setPage(next);
  };

  const onScroll = useAnimatedScrollHandler(({ contentOffset: { x } }) => {
    if (isMoving.get()) return;
    slidingAnimation.set(x);
    const next = Math.min(Math.max(Math.round(x / width + 1), 1), 2);
    if (next === shownPage.get()) return;
    shownPage.set(next);
    scheduleOnRN(turn, next);
  });

  useLayoutEffect(() => isMoving.set(true), [isMoving, width]);
  useEffect(
    () =>
      afterLayout(() => {
        const x = (shownPage.get() - 1) * width;
        slidingAnimation.set(x);
        isMoving.set(false);
        scroll.current?.scrollTo({ x, animated: false });
      }),
    [isMoving, scroll, shownPage, slidingAnimation, width],
  );

  return { onScroll, page, scroll };
}
