/*
 * Three query hooks, each of which loads one shelf for a book's page and turns the server's answer
 * into a section with books, a title and a type. The conversion happens in `select`, so the query
 * cache keeps the raw answer and the section is derived from it. A null section means that there
 * is nothing worth showing, and whoever lists the shelves has to drop it. Each hook also returns
 * the query's `refetch` under a name of its own.
 */
import { useQuery } from '@tanstack/react-query';
import { CONTENTS_HOME_HORIZONTAL_LIST_LENGTH, ContentsHomeSectionTitle, ContentsHomeSectionType } from '#/analytics/names';
import type { AdultOption } from '#/api/graphql/enums';
import {
  type BestsellerBooks,
  getBestsellerBooks,
  getRecommendationBooks,
  getSerialBooks,
  type RecommendationBooks,
  type SerialBooks,
} from '#/api/related-books';
import { buildSearchQuery } from '#/api/search-query';
import { convertListBooks } from '#/models/book/convert-book';
import { QueryKey } from '#/store/QueryKey';
import { VerticalBookSortType } from '#/ui/book/book-sort';
import type { ContentsHomeSection } from '../../page-props';

type Shelf = ContentsHomeSection | null;

/**
 * Three bestsellers give no shelf, four do.
 */
const FEWEST_BESTSELLERS = 4;

interface Category {
  adultOption: AdultOption;
  categoryId: number;
  categoryName: string;
}

export function useLoadBestsellerBooks({ adultOption, categoryId, categoryName }: Category) {
  const terms = { adult_option: [adultOption.toLowerCase()], category: [String(categoryId)], period: ['weekly'] };
  const params = { limit: CONTENTS_HOME_HORIZONTAL_LIST_LENGTH, query: buildSearchQuery(terms) };
  const { data, isPending, refetch } = useQuery({
    queryKey: QueryKey.BestsellerBooks(params),
    queryFn: () => getBestsellerBooks(params),
    select: (answer: BestsellerBooks | null): Shelf => {
      // A null answer counts as an empty list and therefore ends as a null shelf too.
      const books = answer?.data.bestsellers ?? [];
      if (books.length < FEWEST_BESTSELLERS) return null;
      const title = `${categoryName} ${ContentsHomeSectionTitle.BestSeller}`;
      return { initialBooks: convertListBooks(books), title, type: ContentsHomeSectionType.Bestseller };
    },
  });
  return { data, isPending, loadBestsellerBooks: refetch };
}

/**
 * Defined outside the hook, so that the function stays the same between renders and the query can
 * reuse its last result. A null answer is passed on as null.
 */
const toRecommendations = (answer: RecommendationBooks | null): Shelf =>
  answer && {
    initialBooks: convertListBooks(answer.data.recommendation?.map(({ book }) => book)),
    title: ContentsHomeSectionTitle.SimilarPurchased!,
    type: ContentsHomeSectionType.SimilarPurchased,
  };

/** Loads the books that buyers of this book also bought. */
export function useLoadRecommendationBooks(bookId: string, adultOption: AdultOption) {
  const params = { adultOption: adultOption.toLowerCase(), bookId };
  const { data, isPending, refetch } = useQuery({
    queryKey: QueryKey.RecommendationBooks(params),
    queryFn: () => getRecommendationBooks(params),
    select: toRecommendations,
  });
  return { data, isPending, loadRecommendationBooks: refetch };
}

/** The books of a series; without an id nothing is loaded. */
export function useLoadSerialBooks({ serialId = '' }: { serialId?: string }) {
  const order = VerticalBookSortType.LATEST;
  // `isLoading` is used here instead of `isPending`, because a disabled query without data stays
  // pending. A book without a series would otherwise seem to load forever.
  const { data, isLoading, refetch } = useQuery({
    enabled: serialId !== '',
    queryKey: QueryKey.SerialBooks(serialId, order),
    queryFn: () => getSerialBooks({ bookId: serialId, order }),
    select: (answer: SerialBooks | null): Shelf => {
      const { episodeBooks, pagination } = answer?.data ?? {};
      // One episode is no series to browse, so at least two are needed.
      if (!episodeBooks || episodeBooks.length < 2) return null;
      const initialBooks = convertListBooks(episodeBooks.map(({ book }) => book));
      return {
        id: serialId,
        initialBooks,
        pagination,
        title: ContentsHomeSectionTitle.Serial!,
        total: initialBooks[0]!.serial?.total,
        type: ContentsHomeSectionType.Serial,
      };
    },
  });
  return { data, isLoading, loadSerialBooks: refetch };
}
