import { BOTTOM_SHEET_INDICATOR_HEIGHT, BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT, getSheetRoom } from '#/ui/bottom-sheet/sheet-size';

/** Height of an item, and of the title. */
export const ORDER_ITEM_HEIGHT = 56;
export const ORDER_CANCEL_HEIGHT = 59;
/** The gap above the cancel row. */
export const SEPARATOR_HEIGHT = 10;
export const ACTION_SHEET_WIDTH = 343;

const CARD_BOTTOM_SPACE = 8;

type SheetWindow = Parameters<typeof getSheetRoom>[0];

/** The sheet is as high as its rows. If the window is too low, the items scroll between the title and the cancel row. */
export function getActionSheetSize(itemCount: number, hasTitle: boolean, window: SheetWindow) {
  const { insets, isCompactLayout } = window;
  const ends = isCompactLayout ? BOTTOM_SHEET_INDICATOR_HEIGHT + insets.bottom : BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT + CARD_BOTTOM_SPACE;
  const room = getSheetRoom(window);
  const fixed = ends + (hasTitle ? ORDER_ITEM_HEIGHT : 0) + SEPARATOR_HEIGHT + ORDER_CANCEL_HEIGHT;
  const allItems = itemCount * ORDER_ITEM_HEIGHT;
  if (fixed + allItems <= room) return { height: fixed + allItems, itemsHeight: allItems };
  // The gap scrolls with the items. The last visible row is cut in half to show that there are more.
  const rows = Math.floor((room - fixed + SEPARATOR_HEIGHT) / ORDER_ITEM_HEIGHT - 0.5);
  const itemsHeight = (Math.max(0, rows) + 0.5) * ORDER_ITEM_HEIGHT - SEPARATOR_HEIGHT;
  return { height: fixed + itemsHeight, itemsHeight };
}
