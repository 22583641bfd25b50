import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { COMMON_SECTION_SEPARATOR, NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import type { PreviewPageProps } from '../page-props';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';
import { type Anchor, type AnchoredPart, findAnchor, getAnchors, getScrollTarget } from './anchors';

interface Options extends Pick<PreviewPageProps, 'logAnchorTabOpenEvent' | 'logAnchorTabSelectEvent'> {
  headerHeight: number;
  headerRef: RefObject<View | null>;
  /** Whether the wait for the heights of the parts is over. */
  isFullyLoaded: boolean;
  isPreviewVisible: boolean;
  parts: readonly AnchoredPart[];
  /** Offset of the list that holds the parts. */
  scrollOffset: SharedValue<number>;
  scrollViewRef: RefObject<{ scrollTo(target: { animated?: boolean; y: number }): void } | null>;
}

/** Makes the focused tab follow the scroll offset. Only a change of tab re-renders. */
export function useAnchorTab({ headerHeight, headerRef, isFullyLoaded, isPreviewVisible, parts, ...list }: Options) {
  const { logAnchorTabOpenEvent, logAnchorTabSelectEvent, scrollOffset, scrollViewRef } = list;
  const { height } = useWindowInfo();
  const { top } = useSafeAreaInsets();
  const isSplit = useIsSplitLayout();
  const getStart = (header: number) => (isSplit ? 0 : header - NAVBAR_HEIGHT - top);
  const tabs = getAnchors(getStart(headerHeight), parts);
  const [focusedTitle, setFocusedTitle] = useState<string>();
  const focusedTab = tabs.find(({ title }) => title === focusedTitle) ?? tabs[0]!;

  const setFocusedTabByOffset = useStableCallback((offset: number) => {
    setFocusedTitle(isFullyLoaded ? findAnchor(tabs, offset)?.title : undefined);
  });
  const places = tabs.map(({ anchorOffset, title }) => `${title}${anchorOffset}`).join();
  useEffect(() => setFocusedTabByOffset(scrollOffset.get()), [isFullyLoaded, places, scrollOffset, setFocusedTabByOffset]);

  const scrollTo = (tab: Anchor, index: number) => scrollViewRef.current?.scrollTo({ y: getScrollTarget(tab, index) });
  const onPressTab = (tab: Anchor, index: number) => {
    logAnchorTabSelectEvent({ currentTab: focusedTab.title, index, tab: tab.title });
    scrollTo(tab, index);
  };

  const showPreview = useStableCallback(() => {
    const header = headerRef.current?.getBoundingClientRect().height ?? headerHeight;
    scrollViewRef.current?.scrollTo({ animated: false, y: getStart(header) });
  });
  // The list scrolls before the preview is visible, so that nothing moves under the finger.
  useLayoutEffect(() => {
    if (isPreviewVisible) showPreview();
  }, [isPreviewVisible, showPreview]);

  const isOpened = useRef(false);
  const open = useStableCallback(() => {
    if (isOpened.current) return;
    isOpened.current = true;
    // Scrolls again, because the header may have grown since the first scroll to the preview.
    if (isPreviewVisible) showPreview();
    logAnchorTabOpenEvent(tabs[0]!.title);
  });
  useEffect(() => {
    if (isFullyLoaded) open();
  }, [isFullyLoaded, open]);

  return {
    focusedTab,
    onPressTab,
    /** Height of the list's content that lets even the last part scroll up to the fixed bars. */
    scrollViewMinHeight: tabs.at(-1)!.anchorOffset - COMMON_SECTION_SEPARATOR + height,
    setFocusedTabByOffset,
    tabs,
  };
}
