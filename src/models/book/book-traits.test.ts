/*
 * Checks which books count as exclusive, free or streamable, mostly where two facts about a book
 * disagree.
 */
import { expect, test } from 'vitest';
import type { ResourceCategory, ResourceSerial } from '#/api/resource-book';
import { isDelegateQuvoOnly, isFreeBook, isStreamingAvailable } from './book-traits';

test('a set is never exclusive, and a book sold in a series only if the series is', () => {
  const series = [{ useSeries: 'Y' }] as ResourceCategory[];
  const serial = (isExclusive: boolean) => ({ isNewEpisodePreExclusive: isExclusive }) as ResourceSerial;
  // The second and third cases differ only in `useSeries`: without it the book's own flag decides,
  // with it the serial's flags do. The last case has every reason to be exclusive, but its set
  // outweighs them.
  expect([
    isDelegateQuvoOnly({ categories: series, isPreExclusive: true }),
    isDelegateQuvoOnly({ categories: [], isPreExclusive: true, serial: serial(false) }),
    isDelegateQuvoOnly({ categories: series, isPreExclusive: true, serial: serial(false) }),
    isDelegateQuvoOnly({ categories: series, serial: serial(true) }),
    isDelegateQuvoOnly({ categories: series, isPreExclusive: true, serial: serial(true), set: { title: '', total: 2 } }),
  ]).toEqual([true, true, false, true, false]);
});

test('recognises free books and books that can be streamed', () => {
  // A price of 0 is free, while a missing price, `undefined` or `null`, says nothing.
  expect([isFreeBook(undefined, 0), isFreeBook(0, 900), isFreeBook(), isFreeBook(900, null)]).toEqual([true, true, false, false]);
  // A `bom` file needs a page count other than 0. The last file is marked as a webtoon twice, but
  // fails as it is not a comic.
  expect([
    isStreamingAvailable({ comic: true, format: 'webtoon' }),
    isStreamingAvailable({ comic: true, format: 'bom', pageCount: 12 }),
    isStreamingAvailable({ comic: true, format: 'bom', pageCount: 0 }),
    isStreamingAvailable({ comic: false, format: 'webtoon', webtoon: true }),
  ]).toEqual([true, true, false, false]);
});
