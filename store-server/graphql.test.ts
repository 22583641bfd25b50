/*
 * Sends the app's own GraphQL documents to the store and checks the answers, so a mismatch between
 * those documents and the store's schema fails here. Before each test a new phone is made and
 * signed in as `reader`. Most tests change something with a mutation and then query again, since
 * what counts is that later responses show the change. Queries go through `ask`, which also
 * asserts that no errors came back.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import {
  MeDocument,
  NotificationInfoDocument,
  NotificationsDocument,
  NotificationTabsDocument,
  ReadNotificationsDocument,
} from '#/api/graphql/account';
import {
  AddUserInterestBookDocument,
  ModifyNewBookNotificationUseDocument,
  RemoveUserInterestBookDocument,
  UserInterestBookByBookDocument,
  UserInterestBookDocument,
  UserInterestBookFilterDocument,
  UserInterestBookTotalItemCountDocument,
} from '#/api/graphql/followed-titles';
import { AddWishlistDocument, GoodsDocument, RemoveWishlistDocument, WishlistDocument } from '#/api/graphql/goods-and-wishes';
import {
  AddRecentlyViewedBooksDocument,
  OwnershipsDocument,
  RecentReadDocument,
  RecentReadFilterDocument,
  RecentReadRecordByBookIdDocument,
  RemoveRecentReadsDocument,
} from '#/api/graphql/recently-read';
import { BestSellersDocument, QuvoOnlyInfoDocument, QuvoOnlyItemDocument } from '#/api/graphql/store-lists';
import { openStore, type Phone } from './testing.ts';

// Vitest hoists this above the imports, so loading the documents doesn't pull in the app's real
// fetcher. Requests go through the phone instead.
vi.mock('#/api/GraphQLApi', () => ({ fetcher: vi.fn() }));

let store: Awaited<ReturnType<typeof openStore>>;
let phone: Phone;

// `void` keeps the hook from returning the store, as Vitest treats a function returned from
// `beforeAll` as its cleanup.
beforeAll(async () => void (store = await openStore()));
afterAll(() => store.close());
beforeEach(async () => {
  phone = store.phone();
  await phone.control('login', { user: 'reader' });
});

/**
 * Fails the test on any GraphQL error. A test that expects an error has to call `phone.ask`
 * itself.
 */
const ask = async (document: string, variables?: object) => {
  const { data, errors } = await phone.ask(document, variables);
  expect(errors).toBeUndefined();
  return data;
};

/**
 * No category filter, and a limit high enough for the whole list to fit on one page, so that
 * lengths can be compared with counts.
 */
const everything = { categoryIncludes: [], pagination: { limit: 1000, offset: 0 } };
const follows = (orderFilter = 'UPDATE') => ask(UserInterestBookDocument, { ...everything, orderFilter });
const idsOf = (page: { items: { bookId: string }[] }) => page.items.map(({ bookId }) => bookId);

test('following, muting and unfollowing a title show in later responses', async () => {
  const bookId = '20020001';
  expect((await ask(UserInterestBookByBookDocument, { bookId })).userInterestBookByBook).toBeNull();
  await ask(AddUserInterestBookDocument, { bookId });
  // Mutes through another episode of the same series. The entry found below still has the id that
  // was followed, 20020001, which shows that a follow belongs to the series and not to one
  // episode.
  await ask(ModifyNewBookNotificationUseDocument, { bookId: '20020007', isInUse: false });
  const { userInterestBookByBook: entry } = await ask(UserInterestBookByBookDocument, { bookId: '20020007' });
  expect(entry).toMatchObject({ type: 'SERIES', bookId, isNotificationOn: false });
  // Ordered by registration date, the newest follow comes first.
  expect(idsOf((await follows('REG_DATE')).userInterestBook)[0]).toBe(bookId);
  await ask(RemoveUserInterestBookDocument, { bookIds: [bookId], option: 'INCLUDE', categoryIncludes: [] });
  expect(idsOf((await follows()).userInterestBook)).not.toContain(bookId);
});

test('a bulk unfollow stays within the given categories and keeps the excluded titles', async () => {
  const { userInterestBookFilter } = await ask(UserInterestBookFilterDocument);
  const all = idsOf((await follows()).userInterestBook);
  expect(userInterestBookFilter).toMatchObject({ name: '전체', count: all.length });
  // Takes a category with at least two followed titles, so that after sparing one there is still
  // something to remove.
  const [category] = userInterestBookFilter.children
    .flatMap((genre: { children: { id: number; count: number }[] }) => genre.children)
    .filter((node: { count: number }) => node.count > 1);
  const within = async () =>
    idsOf((await ask(UserInterestBookDocument, { ...everything, categoryIncludes: [category.id], orderFilter: 'TITLE' })).userInterestBook);
  const [spared, ...others] = await within();
  expect(others).toHaveLength(category.count - 1);
  // With `EXCLUDE`, `bookIds` names the titles to keep, and everything else in the given
  // categories is unfollowed.
  await ask(RemoveUserInterestBookDocument, { bookIds: [spared], option: 'EXCLUDE', categoryIncludes: [category.id] });
  expect(await within()).toEqual([spared]);
  // Titles outside the category must survive. With 12 follows and a category of 3, one is spared
  // and two go, which leaves 10.
  expect(idsOf((await follows()).userInterestBook)).toHaveLength(all.length - others.length);
  await ask(RemoveUserInterestBookDocument, { bookIds: [], option: 'ALL', categoryIncludes: [] });
  expect((await ask(UserInterestBookTotalItemCountDocument, { ...everything, orderFilter: 'TITLE' })).userInterestBook.totalItemCount).toBe(
    0,
  );
});

test('a closed book comes first in the recently read list, until it is removed', async () => {
  // Reading is reported through the control call, as when the viewer closes; the GraphQL list then
  // has to pick it up.
  await phone.control('read', { id: '20020031', page: 12, pages: 60 });
  const { recentRead } = await ask(RecentReadDocument, { categoryIncludes: [], pagination: { limit: 10, offset: 0 } });
  expect(recentRead.items).toHaveLength(10);
  expect(recentRead.items[0]).toMatchObject({
    type: 'SERIES',
    bookId: '20020031',
    elapsedTime: '방금 전',
    readPageRecord: { currentPage: 12, totalPage: 60 },
  });
  // Asks with the first book of the series although episode 31 was read: the record is found for
  // the series and leads to the episode read last.
  const record = async () => (await ask(RecentReadRecordByBookIdDocument, { bookId: '20020001' })).recentReadRecordByBookId;
  expect((await record()).bookShell.book.episodeNumber).toBe(31);
  await ask(RemoveRecentReadsDocument, { categoryIncludes: [], option: 'INCLUDE', bookIds: '20020031' });
  expect(await record()).toBeNull();
  const { recentReadFilter } = await ask(RecentReadFilterDocument);
  // `totalItemCount` was taken before the removal, so the filter's count must now be one lower.
  expect(recentReadFilter.count).toBe(recentRead.totalItemCount - 1);
  // Nothing is read back here; the check is the one inside `ask`, that the mutation gives no
  // errors.
  await ask(AddRecentlyViewedBooksDocument, { bookIds: '20020001' });
});

test('the ownership query finds an owned book, and nothing for one that was never owned', async () => {
  const [owned] = (await phone.control('library')).body;
  // A single id is passed where the query below passes a list. GraphQL coerces a lone value to a
  // list of one, so both forms must work.
  const { ownerships } = await ask(OwnershipsDocument, { bookIds: owned!.id });
  expect(ownerships).toMatchObject([{ bookId: owned!.id, ownership: { bookId: owned!.id } }]);
  expect((await ask(OwnershipsDocument, { bookIds: ['20020087'] })).ownerships).toEqual([]);
});

interface NotificationPage {
  items: { id: string }[];
  pagination: { after: string | null; hasMore: boolean };
}

test('notifications come in pages, and one call marks them all as read', async () => {
  const unread = async () => (await ask(NotificationInfoDocument)).notificationInfo.unreadCount;
  expect(await unread()).toBeGreaterThan(0);
  const { notificationTabs } = await ask(NotificationTabsDocument);
  expect(notificationTabs[0]).toEqual({ id: 0, name: '전체' });
  const page = (after: string | null) => ask(NotificationsDocument, { notificationTabId: null, limit: 50, after });
  const ids: string[] = [];
  // `after` starts as `null` for the first page and then takes the cursor of the page just read.
  // The parentheses around the assignment below are needed, since a line starting with `{` would
  // be parsed as a block.
  for (let after: string | null = null, hasMore = true; hasMore;) {
    const { notifications }: { notifications: NotificationPage } = await page(after);
    ids.push(...notifications.items.map(({ id }) => id));
    ({ after, hasMore } = notifications.pagination);
  }
  // At 50 a page, 180 notifications take four requests: 50, 50, 50 and 30.
  expect(new Set(ids).size).toBe(180);
  // Tab 0 is the "전체" tab, so this covers the notifications of the other tabs too.
  expect((await ask(ReadNotificationsDocument, { tabId: 0 })).readNotification.status).toBe('SUCCESS');
  expect(await unread()).toBe(0);
});

test('the wish list adds a whole series only once, without its excluded books', async () => {
  // A page of one item is enough: the callers either read `totalItemCount`, which doesn't depend
  // on the page size, or filter by a single book.
  const wishes = async (bookIds: string[] | null) =>
    (
      await ask(WishlistDocument, {
        options: { filters: { bookIds }, order: null },
        pageLimitInput: { limit: 1, page: 1 },
      })
    ).wishlist;
  const before = (await wishes(null)).totalItemCount;
  const series = {
    bookIds: [],
    seriesIds: ['20040001'],
    excludedBookIds: ['20040002'],
    options: { filters: { isPurchaseable: true, isRentable: null } },
  };
  const add = async () => (await ask(AddWishlistDocument, series)).addWishlist.status;
  // The two calls run in order, so the second finds the books of the first already there.
  expect([await add(), await add()]).toEqual(['SUCCESS', 'ALREADY_IN_WISHLIST']);
  expect((await wishes(['20040003'])).items).toEqual([{ bookId: '20040003' }]);
  expect((await wishes(['20040002'])).items).toEqual([]);
  // Removing with the same variables must take out exactly what was added, which brings the total
  // back to `before`.
  await ask(RemoveWishlistDocument, series);
  expect((await wishes(null)).totalItemCount).toBe(before);
});

test('store lists are filtered, ordered and cut into pages', async () => {
  const variables = {
    genre: 'webtoon',
    adultOption: 'EXCLUDE_ADULT',
    order: 'RATING',
    onlyRentAvailable: true,
    seriesCompleted: null,
    pageLimitInput: { limit: 3, page: 1 },
  };
  const { preExclusives } = await ask(QuvoOnlyItemDocument, variables);
  expect(preExclusives).toMatchObject({ order: 'RATING', pagination: { hasMore: true, input: { limit: 3, page: 1 } } });
  expect(preExclusives.items.every(({ bookShell }: { bookShell: { book: { isAdultOnly: boolean } } }) => !bookShell.book.isAdultOnly)).toBe(
    true,
  );
  // Reuses the variables of the item query; GraphQL execution ignores those that an operation
  // doesn't declare.
  expect((await ask(QuvoOnlyInfoDocument, variables)).preExclusives.tabs.length).toBeGreaterThan(1);
  const best = {
    period: 'WEEKLY',
    categoryIncludes: [1600],
    adultOption: 'NONE',
    setBookOption: 'NONE',
    onlyRentAvailable: false,
    pageLimitInput: { limit: 5, page: 1 },
  };
  expect((await ask(BestSellersDocument, best)).bestsellers.items).toHaveLength(5);
  expect((await ask(GoodsDocument, { bookId: '20010001' })).ipGoodsSection.products.length).toBeGreaterThan(0);
  // A title without goods gets `null` for the whole section, not a section with an empty product
  // list.
  expect((await ask(GoodsDocument, { bookId: '20050001' })).ipGoodsSection).toBeNull();
});

test('a guest has no profile and cannot follow titles', async () => {
  await phone.control('login', { user: null });
  expect((await ask(MeDocument)).me).toBeNull();
  // Calls the phone directly, because `ask` would fail on the very error that is expected here.
  const { errors } = await phone.ask(AddUserInterestBookDocument, { bookId: '20020001' });
  expect(errors).toMatchObject([{ extensions: { code: 'UNAUTHENTICATED' } }]);
});
