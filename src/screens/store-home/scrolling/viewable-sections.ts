import {
  GenreHomeSectionLayoutScheme,
  getSectionLayoutsKey,
  FORCE_MOUNT_SECTIONS,
  SectionLayout,
} from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { SectionViewport } from '../sections/section-props';

export interface ViewableSection {
  section: GenreHomeSection;
  /** Whether the section is in the viewport. */
  isViewable: boolean;
  /** Whether the section is or was near the viewport. */
  isMounted: boolean;
}

/** Heights as the sections reported them, by section id. */
export type SectionHeights = ReadonlyMap<number, number>;

function getHeight({ id, layout }: GenreHomeSection, heights: SectionHeights, isCompactLayout: boolean): number {
  const measured = typeof id === 'number' ? heights.get(id) : undefined;
  const fixed = GenreHomeSectionLayoutScheme[getSectionLayoutsKey(layout)]?.[isCompactLayout ? 'Mobile' : 'Tablet'];
  return measured ?? (typeof fixed === 'number' ? fixed : 0);
}

export function getSectionTops(sections: readonly GenreHomeSection[], heights: SectionHeights, isCompactLayout: boolean): number[] {
  let top = 0;
  return sections.map(section => {
    const own = top;
    top += getHeight(section, heights, isCompactLayout);
    return own;
  });
}

interface Page {
  sections: readonly GenreHomeSection[];
  tops: readonly number[];
  viewport: SectionViewport;
  windowHeight: number;
  /** Indexes of sections that were near the viewport. `findViewableSections` adds the current ones. */
  mounted: Set<number>;
}

/** These layouts count as visible at scroll offset 0, wherever the viewport starts. */
const isSeenAtTop = (layout: string) => layout.startsWith('TopCarousel') || layout === SectionLayout.VerticalScrollWithOptionedTab;

export function findViewableSections({ mounted, sections, tops, viewport, windowHeight }: Page, scrollOffset: number): ViewableSection[] {
  const upper = scrollOffset + viewport.upperThreshold;
  const lower = scrollOffset + viewport.lowerThreshold;
  return sections.map((section, index) => {
    const top = tops[index]!;
    const next = tops[index + 1];
    const isInBand =
      (top <= lower && (next ?? top) >= upper) ||
      (next === undefined && upper > top) ||
      (index === 0 && scrollOffset === 0 && isSeenAtTop(section.layout));
    const isFar = top > lower + windowHeight / 3 || (next !== undefined && next < upper - windowHeight / 3);
    if (isFar && !FORCE_MOUNT_SECTIONS.includes(section.layout)) return { section, isViewable: false, isMounted: mounted.has(index) };
    mounted.add(index);
    return { section, isViewable: isInBand, isMounted: true };
  });
}
