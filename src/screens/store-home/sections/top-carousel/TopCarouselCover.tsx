import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { PlainSection } from '#/models/store-home/sections';
import { getHeaderDepth } from '../../header-depth';
import { Pagination } from '#/ui/lists/Pagination';
import { useSectionItems } from '../kit/useSectionItems';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import type { ReportSectionHeight, SectionProps, TopCarouselHandle } from '../section-props';
import { CarouselTrack } from './CarouselTrack';
import { TopCarouselCoverItem } from './TopCarouselCoverItem';
import { useCarousel } from './useCarousel';
import { useCarouselViewLog } from './useCarouselViewLog';

interface Props {
  /** Whether the user is on the page. */
  isFocusedSubTab?: boolean;
  /** Whether the header over the covers has its tab bar. */
  isTabComponentVisible?: boolean;
  section: PlainSection<'TopCarouselCover'>;
  logCarouselViewEvent: SectionProps['logCarouselViewEvent'];
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  onPressCover: SectionProps['onPressCover'];
  updateTopCarouselRef(handle: TopCarouselHandle): void;
}

/** Large pictures that take turns at the top of a page, under its header. */
export const TopCarouselCover = memo(function TopCarouselCover({
  isFocusedSubTab,
  isTabComponentVisible = false,
  logCarouselViewEvent,
  logSwipeEvent,
  onLayout,
  onPressCover,
  section,
  updateTopCarouselRef,
}: Props) {
  const { width } = useWindowInfo();
  const { id, items, layout, title } = useSectionItems(section);
  const wrapper = useSectionWrapper(section, onLayout);
  const loopClonesPerSide = items.length > 1 ? 1 : 0;
  const headerHeight = getHeaderDepth(isTabComponentVisible);
  const carousel = useCarousel({
    getIsDisabled: absoluteY => {
      'worklet';
      return absoluteY < headerHeight;
    },
    isFocusedSubTab,
    items,
    logSwipeEvent,
    loopClonesPerSide,
    sliderWidth: width,
    updateTopCarouselRef,
  });

  const { currentPage, isViewable, translateX } = carousel;
  const logView = useCallback((page: number) => logCarouselViewEvent(page, layout), [layout, logCarouselViewEvent]);
  useCarouselViewLog({ currentPage, isViewable, itemCount: items.length }, logView);

  const analyticParams = { id, layout, title };
  return (
    <View testID="topCarouselCover" style={[styles.section, wrapper.containerStyle]} onLayout={wrapper.onLayout}>
      <CarouselTrack
        carousel={carousel}
        clonesPerSide={loopClonesPerSide}
        sliderWidth={width}
        slideStyle={{ width }}
        renderSlide={(item, transitionIndex) => (
          <TopCarouselCoverItem
            analyticParams={analyticParams}
            item={item}
            transitionIndex={transitionIndex}
            translateX={translateX}
            onPress={onPressCover}
          />
        )}
      />
      {items.length > 0 && <Pagination current={String(currentPage + 1)} total={String(items.length)} style={styles.pagination} />}
    </View>
  );
});

const styles = StyleSheet.create({
  section: { overflow: 'hidden' },
  pagination: { position: 'absolute', right: 16, bottom: 24, minWidth: 35 },
});
