import type { ResourceBook, ResourceOwnership } from '#/api/resource-book';
import { defaultValidation, type Validation } from '#/api/response-validation';
import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';
import { StatusCode } from '#/api/status-code';

export type LastReadRecord = { readPage?: number | null; totalPage?: number | null };

export type RecordedEpisode = { book: ResourceBook; lastReadRecord?: LastReadRecord | null; ownership?: ResourceOwnership | null };

export type ReadingRecordResponse = StoreAnswer<{
  currentEpisodeBook?: RecordedEpisode | null;
  nextEpisodeBook?: RecordedEpisode | null;
  previousEpisodeBook?: RecordedEpisode | null;
}>;

/** The store refuses books that it counts as part of no series so: nothing to report. */
const acceptSingleBook: Validation = (status, response) =>
  (status === StatusCode.BAD_REQUEST && response.data?.message === 'episode id is not a part of serial') ||
  defaultValidation(status, response);

/** Where the user stands in a series; no answer for a book that is part of none. */
export const getReadingRecord = ({ bookId }: { bookId: string }) =>
  VarazudedUrodudEru.get<ReadingRecordResponse>({
    url: '/v1/books/serials/current',
    params: { bookId, camelCase: true },
    validation: acceptSingleBook,
  });
