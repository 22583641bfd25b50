/*
 * Turns a book's benefits and the coupon kinds the user already has into the state of a coupon
 * button. `buildCouponContext` supplies the coupons, their count and whether all are taken, and
 * the press handler uses that same result to choose between a toast and the coupon sheet.
 */
import { useNavigation } from '@react-navigation/native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import type { ContentsNotice } from '#/models/book/contents-home-data';
import { buildCouponContext } from '#/models/book/coupons';
import type { MagicBook } from '#/models/book/magic-book';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';

/**
 * Highest count shown as a plain number: 99 reads '99', while 100 reads '99+'.
 */
const HIGHEST_COUNT = 99;

interface Options {
  book: Pick<MagicBook, 'bookId' | 'delegateId'>;
  contentsNotice: Pick<ContentsNotice, 'benefits'>;
  /** The kinds of coupon that the user has. */
  couponCategories: readonly string[];
  screenName: string;
}

/** Returns the data and the press handler of the coupon button on a book's page. */
export function useDownloadCoupon({ book, contentsNotice, couponCategories, screenName }: Options) {
  const navigation = useNavigation();
  const { bookId, delegateId } = book;
  const { coupons, isAllDownloaded, totalCount } = buildCouponContext(contentsNotice.benefits, couponCategories);

  const onPressDownloadCoupon = () => {
    // Logged before the branch, so a press with nothing left to download is recorded too, with
    // `isAvailable` false.
    Analytics.logEvent(screenName, 'select', 'free_coupon', { isAvailable: !isAllDownloaded, itemId: delegateId });
    if (isAllDownloaded) ToastHandler.showToast(ToastType.AllCouponDownloadComplete);
    else navigate(navigation, RouteName.CouponSheet, { bookId, coupons, delegateId });
  };
  return {
    couponCount: `${Math.min(totalCount, HIGHEST_COUNT)}${totalCount > HIGHEST_COUNT ? '+' : ''}`,
    hasBenefit: contentsNotice.benefits.length > 0,
    isAllDownloaded,
    onPressDownloadCoupon,
  };
}
