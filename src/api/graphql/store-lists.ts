import type { CoverSize, CoverUrls, Rating } from '#/api/resource-book';
import type { AdultOption, BestsellerPeriod, DurationUnitType, PreExclusiveOrder, SetBookOption } from './enums';
import { queryHooks } from './operation-hooks';
import { badges, type PageLimitInput, type PlainPrice, type QueryBadge } from './selections';

export type QueryDuration = { type: DurationUnitType; value: number };
type QueryRental = PlainPrice & {
  period: QueryDuration | null;
  pointback: { amount: number; duration: QueryDuration | null } | null;
};
export type QueryCategory = {
  genre: string;
  id: number;
  isSeries: boolean;
  name: string;
  parentId: number | null;
  priority: number | null;
};
export type QueryPriceRange = { maxPrice: number | null; minPrice: number | null };
export type QueryPriceOfAll = PlainPrice & {
  discountRate: number;
  maxDiscountRate: number | null;
  minDiscountRate: number | null;
};
export type QuerySeries = {
  freeEpisodeCountInfo: { purchase: number | null; rental: number | null } | null;
  headerImage: { background: string | null; merged: string | null; object: string | null; overlay: string | null } | null;
  id: string;
  isCompleted: boolean | null;
  isEntireSeriesPreExclusive: boolean | null;
  isNewEpisodePreExclusive: boolean | null;
  lastOpenedDate: string | null;
  priceInfo: {
    purchase: QueryPriceRange | null;
    purchaseAll: QueryPriceOfAll | null;
    rental: QueryPriceRange | null;
    rentalAll: (QueryPriceOfAll & { days: number | null }) | null;
  } | null;
  title: string;
  totalBookCount: number | null;
  totalEpisodeCount: number | null;
  unit: string | null;
  waitFreeRecords: { id: string }[] | null;
};
export type QueryBook = {
  authors: { id: string | null; name: string; role: string | null }[];
  bookProperties: { paperBuyRegularPrice: number | null } | null;
  categories: QueryCategory[];
  id: string;
  introduction: Record<
    | 'authorBio'
    | 'description'
    | 'publisherReview'
    | 'relatedSeriesInfo'
    | 'romanceGuide'
    | 'sequenceGuide'
    | 'tableOfContents'
    | 'trailerImage'
    | 'trailerVideo',
    string | null
  > | null;
  isAdultOnly: boolean;
  isDavavezizi: boolean;
  isOnly: boolean;
  isOpened: boolean | null;
  isOriginal: boolean;
  isPreExclusive: boolean;
  isTrial: boolean;
  isbn: string | null;
  priceInfo: { purchase: PlainPrice | null; rental: QueryRental | null } | null;
  pubDate: string | null;
  publicationInfo: { name: string } | null;
  ratings: Rating[] | null;
  regDate: string | null;
  series: QuerySeries | null;
  set: { id: string; title: string; totalCount: number } | null;
  style: { layout: string };
  title: { main: string };
  webTitle: string | null;
};

const QueryCategoryFragmentDoc = `
fragment QueryCategory on Category {
  id
  name
  genre
  parentId
  priority
  isSeries
}`;

const QueryRentalFragmentDoc = `
fragment QueryRental on RentalInfo {
  fullPrice
  sellingPrice
  period { type value }
  pointback {
    amount
    duration { type value }
  }
}`;

const QuerySeriesFragmentDoc = `
fragment QuerySeries on Series {
  title
  headerImage { object overlay background merged }
  totalEpisodeCount
  totalBookCount
  isCompleted
  isEntireSeriesPreExclusive
  isNewEpisodePreExclusive
  unit
  freeEpisodeCountInfo { purchase rental }
  waitFreeRecords { id }
  lastOpenedDate
  priceInfo {
    purchase { maxPrice minPrice }
    purchaseAll { fullPrice sellingPrice discountRate maxDiscountRate minDiscountRate }
    rental { maxPrice minPrice }
    rentalAll { fullPrice sellingPrice days discountRate maxDiscountRate minDiscountRate }
  }
  id
}`;

const QueryBookFragmentDoc = `
fragment QueryBook on Book {
  authors { id name role }
  bookProperties { paperBuyRegularPrice }
  categories { ...QueryCategory }
  id
  introduction {
    authorBio
    description
    publisherReview
    romanceGuide
    relatedSeriesInfo
    sequenceGuide
    tableOfContents
    trailerImage
    trailerVideo
  }
  isAdultOnly
  isOnly
  isOpened
  isOriginal
  isPreExclusive
  isDavavezizi
  isTrial
  isbn
  priceInfo {
    purchase { fullPrice sellingPrice }
    rental { ...QueryRental }
  }
  pubDate
  publicationInfo { name }
  ratings { rating count }
  regDate
  series { ...QuerySeries }
  set { title totalCount id }
  style { layout }
  title { main }
  webTitle
}${QueryCategoryFragmentDoc}${QueryRentalFragmentDoc}${QuerySeriesFragmentDoc}`;

const pagination = `pagination {
      ... on PageLimitOutput {
        hasMore
        input { limit page }
        offset
      }
    }`;
export type PageLimitOutput = { hasMore: boolean; input: PageLimitInput; offset: number };

export type QuvoOnlyVariables = {
  adultOption: AdultOption;
  genre: string;
  onlyRentAvailable?: boolean | null;
  order?: PreExclusiveOrder | null;
  pageLimitInput: PageLimitInput;
  seriesCompleted?: boolean | null;
};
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
  preExclusives: { tabs: (GenreTab & { subTabs: GenreTab[] | null })[]; title: string } | null;
};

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
export const [useQuvoOnlyInfoQuery, useInfiniteQuvoOnlyInfoQuery] = queryHooks<QuvoOnlyInfoQuery, QuvoOnlyVariables>(QuvoOnlyInfoDocument);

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
export const [useQuvoOnlyItemQuery, useInfiniteQuvoOnlyItemQuery] = queryHooks<QuvoOnlyItemQuery, QuvoOnlyVariables>(QuvoOnlyItemDocument);

type BestSellerPriceRange = QueryPriceRange & { minPriceNonZero: number | null };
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
type BestSellersQuery = {
  bestsellers: { items: BestSeller[]; pagination: PageLimitOutput; recommendItem: BestSeller | null; totalItemCount: number } | null;
};
type BestSellersQueryVariables = {
  adultOption: AdultOption;
  categoryIncludes: number[];
  onlyRentAvailable: boolean;
  pageLimitInput: PageLimitInput;
  period: BestsellerPeriod;
  setBookOption: SetBookOption;
};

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
export const [useBestSellersQuery, useInfiniteBestSellersQuery] = queryHooks<BestSellersQuery, BestSellersQueryVariables>(
  BestSellersDocument,
);
