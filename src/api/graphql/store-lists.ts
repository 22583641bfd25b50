/*
 * Holds the store's paged lists: the `preExclusives` queries, one for tabs and one for items, and
 * the bestsellers query. `quvoOnly` writes the common frame of the first two, so they take the
 * same variables and differ in name, selection and reader. The readers `info` and `items` decide
 * which gaps in an answer are filled and which entries are dropped. Bestsellers have their own
 * document, with one book selection used twice, and share only the pagination and badge selections
 * with the rest.
 */
import { flag, key, list, number, oneOf, orElse, orNull, record, text } from '#/api/readers';
import { type CoverSize, coverSize, type CoverUrls } from '#/api/resource-book';
import { type AdultOption, type BestsellerPeriod, PreExclusiveOrder, type SetBookOption } from './enums';
import { queryHooks } from './operation-hooks';
import {
  type QueryBook,
  queryBook,
  QueryBookFragmentDoc,
  type QueryCategory,
  type QueryPriceOfAll,
  type QueryPriceRange,
  type QuerySeries,
} from './query-book';
import { badges, type PageLimitInput, type PlainPrice, type QueryBadge } from './selections';

/**
 * The inline fragment asks for these fields only when the server answers with a `PageLimitOutput`.
 * For another type the object arrives without them, and the `items` reader then uses its fallback.
 */
const pagination = `pagination {
      ... on PageLimitOutput {
        hasMore
        input { limit page }
        offset
      }
    }`;
export type PageLimitOutput = { hasMore: boolean; input: PageLimitInput; offset: number };

/**
 * Serves both queries built by `quvoOnly`. The fields marked optional are the variables declared
 * without `!` there.
 */
export type QuvoOnlyVariables = {
  adultOption: AdultOption;
  genre: string;
  onlyRentAvailable?: boolean | null;
  order?: PreExclusiveOrder | null;
  pageLimitInput: PageLimitInput;
  seriesCompleted?: boolean | null;
};
/**
 * `selection` goes straight after the opening brace, so it brings its own line break. GraphQL
 * refuses a document that declares a variable without using it, so a new variable has to be added
 * both to the declaration and to the arguments of `preExclusives`.
 */
const quvoOnly = (name: string, selection: string) => `query ${name}(
  $genre: String!, $pageLimitInput: PageLimitInput!, $adultOption: AdultOption!
  $order: PreExclusiveOrder, $onlyRentAvailable: Boolean, $seriesCompleted: Boolean
) {
  preExclusives(
    genre: $genre, pageLimitInput: $pageLimitInput, adultOption: $adultOption
    order: $order, onlyRentAvailable: $onlyRentAvailable, seriesCompleted: $seriesCompleted
  ) {${selection}
  }
}`;

type GenreTab = { genre: string; title: string };
export type QuvoOnlyInfoQuery = {
  preExclusives: { tabs: (GenreTab & { subTabs: GenreTab[] | null })[]; title: string | null } | null;
};

type Info = NonNullable<QuvoOnlyInfoQuery['preExclusives']>;
/**
 * Kept as a plain object so that a tab can spread it and add `subTabs`, while a sub-tab uses it
 * alone. That limits the tabs to two levels. Neither field has a fallback, so a tab without a
 * genre or a title is left out.
 */
const genreTab = { genre: key, title: key };
const info = record<QuvoOnlyInfoQuery>({
  preExclusives: orNull(
    record<Info>({
      tabs: list(record<Info['tabs'][number]>({ ...genreTab, subTabs: orNull(list(record<GenreTab>(genreTab))) })),
      title: orNull(key),
    }),
  ),
});

/**
 * Selects from the same root field as the item query but without its items, so the tabs can be
 * loaded apart from any page of books.
 */
export const QuvoOnlyInfoDocument = quvoOnly(
  'QuvoOnlyInfo',
  `
    tabs {
      genre
      title
      subTabs { genre title }
    }
    title`,
);
export const [useQuvoOnlyInfoQuery, useInfiniteQuvoOnlyInfoQuery] = queryHooks<QuvoOnlyInfoQuery, QuvoOnlyVariables>(
  QuvoOnlyInfoDocument,
  info,
);

export type QuvoOnlyItem = {
  bookShell: {
    book: QueryBook;
    bookDetailPageCover: CoverUrls & { originalSize: CoverSize | null };
  };
};
export type QuvoOnlyItemQuery = {
  preExclusives: {
    items: QuvoOnlyItem[];
    order: PreExclusiveOrder | null;
    orders: PreExclusiveOrder[];
    pagination: PageLimitOutput;
    totalItemCount: number;
  } | null;
};

type Items = NonNullable<QuvoOnlyItemQuery['preExclusives']>;
/**
 * Stands in when an entry has no readable cover, so that the book stays in the list instead of
 * being dropped with its cover.
 */
const noCover = { large: '', originalSize: null, small: '', xxlarge: '' };
/**
 * A book that can't be read drops its entry, and an unknown value in `orders` drops only that
 * value. `totalItemCount` is passed on as sent, unlike in `libraryPage`: with 20 entries sent, one
 * unreadable and a total of 50, there are 19 items and the total stays 50. `input` has no fallback
 * of its own, so pagination without it is replaced as a whole, which sets `hasMore` to false even
 * if the server sent true.
 */
const items = record<QuvoOnlyItemQuery>({
  preExclusives: orNull(
    record<Items>({
      items: list(
        record<QuvoOnlyItem>({
          bookShell: record<QuvoOnlyItem['bookShell']>({
            book: queryBook,
            bookDetailPageCover: orElse(
              record<QuvoOnlyItem['bookShell']['bookDetailPageCover']>({
                large: orElse(text, ''),
                originalSize: orNull(coverSize),
                small: orElse(text, ''),
                xxlarge: orElse(text, ''),
              }),
              noCover,
            ),
          }),
        }),
      ),
      order: orNull(oneOf(PreExclusiveOrder)),
      orders: list(oneOf(PreExclusiveOrder)),
      pagination: orElse(
        record<PageLimitOutput>({
          hasMore: orElse(flag, false),
          input: record<PageLimitInput>({ limit: number, page: number }),
          offset: orElse(number, 0),
        }),
        { hasMore: false, input: { limit: 0, page: 0 }, offset: 0 },
      ),
      totalItemCount: orElse(number, 0),
    }),
  ),
});

/**
 * The book fragment is appended outside the `quvoOnly` call because that call returns a closed
 * query, and a fragment definition has to stand beside the operation, not inside it.
 */
export const QuvoOnlyItemDocument = `${quvoOnly(
  'QuvoOnlyItem',
  `
    order
    orders
    totalItemCount
    ${pagination}
    items {
      bookShell {
        book { ...QueryBook }
        bookDetailPageCover {
          large
          small
          xxlarge
          originalSize { height width }
        }
      }
    }`,
)}${QueryBookFragmentDoc}`;
export const [useQuvoOnlyItemQuery, useInfiniteQuvoOnlyItemQuery] = queryHooks<QuvoOnlyItemQuery, QuvoOnlyVariables>(
  QuvoOnlyItemDocument,
  items,
);

type BestSellerPriceRange = QueryPriceRange & { minPriceNonZero: number | null };
/**
 * Mirrors the `bestSeller` selection field by field. The picks narrow the full book type to what
 * that selection asks for, so widening one without the other would promise a field that doesn't
 * arrive.
 */
export type BestSeller = {
  badges: QueryBadge[] | null;
  book: Pick<QueryBook, 'authors' | 'id' | 'isAdultOnly' | 'isOriginal' | 'publicationInfo' | 'ratings' | 'title'> & {
    categories: Pick<QueryCategory, 'genre' | 'isSeries' | 'name'>[];
    introduction: { description: string | null } | null;
    originalCoverSize: CoverSize | null;
    priceInfo: { purchase: PlainPrice | null; rental: PlainPrice | null } | null;
    series:
      | (Pick<QuerySeries, 'freeEpisodeCountInfo' | 'isCompleted' | 'title' | 'totalEpisodeCount' | 'unit'> & {
          priceInfo: {
            purchase: BestSellerPriceRange | null;
            purchaseAll: QueryPriceOfAll | null;
            rental: BestSellerPriceRange | null;
            rentalAll: QueryPriceOfAll | null;
          } | null;
          thumbnail: CoverUrls | null;
        })
      | null;
    set: { totalCount: number } | null;
  };
};
/**
 * `recommendItem` has the shape of a list entry but stands apart from `items`, and is null when
 * there is none.
 */
type BestSellersQuery = {
  bestsellers: { items: BestSeller[]; pagination: PageLimitOutput; recommendItem: BestSeller | null; totalItemCount: number } | null;
};
/**
 * All of these are required, as each variable in the document ends in `!`. `onlyRentAvailable`
 * must therefore be sent as false here, where `QuvoOnlyVariables` lets it be left out.
 */
type BestSellersQueryVariables = {
  adultOption: AdultOption;
  categoryIncludes: number[];
  onlyRentAvailable: boolean;
  pageLimitInput: PageLimitInput;
  period: BestsellerPeriod;
  setBookOption: SetBookOption;
};

/**
 * Inserted twice, under `items` and under `recommendItem`, which keeps both in the one
 * `BestSeller` shape.
 */
const bestSeller = `
      ${badges}
      book {
        authors { id name role }
        categories { name genre isSeries }
        id
        introduction { description }
        isAdultOnly
        isOriginal
        priceInfo {
          purchase { fullPrice sellingPrice }
          rental { fullPrice sellingPrice }
        }
        publicationInfo { name }
        ratings { count rating }
        series {
          freeEpisodeCountInfo { purchase rental }
          isCompleted
          priceInfo {
            purchase { maxPrice minPrice minPriceNonZero }
            purchaseAll { fullPrice sellingPrice discountRate maxDiscountRate minDiscountRate }
            rental { maxPrice minPrice minPriceNonZero }
            rentalAll { fullPrice sellingPrice discountRate maxDiscountRate minDiscountRate }
          }
          thumbnail { large small xxlarge }
          title
          totalEpisodeCount
          unit
        }
        set { totalCount }
        title { main }
        originalCoverSize { height width }
      }`;

export const BestSellersDocument = `query BestSellers(
  $period: BestsellerPeriod!, $categoryIncludes: [Int!]!, $adultOption: AdultOption!
  $setBookOption: SetBookOption!, $onlyRentAvailable: Boolean!, $pageLimitInput: PageLimitInput!
) {
  bestsellers(
    period: $period, categoryIncludes: $categoryIncludes, adultOption: $adultOption
    setBookOption: $setBookOption, onlyRentAvailable: $onlyRentAvailable, pageLimitInput: $pageLimitInput
  ) {
    items {${bestSeller}
    }
    ${pagination}
    totalItemCount
    recommendItem {${bestSeller}
    }
  }
}`;
/**
 * No reader is passed, so the fields keep whatever form the answer gives them, and `BestSeller`
 * and `bestSeller` have to be kept in step by hand.
 */
export const [useBestSellersQuery, useInfiniteBestSellersQuery] = queryHooks<BestSellersQuery, BestSellersQueryVariables>(
  BestSellersDocument,
);
