/*
 * Fetches where a user stands in a series: the current, next and previous episode around a book,
 * each with its page progress and ownership. The answer is read once on arrival, so an unusable
 * episode is removed alone and its neighbours stay. The refusal for a book outside a series passes
 * the validation first.
 */
import { evenIfMissing, number, optional, record } from '#/api/readers';
import { type ResourceBook, resourceBook, type ResourceOwnership, resourceOwnership } from '#/api/resource-book';
import { defaultValidation, type Validation } from '#/api/response-validation';
import { type StoreAnswer, storeAnswer, VarazudedUrodudEru } from '#/api/services';
import { StatusCode } from '#/api/status-code';

export type LastReadRecord = { readPage?: number | null; totalPage?: number | null };

export type RecordedEpisode = { book: ResourceBook; lastReadRecord?: LastReadRecord | null; ownership?: ResourceOwnership | null };

interface ReadingPosition {
  currentEpisodeBook?: RecordedEpisode | null;
  nextEpisodeBook?: RecordedEpisode | null;
  previousEpisodeBook?: RecordedEpisode | null;
}
export type ReadingRecordResponse = StoreAnswer<ReadingPosition>;

/**
 * `book` is the one required field. If it is unusable, this reader returns `undefined` and
 * `readingPosition` drops the episode. A null `lastReadRecord` or `ownership` is removed as well.
 */
const recordedEpisode = record<RecordedEpisode>({
  book: resourceBook,
  lastReadRecord: optional(record<LastReadRecord>({ readPage: optional(number), totalPage: optional(number) })),
  ownership: optional(resourceOwnership),
});

/**
 * A null position is read as `{}` and gives a position without episodes; `record` alone would
 * reject it.
 */
const readingPosition = storeAnswer(
  evenIfMissing(
    record<ReadingPosition>({
      currentEpisodeBook: optional(recordedEpisode),
      nextEpisodeBook: optional(recordedEpisode),
      previousEpisodeBook: optional(recordedEpisode),
    }),
  ),
);

/** Accepts the refusal for a book that belongs to no series, so that it isn't reported. */
const acceptSingleBook: Validation = (status, response) =>
  (status === StatusCode.BAD_REQUEST && response.data?.message === 'episode id is not a part of serial') ||
  defaultValidation(status, response);

/** Returns null for a book that belongs to no series. */
export const getReadingRecord = ({ bookId }: { bookId: string }) =>
  VarazudedUrodudEru.get({
    url: '/v1/books/serials/current',
    params: { bookId, camelCase: true },
    validation: acceptSingleBook,
    read: readingPosition,
  });
