import { ContentsLayoutStyle } from '#/api/book-styles';
import type { PricePolicy } from '#/api/products';
import { Logger } from '#/base/Logger';
import { getFloorPercent, getPriceRangeText, getRentalDayRangeText } from '#/base/price-and-count-text';
import { checkDiscountType } from '#/base/value-tests';
import type { MagicBook } from '#/models/book/magic-book';

export interface PriceEntry {
  /** What the price buys, and for how long. */
  title: string;
  /** Only where it differs from the price to pay. */
  fullPrice?: string;
  price: string;
  percent: number;
}

type Priced = Pick<MagicBook, 'isSetBook' | 'layout' | 'serial'>;

const isWebtoonOrWebnovel = ({ layout }: Priced) => layout === ContentsLayoutStyle.WebtoonWebnovel;

function getUnitTitle(book: Priced): string {
  if (isWebtoonOrWebnovel(book)) return '';
  return book.serial || !book.isSetBook ? '단권' : '전권';
}

function getPurchaseTypeTitle(book: Priced): string {
  if (book.serial && book.isSetBook) {
    Logger.error('set, serial 모두 존재하는 경우는 없습니다.');
    return '';
  }
  return getUnitTitle(book);
}

const getAllTitle = (book: Priced) => (book.serial && !isWebtoonOrWebnovel(book) ? '전권' : '');

/** Nothing where the store doesn't say how long a rental lasts. */
const inBrackets = (minDays: number | null, maxDays = minDays) =>
  minDays && maxDays ? `(${getRentalDayRangeText(minDays, maxDays)})` : '';

type Range = [min?: number, max?: number];

/** None where an end is missing: it would pass for free. */
const rangeText = ([min, max]: Range) => (min === undefined || max === undefined ? undefined : getPriceRangeText(min, max));

/** No entry without the price to pay, and no discount without a list price. */
function toEntry(title: string, sale: Range, full: Range): PriceEntry[] {
  const price = rangeText(sale);
  if (!price) return [];
  const [minSale] = sale;
  const [minFull = minSale] = full;
  const fullPrice = checkDiscountType(minFull, minSale) ? rangeText(full) : undefined;
  return [{ title, fullPrice, price, percent: getFloorPercent(minSale, minFull) }];
}

/** What a book, or its whole series, costs to own and to rent. Episodes are only sold one by one. */
export function getPriceLists(book: Priced, { purchase, purchaseAll, rental, rentalAll }: PricePolicy) {
  const hasFullPrices = !isWebtoonOrWebnovel(book);
  const allTitle = getAllTitle(book);
  const purchaseList: PriceEntry[] = [];
  const rentList: PriceEntry[] = [];
  if (purchase) {
    const { maxFullPrice, maxSalePrice, minFullPrice, minSalePrice } = purchase;
    const full: Range = hasFullPrices ? [minFullPrice, maxFullPrice] : [minFullPrice];
    purchaseList.push(...toEntry(getPurchaseTypeTitle(book), [minSalePrice, maxSalePrice], full));
  }
  if (purchaseAll && hasFullPrices) {
    const { fullPrice, salePrice } = purchaseAll;
    purchaseList.push(...toEntry(allTitle, [salePrice, salePrice], [fullPrice, fullPrice]));
  }
  // The list price of a rental is told by its percent alone.
  if (rental) {
    const title = getUnitTitle(book) + inBrackets(rental.minDays, rental.maxDays);
    rentList.push(...toEntry(title, [rental.minSalePrice, rental.maxSalePrice], [rental.minFullPrice]));
  }
  if (rentalAll && allTitle) {
    const { days, fullPrice, salePrice } = rentalAll;
    rentList.push(...toEntry(allTitle + inBrackets(days), [salePrice, salePrice], [fullPrice]));
  }
  return { purchaseList, rentList };
}
