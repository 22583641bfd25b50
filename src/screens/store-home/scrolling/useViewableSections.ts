import { useMemo, useState } from 'react';
import { useWindowInfo } from '#/context/WindowInfo';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { SectionViewport } from '../sections/section-props';
import { findViewableSections, getSectionTops, type SectionHeights } from './viewable-sections';

interface Page {
  sections: readonly GenreHomeSection[];
  computedSectionHeightMap: SectionHeights;
  viewport: SectionViewport;
}

/**
 * Returns the sections' tops, and a function that finds the sections visible at a scroll offset. Both are stable until
 * the page's layout changes.
 */
export function useViewableSections({ computedSectionHeightMap, sections, viewport }: Page) {
  const { height: windowHeight, isCompactLayout } = useWindowInfo();
  const [mounted] = useState(() => new Set<number>());
  return useMemo(() => {
    const tops = getSectionTops(sections, computedSectionHeightMap, isCompactLayout);
    return {
      handleViewableSections: (scrollOffset: number) =>
        findViewableSections({ mounted, sections, tops, viewport, windowHeight }, scrollOffset),
      viewableOffsets: tops,
    };
  }, [computedSectionHeightMap, isCompactLayout, mounted, sections, viewport, windowHeight]);
}
