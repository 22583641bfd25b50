/*
 * Fills in a section whose items load separately. Until the request ends the section is returned
 * as it came, so it still counts as late and keeps its estimated height.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { getSectionItems } from '#/api/store-home-views';
import { buildSectionItems } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { QueryKey } from '#/store/QueryKey';

/**
 * One shared array, since a new one on each render would make useMemo return a new section each
 * time.
 */
const NONE: never[] = [];

/**
 * Requests a section's items if the page came without them. Afterwards `itemsAsyncResourceUrl` is empty, even if there
 * are none.
 */
export function useSectionItems<Section extends Pick<PlainSection, 'items' | 'itemsAsyncResourceUrl' | 'layout'>>(
  section: Section,
): Section {
  const { items, itemsAsyncResourceUrl, layout } = section;
  const isWanted = items.length === 0 && itemsAsyncResourceUrl !== '';
  const { data, isFetched } = useQuery({
    enabled: isWanted,
    queryFn: () => getSectionItems(itemsAsyncResourceUrl),
    queryKey: QueryKey.GenreHomeSectionItems(itemsAsyncResourceUrl),
  });
  // A failed or refused request ends up like an empty answer: no items and no address, so the
  // section closes.
  const loaded = data?.success ? data.data.sectionItems : NONE;
  return useMemo(
    () => (isWanted && isFetched ? { ...section, items: buildSectionItems(layout, loaded), itemsAsyncResourceUrl: '' } : section),
    [isFetched, isWanted, layout, loaded, section],
  );
}
