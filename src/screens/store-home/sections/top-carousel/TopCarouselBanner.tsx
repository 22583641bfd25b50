import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { PlainSection } from '#/models/store-home/sections';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { Pagination } from '#/ui/lists/Pagination';
import { useSectionItems } from '../kit/useSectionItems';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import type { ReportSectionHeight, SectionProps, TopCarouselHandle } from '../section-props';
import { CarouselTrack } from './CarouselTrack';
import { TopCarouselBannerItem } from './TopCarouselBannerItem';
import { TOP_CAROUSEL_BANNER_TABLET_SIZE, useCarousel } from './useCarousel';
import { useCarouselViewLog } from './useCarouselViewLog';

interface Props {
  /** Whether the user is on the page. */
  isFocusedSubTab?: boolean;
  section: PlainSection<'TopCarouselBanner'>;
  logCarouselViewEvent: SectionProps['logCarouselViewEvent'];
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  onPressBanner: SectionProps['onPressBanner'];
  updateTopCarouselRef(handle: TopCarouselHandle): void;
}

/** One banner across a narrow window; on a wide one its neighbours show at its sides. */
function useBannerGeometry() {
  const { isCompactLayout, width } = useWindowInfo();
  const gap = isCompactLayout ? COMMON_SECTION_HORIZONTAL_SPACING : COMMON_SECTION_ITEM_SEPARATOR;
  const bannerWidth = isCompactLayout ? width - 2 * COMMON_SECTION_HORIZONTAL_SPACING : TOP_CAROUSEL_BANNER_TABLET_SIZE;
  const carouselItemStartPositionX = isCompactLayout ? 0 : (width - TOP_CAROUSEL_BANNER_TABLET_SIZE) / 2;
  return {
    bannerWidth,
    carouselItemStartPositionX,
    clones: isCompactLayout ? 1 : 2,
    gap,
    paginationRight: isCompactLayout
      ? 2 * COMMON_SECTION_HORIZONTAL_SPACING
      : carouselItemStartPositionX + COMMON_SECTION_HORIZONTAL_SPACING,
    sliderWidth: bannerWidth + gap,
  };
}

/** Banners that take turns at the top of a page. */
export const TopCarouselBanner = memo(function TopCarouselBanner({
  isFocusedSubTab,
  logCarouselViewEvent,
  logSwipeEvent,
  onLayout,
  onPressBanner,
  section,
  updateTopCarouselRef,
}: Props) {
  const loaded = useSectionItems(section);
  const { id, items, layout, title } = loaded;
  const wrapper = useSectionWrapper(loaded, onLayout);
  const { bannerWidth, carouselItemStartPositionX, clones, gap, paginationRight, sliderWidth } = useBannerGeometry();
  const loopClonesPerSide = items.length > 1 ? clones : 0;
  const carousel = useCarousel({ isFocusedSubTab, items, logSwipeEvent, loopClonesPerSide, sliderWidth, updateTopCarouselRef });

  const { currentPage, isViewable } = carousel;
  const logView = useCallback((page: number) => logCarouselViewEvent(page, layout), [layout, logCarouselViewEvent]);
  useCarouselViewLog({ currentPage, isViewable, itemCount: items.length }, logView);

  const analyticParams = { id, layout, title };
  return (
    <View testID="topCarouselBanner" style={[styles.section, wrapper.containerStyle]} onLayout={wrapper.onLayout}>
      <CarouselTrack
        carousel={carousel}
        clonesPerSide={loopClonesPerSide}
        sliderWidth={sliderWidth}
        start={carouselItemStartPositionX}
        slideStyle={{ width: bannerWidth, marginLeft: gap }}
        renderSlide={item => (
          <TopCarouselBannerItem
            analyticParams={analyticParams}
            carouselItemWidth={bannerWidth}
            item={item}
            onPressBanner={onPressBanner}
          />
        )}
      />
      {items.length > 0 && (
        <Pagination
          current={String(currentPage + 1)}
          total={String(items.length)}
          style={[styles.pagination, { right: paginationRight }]}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  section: { overflow: 'hidden' },
  pagination: { position: 'absolute', bottom: 16, minWidth: 35 },
});
