/*
 * Works out which badges a book qualifies for and how many of them a cover has room for. The
 * conditions depend on the book record and, for a new episode, on the current time. The number
 * depends only on the size of the frame, so the two results can be used separately.
 */
import { useMemo } from 'react';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { CoverSize } from '#/api/resource-book';
import { TimeFormat } from '#/base/date';
import { getFloorPercent } from '#/base/price-and-count-text';
import type { MagicBook } from '#/models/book/magic-book';
import { ThumbnailTypeSize } from './cover-sizes';

type BadgedBook = Pick<MagicBook, 'freeBookCount' | 'isDavavezizi' | 'isOnly' | 'isWaitFree' | 'layout' | 'purchase' | 'rental' | 'serial'>;
type Price = { fullPrice: number; salePrice: number };

/** Returns the discount in percent, 0 for a free book. */
const discountOf = (price?: Price) => (price && price.salePrice > 0 ? getFloorPercent(price.salePrice, price.fullPrice) : 0);

function getDiscountRate({ layout, purchase, rental, serial }: BadgedBook): number {
  if (layout === ContentsLayoutStyle.WebtoonWebnovel) return 0;
  if (layout === ContentsLayoutStyle.EBook || !serial) return Math.max(discountOf(purchase), discountOf(rental));
  // A missing rate counts as 0, so `Math.max` always gets four numbers. Rates of 10 and at most 30
  // for buying the whole series give 30.
  const rates = [serial.purchaseAll, serial.rentalAll].flatMap(all => [all?.maxDiscountRate ?? 0, all?.discountRate ?? 0]);
  return Math.max(...rates);
}

function hasLatestEpisode({ layout, serial }: BadgedBook): boolean {
  if (layout === ContentsLayoutStyle.EBook || !serial?.lastOpenedEpisodeDate) return false;
  // The distance counts in both directions: an episode that opens in 23 hours is new, one from 25
  // hours ago is not. An unreadable date gives `NaN`, and the comparison is then false.
  return Math.abs(Date.now() - new Date(serial.lastOpenedEpisodeDate).getTime()) < TimeFormat.dayInMilliseconds;
}

export const getBadgeConditions = (book: BadgedBook) => ({
  discountRate: getDiscountRate(book),
  freeCount: book.layout === ContentsLayoutStyle.EBook ? 0 : book.freeBookCount,
  isDavavezizi: book.isDavavezizi,
  isLatest: hasLatestEpisode(book),
  isOnly: Boolean(book.isOnly),
  isRent: Boolean(book.rental) && book.layout !== ContentsLayoutStyle.WebtoonWebnovel,
  isWaitFree: book.isWaitFree,
});

/** Checks only once for each book record whether the latest episode is new. */
export const useGetBadgeConditions = (book: BadgedBook) => useMemo(() => getBadgeConditions(book), [book]);

/**
 * A `Map` compares object keys by identity, so it must be asked with the very objects of
 * `ThumbnailTypeSize`.
 */
const mostBadges = new Map<CoverSize, number>([
  [ThumbnailTypeSize.Horizontal, 3],
  [ThumbnailTypeSize.Vertical, 3],
  [ThumbnailTypeSize.List, 2],
]);

/** Returns how many badges fit a cover's frame. Frames without a standard size belong to grids. */
export function getMaximumBadgeListCount({ width, height }: CoverSize): number {
  // Compares the numbers, so a copy of a standard size also leads to the shared object that the
  // map knows.
  const frame = Object.values(ThumbnailTypeSize).find(size => size.width === width && size.height === height);
  // A standard frame that is not in the map, such as `Ranking`, gets 0 badges. A frame of 109 by
  // 158 matches no standard size and gets 3, like `Vertical`.
  return mostBadges.get(frame ?? ThumbnailTypeSize.Vertical) ?? 0;
}
