/** Badge kinds of carousel items. */
export const CarouselBadgeType = {
  WaitFree: 'WaitFree',
  WaitFreePeriod: 'WaitFreePeriod',
  Original: 'Original',
  New: 'New',
  Up: 'Up',
  Select: 'Select',
  EndToday: 'EndToday',
  EndIn3Days: 'EndIn3Days',
} as const;
export type CarouselBadgeType = (typeof CarouselBadgeType)[keyof typeof CarouselBadgeType];

/** Badge kinds of book covers. */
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
