import { keepPreviousData, useQueryClient } from '@tanstack/react-query';
import type { Pages } from '#/api/graphql/operation-hooks';
import { type QuvoOnlyItemQuery, type QuvoOnlyVariables, useInfiniteQuvoOnlyItemQuery } from '#/api/graphql/store-lists';
import { convertQueryBookToMagicBook } from '#/models/book/convert-query-book';
import type { MagicBook } from '#/models/book/magic-book';

type Page = NonNullable<QuvoOnlyItemQuery['preExclusives']>;

/** A book keeps its identity while pages are added after it, so that its card isn't drawn again. */
const booksOfPages = new WeakMap<Page, MagicBook[]>();

function listBooks(page: Page): MagicBook[] {
  const known = booksOfPages.get(page);
  if (known) return known;
  const books = page.items.map(({ bookShell }) =>
    convertQueryBookToMagicBook({ book: bookShell.book, cover: bookShell.bookDetailPageCover }),
  );
  booksOfPages.set(page, books);
  return books;
}

function toList({ pages }: Pages<QuvoOnlyItemQuery, QuvoOnlyVariables>) {
  const served = pages.flatMap(({ preExclusives }) => preExclusives ?? []);
  return { items: served.flatMap(listBooks), orders: served[0]?.orders ?? [], totalItemCount: served[0]?.totalItemCount ?? 0 };
}

const NOTHING: ReturnType<typeof toList> = { items: [], orders: [], totalItemCount: 0 };

const FIRST_PAGE = { limit: 50, page: 1 };

/** The exclusive books that fit, page by page. */
export function useQuvoOnlyItem(choice: Omit<QuvoOnlyVariables, 'pageLimitInput'>) {
  const client = useQueryClient();
  const variables = { ...choice, pageLimitInput: FIRST_PAGE };
  const { data, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, isLoadingError, isPlaceholderData } =
    useInfiniteQuvoOnlyItemQuery(variables, {
      // The list begins anew whenever it is shown: what it held before would only be loaded page after page again.
      gcTime: 0,
      getNextPageParam: ({ preExclusives }) => {
        if (!preExclusives?.pagination.hasMore) return undefined;
        const { limit, page } = preExclusives.pagination.input;
        return { pageLimitInput: { limit, page: page + 1 } };
      },
      placeholderData: keepPreviousData,
      select: toList,
      // Thousands of books needn't be compared with themselves for each page that is added.
      structuralSharing: false,
    });
  return {
    ...(data ?? NOTHING),
    /** A page that fails is asked for again by the next scroll. */
    fetchNextPage: () => (hasNextPage ? fetchNextPage({ cancelRefetch: false, throwOnError: true }) : undefined),
    /** Not while only a further page loads. */
    isFetching: isFetching && !isFetchingNextPage,
    isLoadingError,
    /** What is listed is the answer to this choice. */
    isSettled: Boolean(data) && !isPlaceholderData && (!isFetching || isFetchingNextPage),
    /** Begins at the first page again, and drops what is there or on its way: it may be for somebody else. */
    reload: () => client.resetQueries({ exact: true, queryKey: useInfiniteQuvoOnlyItemQuery.getKey(variables) }),
  };
}
