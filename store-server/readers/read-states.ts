import { bookOf, DAY, pagesOf } from '../catalogue/books.ts';
import { workByCode } from '../catalogue/works.ts';
import type { Owned, Reader } from './reader.ts';

const bought: Owned = { type: 'purchase', at: 0, until: null };
const rented: Owned = { type: 'rental', at: 0, until: Infinity };
const ranOut: Owned = { type: 'rental', at: 0, until: -Infinity };
const wasLent: Owned = { type: 'davavezizi', at: 0, until: -Infinity };

interface State {
  work: number;
  number?: number;
  /** `undefined` if the store has deleted the book or the user gave it back. */
  owned?: Owned;
  next?: Owned;
}

/** One book for each state that a read book can be in, the last read first. */
const STATES: State[] = [
  { work: 2004, number: 2, owned: bought },
  { work: 2261, owned: rented },
  // Ended rentals. The next episode must be bought, is already bought, or is free.
  { work: 2001, number: 30, owned: ranOut },
  { work: 2010, number: 3, owned: ranOut, next: bought },
  { work: 2002, number: 2, owned: ranOut },
  { work: 2005, owned: ranOut },
  // An adults-only work.
  { work: 2008, number: 10, owned: ranOut },
  // One book kept until the subscription ended, and one given back before.
  { work: 2009, owned: wasLent },
  { work: 2259 },
  // One book off sale, and one deleted for good.
  { work: 2007, owned: ranOut },
  { work: 2011 },
];

const within = (owned: Owned, now: number): Owned => ({
  ...owned,
  at: now - 10 * DAY,
  until: owned.until && now + Math.sign(owned.until) * 2 * DAY,
});

export function readEveryState(reader: Reader, now: number) {
  STATES.forEach(({ next, number = 1, owned, work: code }, index) => {
    const work = workByCode(code)!;
    const book = bookOf(work, number);
    const pages = pagesOf(book);
    const page = Math.ceil(pages / 2);
    reader.reads.set(bookOf(work, 1).id, { book, page, pages, at: now - (index + 3) * DAY });
    reader.pages.set(book.id, page);
    if (owned) reader.owned.set(book.id, within(owned, now));
    if (next) reader.owned.set(bookOf(work, number + 1).id, within(next, now));
  });
}
