import { type InfiniteData, keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import { getHashtagBooks, getResourceItems, type ResourceItemsAnswer } from '#/api/store-home-views';
import { useApp } from '#/context/AppContext';
import { convertListBooks } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import type { VerticalBookSortType } from '#/ui/book/book-sort';

const toPage = (answer: ResourceItemsAnswer | null) => ({
  books: convertListBooks(answer?.data.items.map(({ book }) => book)),
  nextPage: answer?.data.pagination?.nextPage,
  total: answer?.data.total ?? 0,
});
type Page = ReturnType<typeof toPage>;

const toList = ({ pages }: InfiniteData<Page>) => ({ books: pages.flatMap(({ books }) => books), total: pages[0]?.total ?? 0 });

const NONE: { books: MagicBook[]; total: number } = { books: [], total: 0 };

interface Source {
  queryKey: readonly unknown[];
  loadFirst(): Promise<ResourceItemsAnswer | null>;
}

/** Books page by page, from whatever answers the first page. */
function useBookPages({ loadFirst, queryKey }: Source) {
  const { data, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, isLoadingError, refetch } = useInfiniteQuery({
    // Whoever comes back starts at the top again, and would wait there until each of the old pages has come anew.
    gcTime: 0,
    getNextPageParam: ({ nextPage }: Page) => nextPage || undefined,
    initialPageParam: '',
    // The number of books stays in its place while they come in another order.
    placeholderData: keepPreviousData,
    queryFn: async ({ pageParam }) => toPage(await (pageParam ? getResourceItems(pageParam) : loadFirst())),
    queryKey,
    select: toList,
  });
  return {
    ...(data ?? NONE),
    // A page that fails is asked for again by the next scroll.
    fetchMoreBooks: () => (hasNextPage ? fetchNextPage({ cancelRefetch: false, throwOnError: true }) : undefined),
    isLoading: isFetching && !isFetchingNextPage,
    isLoadingError,
    refetch: () => void refetch(),
  };
}

/** The books that the server lists under an address. */
export const useVerticalBookList = (resourceUrl: string) =>
  useBookPages({ loadFirst: () => getResourceItems(resourceUrl), queryKey: QueryKey.GenreHomeVerticalBookList(resourceUrl) });

/** The books that carry a keyword; those for adults in the full edition alone. */
export function useHashtagBookList(hashtagIncludes: string, order: VerticalBookSortType) {
  const { isZelkan } = useApp();
  const params = { adultsOnly: isZelkan ? undefined : (0 as const), hashtagIncludes, order };
  return useBookPages({ loadFirst: () => getHashtagBooks(params), queryKey: QueryKey.HashtagBooks(params) });
}
