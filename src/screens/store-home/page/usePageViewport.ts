import { useMemo } from 'react';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { SectionLayout } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { getHeaderDepth } from '../header-depth';
import type { SectionViewport } from '../sections/section-props';

/** Visible area of a page between the header and the tab bar. A cover at the page's top extends behind the header. */
export function usePageViewport(sections: readonly GenreHomeSection[], isTabComponentVisible: boolean): SectionViewport {
  const { height, width } = useWindowInfo();
  const { bottom, top } = useSafeAreaInsets();
  const header = top + getHeaderDepth(isTabComponentVisible);
  const footer = TAB_BAR_HEIGHT + bottom;
  const upperThreshold = sections[0]?.layout === SectionLayout.TopCarouselCover ? header : 0;
  return useMemo(
    () => ({
      height: Math.max(height, width) - header - footer,
      lowerThreshold: upperThreshold + height - footer - header,
      upperThreshold,
    }),
    [footer, header, height, upperThreshold, width],
  );
}
