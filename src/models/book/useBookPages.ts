import { type InfiniteData, keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import type { MagicBook } from './magic-book';

export interface BookPage {
  books: MagicBook[];
  /** The address of the next one. */
  nextPage?: string | null;
  /** The number of books on all pages, where the server tells it. */
  total?: number;
}

const toList = ({ pages }: InfiniteData<BookPage>) => ({ books: pages.flatMap(({ books }) => books), total: pages[0]?.total ?? 0 });

const NONE: { books: MagicBook[]; total: number } = { books: [], total: 0 };

interface Source {
  /** Whoever comes back soon finds the list as it was, else it begins anew. */
  isKept?: boolean;
  queryKey: readonly unknown[];
  /** The first page has no address. */
  loadPage(address: string): Promise<BookPage>;
}

/** Books page by page. */
export function useBookPages({ isKept = false, loadPage, queryKey }: Source) {
  const { data, error, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, isLoadingError, refetch } = useInfiniteQuery({
    // Whoever comes back starts at the top again, and would wait there until each of the old pages has come anew.
    ...(isKept ? { staleTime: Infinity } : { gcTime: 0 }),
    getNextPageParam: ({ nextPage }: BookPage) => nextPage || undefined,
    initialPageParam: '',
    // The number of books stays in its place while they come in another order.
    placeholderData: keepPreviousData,
    queryFn: ({ pageParam }) => loadPage(pageParam),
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
