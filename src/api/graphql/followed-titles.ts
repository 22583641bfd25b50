/*
 * Lists, looks up, counts and changes the titles that a user follows. An entry is either a series
 * or a single book; one set of field readers and one text builder serve both kinds, and the list
 * and the single lookup share them too. Answers of the queries pass through readers before they
 * reach the hooks, while the mutations go without. The mutations set no cache handling of their
 * own, so a caller that wants fresh lists passes it in the options.
 */
import { flag, key, list, number, oneOf, optional, orElse, orNull, type Reader, record, text } from '#/api/readers';
import { type Rating, rating } from '#/api/resource-book';
import {
  type RemoveUserInterestBookOption,
  type RemoveUserInterestBookResponseStatus,
  type UserInterestBookOrderFilter,
  UserInterestBookType,
} from './enums';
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

type FollowedBook = QueryLibraryBook & {
  authors: { name: string }[];
  /** `category` and `isSetBook` are requested only for a single title. */
  category?: { id: number } | null;
  isSetBook?: boolean;
  publicationInfo: { name: string } | null;
  ratings: Rating[] | null;
  series: { id: string; isCompleted: boolean } | null;
  set: { totalCount: number } | null;
};

/**
 * The parameter puts a literal into `type`, so a check such as `entry.type === 'SERIES'` tells
 * TypeScript which member of the union it has.
 */
type FollowedTitle<Type extends UserInterestBookType> = {
  bookId: string;
  bookShell: { badges: QueryBadge[] | null; book: FollowedBook; bookDetailPageCover: { xxlarge: string } };
  isNotificationOn: boolean;
  lastEnabledAt: string;
  lastRegDate: string;
  title: string;
  type: Type;
};
/**
 * Declaring `newReleaseCount` as an optional undefined on single books lets callers read it from
 * either kind without checking `type` first. On a series it is a number or null.
 */
export type UserInterestBookEntry =
  | (FollowedTitle<'SERIES'> & { newReleaseCount: number | null })
  | (FollowedTitle<'SINGLE_BOOK'> & { newReleaseCount?: undefined });

/**
 * Readers common to both kinds, kept as a plain object so that each kind can spread them into its
 * own record. `bookShell` is typed through the series, but its type doesn't depend on the kind.
 * `bookId` and `bookShell` have no fallback; the other four do. Inside `book`, the shared
 * `libraryBook` readers are spread first, so a field named after them takes precedence.
 */
const followedFields = {
  bookId: key,
  bookShell: record<FollowedTitle<'SERIES'>['bookShell']>({
    badges: orNull(list(queryBadge)),
    book: record<FollowedBook>({
      ...libraryBook,
      authors: list(record<{ name: string }>({ name: key })),
      category: optional(record<{ id: number }>({ id: number })),
      isSetBook: optional(flag),
      publicationInfo: orNull(record<{ name: string }>({ name: key })),
      ratings: orNull(list(rating)),
      series: orNull(record<NonNullable<FollowedBook['series']>>({ id: key, isCompleted: orElse(flag, false) })),
      set: orNull(record<{ totalCount: number }>({ totalCount: number })),
    }),
    bookDetailPageCover: largeCover,
  }),
  isNotificationOn: orElse(flag, false),
  lastEnabledAt: orElse(text, ''),
  lastRegDate: orElse(text, ''),
  title: orElse(text, ''),
};
/**
 * `type` has no fallback here. That makes this reader the test for a series: without `SERIES` it
 * refuses the entry.
 */
const followedSeries = record<FollowedTitle<'SERIES'> & { newReleaseCount: number | null }>({
  ...followedFields,
  newReleaseCount: orNull(number),
  type: oneOf({ SERIES: 'SERIES' }),
});
/**
 * A missing or unknown `type` becomes `SINGLE_BOOK`, so this reader accepts entries on their other
 * fields alone.
 */
const followedBook = record<FollowedTitle<'SINGLE_BOOK'>>({
  ...followedFields,
  type: orElse(oneOf({ SINGLE_BOOK: 'SINGLE_BOOK' }), 'SINGLE_BOOK'),
});
/**
 * The order matters, because `followedBook` doesn't refuse a foreign `type`. An entry with
 * `SERIES` stops at the first reader; one without a type fails there and comes out as
 * `SINGLE_BOOK`. The other way round, a series would be labelled a single book and lose its
 * `newReleaseCount`.
 */
const userInterestBookEntry: Reader<UserInterestBookEntry> = value => followedSeries(value) ?? followedBook(value);

export const PriceInfoFragmentDoc = `
fragment priceInfo on BookPriceInfo {
  purchase { fullPrice sellingPrice }
  rental { fullPrice sellingPrice }
}`;

/**
 * The fragment's name, with its small `f`, has to equal the text passed to `filterTree` below.
 */
const InterestBookfilterFragmentDoc = `
fragment interestBookfilter on CategoryGenreFilter {
  id
  name
  range
  count
}`;

/**
 * Builds the selection of an entry as two inline fragments, since `newReleaseCount` exists only on
 * a series. The common fields are written once and placed in both. `moreOfBook` adds fields inside
 * `book`, and leaving it out adds nothing. The text uses `...priceInfo`, so a document that embeds
 * it has to append `PriceInfoFragmentDoc`.
 */
const followedTitle = (moreOfBook = '') => {
  const fields = `
      type
      bookId
      bookShell {
        ${badges}
        book {
          authors { name }
          series { id isCompleted }
          originalCoverSize { height width }
          isAdultOnly
          id
          isDavavezizi
          isOpened
          categories { isSeries }
          priceInfo { ...priceInfo }
          file { format size }
          title { main sub }
          publicationInfo { name }
          ratings { count rating }
          set { totalCount }
          ${moreOfBook}
        }
        bookDetailPageCover { xxlarge }
      }
      isNotificationOn
      title
      lastEnabledAt
      lastRegDate`;
  return `
    ... on UserInterestSeries {${fields}
      newReleaseCount
    }
    ... on UserInterestSingleBook {${fields}
    }`;
};

export type UserInterestBookQuery = { userInterestBook: LibraryPage<UserInterestBookEntry> };
const userInterestBook = record<UserInterestBookQuery>({ userInterestBook: libraryPage(userInterestBookEntry) });

export type UserInterestBookQueryVariables = {
  categoryIncludes: number[];
  orderFilter: UserInterestBookOrderFilter;
  pagination: UnFixedPageLimit;
};

/**
 * Shared by the list and the count, so that both take the same filter. The names declared here
 * have to match those used in `listArguments`.
 */
const listVariables = '$categoryIncludes: [Int!]!, $orderFilter: UserInterestBookOrderFilter!, $pagination: UnFixedPageLimit!';
const listArguments = 'categoryIncludes: $categoryIncludes, orderFilter: $orderFilter, pagination: $pagination';

/**
 * The operation stands before the appended fragment because the hooks take the name from the first
 * two words of the document, here `query UserInterestBook`.
 */
export const UserInterestBookDocument = `query UserInterestBook(${listVariables}) {
  userInterestBook(${listArguments}) {
    items {${followedTitle()}
    }
    totalItemCount
  }
}${PriceInfoFragmentDoc}`;
export const [useUserInterestBookQuery, useInfiniteUserInterestBookQuery] = queryHooks<
  UserInterestBookQuery,
  UserInterestBookQueryVariables
>(UserInterestBookDocument, userInterestBook);

/** `null` means that the user doesn't follow the book. */
export type UserInterestBookByBookQuery = { userInterestBookByBook: UserInterestBookEntry | null };

export const followedTitleAnswer = record<UserInterestBookByBookQuery>({ userInterestBookByBook: orNull(userInterestBookEntry) });

/**
 * Requests the two extra fields that `FollowedBook` declares optional. Because they are optional,
 * this answer and the list can go through the same entry reader.
 */
export const UserInterestBookByBookDocument = `query UserInterestBookByBook($bookId: String!) {
  userInterestBookByBook(bookId: $bookId) {${followedTitle('category { id } isSetBook')}
  }
}${PriceInfoFragmentDoc}`;
export const [useUserInterestBookByBookQuery, useInfiniteUserInterestBookByBookQuery] = queryHooks<
  UserInterestBookByBookQuery,
  { bookId: string }
>(UserInterestBookByBookDocument, followedTitleAnswer);

export type UserInterestBookFilterQuery = { userInterestBookFilter?: FilterNode<string> | null };

export const UserInterestBookFilterDocument = `query UserInterestBookFilter {
  userInterestBookFilter { ${filterTree('interestBookfilter')} }
}${InterestBookfilterFragmentDoc}`;
export const [useUserInterestBookFilterQuery, useInfiniteUserInterestBookFilterQuery] = queryHooks<UserInterestBookFilterQuery>(
  UserInterestBookFilterDocument,
  filterAnswer('userInterestBookFilter'),
);

/**
 * Selects the same server field as the list but under its own operation name, so the count has its
 * own cache entries and transfers no items. `$pagination` is declared as required, so a caller has
 * to send one even for the count.
 */
export const UserInterestBookTotalItemCountDocument = `query UserInterestBookTotalItemCount(${listVariables}) {
  userInterestBook(${listArguments}) { totalItemCount }
}`;
export const [useUserInterestBookTotalItemCountQuery, useInfiniteUserInterestBookTotalItemCountQuery] = queryHooks<
  { userInterestBook: { totalItemCount: number } },
  UserInterestBookQueryVariables
>(
  UserInterestBookTotalItemCountDocument,
  record<{ userInterestBook: { totalItemCount: number } }>({
    userInterestBook: record<{ totalItemCount: number }>({ totalItemCount: number }),
  }),
);

type AddUserInterestBookMutation = { addUserInterestBook: { message: string | null; status: string | null } | null };

export const AddUserInterestBookDocument = `mutation AddUserInterestBook($bookId: String!) {
  addUserInterestBook(bookId: $bookId) { message status }
}`;
export const useAddUserInterestBookMutation = mutationHook<AddUserInterestBookMutation, { bookId: string }>(AddUserInterestBookDocument);

type RemoveUserInterestBookMutation = {
  removeUserInterestBook: { message: string | null; status: RemoveUserInterestBookResponseStatus } | null;
};
/** Has every filter of the list. Without one, "all" would include titles that the filter hides. */
export type RemoveUserInterestBookMutationVariables = Omit<UserInterestBookQueryVariables, 'orderFilter' | 'pagination'> & {
  bookIds: string[];
  option: RemoveUserInterestBookOption;
};

/**
 * The four variables' worth of scope is narrowed to three required ones, so `bookIds` and
 * `categoryIncludes` have to be sent even when they are empty arrays.
 */
export const RemoveUserInterestBookDocument = `mutation RemoveUserInterestBook(
  $bookIds: [String!]!, $option: RemoveUserInterestBookOption!, $categoryIncludes: [Int!]!
) {
  removeUserInterestBook(bookIds: $bookIds, option: $option, categoryIncludes: $categoryIncludes) { message status }
}`;
export const useRemoveUserInterestBookMutation = mutationHook<RemoveUserInterestBookMutation, RemoveUserInterestBookMutationVariables>(
  RemoveUserInterestBookDocument,
);

type ModifyNewBookNotificationUseMutation = { modifyNewBookNotificationUse: { message: string | null } | null };

/**
 * Sends the wanted state itself, so repeating a call asks for the same result. The answer carries
 * just a message; the new `isNotificationOn` has to come from a query.
 */
export const ModifyNewBookNotificationUseDocument = `mutation ModifyNewBookNotificationUse($bookId: String!, $isInUse: Boolean!) {
  modifyNewBookNotificationUse(bookId: $bookId, isInUse: $isInUse) { message }
}`;
export const useModifyNewBookNotificationUseMutation = mutationHook<
  ModifyNewBookNotificationUseMutation,
  { bookId: string; isInUse: boolean }
>(ModifyNewBookNotificationUseDocument);
