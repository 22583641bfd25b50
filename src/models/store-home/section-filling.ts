import { showsItems } from './section-items';
import { SectionLayout } from './section-layouts';
import type { GenreHomeSection } from './sections';

/** Whether a section has content, waits for it or has none. */
export function getFilling(section: GenreHomeSection): 'empty' | 'full' | 'late' {
  if ('groups' in section) return section.groups.length > 0 ? 'full' : 'empty';
  if (!('itemsAsyncResourceUrl' in section) || section.items.length > 0 || !showsItems(section.layout)) return 'full';
  if (section.itemsAsyncResourceUrl) return 'late';
  // The page's header covers the cover carousel, so the section keeps its place even without items.
  return section.layout === SectionLayout.TopCarouselCover ? 'full' : 'empty';
}
