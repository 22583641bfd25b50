/**
 * How server data reaches a screen: an endpoint function in `api/<domain>.ts`, beside its types, returns null if the
 * server has no data. A hook in `models/` or beside its screen loads it by `useQuery` or `useLazyQuery` under a key
 * from this file, and the result stays in the cache. Slices (`slices.ts`) hold the app's own state, and the few server
 * lists that several screens change.
 *
 * The next user must not see the last one's data: either its key contains `userIdx`, or
 * `models/account/forget-user.ts` lists it. A slice with a user's data is reset there too.
 */

/** How long pull-to-refresh shows its indicator, regardless of the refetch. */
export const REFRESHING_TIME_MS = 400;

/** Query keys match by scope and each given parameter, so a shorter `params` matches a group of cache entries. */
function keyOf(scope: string): readonly [{ readonly scope: string }];
function keyOf<Params>(scope: string, params: Params): readonly [{ readonly scope: string; readonly params: Params }];
function keyOf(scope: string, params?: unknown) {
  return [params === undefined ? { scope } : { scope, params }] as const;
}

/** Returns the key that matches all cache entries of a scope. */
export const familyOf = ([{ scope }]: readonly [{ scope: string }]) => [{ scope }];

type Id = string | number;

interface ProductsParams {
  bookId: string;
  checkpoint?: string;
  isChangedByUser?: boolean;
  limit?: number;
  offset?: number;
  order?: string;
  screenName?: string;
}

/** Cache keys of the REST queries and mutations. GraphQL operations and client slices have their own. */
export const QueryKey = {
  AiRecommendation: (resourceUrl?: string) => keyOf('AiRecommendation', { resourceUrl }),
  AsyncSection: (resourceUrl?: string) => keyOf('AsyncSection', { resourceUrl }),
  AuthorBook: (authorId?: Id, adultOption?: string, suffix = '') => keyOf(`authors${suffix}`, { adultOption, authorId }),
  BalanceBasedChargeSubscription: (userIdx?: number) => keyOf('balanceBasedChargeSubscription', { userIdx }),
  BestsellerBooks: <Params extends object>(params: Params) => keyOf('bestsellers', params),
  BookRecord: (bookId?: string) => keyOf('bookRecord', { bookId }),
  Cart: keyOf('cart'),
  CartItemCount: keyOf('cartItemCount'),
  CategoryBooks: <Params extends object>(params: Params) => keyOf('categoryBooks', params),
  CategoryBooksTotalCount: <Params extends object>(params: Params) => keyOf('categoryBooksTotalCount', params),
  CategoryList: (genre?: string, platform?: string) => keyOf('categoryList', { genre, platform }),
  Checkout: (serialId?: Id, orderType?: string, userIdx?: number) => keyOf('checkout', { orderType, serialId, userIdx }),
  CommentCount: (bookId?: string, known?: number) => keyOf('commentCount', { bookId, known }),
  ConnectPlatform: (provider?: string) => keyOf('connectPlatform', { provider }),
  ContentsHomeCollectionBooks: (collectionId?: Id, orderType?: string) => keyOf('contentsHomeCollectionBooks', { collectionId, orderType }),
  ContentsHomeCollectionBooksSection: (collectionId?: Id, orderType?: string) =>
    keyOf('contentsHomeCollectionBooksSection', { collectionId, orderType }),
  ContentsHomeDelegateBook: (bookId?: string) => keyOf('contentsHomeDelegateBook', { bookId }),
  ContentsHomeProducts: (params: ProductsParams) => keyOf('contentsHomeProducts', params),
  ContentsHomeSerialBooks: (bookId?: string, order?: string) => keyOf('contentsHomeSerialBooks', { bookId, order }),
  ContentsSearch: (keyword?: string, adultOption?: string, adultExclude?: unknown, size?: number) =>
    keyOf('contentsSearch', { adultExclude, adultOption, keyword, size }),
  ContentsSearchBanner: keyOf('contentsSearchBanner'),
  DisconnectPlatform: (provider?: string) => keyOf('disconnectPlatform', { provider }),
  EventNotificationSettings: (userIdx?: number) => keyOf('EventNotificationSettings', { userIdx }),
  EventsSchedule: keyOf('eventsSchedule'),
  FeatureFlag: (flagKey: string) => keyOf('featureFlag', { flagKey }),
  FeatureFlagList: (flagKeys: readonly string[]) => keyOf('featureFlagList', { flagKeys }),
  FrequentlySearchedBooks: <Params extends object>(params: Params) => keyOf('frequentlySearchedBooks', params),
  GenreHomeErrorBoundary: keyOf('genreHomeErrorBoundary'),
  GenreHomeNavigation: (platform?: string, userIdx?: number) => keyOf('genreHomeNavigation', { platform, userIdx }),
  GenreHomeRankingList: (resourceUrl?: string) => keyOf('genreHomeRankingList', { resourceUrl }),
  GenreHomeSectionItems: (resourceUrl?: string) => keyOf('genreHomeSectionItems', { resourceUrl }),
  GenreHomeSectionItemsFilter: (resourceUrl?: string) => keyOf('genreHomeSectionItemsFilter', { resourceUrl }),
  GenreHomeVerticalBookList: (resourceUrl?: string) => keyOf('genreHomeVerticalBookList', { resourceUrl }),
  GenreHomeVerticalOnePickList: (resourceUrl?: string) => keyOf('genreHomeVerticalOnePickList', { resourceUrl }),
  GenreHomeView: (resourceUrl?: string) => keyOf('genreHomeView', { resourceUrl }),
  GetInCart: (bookId?: string) => keyOf('getInCart', { bookId }),
  GroupSectionItems: (groupId?: string, resourceUrl?: string) => keyOf('groupSectionItems', { groupId, resourceUrl }),
  HashtagBooks: <Params extends object>(params: Params) => keyOf('hashtagBooks', params),
  LastGenreHomeNavigation: keyOf('lastGenreHomeNavigation'),
  LastReadingRecord: (bookId?: string) => keyOf('readingRecord', { bookId }),
  LinkedContents: (bookId?: string) => keyOf('linkedContents', { bookId }),
  NaverUserInfo: keyOf('naverUserInfo'),
  PerformanceResults: keyOf('performanceResults'),
  PerformanceTrackingStatus: (key?: string) => keyOf('performanceTrackingStatus', { key }),
  PeriodChargeSubscription: (userIdx?: number) => keyOf('periodChargeSubscription', { userIdx }),
  RecommendationBooks: <Params extends object>(params: Params) => keyOf('recommendation', params),
  Reviews: (bookId?: string) => keyOf('reviews', { bookId }),
  SerialBooks: (bookId?: string, order?: string) => keyOf('serialBooks', { bookId, order }),
  SetBookList: (bookId?: string) => keyOf('setBookList', { bookId }),
  SetBooks: (bookId?: string) => keyOf('setBooks', { bookId }),
  SubscribeNotification: keyOf('subscribeNotification'),
  UnsubscribeNotification: keyOf('unsubscribeNotification'),
  UpdateUserAgreement: keyOf('updateUserAgreement'),
  UserAgreement: (userIdx?: number) => keyOf('userAgreement', { userIdx }),
  VerticalScrollWithOptionedTab: (resourceUrl?: string) => keyOf('VerticalScrollWithOptionedTab', { resourceUrl }),
  Wallet: (userIdx?: number) => keyOf('wallet', { userIdx }),
} as const;

/** Cache keys under which error boundaries list their failed queries. */
export const ErrorBoundaryQueryCacheScope = { GenreHome: QueryKey.GenreHomeErrorBoundary } as const;
