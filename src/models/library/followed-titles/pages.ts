import { UserInterestBookOrderFilter } from '#/api/graphql/enums';
import type { UserInterestBookEntry, UserInterestBookQuery, UserInterestBookQueryVariables } from '#/api/graphql/followed-titles';
import type { Pages } from '#/api/graphql/operation-hooks';
import { arrayToDoubleArray } from '#/base/array-to-double-array';
import { FIRST_PAGE } from '../pages';

/** Returns the variables of a list. Callers name every filter, since a missing one would be another list. */
export const getListVariables = (choice: Omit<UserInterestBookQueryVariables, 'pagination'>): UserInterestBookQueryVariables => ({
  ...choice,
  pagination: FIRST_PAGE,
});

export const INITIAL_INTEREST_CONTENTS_QUERY_VARIABLES = getListVariables({
  categoryIncludes: [],
  orderFilter: UserInterestBookOrderFilter.Update,
});

export type InterestContentsPages = Pages<UserInterestBookQuery, UserInterestBookQueryVariables>;

type FlatList = {
  initialVariables: UserInterestBookQueryVariables;
  newItems: readonly UserInterestBookEntry[];
  totalItemCount: number;
};

/** Cuts a changed list into pages again. */
export function getNewData({ initialVariables, newItems, totalItemCount }: FlatList): InterestContentsPages {
  const { limit } = FIRST_PAGE;
  const lists = newItems.length ? arrayToDoubleArray(newItems, limit) : [[]];
  // An empty list gets one empty page, since a list without pages can't have a next one.
  const pages = lists.map(items => ({ userInterestBook: { items, totalItemCount } }));
  return {
    pages,
    pageParams: pages.map((_, page) => (page ? { ...initialVariables, pagination: { limit, offset: page * limit } } : undefined)),
  };
}
