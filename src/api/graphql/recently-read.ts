/*
 * Declares the GraphQL operations around recently read books: the paged list, the record of one
 * book, the filter tree, removing and adding records, and the ownership lookup. Each query pairs a
 * document, put together from shared selection strings, with a reader that turns the raw answer
 * into typed data, and `queryHooks` makes a plain and an infinite hook from the two. Read records
 * and the ownership query share one ownership reader and one ownership selection. A new field
 * therefore has to be added to the type, the reader and the selection together. The two mutations
 * pass only a document.
 */
import { flag, key, list, number, oneOf, optional, orElse, orNull, type Reader, record, text } from '#/api/readers';
import { ExtendedOwnershipType, type ReadRecordType, type RemoveRecentReadsOption, type RemoveRecentReadsStatus } from './enums';
import { PriceInfoFragmentDoc } from './followed-titles';
import { mutationHook, queryHooks } from './operation-hooks';
import {
  badges,
  filterAnswer,
  type FilterNode,
  filterTree,
  largeCover,
  libraryBook,
  type LibraryPage,
  libraryPage,
  type QueryBadge,
  queryBadge,
  type QueryLibraryBook,
  type UnFixedPageLimit,
} from './selections';

export type QueryOwnership = {
  bookId: string;
  expirationDate: string | null;
  purchaseDate: string | null;
  type: string;
};
export type QueryLatestOwnership = {
  bookId: string;
  /** Present only while the ownership is valid. */
  ownership?: QueryOwnership | null;
  recentReadDisplayText: string;
  type: ExtendedOwnershipType;
};

type ReadBook = QueryLibraryBook & {
  episodeNumber: number | null;
  series: { id: string; isCompleted: boolean; title: string; totalEpisodeCount: number; unit: string | null } | null;
};
/**
 * `Type` fixes the literal in `type`, which lets a caller narrow a `ReadRecord` to one of its two
 * kinds.
 */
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
/**
 * The `undefined` fields on the single-book side let code read `episodeTitle` or `newReleaseCount`
 * from either kind without narrowing first. On a series the same fields hold a value or null.
 */
export type ReadRecord =
  | (Read<'SERIES'> & { episodeTitle: string | null; newReleaseCount: number | null })
  | (Read<'SINGLE_BOOK'> & { episodeTitle?: undefined; newReleaseCount?: undefined });

const queryLatestOwnership = record<QueryLatestOwnership>({
  bookId: orElse(text, ''),
  ownership: optional(
    record<QueryOwnership>({ bookId: orElse(text, ''), expirationDate: orNull(text), purchaseDate: orNull(text), type: orElse(text, '') }),
  ),
  recentReadDisplayText: orElse(text, ''),
  // An unknown type counts as valid, since a missing ownership would mean that the book is gone for good.
  type: orElse(oneOf(ExtendedOwnershipType), ExtendedOwnershipType.Valid),
});

/**
 * A plain object rather than a reader, so that both record readers can spread it. Most fields have
 * a fallback, which keeps one missing value from costing the whole record. `bookId` and the book's
 * `id` have none, so a record without them is unreadable.
 */
const readRecordFields = {
  bookId: key,
  bookShell: record<Read<'SERIES'>['bookShell']>({
    badges: orNull(list(queryBadge)),
    book: record<ReadBook>({
      ...libraryBook,
      episodeNumber: orNull(number),
      series: orNull(
        record<NonNullable<ReadBook['series']>>({
          id: key,
          isCompleted: orElse(flag, false),
          title: orElse(text, ''),
          totalEpisodeCount: orElse(number, 0),
          unit: orNull(text),
        }),
      ),
    }),
    id: orElse(text, ''),
    ratingAvg: orNull(number),
    recentReadBookCover: largeCover,
    rentable: orNull(flag),
    saleIndex: orNull(number),
  }),
  elapsedTime: orElse(text, ''),
  latestOwnership: orNull(queryLatestOwnership),
  readAt: orElse(text, ''),
  readPageRecord: orNull(record<NonNullable<Read<'SERIES'>['readPageRecord']>>({ currentPage: orNull(number), totalPage: orNull(number) })),
  title: orElse(text, ''),
};
/**
 * `type` has no fallback here: anything but 'SERIES' makes this reader fail, which hands the value
 * on to `readBook`.
 */
const readSeries = record<Read<'SERIES'> & { episodeTitle: string | null; newReleaseCount: number | null }>({
  ...readRecordFields,
  episodeTitle: orNull(text),
  newReleaseCount: orNull(number),
  type: oneOf({ SERIES: 'SERIES' }),
});
const readBook = record<Read<'SINGLE_BOOK'>>({ ...readRecordFields, type: orElse(oneOf({ SINGLE_BOOK: 'SINGLE_BOOK' }), 'SINGLE_BOOK') });
/**
 * The series reader has to come first. `readBook` replaces a type it doesn't know with
 * 'SINGLE_BOOK', so in the other order a series would pass as a single book and lose its episode
 * title and release count.
 */
const readRecordOfAnyKind: Reader<ReadRecord> = value => readSeries(value) ?? readBook(value);

/**
 * The fragment is named `filter` because `filterTree('filter')` spreads `...filter` at every level
 * of the tree. Renaming one means renaming the other.
 */
const FilterFragmentDoc = `
fragment filter on RecentReadFilter {
  id
  name
  range
  count
}`;

/**
 * Holds only the fields, without braces, since each user puts its own field name and braces around
 * them. `ownership` exists on `ValidOwnership` alone, hence the inline fragment; for other types
 * it is absent from the answer, which the reader allows with `optional`.
 */
const latestOwnership = `
    bookId
    recentReadDisplayText
    type
    ... on ValidOwnership {
      ownership { bookId expirationDate purchaseDate type }
    }`;

/**
 * Spreads `...priceInfo`, so each document that includes these fields must also append
 * `PriceInfoFragmentDoc`. `file` leaves out `isStreamingAvailable`, which is optional in the
 * shared book type.
 */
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
/**
 * The shared fields are repeated inside both inline fragments, and only the series one adds its
 * two extra fields. The readers then tell the kinds apart by `type`, so that field must stay in
 * the selection.
 */
const readRecord = `
    ... on ReadRecordSingleBook {${readFields}
    }
    ... on ReadRecordSeries {${readFields}
      newReleaseCount
      episodeTitle
    }`;

export type RecentReadQuery = { recentRead: LibraryPage<ReadRecord> };
/**
 * `libraryPage` lowers the total by the number of records that couldn't be read. With 20 records
 * sent, 18 readable and a total of 50, the page holds 18 items and a total of 50 - (20 - 18) = 48.
 */
const recentRead = record<RecentReadQuery>({ recentRead: libraryPage(readRecordOfAnyKind) });
/**
 * This list is paged by `offset`, not by a page number as the store lists are.
 */
export type RecentReadQueryVariables = { categoryIncludes: number[]; pagination: UnFixedPageLimit };

export const RecentReadDocument = `query RecentRead($categoryIncludes: [Int!]!, $pagination: UnFixedPageLimit!) {
  recentRead(categoryIncludes: $categoryIncludes, pagination: $pagination) {
    items {${readRecord}
    }
    totalItemCount
  }
}${PriceInfoFragmentDoc}`;
export const [useRecentReadQuery, useInfiniteRecentReadQuery] = queryHooks<RecentReadQuery, RecentReadQueryVariables>(
  RecentReadDocument,
  recentRead,
);

export type RecentReadRecordByBookIdQuery = { recentReadRecordByBookId: ReadRecord | null };

/**
 * Null covers both a book without a record and a record that neither reader accepts.
 */
export const readRecordAnswer = record<RecentReadRecordByBookIdQuery>({
  recentReadRecordByBookId: orNull(readRecordOfAnyKind),
});

export const RecentReadRecordByBookIdDocument = `query RecentReadRecordByBookId($bookId: String!) {
  recentReadRecordByBookId(bookId: $bookId) {${readRecord}
  }
}${PriceInfoFragmentDoc}`;
export const [useRecentReadRecordByBookIdQuery, useInfiniteRecentReadRecordByBookIdQuery] = queryHooks<
  RecentReadRecordByBookIdQuery,
  { bookId: string }
>(RecentReadRecordByBookIdDocument, readRecordAnswer);

export type RecentReadFilterQuery = { recentReadFilter?: FilterNode<string> | null };

/** Only this operation's name and cache keys begin in lower case. */
export const RecentReadFilterDocument = `query recentReadFilter {
  recentReadFilter { ${filterTree('filter')} }
}${FilterFragmentDoc}`;
/**
 * The name given to `filterAnswer` becomes the key it reads, so it must equal the root field in
 * the document. The query takes no variables.
 */
export const [useRecentReadFilterQuery, useInfiniteRecentReadFilterQuery] = queryHooks<RecentReadFilterQuery>(
  RecentReadFilterDocument,
  filterAnswer('recentReadFilter'),
);

type RemoveRecentReadsMutation = { removeRecentReads: { message: string | null; status: RemoveRecentReadsStatus } | null };
/** Has every filter of the list. Without one, "all" would include records that the filter hides. */
type RemoveRecentReadsMutationVariables = Omit<RecentReadQueryVariables, 'pagination'> & {
  /**
   * Can be left out, as `$bookIds` is nullable in the mutation, while `option` and
   * `categoryIncludes` must be sent with each call.
   */
  bookIds?: string[] | null;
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

/** `bookIds` can be a single id, which the server reads as a list of one. */
type BookIdsVariables = { bookIds: string | string[] };

type AddRecentlyViewedBooksMutation = { addRecentlyViewedBooks: { status: string | null } | null };

export const AddRecentlyViewedBooksDocument = `mutation AddRecentlyViewedBooks($bookIds: [String!]!) {
  addRecentlyViewedBooks(bookIds: $bookIds) { status }
}`;
export const useAddRecentlyViewedBooksMutation = mutationHook<AddRecentlyViewedBooksMutation, BookIdsVariables>(
  AddRecentlyViewedBooksDocument,
);

export type OwnershipsQuery = { ownerships: QueryLatestOwnership[] };

/**
 * An entry without a `bookId` is kept with an empty one, while an unreadable entry is left out.
 * Match the answers to books by `bookId`, not by their position in the request.
 */
export const ownershipsAnswer = record<OwnershipsQuery>({ ownerships: list(queryLatestOwnership) });

export const OwnershipsDocument = `query Ownerships($bookIds: [String!]!) {
  ownerships(bookIds: $bookIds) {${latestOwnership}
  }
}`;
export const [useOwnershipsQuery, useInfiniteOwnershipsQuery] = queryHooks<OwnershipsQuery, BookIdsVariables>(
  OwnershipsDocument,
  ownershipsAnswer,
);
