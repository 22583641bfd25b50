/*
 * Makes up a reader's first list of notices from what the reader follows, wishes for, owns and has
 * read, plus general offers. Each source function returns news with a time but no id.
 * `createNotices` merges them, sorts by time, cuts the list to the wanted count and only then
 * numbers the rest, so ids and read marks follow the final order.
 */
import {
  bookOf,
  booksOf,
  DAY,
  findBook,
  HOUR,
  isOnSale,
  openedAt,
  pageTitleOf,
  titleOf,
  WAIT_FREE,
  type Book,
} from '../catalogue/books.ts';
import { lastReplyTo } from '../catalogue/comments.ts';
import { EVENTS } from '../catalogue/events.ts';
import type { Reader } from './reader.ts';

export const NOTICE_TABS = [
  { id: 0, name: '전체' },
  { id: 1, name: '새 회차' },
  { id: 2, name: '혜택' },
  { id: 3, name: '소식' },
];

export interface Notice {
  /**
   * Counts down from `n100000`, so the newest of the first notices has the highest number.
   */
  id: string;
  tabId: number;
  title: string;
  /** Text with simple HTML. */
  message: string;
  kind: string;
  campaign: string;
  /** A book or the name of a menu entry, whose cover or icon is shown. */
  picture: Book | string;
  /** A path on the store's site, or a link into the app. */
  landing: string;
  at: number;
  /**
   * Time of reading in milliseconds, or `null` while unread.
   */
  readAt: number | null;
}

/**
 * What a source supplies; the omitted fields depend on the place in the sorted list.
 */
type News = Omit<Notice, 'campaign' | 'id' | 'readAt'>;

/**
 * Limits a long serial to its last 60 books, before release dates are compared.
 */
const MOST_OF_ONE_TITLE = 60;

const bold = (text: string) => `<b>${text}</b>`;

/** Notices about episodes released since the user followed the title. */
const newEpisodes = ({ follows }: Reader): News[] =>
  [...follows.values()].flatMap(({ at: since, id, isNotified }) => {
    // A followed id must exist in the catalogue, or this throws.
    const { work } = findBook(id)!;
    if (!isNotified || !work.unit) return [];
    return booksOf(work)
      .slice(-MOST_OF_ONE_TITLE)
      .map(book => ({ book, at: Number(openedAt(book)) }))
      .filter(({ at, book }) => at > since && isOnSale(book))
      .map(({ at, book }) => ({
        tabId: 1,
        kind: 'new_release',
        title: '새 이야기가 올라왔어요',
        message: `${bold(titleOf(book))}, 지금 바로 볼 수 있어요.`,
        picture: book,
        landing: `/notification/new-release/verify/${book.id}`,
        at,
      }));
  });

/**
 * The set keeps a book that is both wished for and followed from appearing twice. Times are spread
 * out by position: 5 hours ago for the first, then 36, then 67.
 */
const priceDrops = ({ follows, wishes }: Reader, now: number): News[] =>
  [...new Set([...wishes.keys(), ...follows.keys()])]
    .map(id => findBook(id)!)
    .filter(book => book.work.discount > 0 && isOnSale(book))
    .map((book, index) => ({
      tabId: 2,
      kind: 'price_drop',
      title: `${book.work.discount}% 할인을 시작했어요`,
      message: `기다리던 ${bold(pageTitleOf(book))}, 지금 할인가로 만나 보세요.`,
      picture: book,
      landing: `/books/${book.id}`,
      at: now - (index * 31 + 5) * HOUR,
    }));

/** Notices a day before a rental ends, for the last book of each title. */
function endingRentals({ owned }: Reader, now: number): News[] {
  // Keyed by work, so a later book of the same title replaces the earlier one and a rented series
  // yields a single notice. Rentals without an end are skipped. The notice is dated a day before
  // the end, which the condition below keeps in the past.
  const last = new Map<number, { book: Book; until: number }>();
  for (const [id, { type, until }] of owned) {
    const book = findBook(id)!;
    if (type === 'rental' && until && until - DAY < now) last.set(book.work.code, { book, until });
  }
  return [...last.values()].map(({ book, until }) => ({
    tabId: 3,
    kind: 'rental_end',
    title: '대여가 하루 뒤에 끝나요',
    message: `${bold(titleOf(book))}, 끝나기 전에 마저 읽어 보세요.`,
    picture: book,
    landing: `/books/${book.id}`,
    at: until - DAY,
  }));
}

const freeForWaiting = ({ reads }: Reader, now: number): News[] =>
  [...reads.values()].flatMap(({ at: readAt, book: { number, work } }) => {
    // The wait counts from the time of reading: with 24 waiting hours, a book read yesterday at
    // noon brings a notice dated today at noon. Until then there is none.
    const at = readAt + work.waitHours * HOUR;
    // Tests the book that was read, but the limits are about the next one. With 3 free episodes,
    // 100 in total and 5 restricted at the end, books 3 to 94 qualify, which offers 4 to 95.
    const isFree = work.waitHours > 0 && number >= work.freeCount && number < work.total - WAIT_FREE.lastRestrictedEpisodes;
    if (!isFree || at > now) return [];
    const next = bookOf(work, number + 1);
    return {
      tabId: 2,
      kind: 'wait_free',
      title: '기다리면 무료가 충전됐어요',
      message: `${bold(titleOf(next))}, ${WAIT_FREE.rentalDays}일 동안 무료로 볼 수 있어요.`,
      picture: next,
      landing: `/books/${next.id}`,
      at,
    };
  });

/** Notices about the latest reply to the user's comments, for some of the serials read. */
const replies = ({ account, reads }: Reader): News[] =>
  [...reads.values()]
    .filter(({ book: { work } }) => work.unit === '화')
    .slice(0, 12)
    .flatMap(({ book: { work } }) => {
      // Without an account there are no comments to look for. The cut to 12 serials comes before
      // this search, so those without a reply aren't replaced by others.
      const found = account && lastReplyTo(account.idx, work);
      if (!found) return [];
      const { comment, reply } = found;
      return {
        tabId: 3,
        kind: 'comment_reply',
        title: '내 댓글에 답글이 달렸어요',
        message: `${bold(titleOf(comment.book))}: ${reply.content}`,
        picture: comment.book,
        landing: `quvo://CommentReplies/${comment.book.id}/${comment.id}`,
        at: reply.at,
      };
    });

/**
 * Events are dated by their first day value, and by their position so that they don't coincide:
 * the first event, with a value of 2, lies 48 + 3 = 51 hours back.
 */
const offers = (now: number): News[] => [
  {
    tabId: 2,
    kind: 'coupon',
    title: '쿠폰이 도착했어요',
    message: '쿠폰함에서 남은 기간을 확인해 보세요.',
    picture: '쿠폰함',
    landing: '/coupon/',
    at: now - 4 * HOUR,
  },
  {
    tabId: 3,
    kind: 'notice',
    title: '',
    message: `앱이 새로워졌어요. ${bold('더 빨라진 뷰어')}와 새로운 검색을 만나 보세요.`,
    picture: '새 책',
    landing: '/support/notice/501',
    at: now - 2 * DAY,
  },
  ...EVENTS.map(({ days: [since], name, note, title }, index) => ({
    tabId: 2,
    kind: 'event',
    title,
    message: note,
    picture: '이벤트',
    landing: `/event/${name}`,
    at: now - since * DAY - (index + 3) * HOUR,
  })),
];

/**
 * The nine newest notices start unread; older ones count as read an hour after they arrived.
 */
const UNREAD = 9;

/** Creates a user's first notices, newest first. */
export const createNotices = (reader: Reader, count: number, now: number): Notice[] =>
  [
    ...newEpisodes(reader),
    ...priceDrops(reader, now),
    ...endingRentals(reader, now),
    ...freeForWaiting(reader, now),
    ...replies(reader),
    ...offers(now),
  ]
    .sort((one, other) => other.at - one.at)
    .slice(0, count)
    .map((news, index) => ({
      ...news,
      id: `n${100_000 - index}`,
      campaign: `c${index + 1}`,
      readAt: index < UNREAD ? null : news.at + HOUR,
    }));
