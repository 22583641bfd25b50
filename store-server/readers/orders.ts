import {
  booksOf,
  DAY,
  episodesSold,
  HOUR,
  isFreeBook,
  isSeries,
  purchasePrice,
  rentalDays,
  rentalPrice,
  seriesId,
  titleOf,
  WAIT_FREE,
  wholePrice,
  type Book,
  type Price,
} from '../catalogue/books.ts';
import { categoriesOf } from '../catalogue/resource-book.ts';
import { isTakenAs, NOT_STARTED, waitUntil, type AutoChargeKind, type CartKind, type Reader, type Receipt } from './reader.ts';

/** How a user gets the books of an order: bought, rented, or free after waiting. */
export type OrderKind = CartKind | 'wait';

export interface Offer {
  kind: OrderKind;
  books: Book[];
  full: number;
  sale: number;
  days: number;
  /** Whether the offer is a whole series, which costs less than its single books. */
  isWhole: boolean;
}

export const priceAs = (book: Book, kind: OrderKind): Price | null =>
  kind === 'purchase'
    ? purchasePrice(book)
    : kind === 'rental'
      ? rentalPrice(book)
      : { full: rentalPrice(book)?.full ?? purchasePrice(book)?.full ?? 0, sale: 0 };

export const mayWaitFor = (reader: Reader, book: Book) =>
  book.work.waitHours > 0 &&
  !isFreeBook(book) &&
  book.number <= book.work.total - WAIT_FREE.lastRestrictedEpisodes &&
  !waitUntil(reader, book.work);

interface OrderTraits {
  /** Whether books that the user already owns are paid for again. */
  includesOwned?: boolean;
  /** Whether the order comes from the cart, which gives no discount on a whole series. */
  isCart?: boolean;
}

/** Whether an order has all books of a series. Free ones that the user has may be missing. */
function isWholeSeries(wanted: readonly Book[], books: readonly Book[]): boolean {
  const { work } = books[0]!;
  const ids = new Set(wanted.map(({ id }) => id));
  const paid = books.filter(book => !isFreeBook(book)).length;
  return (
    isSeries(work) &&
    wanted.every(book => book.work === work) &&
    episodesSold(work).every(({ id }) => ids.has(id)) &&
    paid > 1 &&
    paid === work.total - work.freeCount
  );
}

/** Returns no offer (`null`) if the user has all the books, or if none is sold that way. */
export function offer(reader: Reader, wanted: Book[], kind: OrderKind, { includesOwned, isCart }: OrderTraits = {}): Offer | null {
  const sold = wanted.filter(book => priceAs(book, kind));
  const open = sold.filter(({ id }) => !isTakenAs(reader.owned.get(id), kind === 'wait' ? 'rental' : kind));
  if (!open.length) return null;
  const books = includesOwned ? sold : open;
  const sum = (part: keyof Price) => books.reduce((total, book) => total + priceAs(book, kind)![part], 0);
  const { work } = books[0]!;
  const days = kind === 'purchase' ? 0 : kind === 'wait' ? WAIT_FREE.rentalDays : rentalDays(work);
  const isWhole = kind !== 'wait' && !isCart && isWholeSeries(wanted, books);
  const { full, sale } = (isWhole && wholePrice(work, kind)) || { full: sum('full'), sale: sum('sale') };
  return { kind, books, full, sale, days, isWhole };
}

/** Names the first book of an order, and counts the others. */
export const summaryOf = (books: readonly Book[]) => titleOf(books[0]!) + (books.length > 1 ? ` 외 ${books.length - 1}건` : '');

let lastTransaction = 7_000_000;

/** Pays and hands over the books. Returns the transaction id, or `null` if the cash isn't enough. */
export function settle(reader: Reader, { kind, books, sale, days }: Offer, pay: 'cash' | 'card'): string | null {
  if (pay === 'cash' && reader.cash < sale) return null;
  const now = Date.now();
  // Buying a set also gives its volumes.
  for (const { id } of books.flatMap(book => (book.work.isSet && !book.number ? [book, ...booksOf(book.work)] : book))) {
    // Renting a whole series doesn't replace episodes that the user has bought.
    const isKept = kind !== 'purchase' && isTakenAs(reader.owned.get(id), 'purchase');
    const until = kind === 'purchase' ? null : kind === 'wait' ? now + days * DAY : NOT_STARTED;
    if (!isKept) reader.owned.set(id, { type: kind === 'purchase' ? 'purchase' : 'rental', at: now, until });
    reader.cart.delete(id);
    reader.wishes.delete(id);
  }
  const [first] = books;
  if (kind === 'wait' && isSeries(first!.work)) reader.waits.set(seriesId(first!.work), now + first!.work.waitHours * HOUR);
  const points = Math.floor(sale / 100);
  if (pay === 'cash') reader.cash -= sale;
  reader.points += points;
  if (sale) reader.ledger.unshift({ what: summaryOf(books), cash: pay === 'cash' ? -sale : 0, points, at: now });
  lastTransaction += 1;
  return `T${lastTransaction}`;
}

export function charge(reader: Reader, won: number) {
  reader.cash += won;
  reader.ledger.unshift({ what: '캐시 충전', cash: won, points: 0, at: Date.now() });
}

/** Returns the amount in won, or `null` without an automatic charge. */
export const autoChargeOf = (reader: Reader, kind: AutoChargeKind): number | null => {
  const subscription = reader.autoCharges.get(kind);
  return subscription && subscription.canceledAt === null ? subscription.won : null;
};

/** Subscribes to automatic charges, the first of which comes at once, or cancels them. */
export function changeAutoCharge(reader: Reader, kind: AutoChargeKind, won: number | null) {
  const known = reader.autoCharges.get(kind);
  if (won) {
    reader.autoCharges.set(kind, { won, canceledAt: null });
    charge(reader, won);
  } else if (known) known.canceledAt = Date.now();
}

/** Record of an order for the app's analytics, which reads the category's id and its parent's name. */
export const receiptOf = ({ books, kind, sale }: Offer, transactionId?: string): Receipt => ({
  currency: 'KRW',
  value: sale,
  transactionId,
  items: books.slice(0, 50).map(book => {
    const categories = categoriesOf(book.work);
    const price = priceAs(book, kind)!.sale;
    return {
      itemId: book.id,
      itemName: titleOf(book),
      itemCategory: String(categories.at(-1)!.id),
      itemParentCategory: categories[0]!.name,
      price,
      value: price,
    };
  }),
});
