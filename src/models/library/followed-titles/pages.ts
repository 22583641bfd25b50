import {
  type Pages,
  type UserInterestBookEntry,
  type UserInterestBookQuery,
  type UserInterestBookQueryVariables,
  UserInterestBookOrderFilter,
} from '#/api/graphql';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { appendNewBooks } from '#/models/library/stable-list';
import type { InterestContentsWithLibraryBook } from './items';

const INTEREST_CONTENTS_PAGINATION_LIMIT = 10;

export const INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES: UserInterestBookQueryVariables = {
  categoryIncludes: [],
  orderFilter: UserInterestBookOrderFilter.Update,
  pagination: { limit: INTEREST_CONTENTS_PAGINATION_LIMIT, offset: 0 },
};

export type InterestContentsPages = Pages<UserInterestBookQuery, UserInterestBookQueryVariables>;

/** The titles of all pages, to be changed as one list and cut into pages again by `getNewData`. */
export const parseUserInterestBookQueryData = (pages?: readonly UserInterestBookQuery[]) => ({
  items: pages?.flatMap(page => page.userInterestBook.items) ?? [],
  // Each page tells it anew; the last one knows best.
  totalItemCount: pages?.at(-1)?.userInterestBook.totalItemCount ?? 0,
});

/**
 * Where the list goes on, or nothing at its end. Titles that came or went since a page was loaded have moved the rest, so
 * that only the number of those at hand tells the place.
 */
export function getNextPage(pages: readonly UserInterestBookQuery[]): Pick<UserInterestBookQueryVariables, 'pagination'> | undefined {
  const { items, totalItemCount } = parseUserInterestBookQueryData(pages);
  if (totalItemCount <= items.length) return undefined;
  return { pagination: { limit: INTEREST_CONTENTS_PAGINATION_LIMIT, offset: items.length } };
}

type FlatList = {
  initialVariables: UserInterestBookQueryVariables;
  newItems: readonly UserInterestBookEntry[];
  totalItemCount: number;
};

export function getNewData({ initialVariables, newItems, totalItemCount }: FlatList): InterestContentsPages {
  const limit = INTEREST_CONTENTS_PAGINATION_LIMIT;
  const lists = newItems.length ? arrayToDoubleArray(newItems, limit) : [[]];
  // A list without a page would have no next one either.
  const pages = lists.map(items => ({ userInterestBook: { items, totalItemCount } }));
  return {
    pages,
    pageParams: pages.map((_, page) => (page ? { ...initialVariables, pagination: { limit, offset: page * limit } } : undefined)),
  };
}

type Renewal = {
  books: readonly InterestContentsWithLibraryBook[];
  prevBooksMap: ReadonlyMap<string, number>;
  prevInterestBooks: readonly InterestContentsWithLibraryBook[];
  updatedInterestBooksMap?: Readonly<Record<string, InterestContentsWithLibraryBook>>;
};

/** The list of an edit screen, which later pages only extend. The map holds each book's position by its id. */
export function buildRenewInterestBooks({ books, prevBooksMap, prevInterestBooks, updatedInterestBooksMap }: Renewal) {
  const { list, positions } = appendNewBooks(prevInterestBooks, prevBooksMap, books, book => book.bookId, updatedInterestBooksMap);
  return { newInterestBooks: list, newInterestBooksMap: positions };
}
