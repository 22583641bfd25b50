/*
 * Loads the books of each collection with its own query and turns them into shelves. `combine`
 * reports whether a query is still loading and which shelves exist so far. The hook copies these
 * shelves into its state once nothing is loading, and callers get that copy.
 */
import { useQueries, type UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { ContentsHomeSectionType } from '#/analytics/names';
import type { BookCollection } from '#/api/books';
import { type CollectionBooks, getCollectionBooksV1 } from '#/api/collections';
import { buildSearchQuery } from '#/api/search-query';
import { convertListBooks } from '#/models/book/convert-book';
import { QueryKey } from '#/store/QueryKey';
import { VerticalBookSortType } from '#/ui/book/book-sort';
import type { ContentsHomeSection } from '../../page-props';

const ORDER = VerticalBookSortType.LATEST;

const toShelf =
  ({ collectionId, name }: BookCollection) =>
  (answer: CollectionBooks | null): ContentsHomeSection | null => {
    const { collectionBooks, pagination, total } = answer?.data ?? {};
    // A collection with fewer than two books gets no shelf, and neither does a response without
    // data.
    if (!collectionBooks || collectionBooks.length < 2) return null;
    const initialBooks = convertListBooks(collectionBooks);
    return { id: String(collectionId), initialBooks, pagination, title: name, total, type: ContentsHomeSectionType.Collection };
  };

const combine = (results: UseQueryResult<ContentsHomeSection | null>[]) => ({
  isLoading: results.some(({ isLoading }) => isLoading),
  shelves: results.flatMap(({ data }) => data ?? []),
});

/** Returns a book's collections together. While others load, the previous ones stay. */
export function useLoadCollectionBooks(collections: readonly BookCollection[]) {
  const { isLoading, shelves } = useQueries({
    combine,
    queries: collections.map(collection => ({
      queryKey: QueryKey.ContentsHomeCollectionBooksSection(String(collection.collectionId), ORDER),
      // The order is the same as in the query key, so a cached list matches its key.
      queryFn: () => getCollectionBooksV1({ collectionId: collection.collectionId, query: buildSearchQuery({ order: [ORDER] }) }),
      select: toShelf(collection),
    })),
  });
  const [published, setPublished] = useState(shelves);
  // Setting state while rendering makes React render again at once, without an effect. The
  // comparison ends this after one round, provided that `shelves` keeps its reference when nothing
  // has changed. TanStack Query's structural sharing sees to that.
  if (!isLoading && published !== shelves) setPublished(shelves);
  return { isLoading, shelves: published };
}
