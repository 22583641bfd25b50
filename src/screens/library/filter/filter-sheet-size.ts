/*
 * Calculates the filter sheet's outer height and the heights of its parts from the window. The
 * compact layout gives a sheet of full width, the other a card of fixed width, and both shrink
 * when the window is low.
 */
import { useWindowInfo } from '#/context/WindowInfo';
import { BOTTOM_SHEET_INDICATOR_HEIGHT, BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT, TabViewWrapperMargin } from '#/ui/bottom-sheet/sheet-size';
import { LIBRARY_TAB_HEIGHT } from '#/ui/layout/sizes';

const MAX_HEIGHT = 628;
const TABLET_HEIGHT = 590;
const TABLET_WIDTH = 375;
/** Height of the list that stays visible above the sheet. */
const MARGIN_TOP = 32;
export const FILTER_CTA_HEIGHT = 50;

interface SheetWindow {
  width: number;
  height: number;
  insets: { top: number; bottom: number };
  isCompactLayout: boolean;
}

export function getFilterSheetSize({ width, height, insets, isCompactLayout }: SheetWindow) {
  // An inset of 34 gives 42 below the buttons, so buttonsHeight is 92. Without an inset the
  // fallback gives 8 + 8 = 16 and a height of 66, the same as on the card.
  const bottom = isCompactLayout ? (insets.bottom || 8) + 8 : 16;
  const buttonsHeight = FILTER_CTA_HEIGHT + bottom;
  if (!isCompactLayout) {
    // A phone in landscape is wide, but too low for the full height.
    const cardHeight = Math.min(TABLET_HEIGHT, height - insets.top - insets.bottom - MARGIN_TOP);
    const contentsHeight = cardHeight - BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT;
    return { width: TABLET_WIDTH, height: cardHeight, contentsHeight, minimumHeight: undefined, buttonsHeight };
  }
  const sheetHeight = Math.min(MAX_HEIGHT, height - insets.top - LIBRARY_TAB_HEIGHT - MARGIN_TOP);
  const contentsHeight = sheetHeight - BOTTOM_SHEET_INDICATOR_HEIGHT;
  // What is left for the chips after the wrapper's margins and the buttons.
  const minimumHeight = contentsHeight - (TabViewWrapperMargin.TOP + TabViewWrapperMargin.BOTTOM) - buttonsHeight;
  return { width, height: sheetHeight, contentsHeight, minimumHeight, buttonsHeight };
}

export const useFilterSheetSize = () => getFilterSheetSize(useWindowInfo());
