/*
 * Works out the geometry of a banner carousel from the window and leaves motion and logging to
 * TopCarousel. A compact window gives the banner its whole width less two margins, a wide one a
 * fixed width with two copies per side, so neighbours exist on both sides.
 */
import { memo } from 'react';
import { useWindowInfo } from '#/context/WindowInfo';
import { COMMON_SECTION_HORIZONTAL_SPACING as MARGIN, COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import type { SectionProps } from '../section-props';
import { TopCarousel, type TopCarouselProps } from './TopCarousel';
import { TopCarouselBannerItem } from './TopCarouselBannerItem';
import { TOP_CAROUSEL_BANNER_TABLET_SIZE } from './useCarousel';

interface Props extends TopCarouselProps<'TopCarouselBanner'> {
  onPressBanner: SectionProps['onPressBanner'];
}

/** Banners that take turns at the top of a page. A wide window also shows the neighbours of the current banner. */
export const TopCarouselBanner = memo(function TopCarouselBanner({ onPressBanner, ...carousel }: Props) {
  const { isCompactLayout, width } = useWindowInfo();
  const gap = isCompactLayout ? MARGIN : COMMON_SECTION_ITEM_SEPARATOR;
  const bannerWidth = isCompactLayout ? width - 2 * MARGIN : TOP_CAROUSEL_BANNER_TABLET_SIZE;
  // Half the space beside the banner. The slide's left margin is added to it: at 800, with a
  // banner of 412 and a gap of 8, start is 194 and the banner begins at 202.
  const start = isCompactLayout ? 0 : (width - bannerWidth) / 2;
  return (
    <TopCarousel
      {...carousel}
      clones={isCompactLayout ? 1 : 2}
      paginationStyle={{ bottom: 16, right: (isCompactLayout ? MARGIN : start) + MARGIN }}
      slideStyle={{ marginLeft: gap, width: bannerWidth }}
      sliderWidth={bannerWidth + gap}
      start={start}
      testID="topCarouselBanner"
      renderSlide={({ analyticParams, item }) => (
        <TopCarouselBannerItem analyticParams={analyticParams} carouselItemWidth={bannerWidth} item={item} onPressBanner={onPressBanner} />
      )}
    />
  );
});
