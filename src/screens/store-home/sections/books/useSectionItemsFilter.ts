import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { getResourceItems } from '#/api/store-home-views';
import { useApp } from '#/context/AppContext';
import type { MagicBook } from '#/models/book/magic-book';
import { convertStoreHomeBooks } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { QueryKey } from '#/store/QueryKey';

const NO_BOOKS: MagicBook[] = [];

/** Replaces a ranking's books with those of the full edition, if the app is in that mode and the section has a list for it. */
export function useSectionItemsFilter<Section extends PlainSection<'Bestseller' | 'ReadingBook'>>(section: Section): Section {
  const { isZelkan } = useApp();
  const isFiltered = section.contents?.defaultFilter === 'adult_exclude';
  const resourceUrl = (isZelkan && isFiltered && section.itemsFilter?.adultInclude?.resourceUrl) || '';
  const { data, isFetched } = useQuery({
    enabled: resourceUrl !== '',
    queryFn: () => getResourceItems(resourceUrl),
    queryKey: QueryKey.GenreHomeSectionItemsFilter(resourceUrl),
  });
  return useMemo(() => {
    // A ranking comes with its books, so an empty ranking has none to request.
    if (!resourceUrl) return { ...section, itemsAsyncResourceUrl: '' };
    return {
      ...section,
      items: data?.success ? convertStoreHomeBooks(data.data.items) : NO_BOOKS,
      itemsAsyncResourceUrl: isFetched ? '' : resourceUrl,
    };
  }, [data, isFetched, resourceUrl, section]);
}
