/*
 * Answers queries about the works a reader follows and changes that list. The shared state is
 * reader.follows, a map keyed by delegate id, so ids from requests are first translated through
 * findBook and delegateId. The list query filters by category, then sorts, cuts out a page and
 * turns what is left into entries. The changing methods call needsAccount first, then report their
 * outcome as a status with a message.
 */
import { dateText, DAY, delegateId, findBook, isSeries, openedAt, pageTitleOf } from '../catalogue/books.ts';
import type { Call } from '../exchange.ts';
import type { Follow } from '../readers/reader.ts';
import { releasedSince, toBookShell } from './books.ts';
import { categoryTree, isRemoved, isWithin } from './category-tree.ts';
import { needsAccount } from './needs-account.ts';

export type Pagination = { limit: number; offset: number };
type Order = 'REG_DATE' | 'TITLE' | 'UPDATE';

/**
 * The assertion relies on each stored follow having an id that findBook knows. A follow whose book
 * is gone would throw here and fail the whole list.
 */
const workOf = ({ id }: Follow) => findBook(id)!.work;
const titleOfFollow = (follow: Follow) => pageTitleOf(findBook(follow.id)!);
/**
 * The book numbered with the work's total is taken as the latest one. Its opening time becomes a
 * number so that it can be subtracted when sorting.
 */
const latestBookAt = (follow: Follow) => Number(openedAt({ work: workOf(follow), number: workOf(follow).total }));

/**
 * Ids are strings, so they are compared as numbers: 9 comes before 10, where a text comparison
 * would reverse them. As the last criterion it gives ties a fixed order, which keeps pages from
 * overlapping.
 */
const byId = (a: Follow, b: Follow) => Number(a.id) - Number(b.id);

/**
 * REG_DATE and UPDATE put the newest first, while TITLE ascends. The keys must match the order
 * values that a request can send, since the comparator is looked up by that value.
 */
const ORDERS: Record<Order, (a: Follow, b: Follow) => number> = {
  REG_DATE: (a, b) => b.at - a.at || byId(a, b),
  // The operators compare UTF-16 code units, not the rules of a locale, so Latin titles come
  // before Hangul ones.
  TITLE: (a, b) => (titleOfFollow(a) < titleOfFollow(b) ? -1 : titleOfFollow(a) > titleOfFollow(b) ? 1 : byId(a, b)),
  UPDATE: (a, b) => latestBookAt(b) - latestBookAt(a) || byId(a, b),
};

/**
 * The type name tells GraphQL which member of the union the entry is. New releases are counted
 * from the last read, or from two days ago if the work has no read record; reader.reads is looked
 * up with the follow's own id, so both maps must use the same kind of key.
 */
function toEntry({ reader, place }: Call, follow: Follow) {
  const book = findBook(follow.id)!;
  const { work } = book;
  const isOfSeries = isSeries(work);
  return {
    __typename: isOfSeries ? 'UserInterestSeries' : 'UserInterestSingleBook',
    type: isOfSeries ? 'SERIES' : 'SINGLE_BOOK',
    bookId: follow.id,
    // A function as a field value is called by the default GraphQL resolver when the field is
    // requested, so a query that leaves it out does not pay for building the shell.
    bookShell: () => toBookShell(place.domain, book),
    isNotificationOn: follow.isNotified,
    title: titleOfFollow(follow),
    // The same number of new episodes as in the recently read list.
    newReleaseCount: () => releasedSince(work, reader.reads.get(follow.id)?.at ?? Date.now() - 2 * DAY),
    lastEnabledAt: dateText(follow.at),
    lastRegDate: dateText(latestBookAt(follow)),
  };
}

export const followedRoot = (call: Call) => {
  const { reader } = call;
  // Reads the map afresh on each call, so a field resolved after a change sees the new state. The
  // copy is an array, which gives the callers filter and map.
  const all = () => [...reader.follows.values()];
  // Any book that shares a delegate leads to the same follow. The result is undefined both for an
  // unknown book and for one that is not followed.
  const find = (id: string) => {
    const book = findBook(id);
    return book && reader.follows.get(delegateId(book));
  };
  return {
    userInterestBook: ({
      categoryIncludes,
      orderFilter,
      pagination,
    }: {
      categoryIncludes: number[];
      orderFilter: Order;
      pagination: Pagination;
    }) => {
      // Filtering comes before counting and paging, so totalItemCount covers every match rather
      // than the current page.
      const follows = all().filter(follow => isWithin(workOf(follow), categoryIncludes));
      return {
        totalItemCount: follows.length,
        // Sorting has to precede the cut, or each page would be ordered only within itself. Offset
        // 20 with limit 10 gives the 21st to 30th match, and an offset past the end gives an empty
        // list.
        items: () =>
          follows
            .toSorted(ORDERS[orderFilter])
            .slice(pagination.offset, pagination.offset + pagination.limit)
            .map(follow => toEntry(call, follow)),
      };
    },
    userInterestBookByBook: ({ bookId }: { bookId: string }) => {
      const follow = find(bookId);
      return follow ? toEntry(call, follow) : null;
    },
    // The counts cover the whole list of follows, whatever category the list query is filtered by.
    userInterestBookFilter: () => categoryTree(all().map(workOf)),
    addUserInterestBook: ({ bookId }: { bookId: string }) => {
      needsAccount(call);
      const book = findBook(bookId);
      if (!book) return { status: 'FAIL', message: '없는 작품입니다.' };
      const id = delegateId(book);
      // Following again leaves the existing entry alone, so its date and notification setting
      // survive, and the answer is still SUCCESS.
      if (!reader.follows.has(id)) reader.follows.set(id, { id, isNotified: true, at: Date.now() });
      return { status: 'SUCCESS', message: '관심 작품에 추가했습니다.' };
    },
    removeUserInterestBook: (removal: Parameters<typeof isRemoved>[0]) => {
      needsAccount(call);
      // Follows are stored under delegate ids, so a request that names another volume is
      // translated to the id of its follow. An id without a follow stays as it is and matches no
      // entry.
      const listed = { ...removal, bookIds: (removal.bookIds ?? []).map(id => find(id)?.id ?? id) };
      // The loop runs over the copy made by all(), so deleting from the map does not disturb it.
      for (const follow of all()) if (isRemoved(listed, [follow.id], workOf(follow))) reader.follows.delete(follow.id);
      return { status: 'SUCCESS', message: '관심 작품에서 삭제했습니다.' };
    },
    modifyNewBookNotificationUse: ({ bookId, isInUse }: { bookId: string; isInUse: boolean }) => {
      needsAccount(call);
      const follow = find(bookId);
      if (!follow) return { status: 'FAIL', message: '관심 작품이 아닙니다.' };
      // The follow is the object held in the map, so changing it in place is enough and no set
      // call is needed.
      follow.isNotified = isInUse;
      return { status: 'SUCCESS', message: isInUse ? '새 회차 알림을 켰습니다.' : '새 회차 알림을 껐습니다.' };
    },
  };
};
