/*
 * Sets up TopCarousel for covers as wide as the window. Props that aren't used here pass through
 * to the carousel, and each slide's position reaches its cover as transitionIndex, which the
 * moving texts need.
 */
import { memo } from 'react';
import { useWindowInfo } from '#/context/WindowInfo';
import { getHeaderDepth } from '../../header-depth';
import type { SectionProps } from '../section-props';
import { TopCarousel, type TopCarouselProps } from './TopCarousel';
import { TopCarouselCoverItem } from './TopCarouselCoverItem';

interface Props extends TopCarouselProps<'TopCarouselCover'> {
  isTabComponentVisible?: boolean;
  onPressCover: SectionProps['onPressCover'];
}

/** Large pictures that take turns at the top of a page, behind its header. */
export const TopCarouselCover = memo(function TopCarouselCover({ isTabComponentVisible = false, onPressCover, ...carousel }: Props) {
  const { width } = useWindowInfo();
  const headerHeight = getHeaderDepth(isTabComponentVisible);
  return (
    <TopCarousel
      {...carousel}
      clones={1}
      getIsDisabled={absoluteY => {
        'worklet';
        // Runs on the UI thread with a captured number. A drag that starts above headerHeight is
        // ignored.
        return absoluteY < headerHeight;
      }}
      paginationStyle={PAGINATION}
      slideStyle={{ width }}
      sliderWidth={width}
      testID="topCarouselCover"
      renderSlide={({ position, ...slide }) => <TopCarouselCoverItem {...slide} transitionIndex={position} onPress={onPressCover} />}
    />
  );
});

/**
 * Kept outside the component so that its identity is stable between renders.
 */
const PAGINATION = { bottom: 24, right: 16 };
