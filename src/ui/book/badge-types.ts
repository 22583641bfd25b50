/**
 * Names the kinds of badges on a book, with each value equal to its key.
 */
export const BookBadgeType = {
  WaitFree: 'WaitFree',
  Up: 'Up',
  Only: 'Only',
  FreeSeries: 'FreeSeries',
  PartialFree: 'PartialFree',
  Discount: 'Discount',
  Select: 'Select',
  Rent: 'Rent',
} as const;
export type BookBadgeType = (typeof BookBadgeType)[keyof typeof BookBadgeType];
