import { DAY, findBook, HOUR, pageTitleOf } from '../catalogue/books.ts';
import type { Random } from '../catalogue/random.ts';

export interface Notice {
  id: string;
  tabId: number;
  title: string;
  message: string;
  kind: string;
  campaign: string;
  /** The book shown, or the name of a banner. */
  bookId: string | null;
  banner: string | null;
  path: string;
  at: number;
  readAt: number | null;
}

const NEWS = [
  {
    tabId: 2,
    kind: 'event',
    title: '주말 한정 포인트 두 배',
    message: '일요일 밤까지 충전하면 포인트가 두 배로 쌓여요.',
    banner: 'double-point',
    path: '/event/double-point',
  },
  {
    tabId: 2,
    kind: 'coupon',
    title: '만 원 쿠폰이 도착했어요',
    message: '오늘 자정까지 받을 수 있어요.',
    banner: 'coupon-day',
    path: '/coupon',
  },
  {
    tabId: 3,
    kind: 'notice',
    title: '앱이 새로워졌어요',
    message: '더 빨라진 뷰어와 새로운 검색을 만나 보세요.',
    banner: 'new-viewer',
    path: '/support/notice/501',
  },
  {
    tabId: 2,
    kind: 'event',
    title: '첫눈 기획전',
    message: '겨울에 읽기 좋은 이야기 마흔 편을 모았어요.',
    banner: 'first-snow',
    path: '/event/first-snow',
  },
];

export function createNotices(count: number, followed: string[], random: Random, now: number): Notice[] {
  return Array.from({ length: count }, (_, index) => {
    const at = now - index * 7 * HOUR - random.int(1, 50) * 60_000;
    const shared = { id: `n${100_000 - index}`, campaign: `c${index + 1}`, at, readAt: index < 9 ? null : at + DAY };
    const book = followed.length && index % 3 ? findBook(random.pick(followed)) : null;
    if (!book) return { ...shared, ...NEWS[index % NEWS.length]!, bookId: null };
    const { work } = book;
    const part = work.unit ? `${Math.max(1, work.total - Math.floor(index / 9))}${work.unit}` : '개정판';
    return {
      ...shared,
      tabId: 1,
      kind: 'new_release',
      title: '새 이야기가 올라왔어요',
      message: `${pageTitleOf(book)} ${part}, 지금 바로 볼 수 있어요.`,
      bookId: book.id,
      banner: null,
      path: `/notification/new-release/verify/${book.id}`,
    };
  });
}
