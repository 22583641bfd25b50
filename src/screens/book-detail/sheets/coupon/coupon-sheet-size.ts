/*
 * Calculates the sheet's size from the number of coupons and the window. The same box sizes style
 * the coupons, so the two can't drift apart.
 */
import type { WindowInfo } from '#/context/screen-layout';
import {
  BOTTOM_SHEET_INDICATOR_HEIGHT,
  BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT,
  getSheetRoom,
  TabViewWrapperMargin,
} from '#/ui/bottom-sheet/sheet-size';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';

export const COUPON_BOX_HEIGHT = 95;
export const COUPON_BOX_SEPARATOR_HEIGHT = 10;

const MOBILE_MAX_HEIGHT = 688;
const TABLET_MAX_HEIGHT = 589;
const TABLET_WIDTH = 375;
/** Height of the page left visible between its navigation bar and the sheet. */
const VISIBLE_PAGE_HEIGHT = 32;

type Window = Pick<WindowInfo, 'height' | 'insets' | 'isCompactLayout' | 'width'>;

/** The sheet is as high as its coupons until they have to scroll. */
export function getCouponSheetSize(count: number, window: Window) {
  const { insets, isCompactLayout, width } = window;
  const room = getSheetRoom(window);
  const top = isCompactLayout ? BOTTOM_SHEET_INDICATOR_HEIGHT : BOTTOM_SHEET_WITHOUT_INDICATOR_HEIGHT;
  // In the compact layout the bottom inset is part of the sheet and has to be kept free below the
  // list.
  const margins = TabViewWrapperMargin.TOP + TabViewWrapperMargin.BOTTOM + (isCompactLayout ? insets.bottom : 0);
  // Gaps lie only between boxes: three coupons take 3 × 105 - 10 = 305.
  const list = count * (COUPON_BOX_HEIGHT + COUPON_BOX_SEPARATOR_HEIGHT) - COUPON_BOX_SEPARATOR_HEIGHT;
  const largest = isCompactLayout
    ? Math.min(MOBILE_MAX_HEIGHT, room - NAVBAR_HEIGHT - VISIBLE_PAGE_HEIGHT)
    : Math.min(TABLET_MAX_HEIGHT, room);
  // Ten coupons on a tall phone would need 28 + 40 + 1040 = 1108 and are cut to 688, so the list
  // scrolls within 660.
  const height = Math.min(top + margins + list, largest);
  const tabViewHeight = height - top;
  return { height, width: isCompactLayout ? width : TABLET_WIDTH, tabViewHeight, minimumTabViewHeight: tabViewHeight - margins };
}
