import { keepPreviousData, useQueryClient } from '@tanstack/react-query';
import type { Pages } from '#/api/graphql/operation-hooks';
import { type QuvoOnlyItemQuery, type QuvoOnlyVariables, useInfiniteQuvoOnlyItemQuery } from '#/api/graphql/store-lists';
import { convertQueryBookToMagicBook } from '#/models/book/convert-query-book';
import type { MagicBook } from '#/models/book/magic-book';

type Page = NonNullable<QuvoOnlyItemQuery['preExclusives']>;

/** Caches each page's books, so that loading another page doesn't re-render their cards. */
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

/** Loads the exclusive titles that match the filters, page by page. */
export function useQuvoOnlyItem(choice: Omit<QuvoOnlyVariables, 'pageLimitInput'>) {
  const client = useQueryClient();
  const variables = { ...choice, pageLimitInput: FIRST_PAGE };
  const { data, fetchNextPage, hasNextPage, isFetching, isFetchingNextPage, isLoadingError, isPlaceholderData } =
    useInfiniteQuvoOnlyItemQuery(variables, {
      // The list isn't cached after unmounting, since a cached list would reload all its pages one by one.
      gcTime: 0,
      getNextPageParam: ({ preExclusives }) => {
        if (!preExclusives?.pagination.hasMore) return undefined;
        const { limit, page } = preExclusives.pagination.input;
        return { pageLimitInput: { limit, page: page + 1 } };
      },
      placeholderData: keepPreviousData,
      select: toList,
      // Avoids comparing thousands of books each time a page is added.
      structuralSharing: false,
    });
  return {
    ...(data ?? NOTHING),
    /** If loading the next page fails, the next scroll tries again. */
    fetchNextPage: () => (hasNextPage ? fetchNextPage({ cancelRefetch: false, throwOnError: true }) : undefined),
    /** Whether the list is loading. `false` while only a further page loads. */
    isFetching: isFetching && !isFetchingNextPage,
    isLoadingError,
    /** Whether the listed books match the current choice. */
    isSettled: Boolean(data) && !isPlaceholderData && (!isFetching || isFetchingNextPage),
    /** Reloads from the first page and drops cached and pending pages, which may belong to another user. */
    reload: () => client.resetQueries({ exact: true, queryKey: useInfiniteQuvoOnlyItemQuery.getKey(variables) }),
  };
}
