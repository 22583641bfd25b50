/*
 * Maps a section type to the functions that load its shelf, so that one screen can serve shelves
 * from different endpoints. The answers differ in shape, and each goes through a converter that
 * ends in `toPage`, which gives the common form of books and next address. Types left out of the
 * map have no full page.
 */
import { ContentsHomeSectionType } from '#/analytics/names';
import { getCollectionBooksV1, getMoreCollectionBooksV1 } from '#/api/collections';
import type { Pagination } from '#/api/products';
import { getMoreSerialBooks, getSerialBooks } from '#/api/related-books';
import type { ResourceBook } from '#/api/resource-book';
import { buildSearchQuery } from '#/api/search-query';
import { convertListBooks } from '#/models/book/convert-book';
import type { BookPage } from '#/models/book/useBookPages';
import { QueryKey } from '#/store/QueryKey';
import type { VerticalBookSortType } from '#/ui/book/book-sort';

/**
 * Only a first page needs the id and the order. Both also belong in the key, since they determine
 * the result.
 */
interface ShelfPages {
  queryKey(id: string, order: VerticalBookSortType): readonly unknown[];
  loadFirst(id: string, order: VerticalBookSortType): Promise<BookPage>;
  /** The address of a next page contains the sort order. */
  loadMore(address: string): Promise<BookPage>;
}

/**
 * An answer of null arrives here as two undefined arguments and gives a page without a next
 * address, which ends the paging.
 */
const toPage = (books?: readonly ResourceBook[] | null, pagination?: Pagination | null): BookPage => ({
  books: convertListBooks(books),
  nextPage: pagination?.nextPage,
});

const toCollectionPage = (answer: Awaited<ReturnType<typeof getCollectionBooksV1>>) =>
  toPage(answer?.data.collectionBooks, answer?.data.pagination);

/**
 * Serial answers wrap each book in an entry of its own, so the books are taken out first. A
 * missing list stays undefined.
 */
const toSerialPage = (answer: Awaited<ReturnType<typeof getSerialBooks>>) =>
  toPage(
    answer?.data.episodeBooks?.map(({ book }) => book),
    answer?.data.pagination,
  );

/** The shelves of a book's page that can be opened in full. */
export const SHELF_PAGES: Partial<Record<ContentsHomeSectionType, ShelfPages>> = {
  [ContentsHomeSectionType.Collection]: {
    queryKey: QueryKey.ContentsHomeCollectionBooks,
    // The collection endpoint takes the order inside a search query: `latest` is sent as
    // `order:latest`.
    loadFirst: async (collectionId, order) =>
      toCollectionPage(await getCollectionBooksV1({ collectionId, query: buildSearchQuery({ order: [order] }) })),
    loadMore: async address => toCollectionPage(await getMoreCollectionBooksV1(address)),
  },
  [ContentsHomeSectionType.Serial]: {
    queryKey: QueryKey.ContentsHomeSerialBooks,
    // Here the order is a plain parameter.
    loadFirst: async (bookId, order) => toSerialPage(await getSerialBooks({ bookId, order })),
    loadMore: async address => toSerialPage(await getMoreSerialBooks(address)),
  },
};
