import type { SlotBadge } from '#/api/store-home-views';
import { entryOf } from '#/base/entry-of';
import { BookBadgeType } from '../badge-types';

const SQUARE = [23];

/** Widths of each badge's pictures. Badges with a number start and end with an empty picture. */
const WIDTHS: Readonly<Record<BookBadgeType, readonly number[]>> = {
  [BookBadgeType.Discount]: [2.5, 5, 5, 9, 2.5],
  [BookBadgeType.FreeSeries]: [41],
  [BookBadgeType.Only]: SQUARE,
  [BookBadgeType.PartialFree]: [5, 5, 5, 15, 5],
  [BookBadgeType.Rent]: SQUARE,
  [BookBadgeType.Select]: SQUARE,
  [BookBadgeType.Up]: SQUARE,
  [BookBadgeType.WaitFree]: SQUARE,
};
const ONE_DIGIT_FREE = [5, 5, 15, 5];

/** Returns a badge's pictures with their widths. Surplus pictures and unknown badges are left out. */
export function getBadgePictures({ badgeType, badgeUrls }: SlotBadge): { url: string; width: number }[] {
  const isOneDigit = badgeType === BookBadgeType.PartialFree && badgeUrls.length === ONE_DIGIT_FREE.length;
  const widths = isOneDigit ? ONE_DIGIT_FREE : (entryOf(WIDTHS, badgeType) ?? []);
  return badgeUrls.slice(0, widths.length).map((url, index) => ({ url, width: widths[index]! }));
}
