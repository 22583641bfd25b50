import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { getCategoryBooks, getCategoryBooksTotalCount } from '#/api/categories';
import { getQuvoPlatform } from '#/bridges/platform';
import { useApp } from '#/context/AppContext';
import { convertResourceBookToMagicBook } from '#/models/book/convert-book';
import { CategoryTab, getIsProduct, type Order } from '#/models/store-home/category-tables';
import { QueryKey } from '#/store/QueryKey';
import { useResourceBooks } from '../useResourceBooks';

interface Options {
  categoryId: number;
  genre: string;
  order: Order;
  tab: CategoryTab;
}

/** Loads the books of one category tab page by page, and their total. */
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
    // The old count stays visible while the count for another period loads.
    placeholderData: keepPreviousData,
    queryFn: async () => (await getCategoryBooksTotalCount(counted))?.data?.totalCount ?? 0,
    queryKey: QueryKey.CategoryBooksTotalCount(counted),
  });
  const { books, error, fetchMoreBooks, isLoading, isLoadingError } = useResourceBooks({
    isKept: true,
    loadFirst: () => getCategoryBooks(listed),
    // The genre is part of the key because `readBooks` depends on it.
    queryKey: QueryKey.CategoryBooks({ ...listed, genre }),
    readBooks: ({ items }) =>
      items.map(({ book }) => convertResourceBookToMagicBook({ book, isProduct: getIsProduct({ book, genre, tab }) })),
  });

  return {
    books,
    /** Error of the first page or the count. If a later page fails, the loaded books stay visible. */
    failure: (isLoadingError && error) || (count.isLoadingError && count.error) || undefined,
    fetchMoreBooks,
    isLoading: isLoading || isLoadingError,
    totalCount: count.data,
  };
}
