import { BOTTOM_SHEET_INDICATOR_HEIGHT, BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT } from '#/ui/bottom-sheet/sheet-size';

/** Also the title's. */
export const ORDER_ITEM_HEIGHT = 56;
export const ORDER_CANCEL_HEIGHT = 59;
/** The gap above the cancel row. */
export const SEPARATOR_HEIGHT = 10;
export const ACTION_SHEET_WIDTH = 343;

const CARD_BOTTOM_SPACE = 8;
const CARD_MARGIN = 16;

interface SheetWindow {
  height: number;
  insets: { top: number; bottom: number };
  isCompactLayout: boolean;
}

/** As high as its rows; when the window is too low for them, the items scroll between the title and the cancel row. */
export function getActionSheetSize(itemCount: number, hasTitle: boolean, { height, insets, isCompactLayout }: SheetWindow) {
  const ends = isCompactLayout
    ? BOTTOM_SHEET_INDICATOR_HEIGHT + insets.bottom
    : BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT + CARD_BOTTOM_SPACE;
  const room = isCompactLayout ? height - insets.top : height - 2 * Math.max(insets.top, insets.bottom, CARD_MARGIN);
  const fixed = ends + (hasTitle ? ORDER_ITEM_HEIGHT : 0) + SEPARATOR_HEIGHT + ORDER_CANCEL_HEIGHT;
  const rowsInRoom = (room - fixed) / ORDER_ITEM_HEIGHT;
  // Half a row at the end shows that there are more.
  const rows = itemCount <= rowsInRoom ? itemCount : Math.max(0, Math.floor(rowsInRoom - 0.5)) + 0.5;
  const itemsHeight = rows * ORDER_ITEM_HEIGHT;
  return { height: fixed + itemsHeight, itemsHeight };
}
