import { UserInterestBookOrderFilter } from '#/api/graphql/enums';
import type { UserInterestBookEntry } from '#/api/graphql/followed-titles';

export const ORDER_FILTER_ITEMS = {
  [UserInterestBookOrderFilter.Update]: '업데이트순',
  [UserInterestBookOrderFilter.RegDate]: '등록순',
  [UserInterestBookOrderFilter.Title]: '제목 가나다순',
} as const;

type Compare = (a: UserInterestBookEntry, b: UserInterestBookEntry) => number;

const compareId: Compare = (a, b) => Number(a.bookId) - Number(b.bookId);

/** Entries without a readable date come last. */
const timeOf = (date: string) => new Date(date).getTime() || 0;

const newestFirst =
  (field: 'lastEnabledAt' | 'lastRegDate'): Compare =>
  (a, b) =>
    timeOf(b[field]) - timeOf(a[field]) || compareId(a, b);

const compareUpdate = newestFirst('lastRegDate');
const compareRegDate = newestFirst('lastEnabledAt');
/** Compares titles by code unit, as the server does. */
const compareTitle: Compare = (a, b) => (a.title === b.title ? compareId(a, b) : a.title > b.title ? 1 : -1);

/** Sorts the entries in place. The server has sorted them already, so this only moves a changed title to its place. */
export function sortItems(order: string, entries: UserInterestBookEntry[]): UserInterestBookEntry[] {
  if (order === UserInterestBookOrderFilter.RegDate) return entries.sort(compareRegDate);
  return entries.sort(order === UserInterestBookOrderFilter.Title ? compareTitle : compareUpdate);
}
