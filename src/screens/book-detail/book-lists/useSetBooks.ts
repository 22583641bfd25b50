import { type InfiniteData, useInfiniteQuery } from '@tanstack/react-query';
import { getMoreSets } from '#/api/sets';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { toSetBooks, unwrapSetBooks } from '../data/loading/useLazyLoadSetBooks';

interface Page {
  data: MagicBook[];
  nextPage?: string | null;
}

async function loadPage(address: string): Promise<Page> {
  const { pagination, setBooks } = toSetBooks(await unwrapSetBooks(await getMoreSets(address)));
  return { data: setBooks, nextPage: pagination?.nextPage };
}

const listBooks = ({ pages }: InfiniteData<Page>) => pages.flatMap(({ data }) => data);

interface Options {
  /** The volumes that are there already, and where the next ones are. */
  initialData: MagicBook[];
  initialNextPage?: string | null;
}

/** The volumes of a set, page by page. The first page needs no request. */
export function useSetBooks({ initialData, initialNextPage }: Options) {
  const firstPage: Page = { data: initialData, nextPage: initialNextPage };
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage } = useInfiniteQuery({
    getNextPageParam: ({ nextPage }: Page) => nextPage || undefined,
    // A list that is drawn empty first would not ask for more where its rows don't fill the window.
    initialData: { pageParams: [''], pages: [firstPage] },
    initialPageParam: '',
    queryFn: async ({ pageParam }) => (pageParam ? loadPage(pageParam) : firstPage),
    queryKey: QueryKey.SetBookList(initialData[0]?.bookId),
    select: listBooks,
  });
  return {
    setBooks: data,
    isLoading: isFetchingNextPage,
    fetchMoreSetBooks: () => {
      if (hasNextPage && !isFetchingNextPage) void fetchNextPage();
    },
  };
}
