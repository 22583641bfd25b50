/*
 * Describes the category pages: which lists a genre has, how each is titled and sorted, and which
 * domain the genre belongs to. Genres and orders arrive as plain strings, so the lookups go
 * through `entryOf` and have a fallback for values without an entry. `getIsProduct` decides
 * separately whether a list shows a book or its series.
 */
import type { ResourceBook } from '#/api/resource-book';
import { entryOf } from '#/base/entry-of';
import { isUseSeries } from '#/models/book/book-categories';
import { Genre } from './genres';

/** The lists of a category, as the server names them. */
export const CategoryTab = { All: 'books', Bestseller: 'bestsellers', NewRelease: 'new-releases', Update: 'update' } as const;
/**
 * The union of the values, such as 'bestsellers', not of the keys.
 */
export type CategoryTab = (typeof CategoryTab)[keyof typeof CategoryTab];

export const Order = {
  Popular: 'popular',
  Recent: 'recent',
  Rating: 'rating',
  Review: 'review',
  Weekly: 'weekly',
  Monthly: 'monthly',
  Steady: 'steady',
} as const;
export type Order = (typeof Order)[keyof typeof Order];

const ORDER_LABELS: Record<string, string> = {
  popular: '인기순',
  recent: '최신순',
  rating: '평점순',
  review: '리뷰 많은순',
  weekly: '주간',
  monthly: '월간',
};

/**
 * 'steady' has no entry in the table and gets its label from the fallback, as does any unknown
 * order.
 */
export const formatOrder = (order: string): string => entryOf(ORDER_LABELS, order) ?? '스테디';

const BOOK_ORDERS = [Order.Popular, Order.Recent, Order.Rating, Order.Review];

/**
 * `NEW_BOOK` and `NEW_RELEASE` load the same list and differ in title and first order (popular or
 * recent). The `tab` value alone can't tell them apart, so keep the key where that matters.
 */
export const CATEGORY_TABS = {
  ALL: { tab: CategoryTab.All, tabTitle: '전체', initialOrder: Order.Popular, orderList: BOOK_ORDERS },
  BEST: {
    tab: CategoryTab.Bestseller,
    tabTitle: '베스트',
    initialOrder: Order.Weekly,
    orderList: [Order.Weekly, Order.Monthly, Order.Steady],
  },
  NEW_BOOK: { tab: CategoryTab.NewRelease, tabTitle: '신간', initialOrder: Order.Popular, orderList: BOOK_ORDERS },
  NEW_RELEASE: { tab: CategoryTab.NewRelease, tabTitle: '신작', initialOrder: Order.Recent, orderList: BOOK_ORDERS },
  UPDATE: { tab: CategoryTab.Update, tabTitle: '업데이트', initialOrder: Order.Recent, orderList: BOOK_ORDERS },
} as const;

const CategoryDomain = {
  WebtoonComics: 'webtoonComics',
  Webtoon: 'webtoon',
  Comics: 'comics',
  WebNovel: 'webNovel',
  Books: 'books',
} as const;
type CategoryDomain = (typeof CategoryDomain)[keyof typeof CategoryDomain];

const SERIAL_TABS = ['BEST', 'NEW_RELEASE', 'UPDATE', 'ALL'] as const;

const GENRES: Record<string, { domain: CategoryDomain; tabs: readonly (keyof typeof CATEGORY_TABS)[] }> = {
  [Genre.WebtoonComics]: { domain: CategoryDomain.WebtoonComics, tabs: SERIAL_TABS },
  [Genre.Webtoon]: { domain: CategoryDomain.Webtoon, tabs: SERIAL_TABS },
  [Genre.Comics]: { domain: CategoryDomain.Comics, tabs: SERIAL_TABS },
  [Genre.Webnovel]: { domain: CategoryDomain.WebNovel, tabs: SERIAL_TABS },
  [Genre.Book]: { domain: CategoryDomain.Books, tabs: ['BEST', 'NEW_BOOK', 'ALL'] },
};

/**
 * `Genre.Select` has no entry, so it gets no tabs here, and the webtoon domain below.
 */
export const getRankingTabKeys = (genre: string) => entryOf(GENRES, genre)?.tabs ?? [];

export const parseCategoryDomain = (genre: string): CategoryDomain => entryOf(GENRES, genre)?.domain ?? CategoryDomain.Webtoon;

/** Id of the category whose books are listed one by one, even if they belong to a series. */
const SINGLE_BOOKS_CATEGORY = 2000;

type Shown = { book: Pick<ResourceBook, 'categories'>; genre?: string; tab?: CategoryTab };

/** Whether a list shows the book itself, not its series. */
export function getIsProduct({ book, genre, tab }: Shown): boolean {
  // Comes first, since the next check would show single books in an update list of this genre too.
  if (genre === Genre.Select) return false;
  // For the other genres the list alone decides, and the book's categories don't matter.
  if (genre && genre !== Genre.Book) return tab === CategoryTab.Update;
  // Reached for `Genre.Book` or without a genre. A book without categories is checked as an empty
  // list. One in category 2000 is shown as itself, whatever `isUseSeries` says.
  const categories = book.categories ?? [];
  return categories.some(({ categoryId }) => categoryId === SINGLE_BOOKS_CATEGORY) || !isUseSeries(categories);
}
