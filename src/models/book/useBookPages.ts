import { type InfiniteData, keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import type { MagicBook } from './magic-book';

export interface BookPage {
  books: MagicBook[];
  /** Address of the next page. */
  nextPage?: string | null;
  /** Number of books on all pages, if the server reports it. */
  total?: number;
}

const toList = ({ pages }: InfiniteData<BookPage>) => ({ books: pages.flatMap(({ books }) => books), total: pages[0]?.total ?? 0 });

const NONE: { books: MagicBook[]; total: number } = { books: [], total: 0 };

interface Source {
  /** Whether a user who soon returns finds the list unchanged. By default, it reloads. */
  isKept?: boolean;
  queryKey: readonly unknown[];
  /** The first page has an empty address. */
  loadPage(address: string): Promise<BookPage>;
}

export function useBookPages({ isKept = false, loadPage, queryKey }: Source) {
  const { data, error, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, isLoadingError, refetch } = useInfiniteQuery({
    // A stale list would reload all of its old pages on return, while the user waits at the top.
    ...(isKept ? { staleTime: Infinity } : { gcTime: 0 }),
    getNextPageParam: ({ nextPage }: BookPage) => nextPage || undefined,
    initialPageParam: '',
    // The number of books stays visible while the list loads in another sort order.
    placeholderData: keepPreviousData,
    queryFn: ({ pageParam }) => loadPage(pageParam),
    queryKey,
    select: toList,
    // Structural sharing would compare thousands of books for each added page.
    structuralSharing: false,
  });
  return {
    ...(data ?? NONE),
    error,
    // The next scroll requests a failed page again.
    fetchMoreBooks: () => (hasNextPage ? fetchNextPage({ cancelRefetch: false, throwOnError: true }) : undefined),
    isLoading: isFetching && !isFetchingNextPage,
    isLoadingError,
    refetch: () => void refetch(),
  };
}
