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

/** How long a kept list isn't reloaded. */
const FRESH_MS = 5000;

const NONE: { books: MagicBook[]; total: number } = { books: [], total: 0 };

interface Source {
  /** Whether a returning user finds the loaded books, which then reload in the background. By default, the list starts anew. */
  isKept?: boolean;
  queryKey: readonly unknown[];
  /** The first page has an empty address. */
  loadPage(address: string): Promise<BookPage>;
}

export function useBookPages({ isKept = false, loadPage, queryKey }: Source) {
  const { data, error, fetchNextPage, hasNextPage, isFetching, isLoadingError, isPlaceholderData, isRefetching, refetch } =
    useInfiniteQuery({
      ...(isKept ? { staleTime: FRESH_MS } : { gcTime: 0 }),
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
  async function fetchMore() {
    // The cache would take a running reload for the answer, although that brings no further page.
    if (isRefetching) await refetch({ cancelRefetch: false });
    // The next scroll requests a failed page again.
    await fetchNextPage({ cancelRefetch: false, throwOnError: true });
  }
  return {
    ...(data ?? NONE),
    error,
    fetchMoreBooks: () => (hasNextPage ? fetchMore() : undefined),
    isLoading: isFetching && (!data || isPlaceholderData),
    isLoadingError,
    refetch: () => void refetch(),
  };
}
