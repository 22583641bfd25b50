import type {
  ExtendedOwnershipType,
  OwnershipType,
  ReadRecordType,
  RecentReadFilterRangeType,
  RemoveRecentReadsOption,
  RemoveRecentReadsStatus,
} from './enums';
import { PriceInfoFragmentDoc } from './followed-titles';
import { mutationHook, queryHooks } from './operation-hooks';
import { badges, type FilterNode, filterTree, type QueryBadge, type QueryLibraryBook, type UnFixedPageLimit } from './selections';

export type QueryOwnership = {
  bookId: string;
  expirationDate: string | null;
  purchaseDate: string | null;
  type: OwnershipType;
};
export type QueryLatestOwnership = {
  bookId: string;
  /** Only while the ownership is valid. */
  ownership?: QueryOwnership | null;
  recentReadDisplayText: string;
  type: ExtendedOwnershipType;
};

type ReadBook = QueryLibraryBook & {
  episodeNumber: number | null;
  series: { id: string; isCompleted: boolean; title: string; totalEpisodeCount: number; unit: string | null } | null;
};
type Read<Type extends ReadRecordType> = {
  bookId: string;
  bookShell: {
    badges: QueryBadge[] | null;
    book: ReadBook;
    id: string;
    ratingAvg: number | null;
    recentReadBookCover: { xxlarge: string };
    rentable: boolean | null;
    saleIndex: number | null;
  };
  elapsedTime: string;
  latestOwnership: QueryLatestOwnership | null;
  readAt: string;
  readPageRecord: { currentPage: number | null; totalPage: number | null } | null;
  title: string;
  type: Type;
};
export type ReadRecord =
  | (Read<'SERIES'> & { episodeTitle: string | null; newReleaseCount: number | null })
  | (Read<'SINGLE_BOOK'> & { episodeTitle?: undefined; newReleaseCount?: undefined });

const FilterFragmentDoc = `
fragment filter on RecentReadFilter {
  id
  name
  range
  count
}`;

const latestOwnership = `
    bookId
    recentReadDisplayText
    type
    ... on ValidOwnership {
      ownership { bookId expirationDate purchaseDate type }
    }`;

const readFields = `
      type
      bookId
      readAt
      bookShell {
        id
        book {
          id
          isAdultOnly
          isDavavezizi
          isOpened
          episodeNumber
          categories { isSeries }
          priceInfo { ...priceInfo }
          file { format size }
          title { main sub }
          series { id title totalEpisodeCount isCompleted unit }
          originalCoverSize { height width }
        }
        ${badges}
        rentable
        ratingAvg
        saleIndex
        recentReadBookCover { xxlarge }
      }
      elapsedTime
      readPageRecord { currentPage totalPage }
      title
      latestOwnership {${latestOwnership}
      }`;
const readRecord = `
    ... on ReadRecordSingleBook {${readFields}
    }
    ... on ReadRecordSeries {${readFields}
      newReleaseCount
      episodeTitle
    }`;

export type RecentReadQuery = { recentRead: { items: ReadRecord[]; totalItemCount: number } };
export type RecentReadQueryVariables = { categoryIncludes: number[]; pagination: UnFixedPageLimit };

export const RecentReadDocument = `query RecentRead($categoryIncludes: [Int!]!, $pagination: UnFixedPageLimit!) {
  recentRead(categoryIncludes: $categoryIncludes, pagination: $pagination) {
    items {${readRecord}
    }
    totalItemCount
  }
}${PriceInfoFragmentDoc}`;
export const [useRecentReadQuery, useInfiniteRecentReadQuery] = queryHooks<RecentReadQuery, RecentReadQueryVariables>(RecentReadDocument);

export type RecentReadRecordByBookIdQuery = { recentReadRecordByBookId: ReadRecord | null };

export const RecentReadRecordByBookIdDocument = `query RecentReadRecordByBookId($bookId: String!) {
  recentReadRecordByBookId(bookId: $bookId) {${readRecord}
  }
}${PriceInfoFragmentDoc}`;
export const [useRecentReadRecordByBookIdQuery, useInfiniteRecentReadRecordByBookIdQuery] = queryHooks<
  RecentReadRecordByBookIdQuery,
  { bookId: string }
>(RecentReadRecordByBookIdDocument);

export type RecentReadFilterQuery = { recentReadFilter?: FilterNode<RecentReadFilterRangeType> | null };

/** The one operation whose name begins in lower case; its cache keys do so too. */
export const RecentReadFilterDocument = `query recentReadFilter {
  recentReadFilter { ${filterTree('filter')} }
}${FilterFragmentDoc}`;
export const [useRecentReadFilterQuery, useInfiniteRecentReadFilterQuery] = queryHooks<RecentReadFilterQuery>(RecentReadFilterDocument);

type RemoveRecentReadsMutation = { removeRecentReads: { message: string | null; status: RemoveRecentReadsStatus } | null };
type RemoveRecentReadsMutationVariables = {
  bookIds?: string[] | null;
  categoryIncludes: number[];
  option: RemoveRecentReadsOption;
};

export const RemoveRecentReadsDocument = `mutation RemoveRecentReads(
  $categoryIncludes: [Int!]!, $option: RemoveRecentReadsOption!, $bookIds: [String!]
) {
  removeRecentReads(categoryIncludes: $categoryIncludes, option: $option, bookIds: $bookIds) { message status }
}`;
export const useRemoveRecentReadsMutation = mutationHook<RemoveRecentReadsMutation, RemoveRecentReadsMutationVariables>(
  RemoveRecentReadsDocument,
);

/** The server takes a single id for a list of one. */
type BookIdsVariables = { bookIds: string | string[] };

type AddRecentlyViewedBooksMutation = { addRecentlyViewedBooks: { status: string | null } | null };

export const AddRecentlyViewedBooksDocument = `mutation AddRecentlyViewedBooks($bookIds: [String!]!) {
  addRecentlyViewedBooks(bookIds: $bookIds) { status }
}`;
export const useAddRecentlyViewedBooksMutation = mutationHook<AddRecentlyViewedBooksMutation, BookIdsVariables>(
  AddRecentlyViewedBooksDocument,
);

export type OwnershipsQuery = { ownerships: QueryLatestOwnership[] };

export const OwnershipsDocument = `query Ownerships($bookIds: [String!]!) {
  ownerships(bookIds: $bookIds) {${latestOwnership}
  }
}`;
export const [useOwnershipsQuery, useInfiniteOwnershipsQuery] = queryHooks<OwnershipsQuery, BookIdsVariables>(OwnershipsDocument);
