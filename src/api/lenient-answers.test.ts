/*
 * Feeds incomplete or oddly typed server responses to the readers of many API functions and checks
 * what their callers get. Each row stores its response in `sent` and then runs its call. REST
 * functions get `sent` through the mocked client, which applies the `read` function of the
 * request, while query hooks are replaced by their readers and get it through `asked`. The first
 * table holds responses that must stay usable, with the expected repairs. The second holds
 * responses that lack something no default can replace, so the whole result is undefined.
 */
import { expect, test, vi } from 'vitest';
import { getBookRecords, getBooks } from './books';
import { getCategoryBooks, getCategoryBooksTotalCount, getCategoryList } from './categories';
import { getCheckout } from './checkout';
import { nameWriters } from './comment-writers';
import { getAllComments, getAllCommentsCount } from './comments';
import { useMeQuery, useNotificationsQuery, useNotificationTabsQuery } from './graphql/account';
import { useUserInterestBookQuery } from './graphql/followed-titles';
import { useGoodsQuery, useWishlistQuery } from './graphql/goods-and-wishes';
import { queryBook } from './graphql/query-book';
import { ownershipsAnswer } from './graphql/recently-read';
import { useQuvoOnlyInfoQuery } from './graphql/store-lists';
import { getLinkedContents } from './linked-contents';
import { getUserAgreement } from './marketing-agreement';
import { getNotificationSettings } from './notification-opt-outs';
import { getProducts } from './products';
import { getReadingRecord } from './reading-records';
import { getReviews } from './reviews';
import { getSearchLandingPageBanner, instantSearch } from './search';
import { getGroupSectionItems, getView } from './store-home-views';
import { getPeriodChargeSubscription } from './wallet';

/** The server's next response. */
let sent: unknown;

// Mocked REST calls return the response as parsed by their reader. A mocked query hook is the reader itself.
vi.mock('#/api/RestfulApi', () => {
  // Vitest moves `vi.mock` above the imports, but `sent` is read only when a call runs, after the
  // test has set it. Of the request only `read` is used, so addresses, parameters and `validation`
  // have no effect here. That is why rows can pass `{} as never` or an empty list as arguments. A
  // request without `read` would throw.
  const call = async ({ read }: { read: (answer: unknown) => unknown }) => read(sent);
  return {
    RestfulApi: class {
      get = call;
      post = call;
    },
  };
});
// Both hooks of a pair become the reader itself, so calling one needs no React component and no
// query client. `mutationHook` must still exist, because a module that calls it while loading
// could not be imported otherwise.
vi.mock('./graphql/operation-hooks', () => ({
  mutationHook: () => undefined,
  queryHooks: (_: string, read: unknown) => [read, read],
}));

/**
 * The result may be a plain value, as from a query reader, or a promise, as from a REST function.
 * The tests await both.
 */
type Call = () => unknown;
/**
 * The cast is needed because the compiler still sees the type of the real hook. Rows wrap `asked`
 * in an arrow function, since it reads `sent` at once: called while the table is being built, it
 * would hand undefined to the reader.
 */
const asked = (hook: unknown) => (hook as (answer: unknown) => unknown)(sent);
/**
 * The flags are numbers on purpose: a row that sends this book expects `adultsOnly: 1` to be read
 * as true and `open: 0` as false.
 */
const book = { bookId: 1, adultsOnly: 1, open: 0 };
/**
 * Makes one group per argument, for the response as well as for the expected result. In the row
 * about list addresses three groups go in and two come out: the one without any address is
 * dropped. `adultExclude: '/mild'` alone fills both addresses, but `adultInclude: '/all'` alone
 * leaves `adultExclude` empty, so the list for adults never stands in for the mild one.
 */
const viewWith = (...fetchUrls: object[]) => ({
  data: { view: { resources: [{ groups: fetchUrls.map(fetchUrl => ({ fetchUrl, groupUnit: { id: 1, name: '월' } })), layout: 'Group' }] } },
});
/**
 * `badge` is spread last, so its fields are added to the basic badge or replace them. The same
 * helper can thus build the response without a colour and the expected result with a transparent
 * one.
 */
const slotWith = (badge: object) => ({
  data: { items: [{ extras: { badges: [{ badgeType: 'Up', badgeUrls: ['/up'], ...badge }] }, slot: { bookId: '1' } }] },
});
/**
 * The full price is a text here, and the row with episode ids expects it back as the number 300.
 * Rows that must fail spread these totals and set a single price to null, so nothing else can be
 * the cause of the rejection.
 */
const totals = { totalFullPrice: '300', totalPrice: 300, totalSalePrice: 300 };
/**
 * The reader doesn't know the type 'AUDIO'. The title is kept all the same and is expected back as
 * 'SINGLE_BOOK'.
 */
const followed = { bookId: '1', bookShell: { book: { id: '1' } }, type: 'AUDIO' };
/**
 * Builds both the response and the expected result for one title. In the price row, a purchase
 * with only a selling price of 300 gets 300 as its full price too, whereas a rental with only a
 * full price of 100 becomes null, since nothing tells what it really costs.
 */
const followedWith = (fields: object) => ({ userInterestBook: { items: [{ bookId: '1', bookShell: { book: { id: '1', ...fields } } }] } });

// Columns are the name, the call, the response and the expected result. Objects are compared with
// `toMatchObject`, so a row lists only the fields it is about, and others may be present. Arrays
// must have the same length, though, which is how a row proves that an entry was dropped: of the
// categories `{}` and `{ useSeries: 'Y' }` only the second may remain.
test.each<[string, Call, sent: unknown, read: unknown]>([
  [
    'flags as numbers',
    getUserAgreement,
    { data: { isAppPushEnabled: 1, isEmailEnabled: '0' } },
    { data: { isAppPushEnabled: true, isEmailEnabled: false } },
  ],
  ['an unusual device code', getUserAgreement, { data: { deviceCode: 0 } }, { data: { deviceCode: 0 } }],
  ['a refusal as a number', getUserAgreement, { data: {}, success: 0 }, null],
  [
    'a book for adults that is not on sale',
    () => getCategoryBooks({} as never),
    { data: { items: [{ book }] } },
    { data: { items: [{ book: { adultsOnly: true, open: false } }] } },
  ],
  ['a book without its age limit', () => getBookRecords([]), [{ property: { isAdultOnly: null } }], [{ property: { isAdultOnly: false } }]],
  [
    'dates as numbers',
    () => getAllComments(1, 0),
    { serialComment: { comments: [{ commentId: 1, created: 0, userIdx: 1 }], limit: 50 } },
    { items: [{ created: '1970-01-01T00:00:00.000Z' }] },
  ],
  [
    'the end of a rental as a number',
    () => getProducts({} as never),
    { data: { sellingBooks: [{ book, ownership: { expirationDate: 0, type: 'rental' } }] } },
    { data: { sellingBooks: [{ ownership: { expirationDate: '1970-01-01T00:00:00.000Z' } }] } },
  ],
  [
    'a hidden review without its text',
    () => getReviews({} as never),
    { data: { reviews: [{ content: null, isScreened: true, reviewId: 1 }] } },
    { data: { reviews: [{ content: '', isScreened: true }] } },
  ],
  ['a missing number of comments', () => getAllCommentsCount(1), { count: null }, { count: 0 }],
  [
    'episodes given as ids',
    () => getCheckout('1', {} as never),
    { data: { ...totals, episodes: [1, 2] } },
    { data: { ...totals, episodes: [1, 2], totalFullPrice: 300 } },
  ],
  [
    'an order without its full price',
    () => getCheckout('1', {} as never),
    { data: { episodes: [1], totalSalePrice: 300 } },
    { data: { episodes: [1], totalFullPrice: 0, totalSalePrice: 300 } },
  ],
  [
    'offers without their prices',
    () => getProducts({} as never),
    { data: { purchase: {}, purchaseAll: { discountRate: 10 }, rental: { maxDays: 3 }, rentalAll: { salePrice: 900 } } },
    { data: { purchase: {}, purchaseAll: { discountRate: 10 }, rental: { maxDays: 3 }, rentalAll: { salePrice: 900 } } },
  ],
  [
    'a followed title without a list price, and without a selling price',
    () => asked(useUserInterestBookQuery),
    followedWith({ priceInfo: { purchase: { fullPrice: null, sellingPrice: 300 }, rental: { fullPrice: 100 } } }),
    followedWith({ priceInfo: { purchase: { fullPrice: 300, sellingPrice: 300 }, rental: null } }),
  ],
  [
    'an exclusive title without list prices',
    () => queryBook(sent),
    {
      id: '1',
      priceInfo: { rental: { pointback: {}, sellingPrice: 100 } },
      series: { id: '1', priceInfo: { purchaseAll: { discountRate: 10 } } },
    },
    { priceInfo: { rental: { fullPrice: 100, pointback: {} } }, series: { priceInfo: { purchaseAll: { discountRate: 10 } } } },
  ],
  ['a subscription that is only a flag', getPeriodChargeSubscription, { subscription: true }, { subscription: true }],
  ['a series that was never read', () => getReadingRecord({ bookId: '1' }), { data: null, success: true }, { data: {} }],
  ['missing categories', () => getCategoryList({} as never), { data: null, success: true }, { data: { categoryList: [] } }],
  ['a missing number of books', () => getCategoryBooksTotalCount({} as never), { data: null, success: true }, { data: {} }],
  [
    'writer ids as texts and numbers',
    () => nameWriters([{ userIdx: 7 }]),
    { users: [{ id: 12, idx: '7' }] },
    [{ userId: '12', userIdx: 7 }],
  ],
  [
    'an ownership of an unknown type',
    () => ownershipsAnswer(sent),
    { ownerships: [{ bookId: '1', type: 'LENT' }] },
    { ownerships: [{ type: 'VALID' }] },
  ],
  [
    'an ownership without its book',
    () => ownershipsAnswer(sent),
    { ownerships: [{ ownership: { type: 'PURCHASE' }, type: 'VALID' }] },
    { ownerships: [{ ownership: { type: 'PURCHASE' } }] },
  ],
  [
    'a missing list of followed titles',
    () => asked(useUserInterestBookQuery),
    { userInterestBook: { items: null, totalItemCount: 0 } },
    { userInterestBook: { items: [] } },
  ],
  [
    'a followed title of an unknown type',
    () => asked(useUserInterestBookQuery),
    { userInterestBook: { items: [followed], totalItemCount: 1 } },
    { userInterestBook: { items: [{ type: 'SINGLE_BOOK' }], totalItemCount: 1 } },
  ],
  [
    'genres without a heading',
    () => asked(useQuvoOnlyInfoQuery),
    { preExclusives: { tabs: [{ genre: 'all', title: '전체' }], title: null } },
    { preExclusives: { tabs: [{ genre: 'all' }], title: null } },
  ],
  [
    'an unknown adult status',
    () => asked(useMeQuery),
    { me: { adultVerification: { message: '점검 중', status: 'HELD' }, idx: 1 } },
    { me: { adultVerification: { message: '점검 중', status: null } } },
  ],
  [
    'a tab of notifications without its id',
    () => asked(useNotificationTabsQuery),
    { notificationTabs: [{ id: null, name: '전체' }] },
    { notificationTabs: [{ id: 0, name: '전체' }] },
  ],
  [
    'a notification without its id',
    () => asked(useNotificationsQuery),
    { notifications: { items: [{}, { message: '새 소식' }] } },
    { notifications: { items: [{ message: '새 소식' }] } },
  ],
  [
    'a heading without its name',
    getNotificationSettings,
    [
      { id: 1, isSection: true },
      { id: 2, parentId: 1 },
    ],
    [{ id: 1, name: '' }],
  ],
  [
    'a book page with missing fields around the book',
    () => getBooks('1'),
    {
      data: {
        book,
        bookBanners: [{ style: { layout: 'event' } }, { detail: { couponCategories: ['a'] }, style: { layout: 'benefit' } }],
        keywordInfo: {
          tags: [
            { adultExcludeResourceUrl: '/mild', name: '성장물' },
            { name: '집착', resourceUrl: '/all' },
          ],
        },
        preExclusiveInfo: { title: '독점' },
      },
    },
    {
      data: {
        bookBanners: [{ detail: { couponCategories: ['a'] }, title: '' }],
        keywordInfo: { tags: [{ resourceUrl: '/mild' }, { adultExcludeResourceUrl: '' }] },
        preExclusiveInfo: { title: '독점' },
      },
    },
  ],
  [
    'a category without its id, and free episodes without their terms',
    () => getBooks('1'),
    { data: { book: { ...book, categories: [{}, { useSeries: 'Y' }], serial: { serialId: '1', waitForFree: {} } } } },
    { data: { book: { categories: [{ useSeries: 'Y' }], serial: { waitForFree: {} } } } },
  ],
  ['a book without its properties', () => getBookRecords([]), [{}], [{ property: { isAdultOnly: false } }]],
  [
    'an exclusive title without the ids and counts of its categories and set',
    () => queryBook(sent),
    { categories: [{}, { isSeries: true }], id: '1', series: { id: '1', waitFreeRecords: [{}] }, set: { title: '세트' } },
    { categories: [{ isSeries: true }], series: { waitFreeRecords: [{}] }, set: { title: '세트', totalCount: 0 } },
  ],
  [
    'goods that are only a picture',
    () => asked(useGoodsQuery),
    { ipGoodsSection: { products: [{}, { thumbnail: '/cup' }], seller: { link: '/shop' } } },
    { ipGoodsSection: { products: [{ link: '', thumbnail: '/cup' }], seller: { link: '/shop', name: '' } } },
  ],
  ['a wish without its book', () => asked(useWishlistQuery), { wishlist: { items: [{ bookId: null }] } }, { wishlist: { items: [{}] } }],
  [
    'an animation without its title',
    () => getLinkedContents('1'),
    { data: { linkedContents: { animations: [{ tuxeloId: 1 }] } } },
    { data: { linkedContents: { animations: [{ title: '' }] } } },
  ],
  ['a banner without a picture', getSearchLandingPageBanner, { banner: { title: '겨울' } }, { banner: { imageUrl: '', landingUrl: '' } }],
  [
    'a search result with only its highlighted title',
    () => instantSearch({} as never),
    { books: [{ bId: 1 }, { bId: 2, highlightTitle: '겨울' }] },
    { books: [{ bId: '2' }] },
  ],
  [
    'groups with only one of their two list addresses',
    () => getView(''),
    viewWith({}, { adultExclude: '/mild' }, { adultInclude: '/all' }),
    viewWith({ adultExclude: '/mild', adultInclude: '/mild' }, { adultExclude: '', adultInclude: '/all' }),
  ],
  [
    'a badge without its colour',
    () => getGroupSectionItems(''),
    slotWith({}),
    slotWith({ badgeBackground: { dark: 'transparent', light: 'transparent' } }),
  ],
])('accepts %s', async (_, call, answer, expected) => {
  // This must come before `call()`, because the mocks and `asked` read the shared variable during
  // the call. Otherwise the response of the previous row would be used.
  sent = answer;
  const result = await call();
  // `toMatchObject` accepts no null as the expected value, so the refusal, `success: 0`, is
  // checked on its own.
  if (expected === null) expect(result).toBeNull();
  else expect(result).toMatchObject(expected as object);
});

// Each row has a counterpart above that is accepted. A missing list is fine with a count of 0 but
// not with 3, as an empty list would contradict the count. A missing full price is read as 0, but
// a missing sale price spoils the order. `totalPrice` may be absent from an order of single
// episodes, yet not if `isEntireEpisode` is true.
test.each<[string, Call, sent: unknown]>([
  ['followed titles with a count but without a list', () => asked(useUserInterestBookQuery), { userInterestBook: { totalItemCount: 3 } }],
  ['an order without its sale price', () => getCheckout('1', {} as never), { data: { ...totals, episodes: [], totalSalePrice: null } }],
  [
    'an order of all episodes without their total price',
    () => getCheckout('1', {} as never),
    { data: { ...totals, isEntireEpisode: true, totalPrice: null } },
  ],
])('rejects %s', async (_, call, answer) => {
  sent = answer;
  // An unusable response gives undefined and doesn't throw. Null is a different result, which the
  // table above expects for a refusal.
  expect(await call()).toBeUndefined();
});
