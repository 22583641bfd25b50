/*
 * Defines the coupons of works, genres and events, and hands them to readers. `giveCoupon` looks a
 * coupon up by its category, which serves both as the id in a request and as the key in the
 * reader's map, so a reader holds at most one of each.
 */
import { DAY } from '../catalogue/books.ts';
import { GENRE_TITLES, type Genre } from '../catalogue/categories.ts';
import { workByCode, type Work } from '../catalogue/works.ts';
import type { Reader } from './reader.ts';

export interface Coupon {
  category: string;
  title: string;
  message: string;
  won: number;
}

export interface OwnCoupon extends Coupon {
  /**
   * Time in milliseconds at which the coupon ends.
   */
  until: number;
}

const WEEK = 7 * DAY;

const shelfCoupon = (genre: Genre): Coupon => ({
  category: `shelf-${genre}`,
  title: '장르 응원 쿠폰 500원',
  message: '발급 후 7일 동안',
  won: 500,
});

/**
 * The work's own coupon must stay first, because `findCoupon` takes the first entry.
 */
export const couponsOf = (work: Work): Coupon[] =>
  work.hasHeaderImage || work.discount >= 30
    ? [
        { category: `work-${work.code}`, title: '이 작품 1,000원 할인', message: '5,000원 이상 구매할 때', won: 1000 },
        shelfCoupon(work.genre),
      ]
    : [];

/** Coupons of event pages, by the name of the event. */
export const EVENT_COUPONS: Record<string, Coupon> = {
  'coupon-day': { category: 'event-coupon-day', title: '만 원 쿠폰', message: '도서 30,000원 이상 구매할 때', won: 10_000 },
};

/**
 * The order matters: `giftsOf` takes them from the start, and each lasts a week longer than the
 * one before. A count of 2 gives the birthday coupon for 7 days and the weekend one for 14.
 */
const GIFTS: Coupon[] = [
  { category: 'gift-birthday', title: '생일 축하 쿠폰', message: '15,000원 이상 구매할 때', won: 3000 },
  { category: 'gift-weekend', title: '주말 정주행 쿠폰', message: '10,000원 이상 구매할 때', won: 2000 },
  { category: 'gift-review', title: '리뷰 감사 쿠폰', message: '5,000원 이상 구매할 때', won: 1000 },
  { category: 'gift-hello', title: '다시 만나 반가운 쿠폰', message: '금액 제한 없이', won: 500 },
];

/** Returns a user's first coupons, by category. */
export const giftsOf = (count: number, now: number) =>
  new Map(
    GIFTS.slice(0, count).map((coupon, index): [string, OwnCoupon] => [coupon.category, { ...coupon, until: now + (index + 1) * WEEK }]),
  );

export const COUPON_OUTCOMES = {
  given: '쿠폰 지급이 완료되었습니다.',
  had: '이미 발급 가능한 쿠폰을 모두 발급받으셨습니다.',
  unknown: '올바르지 않은 쿠폰입니다.',
  failed: '쿠폰 등록 중 오류가 발생했습니다. 잠시 후 다시 시도해주세요.',
};

/** The title of a coupon names the work or genre, since users see it among others. */
function findCoupon(category: string): Coupon | undefined {
  // Splits at the first hyphen: `work-2001` gives `work` and `2001`. For other categories `kind`
  // stays undefined, and the search falls through to the events, which compare the full category.
  const [, kind, name = ''] = /^(work|shelf|event)-(.+)$/.exec(category) ?? [];
  const work = kind === 'work' && workByCode(Number(name));
  const [given] = work ? couponsOf(work) : [];
  if (work && given) return { ...given, title: `${work.title} 할인` };
  // `hasOwn` keeps out names that every object inherits, such as `toString`.
  if (kind === 'shelf' && Object.hasOwn(GENRE_TITLES, name)) {
    return { ...shelfCoupon(name as Genre), title: `${GENRE_TITLES[name as Genre]} 응원 쿠폰` };
  }
  return Object.values(EVENT_COUPONS).find(coupon => coupon.category === category);
}

/**
 * The checks run in this order, so an unknown category is reported as such before the reader's
 * coupons are looked at. A coupon already held is not renewed, whatever its end.
 */
export function giveCoupon(reader: Reader, category: string): keyof typeof COUPON_OUTCOMES {
  if (!reader.account) return 'failed';
  const coupon = findCoupon(category);
  if (!coupon) return 'unknown';
  if (reader.coupons.has(category)) return 'had';
  reader.coupons.set(category, { ...coupon, until: Date.now() + WEEK });
  return 'given';
}
