import { memo, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView as ToolkitScrollView, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { SubTab } from '#/models/store-home/navigation-record';
import { isVerticalScrollWithOptionedTabSection } from '#/models/store-home/section-layouts';
import { useLazyLoadView } from '#/models/store-home/useLazyLoadView';
import { useScrollToTop } from '#/ui/lists/useScrollToTop';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { getHeaderDepth } from '../header-depth';
import type { SectionProps } from '../sections/section-props';
import { GenreHomeSubTabView } from './GenreHomeSubTabView';
import { usePacedScroll } from './usePacedScroll';
import { usePageViewport } from './usePageViewport';
import { useSectionPage } from './useSectionPage';
import { useStartsWithCover } from './useStartsWithCover';

interface GenreHomeSubTabProps {
  /** The page's index among the sub-tabs of its tab. */
  index: number;
  subTab: SubTab;
  /** Whether the page is loaded and rendered. */
  isActiveSubTab: boolean;
  /** Whether the user is on the page. */
  isFocusedSubTab: boolean;
  isTabComponentVisible: boolean;
  /** The user's place in the store home, for analytics events. */
  analyticParamsRef: { readonly current: Record<string, unknown> };
  screenName: string;
  sectionProps: SectionProps;
  /** Adapts the header to the page's scroll offset. */
  handleSubTabScroll(index: number, offset: number, startsWithCover?: boolean): void;
}

/** One page of the store home: the sections of one sub-tab. */
export const GenreHomeSubTab = memo(function GenreHomeSubTab({
  analyticParamsRef,
  handleSubTabScroll,
  index,
  isActiveSubTab,
  isFocusedSubTab,
  isTabComponentVisible,
  screenName,
  sectionProps,
  subTab,
}: GenreHomeSubTabProps) {
  const { resourceUrl } = subTab;
  const viewId = Number(subTab.viewId ?? 0);
  const { width } = useWindowInfo();
  const { isMissing, refetch, sections, viewId: loadedViewId } = useLazyLoadView(resourceUrl ?? undefined);
  const isShown = isActiveSubTab && loadedViewId !== 0;
  const viewport = usePageViewport(sections, isTabComponentVisible);
  const { leave, logFirstViews, lookAgain, place, settledEstimates, tellSections, viewableOffsets, views, ...page } = useSectionPage({
    isFocused: isFocusedSubTab,
    logView: params =>
      Analytics.logEvent(screenName, 'view', 'section_list', { ...analyticParamsRef.current, currentSubTab: subTab.title, ...params }),
    sections,
    viewId,
    viewport,
  });
  const { scrollRef } = useScrollToTop<ToolkitScrollView>(RouteName.GenreHome);

  const startsWithCover = useStartsWithCover(isShown ? sections : undefined);
  const headerOffset = useRef(0);
  const tellHeader = (offset: number) => {
    headerOffset.current = offset;
    handleSubTabScroll(index, offset, startsWithCover);
  };
  const see = useStableCallback((offset: number) => {
    const isFollowed = startsWithCover && (isFocusedSubTab || !views.isEmpty);
    if (isFollowed && Math.abs(headerOffset.current - offset) >= 1) tellHeader(Math.min(getHeaderDepth(isTabComponentVisible), offset));
    page.see(offset);
  });
  const scroll = usePacedScroll(see, page.drawAround);

  // An activated page refetches its sections and shows the cached ones meanwhile. Sections dropped from the cache are
  // requested again. `cancelRefetch: false` keeps a pending request.
  useEffect(() => {
    if (isActiveSubTab && resourceUrl) void refetch({ cancelRefetch: false });
  }, [isActiveSubTab, isMissing, refetch, resourceUrl]);

  const matchHeader = useStableCallback(() => tellHeader(place.current.offset));
  useEffect(() => {
    if (isShown) return lookAgain();
    scrollRef.current?.scrollTo({ y: 0, animated: false });
    leave();
    // The page is at its top when the user swipes back, and the header must match.
    matchHeader();
  }, [isShown, leave, lookAgain, scrollRef, matchHeader]);

  // Pages beside the focused one also adapt the header, since a drag blends both looks.
  useEffect(() => matchHeader(), [handleSubTabScroll, startsWithCover, matchHeader]);

  const [isLaidOut, setIsLaidOut] = useState(false);
  useEffect(() => {
    if (!isFocusedSubTab || !isLaidOut) return;
    matchHeader();
    // Sections mounted in the meantime haven't received the scroll offset yet.
    const timer = setTimeout(tellSections, 0);
    return () => clearTimeout(timer);
  }, [handleSubTabScroll, index, isFocusedSubTab, isLaidOut, isShown, tellSections, viewableOffsets, matchHeader]);

  useEffect(() => {
    if (!isFocusedSubTab) views.forget();
    else if (isActiveSubTab) logFirstViews();
  }, [isActiveSubTab, isFocusedSubTab, logFirstViews, settledEstimates, views]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    scroll(nativeEvent.contentOffset.y, getHeaderDepth(isTabComponentVisible));

  return (
    <View
      // Otherwise phones move the page to another native parent when `aria-hidden` changes, which cancels a drag in it.
      collapsable={false}
      aria-hidden={!isFocusedSubTab}
      style={{ width, flex: 1 }}
    >
      <ScrollView
        ref={scrollRef}
        overScrollMode="never"
        bounces={false}
        scrollEnabled={isShown && (!sections[0] || !isVerticalScrollWithOptionedTabSection(sections[0]))}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onLayout={() => setIsLaidOut(true)}
      >
        <GenreHomeSubTabView
          isFocusedSubTab={isFocusedSubTab}
          isTabComponentVisible={isTabComponentVisible}
          scrollEventContext={page.scrollEventContext}
          sectionProps={sectionProps}
          sections={isShown ? sections : undefined}
          skeletonSectionLayouts={subTab.sectionLayouts}
          updateTopCarouselRef={page.updateTopCarouselRef}
          viewId={viewId}
          viewport={viewport}
          onSectionsLayout={page.onSectionsLayout}
        />
      </ScrollView>
    </View>
  );
});
