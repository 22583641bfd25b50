/*
 * Checks the book helpers together, from texts and categories to exclusiveness, waiting times and
 * ownership. The clock stands still at `NOW` in each test, and `inSeconds` gives dates relative to
 * it, so that expiry can be tested to the second. The ownership rows share the `held` flags and
 * state only what differs.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ResourceCategory, ResourceSerial } from '#/api/resource-book';
import { getCategoryGroup } from './book-categories';
import { isDelegateQuvoOnly, isFreeBook, isStreamingAvailable } from './book-tests';
import { convertIntroduction, getAuthorNames, getDisplayTitle, getRating } from './book-text';
import type { MagicBook } from './magic-book';
import { buildUpdatedProductItem, getOwnershipData } from './ownership';
import { getSerial } from './serial';

/**
 * The offset pins the instant, whatever time zone the tests run in.
 */
const NOW = new Date('2026-03-05T12:00:00+09:00');
// Remaining times and expiry are computed against the current time, so each test needs the clock
// fixed before it starts.
beforeEach(() => void vi.useFakeTimers({ now: NOW }));
afterEach(() => void vi.useRealTimers());
/**
 * Negative seconds give a moment in the past. `inSeconds(0)` is 2026-03-05T03:00:00.000Z, the same
 * instant as `NOW` written in UTC.
 */
const inSeconds = (seconds: number) => new Date(NOW.getTime() + seconds * 1000).toISOString();

test('authors are shortened to the first and the number of others', () => {
  const authors = [{ name: '김하나' }, { name: '이둘' }, { name: '박셋' }];
  // A single author gets no count, as there are no others.
  expect([getAuthorNames(), getAuthorNames(authors.slice(0, 1)), getAuthorNames(authors), getAuthorNames(authors, false)]).toEqual([
    '',
    '김하나',
    '김하나 외 2명',
    '김하나, 이둘, 박셋',
  ]);
});

test('the rating is the mean of the votes with one decimal', () => {
  // Votes weigh by their count: the plain mean of 5 and 4 would be 4.5.
  expect(
    getRating([
      { rating: 5, count: 1 },
      { rating: 4, count: 2 },
    ]),
  ).toEqual({ count: 3, score: 4.3 });
  expect(getRating(null)).toEqual({ count: 0, score: 0 });
  expect(getRating([{ rating: 5, count: 0 }])).toEqual({ count: 0, score: 0 });
});

// In the last row the serial title rules out the set title, and the layout then rules out the
// serial title, so the plain title remains.
test.each([
  [{ needsTitlePrefix: true, isProduct: true, serialTitle: '시리즈' }, '[대여] 1화'],
  [{ needsTitlePrefix: true, serialTitle: '시리즈' }, '[대여] 시리즈'],
  [{ needsTitlePrefix: true, serialTitle: '', webTitle: '' }, '1화'],
  [{ isProduct: true, serialTitle: '시리즈', layout: 'genre-ebook' }, '1화'],
  [{ setTitle: '세트' }, '세트'],
  [{ serialTitle: '', setTitle: '' }, '1화'],
  [{ serialTitle: '시리즈', layout: 'webtoon-webnovel' }, '시리즈'],
  [{ serialTitle: '시리즈', layout: 'default-ebook', setTitle: '세트' }, '1화'],
])('%o is titled %s', (titles, expected) => {
  expect(getDisplayTitle({ title: '1화', webTitle: '[대여]', ...titles })).toBe(expected);
});

test('categories are grouped under the top-level ones, by priority', () => {
  const category = (categoryId: number, parentId?: number, priority?: number): ResourceCategory => ({
    categoryId,
    genre: 'comic',
    name: `분류${categoryId}`,
    parentId,
    priority,
  });
  // 20 has no parent and 3 has parent 0, which both mean top level. 3 becomes the first parent by
  // its lower id, although 20 is listed before it.
  const group = getCategoryGroup([
    category(20),
    category(102, 3, 2),
    category(3, 0),
    category(101, 3, 2),
    category(103, 3, 1),
    category(900, 101),
  ]);
  expect([group.parentCategoryId, group.parentCategoryName]).toEqual([3, '분류3, 분류20']);
  expect(group.groupedCategory['3']!.sub.map(({ categoryId }) => categoryId)).toEqual([103, 101, 102]);
  expect(group.groupedCategory['20']!.sub).toEqual([]);
  expect(getCategoryGroup([])).toEqual({ groupedCategory: {}, parentCategoryId: 0, parentCategoryName: '' });
});

test('only texts of an introduction are kept', () => {
  // An empty string is still a string and stays, while `null` and the number are dropped.
  expect(convertIntroduction({ authorBio: '', description: '소개', tableOfContents: null, trailerImage: 3 })).toEqual({
    authorBio: '',
    description: '소개',
  });
  expect(convertIntroduction()).toEqual({});
});

test('a set is never exclusive, a book of a series as its series is', () => {
  const series = [{ useSeries: 'Y' }] as ResourceCategory[];
  const serial = (isExclusive: boolean) => ({ isNewEpisodePreExclusive: isExclusive }) as ResourceSerial;
  // The first book has no serial, so its own flag is enough even in a series category. The fourth
  // has no flag of its own and is exclusive through its serial.
  expect([
    isDelegateQuvoOnly({ categories: series, isPreExclusive: true }),
    isDelegateQuvoOnly({ categories: [], isPreExclusive: true, serial: serial(false) }),
    isDelegateQuvoOnly({ categories: series, isPreExclusive: true, serial: serial(false) }),
    isDelegateQuvoOnly({ categories: series, serial: serial(true) }),
    isDelegateQuvoOnly({ categories: series, isPreExclusive: true, serial: serial(true), set: { title: '', total: 2 } }),
  ]).toEqual([true, true, false, true, false]);
});

test('free and streamable books', () => {
  // One price of 0 is enough, even if the other is 900.
  expect([isFreeBook(undefined, 0), isFreeBook(0, 900), isFreeBook(), isFreeBook(900, null)]).toEqual([true, true, false, false]);
  // The two `bom` files differ only in the page count, since 0 pages count as unknown.
  expect([
    isStreamingAvailable({ comic: true, format: 'webtoon' }),
    isStreamingAvailable({ comic: true, format: 'bom', pageCount: 12 }),
    isStreamingAvailable({ comic: true, format: 'bom', pageCount: 0 }),
    isStreamingAvailable({ comic: false, format: 'webtoon', webtoon: true }),
  ]).toEqual([true, true, false, false]);
});

test('the wait for a free episode shows how far it has come', () => {
  // The cast allows a serial with nothing but the wait. The interval is 24 hours in each case, so
  // only the next date varies.
  const waitFor = (nextAvailableDate?: string) =>
    getSerial({ waitForFree: { intervalHours: 24, nextAvailableDate, rentalVolume: 3 } } as ResourceSerial)!.waitForFree;
  // Without a next date the wait is over: progress is full, and the text offers the 3 volumes of
  // `rentalVolume`.
  expect(waitFor()).toMatchObject({ progress: 1, remainingTimeText: '지금 3편 무료' });
  // 6 of the 24 hours remain, so 18 have passed, and 18 / 24 is 0.75.
  expect(waitFor(inSeconds(6 * 3600))).toMatchObject({ intervalHours: 24, progress: 0.75, remainingTimeText: '6시간 남음' });
  // A serial without a wait gets `null` for it, whereas no serial at all gives `undefined`.
  expect(getSerial({ serialId: '7' } as ResourceSerial)).toMatchObject({ serialId: '7', waitForFree: null });
  expect(getSerial(null)).toBeUndefined();
});

/**
 * The flags expected for a plain purchase. Rows spread this object and override what differs, so
 * changing a flag here changes the expectation of each row.
 */
const held = {
  isExpired: false,
  isMarkedAsNewFromServer: false,
  isNotForSale: false,
  isPurchased: true,
  isRented: false,
  isRentedFromDavavezizi: false,
};
// A rental is still valid at the exact second of its expiry and expired one second later.
// `isOpened: false` makes a book not for sale only if it isn't held: the purchase and the running
// rental stay clear of the flag, the expired rental does not. `isOpened: null` is no statement and
// must not be read as false.
test.each([
  ['nothing known', undefined, { ...held, expirationDate: '', isPurchased: false }],
  ['a purchase never expires', { isOpened: false, ownership: { type: 'purchase', expirationDate: inSeconds(-9) } }, held],
  [
    'a rental at its last instant',
    { isOpened: false, ownership: { type: 'rental', expirationDate: inSeconds(0) } },
    { ...held, isRented: true },
  ],
  [
    'a rental after it',
    { isOpened: false, ownership: { type: 'rental', expirationDate: inSeconds(-1) } },
    { ...held, isExpired: true, isNotForSale: true, isRented: true },
  ],
  [
    'a rental not begun',
    { ownership: { type: 'rental', expirationDate: '2999-06-01T00:00:00' } },
    { ...held, isMarkedAsNewFromServer: true, isRented: true },
  ],
  ['a sale that the server says nothing of', { isOpened: null }, { ...held, isPurchased: false }],
  ['off sale and not owned', { isOpened: false }, { ...held, isNotForSale: true, isPurchased: false }],
  [
    'given back to the subscription',
    { extendedOwnershipType: 'MY_SELECT_DELETED' as const },
    { ...held, isPurchased: false, isRented: true, isRentedFromDavavezizi: true },
  ],
])('ownership: %s', (_, facts, expected) => {
  // `toMatchObject` ignores fields that a row doesn't name, so further fields in the result don't
  // fail the test.
  expect(getOwnershipData(facts)).toMatchObject(expected);
});

test("the host's record renews the rows of its book", () => {
  // The second row is listed as 2 but owned as 22, so the record for 22 has to find it through
  // `ownership.bookId`.
  const items = [
    { bookId: '1', isOpened: true, isPurchased: false },
    { bookId: '2', isOpened: false, isNotForSale: true, ownership: { bookId: '22', type: 'rental' } },
  ] as Partial<MagicBook>[] as MagicBook[];
  const record = { id: '22', isDownloaded: true, isStreamingAvailable: false, ownership: { type: 'purchase' } };
  const [first, second] = buildUpdatedProductItem(items, record);
  // `toBe` asks for the same object, not an equal one: a row that the record doesn't concern must
  // not be copied.
  expect(first).toBe(items[0]);
  // The purchase in the record replaces the rental, and the flags derived from ownership follow
  // it: the book counts as purchased and is no longer marked as not for sale.
  expect(second).toMatchObject({ downloadedItem: record, isNotForSale: false, isPurchased: true, ownership: { type: 'purchase' } });

  // This record matches the first row by its own `bookId` and is not downloaded. The row gains
  // only `downloadedItem`: `isPurchased` stays false, although the record carries a purchase.
  const waiting = { ...record, id: '1', isDownloaded: false };
  expect(buildUpdatedProductItem(items, waiting)).toEqual([{ ...items[0], downloadedItem: waiting }, items[1]]);
});
