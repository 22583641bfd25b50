import type { Account } from '../accounts.ts';
import { bookOf, DAY, delegateId, findBook, HOUR, mainBook, seriesId, type Book } from '../catalogue/books.ts';
import { createRandom, type Random } from '../catalogue/random.ts';
import { workByCode, WORKS, type Work } from '../catalogue/works.ts';
import { HISTORIES } from './histories.ts';
import { createNotices, type Notice } from './notices.ts';

export type OwnedAs = 'purchase' | 'rental' | 'davavezizi';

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

/** One user's data in one world; everything here changes by use. */
export interface Reader {
  account: Account | null;
  owned: Map<string, Owned>;
  /** By delegate id. */
  follows: Map<string, Follow>;
  reads: Map<string, ReadRecord>;
  wishes: Map<string, number>;
  cart: Map<string, CartKind>;
  notices: Notice[];
  cash: number;
  points: number;
  coupons: number;
  couponCategories: Set<string>;
  /** When the next free episode of a serial comes, by the serial's id. */
  waits: Map<string, number>;
}

/** A rental begins when the book is first opened; until then it ends in this year. */
export const NOT_STARTED = Date.parse('2999-12-31T14:59:59Z');

export const createGuest = (): Reader => ({
  account: null,
  owned: new Map(),
  follows: new Map(),
  reads: new Map(),
  wishes: new Map(),
  cart: new Map(),
  notices: [],
  cash: 0,
  points: 0,
  coupons: 0,
  couponCategories: new Set(),
  waits: new Map(),
});

function own(reader: Reader, work: Work, upTo: number, at: number, random: Random) {
  const type: OwnedAs = work.isSelect && reader.account?.hasTicket ? 'davavezizi' : work.rental !== null && random.chance(0.35) ? 'rental' : 'purchase';
  for (let number = Math.max(1, upTo - 60); number <= upTo; number += 1) {
    const until = type === 'rental' ? (number === upTo && random.chance(0.5) ? NOT_STARTED : at + 3 * DAY) : null;
    reader.owned.set(bookOf(work, number).id, { type, at, until });
  }
}

/** Popular works first, and nothing that the account may not see. */
function chooseWorks(account: Account, codes: number[], count: number, random: Random) {
  const named = codes.map(code => workByCode(code)!);
  const rest = WORKS.filter(work => work.popularity > 0.45 && !named.includes(work) && (account.adult === 'VERIFIED' || !work.isAdult));
  return [...named, ...random.some(rest, count - named.length)];
}

export function createReader(account: Account): Reader {
  const history = HISTORIES[account.name]!;
  const random = createRandom(history.seed);
  const now = Math.floor(Date.now() / HOUR) * HOUR;
  const reader: Reader = { ...createGuest(), account, cash: history.cash, points: history.points, coupons: history.coupons };
  chooseWorks(account, history.codes, history.reads, random).forEach((work, index) => {
    const number = Math.max(1, Math.round(work.total * (0.15 + random.next() * 0.7)));
    const at = now - index * (0.2 + random.next()) * DAY - 20 * 60_000;
    const pages = work.genre === 'webtoon' ? 60 : 240;
    const book = bookOf(work, number);
    reader.reads.set(delegateId(book), { book, page: random.int(3, pages), pages, at });
    if (random.chance(0.8)) own(reader, work, number, at - DAY, random);
  });
  chooseWorks(account, history.codes, history.follows, random).forEach((work, index) => {
    const id = delegateId(mainBook(work));
    reader.follows.set(id, { id, isNotified: random.chance(0.7), at: now - index * 2.5 * DAY - HOUR });
  });
  const others = random.some(WORKS.filter(work => work.isOpen && !work.isAdult && work.purchase), history.wishes + history.cart);
  others.slice(0, history.wishes).forEach((work, index) => reader.wishes.set(mainBook(work).id, now - index * DAY));
  others.slice(history.wishes).forEach(work => reader.cart.set(mainBook(work).id, 'purchase'));
  reader.notices = createNotices(history.notifications, [...reader.follows.keys()], random, now);
  return reader;
}

export const isOwnedNow = (owned: Owned | undefined) => Boolean(owned && (owned.until === null || owned.until > Date.now()));

export const waitUntil = (reader: Reader, work: Work) => {
  const at = reader.waits.get(seriesId(work));
  return at && at > Date.now() ? new Date(at) : null;
};

/** The reader was closed on this page; a rental that was never opened begins to run. */
export function readBook(reader: Reader, id: string, page: number, pages: number) {
  const book = findBook(id);
  if (!book) return;
  reader.reads.set(delegateId(book), { book, page, pages, at: Date.now() });
  const owned = reader.owned.get(id);
  if (owned?.until === NOT_STARTED) owned.until = Date.now() + 3 * DAY;
}
