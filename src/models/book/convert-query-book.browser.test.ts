/*
 * Checks that a GraphQL book ends up with the same fields as a REST one. The single book is the
 * base record; the second test adds the series and a few overrides to it, to separate what the
 * category, the layout and the series each decide.
 */
import { expect, it } from 'vitest';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { QueryBook, QueryCategory, QuerySeries } from '#/api/graphql/query-book';
import { convertQueryBookToMagicBook } from './convert-query-book';

/**
 * The query strings show that these addresses come back unchanged, with no image format added.
 */
const cover = { large: 'large?v=1', small: 'small', xxlarge: 'xxlarge?v=1', originalSize: null };
const category = (id: number, more: Partial<QueryCategory> = {}): QueryCategory => ({
  genre: 'romance',
  id,
  isSeries: false,
  name: `C${id}`,
  parentId: null,
  priority: null,
  ...more,
});
/**
 * Neither price is 0, so the free rental expected below can only come from the pointback amount of
 * 0.
 */
const price = { fullPrice: 4000, sellingPrice: 3600 };

/**
 * Categories 2 and 3 share priority 1, and the earlier one must win. The author without a role
 * must disappear, and the rental period of 2 months must give 0 days, while the pointback's 3 days
 * stay 3.
 */
const single: QueryBook = {
  authors: [
    { id: 'a1', name: '가', role: 'AUTHOR' },
    { id: 'a2', name: '나', role: null },
  ],
  bookProperties: { paperBuyRegularPrice: 12_000 },
  categories: [category(1, { priority: 3 }), category(2, { priority: 1 }), category(3, { priority: 1 })],
  id: 'B1',
  introduction: null,
  isAdultOnly: false,
  isDavavezizi: false,
  isOnly: false,
  isOpened: true,
  isOriginal: false,
  isPreExclusive: true,
  isTrial: false,
  isbn: null,
  priceInfo: {
    purchase: price,
    rental: {
      ...price,
      period: { type: 'MONTH', value: 2 },
      pointback: { amount: 0, duration: { type: 'DAY', value: 3 } },
    },
  },
  pubDate: null,
  publicationInfo: { name: '출판' },
  ratings: [{ count: 2, rating: 5 }],
  regDate: null,
  series: null,
  set: null,
  style: { layout: 'default-ebook' },
  title: { main: '1권' },
  webTitle: null,
};

/**
 * The gaps test the defaults: a book count of 0 gives way to 120 episodes, the null minimum price
 * becomes 0 and the null unit becomes '권'.
 */
const series: QuerySeries = {
  freeEpisodeCountInfo: { purchase: 5, rental: 3 },
  headerImage: null,
  id: 'S1',
  isCompleted: true,
  isEntireSeriesPreExclusive: false,
  isNewEpisodePreExclusive: false,
  lastOpenedDate: null,
  priceInfo: { purchase: { maxPrice: 100, minPrice: null }, purchaseAll: null, rental: null, rentalAll: null },
  title: '시리즈',
  totalBookCount: 0,
  totalEpisodeCount: 120,
  unit: null,
  waitFreeRecords: [{ id: 'S1' }],
};

it('converts a single book from GraphQL to the same fields as one from REST', () => {
  // Either large size is accepted for the display cover, since the choice depends on the window
  // width and platform of the run.
  expect(convertQueryBookToMagicBook({ book: single, cover })).toMatchObject({
    authors: [{ authorId: 'a1', name: '가', role: 'author' }],
    category: { id: 2 },
    coverUrls: { xxlarge: 'xxlarge?v=1' },
    delegateId: 'B1',
    displayCoverUrl: expect.stringMatching(/^(xx)?large\?v=1$/),
    displayTitle: '1권',
    freeBookCount: 0,
    isDelegateQuvoOnly: true,
    isFree: false,
    isFreeRental: true,
    isNotForSale: false,
    isWaitFree: false,
    publicationDate: '',
    publisherName: '출판',
    purchase: { fullPrice: 4000, paperbackFullPrice: 12_000, salePrice: 3600 },
    rating: { count: 2, score: 5 },
    rental: { days: 0, pointback: { amount: 0, durationDays: 3 }, salePrice: 3600 },
    selectorKey: 'B1',
    serial: undefined,
  });
});

const sold = [category(1, { isSeries: true })];
// The second and third rows are opposites: a series category with an e-book layout gives S1 and B1
// as delegateId and selectorKey, and a webtoon-webnovel layout without such a category gives B1
// and S1.
it.each([
  [
    { categories: sold, style: { layout: ContentsLayoutStyle.EBookGenre } },
    { delegateId: 'S1', displayTitle: '시리즈', selectorKey: 'S1' },
  ],
  [{ categories: sold }, { delegateId: 'S1', displayTitle: '1권', isDelegateQuvoOnly: false, selectorKey: 'B1' }],
  [
    { style: { layout: ContentsLayoutStyle.WebtoonWebnovel } },
    { delegateId: 'B1', displayTitle: '시리즈', isDelegateQuvoOnly: true, selectorKey: 'S1' },
  ],
  [
    { categories: [], isOpened: null },
    { category: { id: 0 }, isNotForSale: true },
  ],
])('converts a book of a series with %o', (more, expected) => {
  // isWaitFree is true although the serial has no waitForFree, because it is read from the series'
  // waitFreeRecords.
  expect(convertQueryBookToMagicBook({ book: { ...single, series, ...more }, cover })).toMatchObject({
    freeBookCount: 5,
    isComplete: true,
    isWaitFree: true,
    serial: { purchase: { maxPrice: 100, minPrice: 0 }, total: 120, unit: '권', waitForFree: null },
    ...expected,
  });
});
