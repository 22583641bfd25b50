import type { SlotBadge } from '#/api/store-home-views';
import { entryOf } from '#/base/entry-of';
import { BookBadgeType } from '../badge-types';

const SQUARE = [23];

/** The widths of a badge's pictures, in their order: what stands at the ends of numbers is empty. */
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

/** The pictures of a badge with their widths. One that the app has no place for isn't drawn, nor is a badge of an unknown kind. */
export function getBadgePictures({ badgeType, badgeUrls }: SlotBadge): { url: string; width: number }[] {
  const isOneDigit = badgeType === BookBadgeType.PartialFree && badgeUrls.length === ONE_DIGIT_FREE.length;
  const widths = isOneDigit ? ONE_DIGIT_FREE : (entryOf(WIDTHS, badgeType) ?? []);
  return badgeUrls.slice(0, widths.length).map((url, index) => ({ url, width: widths[index]! }));
}
