import type { Account } from '../accounts.ts';
import {
  bookOf,
  DAY,
  delegateId,
  findBook,
  HOUR,
  mainBook,
  pagesOf,
  purchasePrice,
  rentalDays,
  rentalPrice,
  seriesId,
  WAIT_FREE,
  type Book,
} from '../catalogue/books.ts';
import { createRandom, type Random } from '../catalogue/random.ts';
import type { Review } from '../catalogue/reviews.ts';
import { PLAIN_WORKS, workByCode, type Work } from '../catalogue/works.ts';
import { giftsOf, type OwnCoupon } from './coupons.ts';
import { HISTORIES } from './histories.ts';
import { createNotices, type Notice } from './notices.ts';
import { FIRST_AGREEMENT, type MarketingAgreement } from './notification-choices.ts';
import { readEveryState } from './read-states.ts';

type OwnedAs = 'purchase' | 'rental' | 'davavezizi';

export interface Owned {
  type: OwnedAs;
  at: number;
  until: number | null;
}

export interface Follow {
  id: string;
  isNotified: boolean;
  at: number;
}

export interface ReadRecord {
  book: Book;
  page: number;
  pages: number;
  at: number;
}

export type CartKind = 'purchase' | 'rental';

export type AutoChargeKind = 'period' | 'balance';

export interface AutoCharge {
  won: number;
  canceledAt: number | null;
}

export interface Entry {
  what: string;
  cash: number;
  points: number;
  at: number;
}

export interface Receipt {
  currency: string;
  value: number;
  transactionId?: string;
  items: { itemId: string; itemName: string; itemCategory: string; itemParentCategory: string; price: number; value: number }[];
}

/** Data of one user on one phone. */
export interface Reader {
  account: Account | null;
  adult: Account['adult'];
  /** Whether the user subscribes to the service that lends books. */
  hasTicket: boolean;
  owned: Map<string, Owned>;
  /** Followed titles, by delegate id. */
  follows: Map<string, Follow>;
  /** The last read book of each work, by delegate id. */
  reads: Map<string, ReadRecord>;
  /** Last page read in each book, by book id. */
  pages: Map<string, number>;
  wishes: Map<string, number>;
  cart: Map<string, CartKind>;
  notices: Notice[];
  hasPassword: boolean;
  /** Whether the user has changed the account's id, which is possible only once. */
  hasChangedId: boolean;
  cash: number;
  points: number;
  /** Automatic charges: on a day of each month, or when the balance runs low. */
  autoCharges: Map<AutoChargeKind, AutoCharge>;
  /** Changes of cash and points, newest first. */
  ledger: Entry[];
  /** The receipt of the last order made on the web site. */
  lastOrder: { receipt: Receipt; what: string } | null;
  /** Coupons by category. */
  coupons: Map<string, OwnCoupon>;
  /** When the next free episode of a serial comes, by the serial's id. */
  waits: Map<string, number>;
  likedReviews: Set<number>;
  /** The user's own reviews, by delegate id. */
  reviews: Map<string, Pick<Review, 'rating' | 'content' | 'isSpoiler' | 'isBuyer'> & { at: number }>;
  /** Ids of users whose texts are hidden. */
  blocked: Set<string>;
  agreement: MarketingAgreement;
  /** Kinds of notification that the user doesn't want. */
  optOuts: Set<number>;
  /** Ids of episodes where the user can't comment, because a comment there was made private. */
  bannedFrom: Set<string>;
  /** When the page of a book was last looked at, by delegate id. */
  viewed: Map<string, number>;
}

/** End of a rental that hasn't started. It starts when the book is first opened. */
export const NOT_STARTED = Date.parse('2999-12-31T14:59:59Z');

export const createGuest = (): Reader => ({
  account: null,
  adult: 'NOT_VERIFIED',
  hasTicket: false,
  owned: new Map(),
  follows: new Map(),
  reads: new Map(),
  pages: new Map(),
  wishes: new Map(),
  cart: new Map(),
  notices: [],
  hasPassword: false,
  hasChangedId: false,
  cash: 0,
  points: 0,
  autoCharges: new Map(),
  ledger: [],
  lastOrder: null,
  coupons: new Map(),
  waits: new Map(),
  likedReviews: new Set(),
  reviews: new Map(),
  blocked: new Set(),
  agreement: { ...FIRST_AGREEMENT },
  optOuts: new Set(),
  bannedFrom: new Set(),
  viewed: new Map(),
});

/** Gives the user the last read book of a work and up to 11 before it. */
function own(reader: Reader, work: Work, upTo: number, readAt: number, random: Random) {
  const type: OwnedAs =
    work.isSelect && reader.hasTicket ? 'davavezizi' : work.rental !== null && random.chance(0.35) ? 'rental' : 'purchase';
  const take = (number: number, until: number | null) =>
    reader.owned.set(bookOf(work, number).id, { type: until === null && type === 'rental' ? 'purchase' : type, at: readAt - DAY, until });
  for (let number = Math.max(1, upTo - 11); number <= upTo; number += 1) {
    // Free episodes don't expire.
    take(number, type === 'rental' && number > work.freeCount ? readAt + rentalDays(work) * DAY - HOUR : null);
  }
  if (type === 'rental' && upTo < work.total && random.chance(0.5)) take(upTo + 1, NOT_STARTED);
}

/** Adds a series read long ago, so that it comes last. Its episodes are bought, then rented; some rentals have ended. */
function readLongSeries(reader: Reader, work: Work, now: number) {
  const last = work.total / 2;
  const at = now - 400 * DAY;
  for (let number = last - 40; number <= last + 2; number += 1) {
    const isBought = number < last - 20;
    const until = isBought ? null : number < last - 8 ? at + 3 * DAY : number <= last ? now + 2 * DAY : NOT_STARTED;
    reader.owned.set(bookOf(work, number).id, { type: isBought ? 'purchase' : 'rental', at, until });
  }
  const book = bookOf(work, last);
  keepPlace(reader, { book, page: 30, pages: pagesOf(book), at });
}

/** After the named works come random popular ones that the account may see, but no featured ones. */
function chooseWorks(account: Account, codes: number[], count: number, random: Random) {
  const named = codes.map(code => workByCode(code)!);
  const rest = PLAIN_WORKS.filter(work => work.popularity > 0.45 && (account.adult === 'VERIFIED' || !work.isAdult));
  return [...named, ...random.some(rest, count - named.length)];
}

export function createReader(account: Account): Reader {
  const history = HISTORIES[account.name]!;
  const random = createRandom(history.seed);
  const now = Math.floor(Date.now() / HOUR) * HOUR;
  const reader: Reader = {
    ...createGuest(),
    account: { ...account },
    adult: account.adult,
    hasTicket: account.hasTicket,
    hasPassword: account.hasPassword,
    cash: history.cash,
    points: history.points,
    autoCharges: new Map(history.monthlyCharge ? [['period', { won: history.monthlyCharge, canceledAt: null }]] : []),
    coupons: giftsOf(history.coupons, now),
    blocked: new Set(history.blocked),
    bannedFrom: new Set(history.bannedFrom),
  };
  chooseWorks(account, history.codes, history.reads, random).forEach((work, index) => {
    const number = Math.max(1, Math.round(work.total * (0.15 + random.next() * 0.7)));
    const at = now - index * (0.2 + random.next()) * DAY - 20 * 60_000;
    const book = bookOf(work, number);
    const pages = pagesOf(book);
    keepPlace(reader, { book, page: random.int(3, pages), pages, at });
    own(reader, work, number, at, random);
  });
  if (history.hasEveryState) readEveryState(reader, now);
  if (history.longSeries) readLongSeries(reader, workByCode(history.longSeries)!, now);
  chooseWorks(account, history.codes, history.follows, random).forEach((work, index) => {
    const id = delegateId(mainBook(work));
    reader.follows.set(id, { id, isNotified: random.chance(0.7), at: now - index * 2.5 * DAY - HOUR });
  });
  const others = random.some(
    PLAIN_WORKS.filter(work => work.isOpen && !work.isAdult && work.purchase),
    history.wishes + history.cart,
  );
  const priced = others.map(work => (work.isSet ? mainBook(work) : bookOf(work, work.freeCount + 1)).id);
  priced.slice(0, history.wishes).forEach((id, index) => reader.wishes.set(id, now - index * DAY));
  priced.slice(history.wishes).forEach(id => reader.cart.set(id, 'purchase'));
  if (history.cash) reader.ledger.push({ what: '캐시 충전', cash: history.cash, points: 0, at: now - 9 * DAY });
  if (history.points) reader.ledger.push({ what: '출석 선물', cash: 0, points: history.points, at: now - 20 * DAY });
  reader.notices = createNotices(reader, history.notifications, now);
  return reader;
}

export const isOwnedNow = (owned: Owned | undefined) => Boolean(owned && (owned.until === null || owned.until > Date.now()));

/** Whether an order of this kind would bring nothing new. A rented or borrowed book can still be bought. */
export const isTakenAs = (owned: Owned | undefined, kind: CartKind) =>
  isOwnedNow(owned) && (kind === 'rental' || owned?.type === 'purchase');

export const waitUntil = (reader: Reader, work: Work) => {
  const at = reader.waits.get(seriesId(work));
  return at && at > Date.now() ? new Date(at) : null;
};

function keepPlace(reader: Reader, record: ReadRecord) {
  reader.reads.set(delegateId(record.book), record);
  reader.pages.set(record.book.id, record.page);
}

const isGiven = (book: Book) => [purchasePrice(book), rentalPrice(book)].some(price => price?.sale === 0);

/** Reading starts a rental, and makes a free book the user's own. */
export function readBook(reader: Reader, id: string, page: number, pages: number) {
  const book = findBook(id);
  if (!book || !(page >= 1 && page <= pages)) return;
  const now = Date.now();
  keepPlace(reader, { book, page, pages, at: now });
  const owned = reader.owned.get(id);
  if (!owned && reader.account && isGiven(book)) reader.owned.set(id, { type: 'purchase', at: now, until: null });
  if (owned?.until === NOT_STARTED) owned.until = now + (rentalDays(book.work) || WAIT_FREE.rentalDays) * DAY;
}
