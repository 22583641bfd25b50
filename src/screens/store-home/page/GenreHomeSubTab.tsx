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
  /** The page's place among the sub-tabs of its tab. */
  index: number;
  subTab: SubTab;
  /** Whether the page is loaded and drawn. */
  isActiveSubTab: boolean;
  /** Whether the user is on it. */
  isFocusedSubTab: boolean;
  isTabComponentVisible: boolean;
  /** Where the user is in the store home, at the moment of an event. */
  analyticParamsRef: { readonly current: Record<string, unknown> };
  screenName: string;
  sectionProps: SectionProps;
  /** Lets the header follow the page. */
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

  // A page that comes alive asks for what is new, unless that is on its way; until then it shows what it has. One whose
  // sections were dropped asks again, and one without address has nothing to ask for.
  useEffect(() => {
    if (isActiveSubTab && resourceUrl) void refetch({ cancelRefetch: false });
  }, [isActiveSubTab, isMissing, refetch, resourceUrl]);

  const matchHeader = useStableCallback(() => tellHeader(place.current.offset));
  useEffect(() => {
    if (isShown) return lookAgain();
    scrollRef.current?.scrollTo({ y: 0, animated: false });
    leave();
    // Whoever swipes back to the page finds it at its top.
    matchHeader();
  }, [isShown, leave, lookAgain, scrollRef, matchHeader]);

  // Also beside the page in front: a drag blends the header with this one's.
  useEffect(() => matchHeader(), [handleSubTabScroll, startsWithCover, matchHeader]);

  const [isLaidOut, setIsLaidOut] = useState(false);
  useEffect(() => {
    if (!isFocusedSubTab || !isLaidOut) return;
    matchHeader();
    // Sections that were drawn meanwhile haven't heard where the page stands.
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
    <View aria-hidden={!isFocusedSubTab} style={{ width, flex: 1 }}>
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
