import { getBooks } from '#/api/books';
import { normalizeContentsHomeData } from '#/models/book/contents-home-data';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';

/** Loads a book, never a replacement. The book's page shares the cache entry, so it updates too. */
export function useLazyLoadBook(bookId: string) {
  const [fetchBook, { data, refetch: refetchBook }] = useLazyQuery(QueryKey.ContentsHomeDelegateBook(bookId), () => getBooks(bookId), {
    gcTime: 0,
    select: normalizeContentsHomeData,
  });
  return { data, fetchBook, refetchBook };
}
