import {
  type Pages,
  type UserInterestBookEntry,
  type UserInterestBookQuery,
  type UserInterestBookQueryVariables,
  UserInterestBookOrderFilter,
} from '#/api/graphql';
import { arrayToDoubleArray } from '#/base/lists-and-records';
import { appendNewBooks } from '#/models/library/stable-list';
import type { InterestContentsWithLibraryBook } from './items';

export const INTEREST_CONTENTS_PAGINATION_LIMIT = 10;

export const INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES: UserInterestBookQueryVariables = {
  categoryIncludes: [],
  orderFilter: UserInterestBookOrderFilter.Update,
  pagination: { limit: INTEREST_CONTENTS_PAGINATION_LIMIT, offset: 0 },
};

export type InterestContentsPages = Pages<UserInterestBookQuery, UserInterestBookQueryVariables>;

/** The titles of all pages, to be changed as one list and cut into pages again by `getNewData`. */
export const parseUserInterestBookQueryData = (pages?: readonly UserInterestBookQuery[]) => ({
  items: pages?.flatMap(page => page.userInterestBook.items) ?? [],
  totalItemCount: pages?.[0]?.userInterestBook.totalItemCount ?? 0,
});

type FlatList = {
  initialVariables: UserInterestBookQueryVariables;
  newItems: readonly UserInterestBookEntry[];
  totalItemCount: number;
};

export function getNewData({ initialVariables, newItems, totalItemCount }: FlatList): InterestContentsPages {
  const limit = INTEREST_CONTENTS_PAGINATION_LIMIT;
  const pages = arrayToDoubleArray(newItems, limit).map(items => ({ userInterestBook: { items, totalItemCount } }));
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
