import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView as ToolkitScrollView, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { useWindowInfo } from '#/context/WindowInfo';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { SubTab } from '#/models/store-home/navigation-record';
import { isVerticalScrollWithOptionedTabSection } from '#/models/store-home/section-layouts';
import { useLazyLoadView } from '#/models/store-home/useLazyLoadView';
import { useScrollToTop } from '#/ui/lists/useScrollToTop';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { useGenreHomeScrollOffsets } from '../scrolling/useGenreHomeScrollOffsets';
import { useSectionScrollEventContext } from '../scrolling/useSectionScrollEventContext';
import { useViewableSections } from '../scrolling/useViewableSections';
import type { ViewableSection } from '../scrolling/viewable-sections';
import type { ReportSectionHeight, SectionProps, TopCarouselHandle } from '../sections/section-props';
import { GenreHomeSubTabView } from './GenreHomeSubTabView';
import { sectionViewLog } from './section-view-log';
import { usePacedScroll } from './usePacedScroll';
import { getHeaderDepth } from '../header-depth';
import { usePageViewport } from './usePageViewport';
import { useTopCarouselControl } from './useTopCarouselControl';

export interface GenreHomeSubTabProps {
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
  handleSubTabScroll(index: number, offset: number): void;
}

const NOTHING_SEEN: readonly ViewableSection[] = [];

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
  const { refetch, sections, viewId: loadedViewId } = useLazyLoadView(resourceUrl ?? undefined);
  const isShown = isActiveSubTab && loadedViewId !== 0;

  const [heights, setHeights] = useState<ReadonlyMap<number, number>>(new Map());
  const viewport = usePageViewport(sections, isTabComponentVisible);
  const { handleViewableSections, viewableOffsets } = useViewableSections({ computedSectionHeightMap: heights, sections, viewport });
  const reportOffsets = useGenreHomeScrollOffsets({ viewId });
  const { scrollEventContext } = useSectionScrollEventContext();
  const { scrollRef } = useScrollToTop<ToolkitScrollView>(RouteName.GenreHome);

  const logView = useStableCallback((params: object) =>
    Analytics.logEvent(screenName, 'view', 'section_list', { ...analyticParamsRef.current, currentSubTab: subTab.title, ...params }),
  );
  const [views] = useState(() => sectionViewLog(params => logView(params)));
  const carousels = useTopCarouselControl();

  const place = useRef({ headerOffset: 0, list: NOTHING_SEEN, offset: 0 });

  const tellHeader = (offset: number) => {
    place.current.headerOffset = offset;
    handleSubTabScroll(index, offset);
  };

  const drawAround = useStableCallback((offset: number) => {
    place.current.offset = offset;
    reportOffsets(offset, viewableOffsets, place.current.list);
  });
  const see = useStableCallback((offset: number) => {
    const isFollowed = isFocusedSubTab || !views.isEmpty;
    if (isFollowed && Math.abs(place.current.headerOffset - offset) >= 1)
      tellHeader(Math.min(getHeaderDepth(isTabComponentVisible), offset));
    place.current.list = handleViewableSections(offset);
    drawAround(offset);
    if (!isFocusedSubTab) return;
    views.follow(place.current.list);
    carousels.follow(place.current.list);
  });
  const scroll = usePacedScroll(see, drawAround);

  // A page that comes alive asks for what is new, unless that is on its way; until then it shows what it has. One without
  // address has nothing to ask for.
  useEffect(() => {
    if (isActiveSubTab && resourceUrl) void refetch({ cancelRefetch: false });
  }, [isActiveSubTab, refetch, resourceUrl]);

  useEffect(() => {
    if (isShown) {
      place.current.list = handleViewableSections(place.current.offset);
      return;
    }
    scrollRef.current?.scrollTo({ y: 0, animated: false });
    views.forget();
    place.current = { ...place.current, list: NOTHING_SEEN, offset: 0 };
    reportOffsets(0, [], NOTHING_SEEN);
  }, [handleViewableSections, isShown, reportOffsets, scrollRef, views]);

  const [isLaidOut, setIsLaidOut] = useState(false);
  const comeToFront = useEffectEvent(() => tellHeader(place.current.offset));
  useEffect(() => {
    if (!isFocusedSubTab || !isLaidOut) return;
    comeToFront();
    // Sections that were drawn meanwhile haven't heard where the page stands.
    const timer = setTimeout(() => reportOffsets(place.current.offset, viewableOffsets, place.current.list), 0);
    return () => clearTimeout(timer);
  }, [handleSubTabScroll, index, isFocusedSubTab, isLaidOut, isShown, reportOffsets, viewableOffsets]);

  useEffect(() => {
    if (!isFocusedSubTab) views.forget();
    else if (isActiveSubTab) views.catchUp(handleViewableSections(place.current.offset), id => heights.has(id));
  }, [handleViewableSections, heights, isActiveSubTab, isFocusedSubTab, views]);

  const onSectionsLayout: ReportSectionHeight = useCallback(
    (section, height, isEstimated = false) => {
      views.noteHeight(section, height, isEstimated);
      setHeights(known => (known.get(section.id) === height ? known : new Map(known).set(section.id, height)));
    },
    [views],
  );

  const updateTopCarouselRef = useStableCallback((sectionId: number, handle: TopCarouselHandle) =>
    carousels.register(sectionId, handle, place.current.list, isFocusedSubTab),
  );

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
          scrollEventContext={scrollEventContext}
          sectionProps={sectionProps}
          sections={isShown ? sections : undefined}
          skeletonSectionLayouts={subTab.sectionLayouts}
          updateTopCarouselRef={updateTopCarouselRef}
          viewId={viewId}
          viewport={viewport}
          onSectionsLayout={onSectionsLayout}
        />
      </ScrollView>
    </View>
  );
});
