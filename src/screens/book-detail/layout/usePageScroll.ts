import { useEffect, useRef } from 'react';
import type Animated from 'react-native-reanimated';
import { useAnimatedRef, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { getScreenInfo } from '#/context/screen-layout';
import { useStableCallback } from '#/hooks/useStableCallback';

/** Returns the scroll offsets of the page's lists, which are a single list on a phone. */
export function usePageScroll() {
  return {
    headerOffset: useSharedValue(0),
    scrollViewRef: useAnimatedRef<Animated.ScrollView>(),
    sectionsOffset: useSharedValue(0),
  };
}

/**
 * Keeps the content below a part of the page in place when the part's height changes. `end` is where the part ended
 * before. For parts out of sight, the list does this itself.
 */
export function holdBelow({ scrollViewRef, sectionsOffset }: ReturnType<typeof usePageScroll>, end: number, change: number): void {
  const offset = sectionsOffset.get();
  const isInView = offset < end && end < offset + getScreenInfo().height;
  if (isInView && change !== 0) scrollViewRef.current?.scrollTo({ animated: false, y: offset + change });
}

export function usePageScrollHandlers(
  { headerOffset, sectionsOffset }: Pick<ReturnType<typeof usePageScroll>, 'headerOffset' | 'sectionsOffset'>,
  isSplit: boolean,
  listener: (offset: number) => void,
) {
  const onSectionsScroll = useStableCallback(listener);
  const onScrollTablet = useAnimatedScrollHandler(({ contentOffset: { y } }) => {
    sectionsOffset.set(y);
    scheduleOnRN(onSectionsScroll, y);
  });
  const onScroll = useAnimatedScrollHandler(({ contentOffset: { y } }) => {
    headerOffset.set(y);
    if (isSplit) return;
    sectionsOffset.set(y);
    scheduleOnRN(onSectionsScroll, y);
  });

  // A change between one and two columns mounts new lists, which start at the top.
  const drawnSplit = useRef(isSplit);
  useEffect(() => {
    if (drawnSplit.current === isSplit) return;
    drawnSplit.current = isSplit;
    headerOffset.set(0);
    sectionsOffset.set(0);
    onSectionsScroll(0);
  }, [headerOffset, isSplit, onSectionsScroll, sectionsOffset]);

  return { onScroll, onScrollTablet };
}
