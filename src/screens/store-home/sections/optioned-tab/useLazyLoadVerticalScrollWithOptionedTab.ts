import { type InfiniteData, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { getResourceItems } from '#/api/store-home-views';
import type { MagicBook } from '#/models/book/magic-book';
import { convertStoreHomeBooks } from '#/models/store-home/section-items';
import { QueryKey } from '#/store/QueryKey';

interface Page {
  books: MagicBook[];
  nextPage?: string | null;
}

async function loadPage(url: string): Promise<Page> {
  const answer = await getResourceItems(url);
  if (!answer?.success) throw new Error(answer?.message ?? 'No list of books.');
  const { items, pagination } = answer.data;
  return { books: convertStoreHomeBooks(items ?? []), nextPage: pagination?.nextPage };
}

const NO_BOOKS: MagicBook[] = [];
const listBooks = ({ pages }: InfiniteData<Page>) => pages.flatMap(({ books }) => books);

/** Loads a book list page by page, or nothing without a URL. A new URL starts at the first page, even if it was loaded before. */
export function useLazyLoadVerticalScrollWithOptionedTab(url: string | undefined) {
  const client = useQueryClient();
  const queryKey = QueryKey.VerticalScrollWithOptionedTab(url);
  const { data, fetchNextPage, hasNextPage, isFetchNextPageError, isLoadingError, isPending } = useInfiniteQuery({
    enabled: url !== undefined,
    gcTime: 0,
    getNextPageParam: ({ nextPage }: Page) => nextPage,
    initialPageParam: url ?? '',
    queryFn: ({ pageParam }) => loadPage(pageParam),
    queryKey,
    select: listBooks,
    staleTime: Infinity,
    // Structural sharing would compare thousands of books with themselves for each page that is added.
    structuralSharing: false,
  });
  const loadMore = () => {
    if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
  };
  return {
    data: data ?? NO_BOOKS,
    /** If a page fails, the loaded books stay and scrolling doesn't repeat the request. */
    fetchNextPage: () => {
      if (!isFetchNextPageError) loadMore();
    },
    /** Whether the first page failed to load. */
    isFailed: isLoadingError,
    isLoading: url !== undefined && isPending,
    refetch: () => void client.resetQueries({ exact: true, queryKey }),
    retryNextPage: () => {
      if (isFetchNextPageError) loadMore();
    },
  };
}
