import type { Rating } from '#/api/resource-book';
import type {
  CategoryGenreFilterRangeType,
  RemoveUserInterestBookOption,
  RemoveUserInterestBookResponseStatus,
  UserInterestBookOrderFilter,
  UserInterestBookType,
} from './enums';
import { mutationHook, queryHooks } from './operation-hooks';
import { badges, type FilterNode, filterTree, type QueryBadge, type QueryLibraryBook, type UnFixedPageLimit } from './selections';

type FollowedBook = QueryLibraryBook & {
  authors: { name: string }[];
  /** `category` and `isSetBook` are asked for only with a single entry. */
  category?: { id: number } | null;
  isSetBook?: boolean;
  publicationInfo: { name: string } | null;
  ratings: Rating[] | null;
  series: { id: string; isCompleted: boolean } | null;
  set: { totalCount: number } | null;
};

type FollowedTitle<Type extends UserInterestBookType> = {
  bookId: string;
  bookShell: { badges: QueryBadge[] | null; book: FollowedBook; bookDetailPageCover: { xxlarge: string } };
  isNotificationOn: boolean;
  lastEnabledAt: string;
  lastRegDate: string;
  title: string;
  type: Type;
};
export type UserInterestBookEntry =
  | (FollowedTitle<'SERIES'> & { newReleaseCount: number | null })
  | (FollowedTitle<'SINGLE_BOOK'> & { newReleaseCount?: undefined });

export const PriceInfoFragmentDoc = `
fragment priceInfo on BookPriceInfo {
  purchase { fullPrice sellingPrice }
  rental { fullPrice sellingPrice }
}`;

const InterestBookfilterFragmentDoc = `
fragment interestBookfilter on CategoryGenreFilter {
  id
  name
  range
  count
}`;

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

export type UserInterestBookQuery = { userInterestBook: { items: UserInterestBookEntry[]; totalItemCount: number } };
export type UserInterestBookQueryVariables = {
  categoryIncludes: number[];
  orderFilter: UserInterestBookOrderFilter;
  pagination: UnFixedPageLimit;
};

const listVariables = '$categoryIncludes: [Int!]!, $orderFilter: UserInterestBookOrderFilter!, $pagination: UnFixedPageLimit!';
const listArguments = 'categoryIncludes: $categoryIncludes, orderFilter: $orderFilter, pagination: $pagination';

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
>(UserInterestBookDocument);

/** No entry: the book isn't followed. */
export type UserInterestBookByBookQuery = { userInterestBookByBook: UserInterestBookEntry | null };

export const UserInterestBookByBookDocument = `query UserInterestBookByBook($bookId: String!) {
  userInterestBookByBook(bookId: $bookId) {${followedTitle('category { id } isSetBook')}
  }
}${PriceInfoFragmentDoc}`;
export const [useUserInterestBookByBookQuery, useInfiniteUserInterestBookByBookQuery] = queryHooks<
  UserInterestBookByBookQuery,
  { bookId: string }
>(UserInterestBookByBookDocument);

export type UserInterestBookFilterQuery = { userInterestBookFilter?: FilterNode<CategoryGenreFilterRangeType> | null };

export const UserInterestBookFilterDocument = `query UserInterestBookFilter {
  userInterestBookFilter { ${filterTree('interestBookfilter')} }
}${InterestBookfilterFragmentDoc}`;
export const [useUserInterestBookFilterQuery, useInfiniteUserInterestBookFilterQuery] =
  queryHooks<UserInterestBookFilterQuery>(UserInterestBookFilterDocument);

export const UserInterestBookTotalItemCountDocument = `query UserInterestBookTotalItemCount(${listVariables}) {
  userInterestBook(${listArguments}) { totalItemCount }
}`;
export const [useUserInterestBookTotalItemCountQuery, useInfiniteUserInterestBookTotalItemCountQuery] = queryHooks<
  { userInterestBook: { totalItemCount: number } },
  UserInterestBookQueryVariables
>(UserInterestBookTotalItemCountDocument);

type AddUserInterestBookMutation = { addUserInterestBook: { message: string | null; status: string | null } | null };

export const AddUserInterestBookDocument = `mutation AddUserInterestBook($bookId: String!) {
  addUserInterestBook(bookId: $bookId) { message status }
}`;
export const useAddUserInterestBookMutation = mutationHook<AddUserInterestBookMutation, { bookId: string }>(AddUserInterestBookDocument);

type RemoveUserInterestBookMutation = {
  removeUserInterestBook: { message: string | null; status: RemoveUserInterestBookResponseStatus } | null;
};
export type RemoveUserInterestBookMutationVariables = {
  bookIds: string[];
  categoryIncludes: number[];
  option: RemoveUserInterestBookOption;
};

export const RemoveUserInterestBookDocument = `mutation RemoveUserInterestBook(
  $bookIds: [String!]!, $option: RemoveUserInterestBookOption!, $categoryIncludes: [Int!]!
) {
  removeUserInterestBook(bookIds: $bookIds, option: $option, categoryIncludes: $categoryIncludes) { message status }
}`;
export const useRemoveUserInterestBookMutation = mutationHook<RemoveUserInterestBookMutation, RemoveUserInterestBookMutationVariables>(
  RemoveUserInterestBookDocument,
);

type ModifyNewBookNotificationUseMutation = { modifyNewBookNotificationUse: { message: string | null } | null };

export const ModifyNewBookNotificationUseDocument = `mutation ModifyNewBookNotificationUse($bookId: String!, $isInUse: Boolean!) {
  modifyNewBookNotificationUse(bookId: $bookId, isInUse: $isInUse) { message }
}`;
export const useModifyNewBookNotificationUseMutation = mutationHook<
  ModifyNewBookNotificationUseMutation,
  { bookId: string; isInUse: boolean }
>(ModifyNewBookNotificationUseDocument);
