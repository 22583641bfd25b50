import { SectionLayout } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { useSectionItems } from '../sections/kit/useSectionItems';

const NO_COVERS = { items: [], itemsAsyncResourceUrl: '', layout: SectionLayout.TopCarouselCover };

/** Whether the page starts with a cover that has items. `undefined` until its sections are loaded. */
export function useStartsWithCover(sections?: readonly GenreHomeSection[]): boolean | undefined {
  const first = sections?.[0];
  const { items } = useSectionItems(first?.layout === SectionLayout.TopCarouselCover ? first : NO_COVERS);
  return sections && items.length > 0;
}
