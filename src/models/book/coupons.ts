import type { BookBanner } from '#/api/books';

export type Coupon = BookBanner & { isDownloaded: boolean };

/** Whether the user has every coupon that the banner offers. */
const getIsDownloadedCoupon = (banner: BookBanner | undefined, ownCategories: readonly string[]): boolean =>
  banner?.detail?.couponCategories?.every(category => ownCategories.includes(category)) ?? false;

/** Converts a page's benefit banners to coupons and counts those not downloaded yet. */
export function buildCouponContext(benefits: readonly BookBanner[], ownCategories: readonly string[]) {
  const coupons: Coupon[] = benefits.map(banner => ({ ...banner, isDownloaded: getIsDownloadedCoupon(banner, ownCategories) }));
  const totalCount = coupons
    .filter(({ isDownloaded }) => !isDownloaded)
    .reduce((count, { detail }) => count + (detail?.couponCategories?.length ?? 0), 0);
  return { coupons, isAllDownloaded: coupons.length > 0 && totalCount === 0, totalCount };
}
