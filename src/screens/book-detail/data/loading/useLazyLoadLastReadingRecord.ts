/*
 * Loads episodes from the store and converts them into books for the page. Every episode takes the
 * same path: the phone is asked for its record of the book, and both are merged into one item. A
 * single episode can be loaded directly, while the last read one and its neighbours go through a
 * lazy query.
 */
import { getBooks } from '#/api/books';
import { getReadingRecord, type LastReadRecord, type ReadingRecordResponse, type RecordedEpisode } from '#/api/reading-records';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';

interface ReadingRecordEntry {
  lastReadRecord?: LastReadRecord | null;
  productItem: MagicBook;
}

export interface ReadingRecordEpisodes {
  currentEpisodeBook?: ReadingRecordEntry;
  nextEpisodeBook?: ReadingRecordEntry;
  previousEpisodeBook?: ReadingRecordEntry;
}

async function toEntry(episode?: RecordedEpisode | null): Promise<ReadingRecordEntry | undefined> {
  if (!episode) return undefined;
  const { book, lastReadRecord, ownership } = episode;
  // The records are keyed by book id, so the lookup below must use the id that was requested.
  const records = await LibraryBridge.fetchBooks([book.bookId]);
  const productItem = convertResourceBookToMagicBook({ book, downloadedItem: records[book.bookId], isProduct: true, ownership });
  return { lastReadRecord, productItem };
}

/** Loads an episode with its price for a signed-out user. */
export const loadEpisode = async (bookId: string): Promise<MagicBook | undefined> =>
  (await toEntry((await getBooks(bookId))?.data))?.productItem;

async function toEpisodes(answer: ReadingRecordResponse | null): Promise<ReadingRecordEpisodes> {
  // Throwing makes the query fail. Returning an empty result would look like a series that nobody
  // has read.
  if (!answer?.success) throw new Error(answer?.message);
  const { currentEpisodeBook, nextEpisodeBook, previousEpisodeBook } = answer.data;
  // The results keep the order of the input, so both lists must name the episodes in the same
  // order. If one conversion fails, all three are lost.
  const [current, next, previous] = await Promise.all([currentEpisodeBook, nextEpisodeBook, previousEpisodeBook].map(toEntry));
  return { currentEpisodeBook: current, nextEpisodeBook: next, previousEpisodeBook: previous };
}

/**
 * One shared object, so `data` keeps its identity across renders until a record arrives.
 */
const nothing: ReadingRecordEpisodes = {};

/** Loads the last read episode of a series, and its neighbours. */
export function useLazyLoadLastReadingRecord(bookId: string) {
  const [fetchReadingRecord, { data = nothing, refetch: refetchReadingRecord }] = useLazyQuery(
    QueryKey.LastReadingRecord(bookId),
    async () => toEpisodes(await getReadingRecord({ bookId })),
  );
  return { data, fetchReadingRecord, refetchReadingRecord };
}
