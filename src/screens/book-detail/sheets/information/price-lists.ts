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

const inBrackets = (days: string) => `(${days})`;

/** What a book, or its whole series, costs to own and to rent. Episodes are only sold one by one. */
export function getPriceLists(book: Priced, { purchase, purchaseAll, rental, rentalAll }: PricePolicy) {
  const hasFullPrices = !isWebtoonOrWebnovel(book);
  const allTitle = getAllTitle(book);
  const purchaseList: PriceEntry[] = [];
  const rentList: PriceEntry[] = [];
  if (purchase) {
    const { maxFullPrice, maxSalePrice, minFullPrice, minSalePrice } = purchase;
    purchaseList.push({
      title: getPurchaseTypeTitle(book),
      fullPrice: hasFullPrices && checkDiscountType(minFullPrice, minSalePrice) ? getPriceRangeText(maxFullPrice, minFullPrice) : undefined,
      price: getPriceRangeText(maxSalePrice, minSalePrice),
      percent: getFloorPercent(minSalePrice, minFullPrice),
    });
  }
  if (purchaseAll && hasFullPrices) {
    const { fullPrice, salePrice } = purchaseAll;
    purchaseList.push({
      title: allTitle,
      fullPrice: checkDiscountType(fullPrice, salePrice) ? getPriceRangeText(fullPrice, fullPrice) : undefined,
      price: getPriceRangeText(salePrice, salePrice),
      percent: getFloorPercent(salePrice, fullPrice),
    });
  }
  if (rental) {
    rentList.push({
      title: getUnitTitle(book) + inBrackets(getRentalDayRangeText(rental.maxDays, rental.minDays)),
      price: getPriceRangeText(rental.maxSalePrice, rental.minSalePrice),
      percent: getFloorPercent(rental.minSalePrice, rental.minFullPrice),
    });
  }
  if (rentalAll && allTitle) {
    const { days, fullPrice, salePrice } = rentalAll;
    rentList.push({
      title: allTitle + (days === null ? '' : inBrackets(getRentalDayRangeText(days, days))),
      price: getPriceRangeText(salePrice, salePrice),
      percent: getFloorPercent(salePrice, fullPrice),
    });
  }
  return { purchaseList, rentList };
}
