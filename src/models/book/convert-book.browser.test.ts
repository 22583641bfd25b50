/*
 * Checks how store records become the books that screens show: one at a time, as product rows and
 * inside a detail page response. It also covers the choice of order type and the last read
 * episode. The fixtures build on each other, from episode to volume to single, so a change to the
 * first one reaches most of the cases below it.
 */
import { describe, expect, it, vi } from 'vitest';
import type { BookAnswer } from '#/api/books';
import type { ResourceBook, ResourceSerial } from '#/api/resource-book';
import type { DownloadedItem } from '#/bridges/host-contract';
import { normalizeContentsHomeData } from './contents-home-data';
import { convertProductListToMagicBooks, convertResourceBookToMagicBook } from './convert-book';
import { convertLastReadContentToMagicContent } from './last-read-content';
import { PurchaseActionType } from './magic-book';
import { getPurchaseOrderType } from './purchase-action';

/**
 * The name is part of each address, so an expected cover shows whether it came from the series or
 * from the episode.
 */
const coverOf = (name: string) => ({
  large: `https://img.test/${name}/large`,
  small: `https://img.test/${name}/small`,
  xxlarge: `https://img.test/${name}/xxlarge`,
});

/**
 * The two free counts differ on purpose in their effect: the expected freeBookCount of 5 shows
 * that the larger one is used, not the sum of 7.
 */
const serial: ResourceSerial = {
  serialId: 'S1',
  title: '겨울 등대',
  cover: coverOf('serial'),
  originalCoverSize: { width: 1000, height: 1600 },
  completion: true,
  free: { purchase: 2, rental: 5 },
  total: 40,
  unit: '화',
  waitForFree: { intervalHours: 24, rentalVolume: 1 },
};

/**
 * The category with priority 1 stands last, so id 32 is found by priority and not by position. The
 * 'Y' on the parent category is what makes the series id the delegateId. The square cover size
 * differs from the series' size, which tells the two sources apart.
 */
const episode: ResourceBook = {
  adultsOnly: false,
  authors: [{ name: '김하나', role: 'author' }],
  bookId: 'B7',
  categories: [
    { categoryId: 3, genre: 'webtoon', name: '웹툰', useSeries: 'Y' },
    { categoryId: 31, genre: 'webtoon', name: '판타지', parentId: 3, priority: 2 },
    { categoryId: 32, genre: 'webtoon', name: '로맨스', parentId: 3, priority: 1 },
  ],
  cover: coverOf('episode'),
  davavezizi: false,
  file: { comic: true, format: 'webtoon' },
  open: true,
  originalCoverSize: { width: 700, height: 700 },
  serial,
  style: { layout: 'webtoon-webnovel' },
  title: '겨울 등대 7화',
  trial: false,
  webTitle: '[할인]',
};
/**
 * Only the layout differs from the episode, so any other result for a volume comes from the
 * layout.
 */
const volume: ResourceBook = { ...episode, style: { layout: 'default-ebook' } };
/**
 * Without a series, a set or a web title, the book has nothing but its own id, title and cover to
 * fall back on.
 */
const single: ResourceBook = { ...volume, serial: null, categories: [{ categoryId: 9, genre: 'general', name: '소설' }], webTitle: null };

/**
 * Derived from the converter's parameter, so a renamed option breaks these cases at type check.
 */
type Options = Omit<Parameters<typeof convertResourceBookToMagicBook>[0], 'book'>;

describe('converts a store book to the book that screens show', () => {
  // Each row holds a name, a record, the options and the expected fields. In the pointback row the
  // rental costs 900, so isFree stays false, yet the pointback of 0 sets isFreeRental and offers
  // an order type for the rental action alone. The rental of the book taken off sale ends so far
  // ahead that the case needs no fixed clock.
  it.each<[string, ResourceBook, Options, object]>([
    [
      'an episode in a list is shown as its series',
      episode,
      {},
      {
        displayTitle: '겨울 등대',
        originalCoverSize: { width: 1000, height: 1600 },
        coverUrls: { xxlarge: 'https://img.test/serial/xxlarge?format=webp' },
        delegateId: 'S1',
        selectorKey: 'S1',
        freeBookCount: 5,
        isComplete: true,
        isWaitFree: true,
        isStreamingAvailable: true,
        category: { id: 32, name: '로맨스', parent: { id: 3, name: '웹툰' } },
      },
    ],
    [
      'an episode row has its own title and cover',
      episode,
      { isProduct: true, isWaitFreeAvailable: false },
      {
        displayTitle: '겨울 등대 7화',
        originalCoverSize: { width: 700, height: 700 },
        coverUrls: { xxlarge: 'https://img.test/episode/xxlarge?format=webp' },
        isWaitFree: false,
      },
    ],
    [
      'the title of a list item starts with its web title',
      episode,
      { isSingleBookLayoutIfNeeded: true },
      { displayTitle: '[할인] 겨울 등대' },
    ],
    [
      'a volume in a list has its own title and cover',
      volume,
      { isSingleBookLayoutIfNeeded: true },
      {
        displayTitle: '[할인] 겨울 등대 7화',
        coverUrls: { xxlarge: 'https://img.test/episode/xxlarge?format=webp' },
        selectorKey: 'B7',
        delegateId: 'S1',
      },
    ],
    [
      'a single book',
      single,
      { isSingleBookLayoutIfNeeded: true },
      {
        displayTitle: '겨울 등대 7화',
        delegateId: 'B7',
        isWaitFree: false,
        freeBookCount: 0,
        isSetBook: false,
      },
    ],
    [
      'a rental with a pointback of 0 counts as a free rental',
      { ...single, rental: { fullPrice: 900, salePrice: 900, pointback: { amount: 0 } } },
      {},
      {
        isFree: false,
        isFreeRental: true,
        freeOrderType: { default: undefined, purchase: undefined, rental: 'rental' },
      },
    ],
    [
      'a free book',
      { ...single, purchase: { fullPrice: 900, salePrice: 0 } },
      {},
      {
        isFree: true,
        freeOrderType: { default: 'purchase', purchase_or_rent: 'purchase', rental: undefined, open: undefined },
      },
    ],
    ['a book taken off sale', { ...single, open: false }, {}, { isNotForSale: true, isPurchased: false }],
    [
      'a book taken off sale that is still rented',
      { ...single, open: false },
      { ownership: { type: 'rental', expirationDate: '2999-12-31T00:00:00' } },
      {
        isNotForSale: false,
        isRented: true,
        isExpired: false,
        isMarkedAsNewFromServer: true,
      },
    ],
    [
      'a record without categories and free counts',
      { ...episode, categories: [], serial: { ...serial, free: undefined } },
      {},
      {
        delegateId: 'B7',
        freeBookCount: 0,
        category: { id: 0, name: '' },
      },
    ],
  ])('%s', (_, book, options, expected) => {
    // Only the fields listed in a row are compared, so a new field on the converted book does not
    // break the table.
    expect(convertResourceBookToMagicBook({ book, ...options })).toMatchObject(expected);
  });
});

it('finds the host’s record of an episode under the edition that the user owns', () => {
  // Every host record says 'purchase', so a result of 'rental' can only come from the store's
  // ownership.
  const record = (id: string): DownloadedItem => ({ id, isDownloaded: true, isStreamingAvailable: false, ownership: { type: 'purchase' } });
  const owned = { book: episode, ownership: { bookId: 'OLD', type: 'rental' } };
  // The first item looks up OLD although B7 has a record too, because its ownership names OLD. The
  // second has no ownership, so it uses its own id and takes the record's ownership. The third has
  // neither, which gives null and not purchased.
  const [first, second, third] = convertProductListToMagicBooks([owned, { book: episode }, { book: { ...episode, bookId: 'B8' } }], {
    OLD: record('OLD'),
    B7: record('B7'),
  });
  expect([first!.downloadedItem?.id, first!.ownership?.type]).toEqual(['OLD', 'rental']);
  expect([second!.downloadedItem?.id, second!.isPurchased]).toEqual(['B7', true]);
  expect([third!.downloadedItem, third!.isPurchased]).toEqual([null, false]);
});

// The rows set the order of the rules. An explicit rental action beats a last order of 'purchase'.
// With a single price, that price decides, even against the last order. With both prices the last
// order decides, and without one the result is undefined, so the caller has no type to go by.
it.each([
  ['rental', true, false, 'purchase', 'rental'],
  ['default', true, false, 'rental', 'purchase'],
  ['open', false, true, undefined, 'rental'],
  ['default', true, true, 'rental', 'rental'],
  ['default', true, true, undefined, undefined],
] as const)('action %s, purchase price %s, rental price %s, last order %s: order type %s', (action, purchase, rental, last, order) => {
  expect(getPurchaseOrderType(action, purchase, rental, last)).toBe(order);
});

it('converts the response for a detail page', () => {
  const banner = (layout: 'schedule' | 'event' | 'benefit', title: string) => ({ style: { layout }, title });
  // Events and schedules are mixed to show that each group keeps its order. The preview info has
  // no book id, which tests the fallback.
  const answer: BookAnswer = {
    success: true,
    data: {
      book: episode,
      bookBanners: [banner('event', '하나'), banner('schedule', '매주 월요일'), banner('schedule', '매일'), banner('event', '둘')],
      coupons: [{ couponCategory: 'A' }],
      preview: 1,
      previewInfo: { inAppPreviewAvailable: false },
      relatedSetBooks: [{ ...single, set: { title: '세트', total: 3 } }],
      style: { layout: 'webtoon-webnovel' },
    },
  };
  // The preview button and the preview section depend on separate fields, so one can be available
  // without the other. Reading aloud is off because the episode's file is a comic on a
  // webtoon-webnovel page, and previewBookId falls back to the series id S1.
  expect(normalizeContentsHomeData(answer)).toMatchObject({
    commentCount: 0,
    contentsNotice: {
      benefits: [],
      events: [{ title: '하나' }, { title: '둘' }],
      schedule: '매주 월요일',
      serial: { completion: true },
      tts: false,
    },
    couponCategories: ['A'],
    previewInfo: { isPreviewButtonAvailable: true, isPreviewSectionAvailable: false, previewBookId: 'S1' },
    relatedSetBooks: [{ displayTitle: '세트', isSetBook: true }],
  });
  // The same page with a volume makes isProduct true, so the title is the volume's own and has no
  // web title in front.
  expect(normalizeContentsHomeData({ ...answer, data: { ...answer.data, book: volume } })?.book.displayTitle).toBe('겨울 등대 7화');
  expect(normalizeContentsHomeData(undefined)).toBeNull();
});

it('keeps the fields of the last read episode that continuing it needs', () => {
  // Fixes the current time one day after the rental below ends, so the expiry does not depend on
  // when the test runs.
  vi.setSystemTime('2026-03-05');
  const content = { bookId: 'B7', title: '7화', isAdultsOnly: false, isOpened: false, isTrial: false, isComic: true };
  // A rental price of 0 makes the content free, with 'rental' as the default order. Since the
  // rental has expired and the content is not open, it also counts as not for sale.
  const rented = { ...content, ownership: { type: 'rental', expirationDate: '2026-03-04' }, rental: { fullPrice: 300, salePrice: 0 } };
  expect(convertLastReadContentToMagicContent(rented)).toMatchObject({
    displayTitle: '7화',
    isComic: true,
    isWebtoon: false,
    isExpired: true,
    isNotForSale: true,
    isFree: true,
    freeOrderType: { [PurchaseActionType.DEFAULT]: 'rental' },
    isStreamingAvailable: false,
    publicationDate: '',
  });
  // Gives the real clock back, so that tests added after this one do not inherit the fixed time.
  vi.useRealTimers();
});
