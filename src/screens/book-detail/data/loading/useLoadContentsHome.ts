import { isAxiosError } from 'axios';
import { StatusCode } from '#/api/status-code';
import { normalizeContentsHomeData } from '#/models/book/contents-home-data';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { getDelegateBooks } from './delegate-book';

/** The page's record under the id that the page was asked for, whichever book it shows. Loads by `refetch` alone. */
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
    // An accepted answer without a book shows as little as none.
    isServiceError: isError || data === null,
    refetch,
  };
}
