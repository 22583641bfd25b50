/*
 * Answers queries about what a reader read last and what ownership they hold, and removes or
 * records entries. Read records come from reader.reads, keyed by delegate id, and are sorted
 * newest first before they are filtered and paged. Each record is joined with its ownership state,
 * which is worked out from reader.owned and the current time on each request. Removing needs an
 * account, while noting viewed books in reader.viewed does not.
 */
import { dateText, delegateId, findBook, HOUR, isSeries, titleOf } from '../catalogue/books.ts';
import { createRandom } from '../catalogue/random.ts';
import { EPISODE_NAMES } from '../catalogue/words/texts.ts';
import type { Call } from '../exchange.ts';
import { NOT_STARTED, type Reader, type ReadRecord } from '../readers/reader.ts';
import { elapsedText, releasedSince, toBookShell } from './books.ts';
import { categoryTree, isRemoved, isWithin } from './category-tree.ts';
import type { Pagination } from './followed.ts';
import { needsAccount } from './needs-account.ts';

/**
 * Hours are rounded up and days down. With 24.5 hours left, hours is 25 and the text says 1 day;
 * with exactly 24 it still says 24 hours. Any remaining time shows at least 1 hour.
 */
function leftText(until: number) {
  const hours = Math.ceil((until - Date.now()) / HOUR);
  return hours > 24 ? `대여 ${Math.floor(hours / 24)}일 남음` : `대여 ${hours}시간 남음`;
}

/** Returns `null` if the book was never owned. A subscription book without an ownership counts as given back. */
function latestOwnership(reader: Reader, bookId: string) {
  const owned = reader.owned.get(bookId);
  // The fields common to the ended states; each return below adds its type and text.
  const shared = { __typename: 'EndedOwnership', bookId };
  // Has to come before the plain null return, since both cases lack an ownership and only this one
  // is reported.
  if (!owned && findBook(bookId)?.work.isSelect) return { ...shared, type: 'MY_SELECT_DELETED', recentReadDisplayText: '셀렉트 삭제' };
  if (!owned) return null;
  // A subscription book ends with the reader's ticket, whatever its own date says, so this is
  // tested before the date.
  if (owned.type === 'davavezizi' && !reader.hasTicket) {
    return { ...shared, type: 'SELECT_SUBSCRIPTION_ENDED', recentReadDisplayText: '셀렉트 만료' };
  }
  // A null until means no end. An ownership that ends exactly now already counts as expired.
  if (owned.until !== null && owned.until <= Date.now()) return { ...shared, type: 'RENT_EXPIRED', recentReadDisplayText: '대여 만료' };
  // All three texts are computed before one is picked by type, so leftText runs for purchases as
  // well. The fallback to 0 gives it a number when until is null; that text is then discarded.
  const text = {
    purchase: '소장',
    davavezizi: '셀렉트',
    rental: owned.until === NOT_STARTED ? '대여' : leftText(owned.until ?? 0),
  }[owned.type];
  return {
    __typename: 'ValidOwnership',
    bookId,
    type: 'VALID',
    recentReadDisplayText: text,
    ownership: {
      bookId,
      type: owned.type.toUpperCase(),
      purchaseDate: dateText(owned.at),
      expirationDate: owned.until === null ? null : dateText(owned.until),
    },
  };
}

/**
 * The name is not stored but picked by a generator made anew from code plus number. As the seed is
 * a sum, code 100 with number 2 and code 101 with number 1 share one.
 */
const episodeName = ({ book: { work, number } }: ReadRecord) => createRandom(work.code + number).pick(EPISODE_NAMES);

/**
 * The record's own book is described, which can be another volume than its delegate. The episode
 * title depends on the unit: number 12 with unit 화 gives 12화 and a picked name, while any other
 * unit gives just the number and the unit.
 */
function toRecord({ reader, place }: Call, record: ReadRecord) {
  const { book } = record;
  const { work } = book;
  const isOfSeries = isSeries(work);
  return {
    __typename: isOfSeries ? 'ReadRecordSeries' : 'ReadRecordSingleBook',
    type: isOfSeries ? 'SERIES' : 'SINGLE_BOOK',
    bookId: book.id,
    readAt: dateText(record.at),
    bookShell: () => toBookShell(place.domain, book),
    elapsedTime: elapsedText(record.at),
    readPageRecord: { currentPage: record.page, totalPage: record.pages },
    title: titleOf(book),
    // Counts from the time of this read, so reading the work again restarts the count.
    newReleaseCount: () => releasedSince(work, record.at),
    episodeTitle: work.unit === '화' ? `${book.number}화 ${episodeName(record)}` : `${book.number}${work.unit}`,
    // Resolved only on request, so expiry is judged at that moment.
    latestOwnership: () => latestOwnership(reader, book.id),
  };
}

export const recentlyReadRoot = (call: Call) => {
  const { reader } = call;
  // Newest first. The spread makes a new array, so the map keeps its own order.
  const all = () => [...reader.reads.values()].toSorted((a, b) => b.at - a.at);
  return {
    recentRead: ({ categoryIncludes, pagination }: { categoryIncludes: number[]; pagination: Pagination }) => {
      // Filtering keeps the sorted order, so the pages below can be cut directly.
      const records = all().filter(({ book }) => isWithin(book.work, categoryIncludes));
      return {
        totalItemCount: records.length,
        items: () => records.slice(pagination.offset, pagination.offset + pagination.limit).map(record => toRecord(call, record)),
      };
    },
    recentReadFilter: () => categoryTree(all().map(({ book }) => book.work)),
    recentReadRecordByBookId: ({ bookId }: { bookId: string }) => {
      const book = findBook(bookId);
      // An id of any volume finds the record of its work through the delegate. The answer may
      // therefore carry a different bookId than the one asked for.
      const record = book && reader.reads.get(delegateId(book));
      return record ? toRecord(call, record) : null;
    },
    // Books without an ownership state are dropped, so the result can be shorter than bookIds.
    // Callers have to match by bookId, not by position.
    ownerships: ({ bookIds }: { bookIds: string[] }) => bookIds.flatMap(id => latestOwnership(reader, id) ?? []),
    removeRecentReads: (removal: Parameters<typeof isRemoved>[0]) => {
      needsAccount(call);
      // An entry can be named by its key or by the volume last read, so both ids are offered.
      // Deleting the current entry while iterating over a Map is allowed and skips no other entry.
      for (const [key, { book }] of reader.reads) if (isRemoved(removal, [key, book.id], book.work)) reader.reads.delete(key);
      return { status: 'SUCCESS', message: '최근 본 작품에서 삭제했습니다.' };
    },
    addRecentlyViewedBooks: ({ bookIds }: { bookIds: string[] }) => {
      // Unknown ids are skipped without an error. Volumes with the same delegate fall together
      // into one entry with the time of the last one.
      for (const book of bookIds.flatMap(id => findBook(id) ?? [])) reader.viewed.set(delegateId(book), Date.now());
      return { status: 'SUCCESS', message: null };
    },
  };
};
