import { type InfiniteData, useInfiniteQuery } from '@tanstack/react-query';
import { getMoreSets, getSets, type SetsResponse } from '#/api/sets';
import { useReturnToScreen } from '#/hooks/useReturnToScreen';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { toSetBooks, unwrapSetBooks } from '../data/loading/useLazyLoadSetBooks';

interface Page {
  data: MagicBook[];
  nextPage?: string | null;
}

async function toPage(answer: SetsResponse | null): Promise<Page> {
  const { pagination, setBooks } = toSetBooks(await unwrapSetBooks(answer));
  return { data: setBooks, nextPage: pagination?.nextPage };
}

const listBooks = ({ pages }: InfiniteData<Page>) => pages.flatMap(({ data }) => data);

interface Options {
  /** Id of the set, not of a volume. */
  bookId: string;
  initialData: MagicBook[];
  initialNextPage?: string | null;
}

/** Pages through the volumes of a set. The given first page is reloaded only when its ownership marks may be outdated. */
export function useSetBooks({ bookId, initialData, initialNextPage }: Options) {
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage, refetch } = useInfiniteQuery({
    getNextPageParam: ({ nextPage }: Page) => nextPage || undefined,
    // Nothing is cached, since the caller always passes the first page.
    gcTime: 0,
    // A list that starts empty wouldn't request the next page if its rows don't fill the window.
    initialData: { pageParams: [''], pages: [{ data: initialData, nextPage: initialNextPage }] },
    initialPageParam: '',
    queryFn: async ({ pageParam }) => toPage(await (pageParam ? getMoreSets(pageParam) : getSets({ bookId }))),
    queryKey: QueryKey.SetBookList(initialData[0]?.bookId),
    select: listBooks,
    staleTime: Infinity,
  });

  // The user may have bought a volume on its own page.
  useReturnToScreen(() => void refetch());

  return {
    setBooks: data,
    isLoading: isFetchingNextPage,
    fetchMoreSetBooks: () => {
      if (hasNextPage && !isFetchingNextPage) void fetchNextPage();
    },
  };
}
