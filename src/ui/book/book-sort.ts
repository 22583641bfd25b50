/**
 * Holds the sort orders for lists of books, their labels and the choices to offer for books and
 * for series. Each list of texts is mapped from its list of orders, so a position picked among the
 * texts is also the position of the order.
 */
export const VerticalBookSortType = { LATEST: 'latest', SALE: 'sale', SEQUENTIAL: 'sequential', STAR_COUNT: 'rating' } as const;
export type VerticalBookSortType = (typeof VerticalBookSortType)[keyof typeof VerticalBookSortType];

export const VerticalBookOrderOptions = {
  latest: '최신순',
  sale: '인기순',
  sequential: '등록순',
  rating: '별점순',
} as const satisfies Record<VerticalBookSortType, string>;

export const SortTypeActionSheetOptions: readonly VerticalBookSortType[] = ['sale', 'rating', 'latest', 'sequential'];
export const SortTypeActionSheetOptionsText = SortTypeActionSheetOptions.map(type => VerticalBookOrderOptions[type]);

/**
 * Has its own positions: 0 is 'latest' here but 'sale' in the longer list, so a picked position
 * must be read from the matching list.
 */
export const SerialSortTypeActionSheetOptions: readonly VerticalBookSortType[] = ['latest', 'sequential'];
export const SerialSortTypeActionSheetOptionsText = SerialSortTypeActionSheetOptions.map(type => VerticalBookOrderOptions[type]);

/** Choices for continuing a series: the episode that the user left, or the next one. */
export const SerialContinueActionSheetOptions = ['보던편', '다음편'] as const;
