import { isAxiosError } from 'axios';
import { StatusCode } from '#/api/status-code';
import { normalizeContentsHomeData } from '#/models/book/contents-home-data';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { getDelegateBooks } from './delegate-book';

/** Caches the page's record under the requested id, whichever book it shows. Only `refetch` loads it. */
export function useLoadContentsHome(bookId: string) {
  const [, { data, dataUpdatedAt, error, isError, isRefetching, refetch }] = useLazyQuery(
    QueryKey.ContentsHomeDelegateBook(bookId),
    () => getDelegateBooks(bookId),
    { gcTime: 0, select: normalizeContentsHomeData },
  );
  return {
    data,
    dataUpdatedAt,
    isBadRequestError: isAxiosError(error) && error.response?.status === StatusCode.BAD_REQUEST,
    isRefetching,
    // A successful response without a book is an error too.
    isServiceError: isError || data === null,
    refetch,
  };
}
