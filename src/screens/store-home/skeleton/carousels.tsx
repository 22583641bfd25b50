import { View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { GenreHomeSectionLayoutScheme } from '#/models/store-home/section-layouts';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import {
  COMMON_SECTION_HORIZONTAL_SPACING,
  IMAGE_GRADIENT_BANNER_HEIGHT,
  IMAGE_GRADIENT_BANNER_PADDING_TOP,
  IMAGE_GRADIENT_BANNER_SECTION_HEIGHT,
} from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { VizeDezoz } from '#/ui/theme/colours';
import { TopCarouselCoverGradient } from '../sections/top-carousel/TopCarouselCoverGradient';
import { TOP_CAROUSEL_BANNER_TABLET_SIZE } from '../sections/top-carousel/useCarousel';
import { repeat, Row, shareOf } from './parts';

const { width: COVER_WIDTH, height: COVER_HEIGHT } = ThumbnailTypeSize.Horizontal;

/** Height of a layout that doesn't depend on its content. */
const heightOf = (key: string, isCompactLayout = true) => Number(GenreHomeSectionLayoutScheme[key]![isCompactLayout ? 'Mobile' : 'Tablet']);

/** Uses the covers' gradient, since the header's white text already lies over the skeleton. */
export const TopCarouselCoverSkeleton = () => (
  <View>
    <Block height={heightOf('TOP_CAROUSEL_COVER')} radius={0} themeColor={VizeDezoz.grey300} />
    <TopCarouselCoverGradient />
  </View>
);

export function TopCarouselBookSkeleton() {
  const { width } = useWindowInfo();
  return (
    <View style={{ height: heightOf('TOP_CAROUSEL_BOOK') }}>
      <Block height={217} radius={0} themeColor={VizeDezoz.grey300} />
      <Row style={{ position: 'absolute', left: COMMON_SECTION_HORIZONTAL_SPACING, top: 40 }}>
        {repeat(Math.ceil(width / COVER_WIDTH), index => (
          <View key={index} style={{ marginRight: 6 }}>
            <Block width={COVER_WIDTH} height={COVER_HEIGHT} below={6} />
            <Block width={shareOf(COVER_WIDTH, 0.8)} height={15} below={2} radius={2} />
            <Block width={shareOf(COVER_WIDTH, 0.5)} height={15} radius={2} />
          </View>
        ))}
      </Row>
    </View>
  );
}

export function TopCarouselBannerSkeleton() {
  const { isCompactLayout, width: windowWidth } = useWindowInfo();
  const width = isCompactLayout ? windowWidth - 2 * COMMON_SECTION_HORIZONTAL_SPACING : TOP_CAROUSEL_BANNER_TABLET_SIZE;
  const gap = isCompactLayout ? COMMON_SECTION_HORIZONTAL_SPACING : 8;
  // On wide windows, the middle banner is where the first real one will be. On phones, only the last one is visible.
  const right = isCompactLayout ? 0 : (windowWidth - (width + 2 * gap)) / 2 - (width + gap);
  const height = heightOf('TOP_CAROUSEL_BANNER', isCompactLayout);
  return (
    <View style={{ height, overflow: 'hidden' }}>
      <Row style={{ position: 'absolute', right }}>
        {repeat(3, index => (
          <Block key={index} width={width} height={height} radius={6} style={{ marginRight: gap }} />
        ))}
      </Row>
    </View>
  );
}

export const TopCarouselCoverBumpSkeleton = () => <EmptyBlock height={16} />;
export const TopCarouselBookBumpSkeleton = () => <EmptyBlock height={8} />;
export const TopCarouselBannerBumpSkeleton = () => <EmptyBlock height={24} />;

export const ImageGradientBannerSkeleton = () => (
  <View
    style={{
      height: IMAGE_GRADIENT_BANNER_SECTION_HEIGHT,
      paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
      paddingTop: IMAGE_GRADIENT_BANNER_PADDING_TOP,
    }}
  >
    <Block height={IMAGE_GRADIENT_BANNER_HEIGHT} radius={100} />
  </View>
);
