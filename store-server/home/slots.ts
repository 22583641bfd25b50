/*
 * Flattens a work into the data of one card. Book-level values come from the work's main book, the
 * cover from that book's delegate, and titles, scores and exclusivity from the work itself.
 */
import { delegateId, mainBook, scoreOf, votesOf } from '../catalogue/books.ts';
import { coverOf, exclusivityOf } from '../catalogue/resource-book.ts';
import type { Work } from '../catalogue/works.ts';
import { addresses } from './addresses.ts';
import { slotBadges } from './badges.ts';

/** Converts a work to a card of a group, with its release time and badges. */
export function toSlot(domain: string, work: Work) {
  const book = mainBook(work);
  // All three conditions must hold: an unfinished work with code 12 and 30 hours qualifies, but
  // with 29 hours or code 13 it gets a null schedule.
  const opensToday = !work.isComplete && work.latestHours >= 30 && work.code % 3 === 0;
  return {
    slot: {
      bookId: book.id,
      title: work.title,
      authors: work.authors.map(({ name }) => ({ name })),
      ratings: { ratingAverage: scoreOf(work), totalCount: votesOf(work) },
      cover: coverOf(domain, delegateId(book), false),
      originalCoverSize: work.coverSize,
      adultsOnly: work.isAdult,
      preExclusive: { isPreExclusive: work.isExclusive, isEntireSeriesPreExclusive: exclusivityOf(work).isEntireSeriesPreExclusive },
    },
    extras: { schedule: opensToday ? { text: '밤 10시 공개' } : null, badges: slotBadges(addresses(domain), work) },
  };
}
