import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { getSectionItems } from '#/api/store-home-views';
import { buildSectionItems } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { QueryKey } from '#/store/QueryKey';

/** The section with its items, loaded where the page didn't bring them along. */
export function useSectionItems<Section extends PlainSection>(section: Section): Section {
  const { items, itemsAsyncResourceUrl, layout } = section;
  const { data } = useQuery({
    enabled: items.length === 0 && itemsAsyncResourceUrl !== '',
    queryFn: () => getSectionItems(itemsAsyncResourceUrl),
    queryKey: QueryKey.GenreHomeSectionItems(itemsAsyncResourceUrl),
  });
  const loaded = data?.success ? data.data.sectionItems : undefined;
  return useMemo(() => (loaded ? { ...section, items: buildSectionItems(layout, loaded) } : section), [layout, loaded, section]);
}
