import { type RefObject, useEffect, useRef } from 'react';
import type { TabBarRouteName } from '#/base/route-names';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useStableCallback } from '#/hooks/useStableCallback';

interface Scrollable {
  scrollToOffset?(place: { offset: number; animated: boolean }): void;
  scrollTo?(place: { y: number; animated: boolean }): void;
}

/** Scrolls a list to its top when its tab is pressed again, unless `guard` returns false. */
export function useScrollToTop<Target extends Scrollable>(
  routeName: TabBarRouteName,
  guard: () => boolean = () => true,
): { scrollRef: RefObject<Target | null> } {
  const scrollRef = useRef<Target>(null);
  const scroll = useStableCallback((tab: string) => {
    if (tab !== routeName || !guard()) return;
    const target = scrollRef.current;
    if (target?.scrollToOffset) target.scrollToOffset({ offset: 0, animated: true });
    else target?.scrollTo?.({ y: 0, animated: true });
  });
  useEffect(() => {
    const subscription = ScreenBridge.registerScrollToTopEventListener(tab => scroll(tab));
    return () => subscription.remove();
  }, [scroll]);
  return { scrollRef };
}
