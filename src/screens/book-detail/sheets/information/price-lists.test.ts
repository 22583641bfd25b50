/*
 * Checks which prices are listed for a book, under which titles and with which discounts. Each
 * case gives a book and a price policy, and the resulting entries are flattened into short texts
 * to compare. The table covers discounts, sets, series, webtoons and missing values, and a
 * separate test covers the combination that gets logged as an error.
 */
import { expect, test, vi } from 'vitest';
import type { PricePolicy } from '#/api/products';
import { Logger } from '#/base/Logger';
import type { BookSerial } from '#/models/book/magic-book';
import { getPriceLists } from './price-lists';

/**
 * An empty object will do, because the price lists only depend on whether a series is present.
 */
const serial = {} as BookSerial;
const eBook = { layout: 'default-ebook', isSetBook: false } as const;
/**
 * Has a series on purpose, so that leaving out the whole-series prices can only be due to the
 * layout.
 */
const webtoon = { layout: 'webtoon-webnovel', isSetBook: false, serial } as const;

/**
 * Both ends of each range are equal, which gives a single price instead of one with "~".
 */
const purchase = (full: number, sale: number) => ({ minFullPrice: full, maxFullPrice: full, minSalePrice: sale, maxSalePrice: sale });
const rental = { ...purchase(3000, 3000), minDays: 7, maxDays: 7 };
/**
 * The rate of 29 differs from the 28% expected below, so a percentage copied from this field would
 * fail the test.
 */
const all = { fullPrice: 1000, salePrice: 710, discountRate: 29 };

/** Returns the price lists as texts: title, struck-out price, percentage and price. */
const read = (policy: PricePolicy, book: Parameters<typeof getPriceLists>[0]) =>
  Object.values(getPriceLists(book, policy)).map(list =>
    list.map(({ title, fullPrice = '-', percent, price }) => [title, fullPrice, `${percent}%`, price].join(' ')),
  );

// A "-" marks an entry without a list price, and an empty title leaves a leading space. In the
// webtoon case the sale range of 0 to 400 against a list price of 500 gives 100%, since the lowest
// prices are compared, and no struck-out price, since webtoons pass only the lower end of the list
// price.
test.each<[string, Parameters<typeof getPriceLists>[0], PricePolicy, own: string[], rent: string[]]>([
  ['a discount', eBook, { purchase: purchase(10_000, 9000), rental }, ['단권 10,000원 10% 9,000원'], ['단권(7일) - 0% 3,000원']],
  ['the full price', eBook, { purchase: purchase(10_000, 10_000) }, ['단권 - 0% 10,000원'], []],
  [
    'no list prices',
    eBook,
    { purchase: { minSalePrice: 900, maxSalePrice: 900 }, purchaseAll: { salePrice: 710, discountRate: 29 } },
    ['단권 - 0% 900원', ' - 0% 710원'],
    [],
  ],
  ['half a range of list prices', eBook, { purchase: { ...purchase(1000, 900), maxFullPrice: undefined } }, ['단권 - 10% 900원'], []],
  [
    'no prices to pay',
    { ...eBook, serial },
    { purchase: { ...purchase(900, 900), minSalePrice: undefined }, rentalAll: { ...all, days: 7, salePrice: undefined } },
    [],
    [],
  ],
  ['a free book', eBook, { purchase: purchase(10_000, 0) }, ['단권 10,000원 100% 무료'], []],
  ['a set', { ...eBook, isSetBook: true }, { purchase: purchase(900, 900), rental }, ['전권 - 0% 900원'], ['전권(7일) - 0% 3,000원']],
  [
    'a series, with the percentage that all screens show',
    { ...eBook, serial },
    { purchaseAll: all, rental, rentalAll: { ...all, days: null } },
    ['전권 1,000원 28% 710원'],
    ['단권(7일) - 0% 3,000원', '전권 - 28% 710원'],
  ],
  [
    'webtoon episodes, never sold as a whole series',
    webtoon,
    {
      purchase: { ...purchase(500, 400), minSalePrice: 0 },
      purchaseAll: all,
      rental: { ...rental, minSalePrice: 0, maxSalePrice: 300, minDays: 1 },
      rentalAll: { ...all, days: 3 },
    },
    [' - 100% 무료 ~ 400원'],
    ['(1~7일) - 100% 무료 ~ 300원'],
  ],
  [
    'rentals without their days',
    { ...eBook, serial },
    { rental: { ...rental, minDays: 0, maxDays: 0 }, rentalAll: { ...all, days: 0 } },
    [],
    ['단권 - 0% 3,000원', '전권 - 28% 710원'],
  ],
  ['a book that is not for sale', eBook, {}, [], []],
])('lists the prices of %s', (_, book, policy, own, rent) => {
  // Purchases come before rentals because `Object.values` follows the order of the returned
  // object's properties.
  expect(read(policy, book)).toEqual([own, rent]);
});

test('a book that is both a set and part of a series is logged as an error, and its price has no title', () => {
  // The empty implementation keeps the expected error out of the test output while the calls are
  // still counted.
  const report = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  expect(read({ purchase: purchase(900, 900) }, { ...eBook, serial, isSetBook: true })[0]).toEqual([' - 0% 900원']);
  expect(report).toHaveBeenCalledTimes(1);
});
