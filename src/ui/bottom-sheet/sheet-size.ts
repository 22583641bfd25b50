import { useMemo } from 'react';
import { useWindowInfo } from '#/context/WindowInfo';
import { COMMON_SECTION_HORIZONTAL_SPACING, SWIPE_TAB_HEIGHT } from '#/ui/layout/sizes';

/** Height of the drag handle on phones. */
export const BOTTOM_SHEET_INDICATOR_HEIGHT = 28;
/** The space at the top of a card without a handle. */
export const BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT = 16;
/** Minimum space above and below a card. */
const CARD_MARGIN = 16;
export const BACKGROUND_OPACITY = 0.7;
export const TabViewWrapperMargin = { TOP: 16, BOTTOM: 24, HORIZONTAL: COMMON_SECTION_HORIZONTAL_SPACING } as const;

interface SheetWindow {
  width: number;
  height: number;
  insets: { top: number; bottom: number };
  isCompactLayout: boolean;
}

/** Maximum height of a sheet: up to the status bar on phones; a card must also fit a phone in landscape. */
export const getSheetRoom = ({ height, insets, isCompactLayout }: Omit<SheetWindow, 'width'>) =>
  isCompactLayout ? height - insets.top : height - 2 * Math.max(insets.top, insets.bottom, CARD_MARGIN);

/** The size of a sheet whose contents are swipeable tab pages. */
export function getBottomSheetSize(window: SheetWindow) {
  const { width, height, insets, isCompactLayout } = window;
  const cardWidth = Math.ceil(Math.max(width, height) * 0.45);
  const room = getSheetRoom(window);
  const sheet = isCompactLayout ? { width, height: room } : { width: cardWidth, height: Math.min(Math.ceil(cardWidth * 1.15), room) };
  const tabViewHeight = sheet.height - (isCompactLayout ? BOTTOM_SHEET_INDICATOR_HEIGHT : BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT);
  const margins = TabViewWrapperMargin.TOP + TabViewWrapperMargin.BOTTOM + (isCompactLayout ? insets.bottom : 0);
  return { ...sheet, tabViewHeight, minimumTabViewHeight: tabViewHeight - SWIPE_TAB_HEIGHT - margins };
}

export function useBottomSheetSize() {
  const { width, height, insets, isCompactLayout } = useWindowInfo();
  return useMemo(() => getBottomSheetSize({ width, height, insets, isCompactLayout }), [width, height, insets, isCompactLayout]);
}

/** Minimum height that lets a short tab page fill the sheet on phones. Wider layouts have none. */
export function getTabPageMinHeight(
  { height, insets, isCompactLayout }: SheetWindow,
  { tabHidden = false, minHeight = 0 }: { tabHidden?: boolean; minHeight?: number },
): number | undefined {
  if (!isCompactLayout) return undefined;
  const tabs = tabHidden ? 0 : SWIPE_TAB_HEIGHT;
  const free = height - (insets.top + insets.bottom + tabs + BOTTOM_SHEET_INDICATOR_HEIGHT + TabViewWrapperMargin.TOP - 1);
  return minHeight ? Math.min(minHeight, free) : free;
}
