/*
 * Checks the sheet's size for few and many coupons on narrow and wide windows; each row names just
 * the values it is about.
 */
import { expect, test } from 'vitest';
import { getCouponSheetSize } from './coupon-sheet-size';

const phone = { width: 390, height: 844, insets: { top: 47, bottom: 0, left: 0, right: 0 }, isCompactLayout: true };
const tablet = { ...phone, width: 820, height: 1180, insets: { ...phone.insets, bottom: 20 }, isCompactLayout: false };

// On the plain phone one coupon needs 28 for the indicator, 40 for the margins and 95 for the box,
// 163 in all. A home bar adds its 34, which gives 197, and leaves the box its 95.
test.each([
  ['a phone', 1, phone, { height: 163, width: 390, tabViewHeight: 135, minimumTabViewHeight: 95 }],
  ['a phone with a home bar', 1, { ...phone, insets: { ...phone.insets, bottom: 34 } }, { height: 197, minimumTabViewHeight: 95 }],
  ['a phone, too many to fit', 10, phone, { height: 688 }],
  ['a low phone, too many to fit', 10, { ...phone, height: 667 }, { height: 540 }],
  ['a tablet', 1, tablet, { height: 151, width: 375, tabViewHeight: 135, minimumTabViewHeight: 95 }],
  ['a tablet, too many to fit', 9, tablet, { height: 589 }],
  ['a phone on its side', 9, { ...tablet, width: 844, height: 390, insets: { ...phone.insets, top: 0, bottom: 21 } }, { height: 348 }],
])('the sheet is as high as its coupons: %s, %i', (_, count, window, size) => {
  expect(getCouponSheetSize(count, window)).toMatchObject(size);
});
