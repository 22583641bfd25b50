import type { Work } from '../catalogue/works.ts';
import type { Reader } from './reader.ts';

export interface Coupon {
  category: string;
  title: string;
  message: string;
  won: number;
}

/** The coupons that the store gives for a work. */
export const couponsOf = (work: Work): Coupon[] =>
  work.hasHeaderImage || work.discount >= 30
    ? [
        { category: `work-${work.code}`, title: '이 작품 1,000원 할인', message: '5,000원 이상 구매할 때', won: 1000 },
        { category: `shelf-${work.genre}`, title: '장르 응원 쿠폰 500원', message: '발급 후 7일 동안', won: 500 },
      ]
    : [];

export const COUPON_OUTCOMES = {
  given: '쿠폰 지급이 완료되었습니다.',
  had: '이미 발급 가능한 쿠폰을 모두 발급받으셨습니다.',
  unknown: '올바르지 않은 쿠폰입니다.',
  failed: '쿠폰 등록 중 오류가 발생했습니다. 잠시 후 다시 시도해주세요.',
};

export function giveCoupon(reader: Reader, category: string): keyof typeof COUPON_OUTCOMES {
  if (!reader.account) return 'failed';
  if (!/^(work-\d{4}|shelf-\w+)$/.test(category)) return 'unknown';
  if (reader.couponCategories.has(category)) return 'had';
  reader.couponCategories.add(category);
  reader.coupons += 1;
  return 'given';
}
