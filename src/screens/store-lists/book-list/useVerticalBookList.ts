import { getHashtagBooks, getResourceItems } from '#/api/store-home-views';
import { useApp } from '#/context/AppContext';
import { QueryKey } from '#/store/QueryKey';
import type { VerticalBookSortType } from '#/ui/book/book-sort';
import { useResourceBooks } from '../useResourceBooks';

/** The books that the server lists under an address. */
export const useVerticalBookList = (resourceUrl: string) =>
  useResourceBooks({ loadFirst: () => getResourceItems(resourceUrl), queryKey: QueryKey.GenreHomeVerticalBookList(resourceUrl) });

/** The books that carry a keyword; those for adults in the full edition alone. */
export function useHashtagBookList(hashtagIncludes: string, order: VerticalBookSortType) {
  const { isZelkan } = useApp();
  const params = { adultsOnly: isZelkan ? undefined : (0 as const), hashtagIncludes, order };
  return useResourceBooks({ loadFirst: () => getHashtagBooks(params), queryKey: QueryKey.HashtagBooks(params) });
}
