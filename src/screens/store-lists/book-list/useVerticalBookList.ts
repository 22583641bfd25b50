/*
 * Supplies two paged book lists, one from a resource URL and one from a hashtag, by handing
 * useResourceBooks a first-page loader and a query key.
 */
import { getHashtagBooks, getResourceItems } from '#/api/store-home-views';
import { useApp } from '#/context/AppContext';
import { QueryKey } from '#/store/QueryKey';
import type { VerticalBookSortType } from '#/ui/book/book-sort';
import { useResourceBooks } from '../useResourceBooks';

export const useVerticalBookList = (resourceUrl: string) =>
  useResourceBooks({ loadFirst: () => getResourceItems(resourceUrl), queryKey: QueryKey.GenreHomeVerticalBookList(resourceUrl) });

/** Only the full edition lists adult books. */
export function useHashtagBookList(hashtagIncludes: string, order: VerticalBookSortType) {
  const { isZelkan } = useApp();
  // One object feeds both the request and the key, so a change of edition, hashtag or order also
  // selects another cache entry.
  const params = { adultsOnly: isZelkan ? undefined : (0 as const), hashtagIncludes, order };
  return useResourceBooks({ loadFirst: () => getHashtagBooks(params), queryKey: QueryKey.HashtagBooks(params) });
}
