import { type InfiniteData, keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import { getResourceItems, type ResourceItemsAnswer } from '#/api/store-home-views';
import { convertListBooks } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';

interface Page {
  books: MagicBook[];
  nextPage?: string | null;
  total: number;
}

const toList = ({ pages }: InfiniteData<Page>) => ({ books: pages.flatMap(({ books }) => books), total: pages[0]?.total ?? 0 });

const NONE: { books: MagicBook[]; total: number } = { books: [], total: 0 };

type Answer = ResourceItemsAnswer['data'];

const readItems = ({ items }: Answer) => convertListBooks((items ?? []).map(({ book }) => book));

interface Source {
  /** Whoever comes back soon finds the list as it was, else it begins anew. */
  isKept?: boolean;
  queryKey: readonly unknown[];
  loadFirst(): Promise<ResourceItemsAnswer | null>;
  readBooks?(answer: Answer): MagicBook[];
}

/** Books page by page, from whatever answers the first page. */
export function useBookPages({ isKept = false, loadFirst, queryKey, readBooks = readItems }: Source) {
  const { data, error, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, isLoadingError, refetch } = useInfiniteQuery({
    // Whoever comes back starts at the top again, and would wait there until each of the old pages has come anew.
    ...(isKept ? { staleTime: Infinity } : { gcTime: 0 }),
    getNextPageParam: ({ nextPage }: Page) => nextPage || undefined,
    initialPageParam: '',
    // The number of books stays in its place while they come in another order.
    placeholderData: keepPreviousData,
    queryFn: async ({ pageParam }): Promise<Page> => {
      const data = (await (pageParam ? getResourceItems(pageParam) : loadFirst()))?.data;
      return { books: data ? readBooks(data) : [], nextPage: data?.pagination?.nextPage, total: data?.total ?? 0 };
    },
    queryKey,
    select: toList,
    // Thousands of books needn't be compared with themselves for each page that is added.
    structuralSharing: false,
  });
  return {
    ...(data ?? NONE),
    error,
    // A page that fails is asked for again by the next scroll.
    fetchMoreBooks: () => (hasNextPage ? fetchNextPage({ cancelRefetch: false, throwOnError: true }) : undefined),
    isLoading: isFetching && !isFetchingNextPage,
    isLoadingError,
    refetch: () => void refetch(),
  };
}
