import type { UserInterestBookEntry, UserInterestBookQueryVariables } from '#/api/graphql/followed-titles';
import type { InterestBookChange } from '#/bridges/LibraryBridge';
import { joinPages } from '../pages';
import { getTargetBookId, getUpdatedInterestBookItem, isSameSeries } from './items';
import { sortItems } from './orders';
import { getNewData, type InterestContentsPages } from './pages';

type Entries = readonly UserInterestBookEntry[];

interface Titles {
  items: Entries;
  /** Number of titles, updated with each change. Those missing in `items` are assumed to be on the server. */
  totalItemCount: number;
}

interface List extends Titles {
  variables: UserInterestBookQueryVariables;
}

const isWithin = ({ bookShell: { book } }: UserInterestBookEntry, categoryIncludes: readonly (number | string)[]) =>
  categoryIncludes.length === 0 || categoryIncludes.map(String).includes(String(book.category?.id));

function addOrRenew({ items, totalItemCount, variables }: List, entry: UserInterestBookEntry, change: InterestBookChange): Titles {
  const ids = [entry.bookId, getTargetBookId(change)];
  const renewed = items.map(item =>
    item.bookId === entry.bookId || isSameSeries(item, change.seriesId) ? getUpdatedInterestBookItem(item, entry) : item,
  );
  if (!isWithin(entry, variables.categoryIncludes) || items.some(({ bookId }) => ids.includes(bookId)))
    return { items: renewed, totalItemCount };
  const sorted = sortItems(variables.orderFilter, [...renewed, entry]);
  // If the server has more titles, the last one is cut off: the next page loads it again.
  const listed = totalItemCount > items.length ? sorted.slice(0, -1) : sorted;
  // A title whose place is beyond the loaded ones may be part of the total already.
  return { items: listed, totalItemCount: totalItemCount + (listed.includes(entry) ? 1 : 0) };
}

function remove({ items, totalItemCount }: List, change: InterestBookChange): Titles {
  const id = getTargetBookId(change);
  const rest = items
    .filter(({ bookId }) => bookId !== id)
    .map(item => (isSameSeries(item, change.seriesId) ? { ...item, isNotificationOn: false } : item));
  return { items: rest, totalItemCount: totalItemCount - (items.length - rest.length) };
}

const changePages = (pages: InterestContentsPages, variables: UserInterestBookQueryVariables, change: (list: List) => Titles) => {
  const { items, totalItemCount } = change({ ...joinPages(pages.pages), variables });
  return getNewData({ initialVariables: variables, newItems: items, totalItemCount });
};

/** Updates the loaded pages after a title was followed, unfollowed or changed elsewhere. */
export const applyChange = (pages: InterestContentsPages, variables: UserInterestBookQueryVariables, change: InterestBookChange) =>
  changePages(pages, variables, list => {
    const entry = change.interestBook as UserInterestBookEntry | null | undefined;
    return entry ? addOrRenew(list, entry, change) : remove(list, change);
  });

interface Notice {
  bookId: string;
  isNotificationOn: boolean;
  seriesId?: string;
}

/** Updates the loaded pages after a change of a title's notification setting, which its whole series shares. */
export const applyNotice = (
  pages: InterestContentsPages,
  variables: UserInterestBookQueryVariables,
  { bookId, isNotificationOn, seriesId }: Notice,
) =>
  changePages(pages, variables, ({ items, totalItemCount }) => ({
    items: items.map(item => (item.bookId === bookId || isSameSeries(item, seriesId) ? { ...item, isNotificationOn } : item)),
    totalItemCount,
  }));
