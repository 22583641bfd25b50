import { useWindowInfo } from '#/context/WindowInfo';
import { HORIZONTAL_MARGIN } from '#/ui/lists/SnapList';

/** Between two cards. */
export const ONEPICK_ITEM_SEPARATOR_WIDTH = 6;

export const OnePickLayoutType = { SINGLE: 'single', SMALL: 'small', DEFAULT: 'default', LARGE: 'large' } as const;
export type OnePickLayoutType = (typeof OnePickLayoutType)[keyof typeof OnePickLayoutType];

const CARD = { height: 406, width: 319 };
/** How much of the next card a narrow window shows. */
const NEXT_CARD = 34;

interface Row {
  itemLength: number;
  isVerticalList?: boolean;
}

export function getOnePickItemContainerSize(windowWidth: number, isCompactLayout: boolean, { isVerticalList, itemLength }: Row) {
  const sized = (layoutType: OnePickLayoutType, width: number) => ({ height: CARD.height, layoutType, width });
  if (isVerticalList || itemLength === 1) return sized(OnePickLayoutType.SINGLE, windowWidth - 2 * HORIZONTAL_MARGIN);
  if (windowWidth <= CARD.width + HORIZONTAL_MARGIN + ONEPICK_ITEM_SEPARATOR_WIDTH) {
    return sized(OnePickLayoutType.SMALL, windowWidth - HORIZONTAL_MARGIN - ONEPICK_ITEM_SEPARATOR_WIDTH - NEXT_CARD);
  }
  if (isCompactLayout) return sized(OnePickLayoutType.DEFAULT, CARD.width);
  return sized(OnePickLayoutType.LARGE, (windowWidth - 3 * HORIZONTAL_MARGIN) / 2);
}

/** The size of the cards that each recommend one book. */
export function useOnePickItemContainerSize(row: Row) {
  const { isCompactLayout, width } = useWindowInfo();
  return getOnePickItemContainerSize(width, isCompactLayout, row);
}
