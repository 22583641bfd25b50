import { type InfiniteData, keepPreviousData, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { getCategoryBooks, getCategoryBooksTotalCount } from '#/api/categories';
import { getResourceItems, type ResourceItemsAnswer } from '#/api/store-home-views';
import { getQuvoPlatform } from '#/bridges/platform';
import { useApp } from '#/context/AppContext';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import type { MagicBook } from '#/models/book/magic-book';
import { CategoryTab, getIsProduct, type Order } from '#/models/store-home/category-tables';
import { QueryKey } from '#/store/QueryKey';

interface Page {
  books: MagicBook[];
  nextPage?: string | null;
}

interface Options {
  categoryId: number;
  genre: string;
  order: Order;
  tab: CategoryTab;
}

const toPage = (answer: ResourceItemsAnswer | null, genre: string, tab: CategoryTab): Page => ({
  books: (answer?.data?.items ?? []).map(({ book }) =>
    convertResourceBookToMagicBook({ book, isProduct: getIsProduct({ book, genre, tab }) }),
  ),
  nextPage: answer?.data?.pagination?.nextPage,
});

const NO_BOOKS: MagicBook[] = [];
const listBooks = ({ pages }: InfiniteData<Page>) => pages.flatMap(({ books }) => books);

/** What a category lists under one of its tabs, page by page, and how many books that are. */
export function useCategoryBooks({ categoryId, genre, order, tab }: Options) {
  const { isZelkan } = useApp();
  const isRanking = tab === CategoryTab.Bestseller;
  const counted = {
    adultsOnly: isZelkan ? undefined : (0 as const),
    categoryId,
    period: isRanking ? order : undefined,
    platform: getQuvoPlatform(isZelkan),
    tab,
  };
  const listed = { ...counted, orderBy: isRanking ? undefined : order };

  const count = useQuery({
    // The number stays in its place while another period's comes.
    placeholderData: keepPreviousData,
    queryFn: async () => (await getCategoryBooksTotalCount(counted))?.data?.totalCount ?? 0,
    queryKey: QueryKey.CategoryBooksTotalCount(counted),
  });
  const { data, error, fetchNextPage, hasNextPage, isLoadingError } = useInfiniteQuery({
    getNextPageParam: ({ nextPage }: Page) => nextPage || undefined,
    initialPageParam: '',
    queryFn: async ({ pageParam }) => toPage(await (pageParam ? getResourceItems(pageParam) : getCategoryBooks(listed)), genre, tab),
    // The genre decides how the books are shown.
    queryKey: QueryKey.CategoryBooks({ ...listed, genre }),
    select: listBooks,
    // Whoever comes back to a tab finds its list as it was: it would be loaded anew page after page.
    staleTime: Infinity,
    // Thousands of books needn't be compared with themselves for each page that is added.
    structuralSharing: false,
  });

  return {
    books: data ?? NO_BOOKS,
    /** Why there is nothing to show. A later page that fails leaves the others as they are. */
    failure: (isLoadingError && error) || (count.isLoadingError && count.error) || undefined,
    isLoading: !data,
    /** A page that fails is asked for again by the next scroll. */
    loadMoreBooks: () => (hasNextPage ? fetchNextPage({ cancelRefetch: false, throwOnError: true }) : undefined),
    totalCount: count.data,
  };
}
