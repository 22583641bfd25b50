/*
 * Puts together the banners shown with a work, all derived from the work's own data and its
 * coupons. Each helper returns an array, empty if nothing applies, so that `bannersOf` can join
 * them in a fixed order: schedule, events, announcements, benefits.
 */
import { isSeries } from '../catalogue/books.ts';
import { weekdayOf } from '../catalogue/lists.ts';
import type { Work } from '../catalogue/works.ts';
import { couponsOf } from '../readers/coupons.ts';

/**
 * Starts with Sunday, so `weekdayOf` has to count from 0 for Sunday.
 */
const WEEKDAYS = ['일', '월', '화', '수', '목', '금', '토'];

const banner = (layout: string, title: string, message = '', link = '', detail: object | null = null) => ({
  style: { layout },
  title,
  message,
  link,
  detail,
});

type Notice = readonly [fits: (work: Work) => boolean, title: string, message?: string];

/**
 * Conditions are independent, and a work gets the notices of all that it fits. Code 2261 leaves 1
 * when divided by 5 and by 4, so an unfinished serial with that code and the unit `화` has both of
 * the first two.
 */
const NOTICES: readonly Notice[] = [
  [({ code }) => code % 5 === 1, '표지가 새로워졌습니다', '이미 구매한 책도 앱을 다시 열면 <b>새 표지</b>로 보입니다.'],
  [
    ({ code, unit, isComplete }) => unit === '화' && !isComplete && code % 4 === 1,
    '다음 달 첫째 주는 쉬어 갑니다',
    '작가님의 건강을 위해 한 주 휴재합니다. 둘째 주 같은 요일에 <b>두 편</b>으로 찾아오겠습니다.',
  ],
  [({ withdrawn }) => withdrawn.length > 0, '일부 회차 판매 종료 안내', '판매가 끝난 회차도 이미 구매한 분은 계속 보실 수 있습니다.'],
  [({ code, isSet }) => isSet && code % 2 === 0, '세트 구매 시 별책 부록이 함께 제공됩니다'],
  [
    ({ code, genre }) => genre === 'general' && code % 7 === 2,
    '본문 오탈자를 바로잡았습니다',
    '내 서재에서 책을 다시 내려받으면 고쳐진 본문으로 보입니다.',
  ],
];

/**
 * The genre is tested before the unit, so a webtoon gets its weekday even if it is counted in `화`.
 */
const scheduleOf = (work: Work) =>
  isSeries(work) && !work.isComplete
    ? [
        banner(
          'schedule',
          work.genre === 'webtoon'
            ? `매주 ${WEEKDAYS[weekdayOf(work)]}요일 연재`
            : work.unit === '화'
              ? '매일 밤 10시 연재'
              : '두 달마다 신간',
        ),
      ]
    : [];

/**
 * A header image takes precedence: such a work with a discount of 40 shows the two events but not
 * the discount. Without the image, the discount banner starts at exactly 30.
 */
const eventsOf = (domain: string, work: Work) =>
  work.hasHeaderImage
    ? [
        banner('event', `『${work.title}』 댓글 이벤트`, '', `https://${domain}/event/comments-${work.code}`),
        banner('event', '첫 구매 독자에게 엽서 세트를 드려요', '', `https://${domain}/event/goods-${work.code}`),
      ]
    : work.discount >= 30
      ? [banner('event', `${work.discount}% 할인, 이번 주까지`, '', `https://${domain}/event/comments-${work.code}`)]
      : [];

/**
 * The return address is encoded because it is a whole URL inside another one's query.
 */
const benefitsOf = (domain: string, work: Work) =>
  couponsOf(work).map(({ category, title, message }) =>
    banner(
      'benefit',
      title,
      message,
      `https://${domain}/coupon/issue?category=${category}&return_url=${encodeURIComponent(`https://${domain}/`)}`,
      { couponCategories: [category] },
    ),
  );

/**
 * A notice without a message passes `undefined`, which `banner` turns into an empty string.
 */
export const bannersOf = (domain: string, work: Work) => [
  ...scheduleOf(work),
  ...eventsOf(domain, work),
  ...NOTICES.filter(([fits]) => fits(work)).map(([, title, message]) => banner('announcement', title, message)),
  ...benefitsOf(domain, work),
];
