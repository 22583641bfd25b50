import { type RefObject, useEffect, useRef, useState } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import { useStableCallback } from '#/hooks/useStableCallback';
import { COMMON_SECTION_SEPARATOR, NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import type { PreviewPageProps } from '../page-props';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';
import { type Anchor, type AnchoredPart, findAnchor, getAnchors, getScrollTarget } from './anchors';

interface Options extends Pick<PreviewPageProps, 'logAnchorTabOpenEvent' | 'logAnchorTabSelectEvent'> {
  headerHeight: number;
  /** Every part of the page has its height. */
  isFullyLoaded: boolean;
  isPreviewVisible: boolean;
  parts: readonly AnchoredPart[];
  /** Offset of the list that holds the parts. */
  scrollOffset: SharedValue<number>;
  scrollViewRef: RefObject<{ scrollTo(target: { y: number }): void } | null>;
}

/** The tabs of the page's parts. The focused one follows the scrolling, and only its change draws anything. */
export function useAnchorTab({ headerHeight, isFullyLoaded, isPreviewVisible, parts, scrollOffset, scrollViewRef, ...log }: Options) {
  const { height } = useWindowInfo();
  const { top } = useSafeAreaInsets();
  const tabs = getAnchors(useIsSplitLayout() ? 0 : headerHeight - NAVBAR_HEIGHT - top, parts);
  const [focusedTitle, setFocusedTitle] = useState<string>();
  const focusedTab = tabs.find(({ title }) => title === focusedTitle) ?? tabs[0]!;

  const setFocusedTabByOffset = useStableCallback((offset: number) => {
    setFocusedTitle(isFullyLoaded ? findAnchor(tabs, offset)?.title : undefined);
  });
  const places = tabs.map(({ anchorOffset, title }) => `${title}${anchorOffset}`).join();
  useEffect(() => setFocusedTabByOffset(scrollOffset.get()), [isFullyLoaded, places, scrollOffset, setFocusedTabByOffset]);

  const scrollTo = (tab: Anchor, index: number) => scrollViewRef.current?.scrollTo({ y: getScrollTarget(tab, index) });
  const onPressTab = (tab: Anchor, index: number) => {
    log.logAnchorTabSelectEvent({ currentTab: focusedTab.title, index, tab: tab.title });
    scrollTo(tab, index);
  };

  const isOpened = useRef(false);
  const open = useEffectEvent(() => {
    if (isOpened.current) return;
    isOpened.current = true;
    if (isPreviewVisible) scrollTo(tabs[0]!, 0);
    log.logAnchorTabOpenEvent(tabs[0]!.title);
  });
  useEffect(() => {
    if (isFullyLoaded) open();
  }, [isFullyLoaded]);

  return {
    focusedTab,
    onPressTab,
    /** Lets the last part, too, come up under the bars. */
    scrollViewMinHeight: tabs.at(-1)!.anchorOffset - COMMON_SECTION_SEPARATOR + height,
    setFocusedTabByOffset,
    tabs,
  };
}
