import { ContentsLayoutStyle } from '#/api/book-styles';
import type { PricePolicy } from '#/api/products';
import { Logger } from '#/base/Logger';
import { getFloorPercent, getPriceRangeText, getRentalDayRangeText } from '#/base/price-and-count-text';
import { checkDiscountType } from '#/base/value-tests';
import type { MagicBook } from '#/models/book/magic-book';

export interface PriceEntry {
  /** The unit that the price buys, and the rental period. */
  title: string;
  /** List price, set only if it differs from the price to pay. */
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

/** Returns an empty text if the store gives no rental period. */
const inBrackets = (minDays: number | null, maxDays = minDays) =>
  minDays && maxDays ? `(${getRentalDayRangeText(minDays, maxDays)})` : '';

type Range = [min?: number, max?: number];

/** Returns `undefined` if an end of the range is missing, since it would be shown as free. */
const rangeText = ([min, max]: Range) => (min === undefined || max === undefined ? undefined : getPriceRangeText(min, max));

/** Returns no entry without a price to pay, and no discount without a list price. */
function toEntry(title: string, sale: Range, full: Range): PriceEntry[] {
  const price = rangeText(sale);
  if (!price) return [];
  const [minSale] = sale;
  const [minFull = minSale] = full;
  const fullPrice = checkDiscountType(minFull, minSale) ? rangeText(full) : undefined;
  return [{ title, fullPrice, price, percent: getFloorPercent(minSale, minFull) }];
}

/** Returns the prices for buying and renting a book or its whole series. For webtoons and web novels the latter is left out. */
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
  // A rental shows its discount in percent, but not its list price.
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
