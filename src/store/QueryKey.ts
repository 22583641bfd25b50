/**
 * The road from a server to a screen. The endpoint is a function in `api/<domain>.ts`, beside its types; it answers null
 * where the server has nothing. A hook beside its subject, in `models/` or with its screen, loads it by `useQuery` or
 * `useLazyQuery` under the key that stands here, and what came stays in the cache. A slice (`slices.ts`) holds what the
 * app itself decides, and the few server lists that several screens change.
 */

/** How long a pull-to-refresh shows its indicator, whatever the refetch takes. */
export const REFRESHING_TIME_MS = 400;

/** Keys match by scope and by every parameter named, so a shorter `params` finds a family of entries. */
function keyOf(scope: string): readonly [{ readonly scope: string }];
function keyOf<Params>(scope: string, params: Params): readonly [{ readonly scope: string; readonly params: Params }];
function keyOf(scope: string, params?: unknown) {
  return [params === undefined ? { scope } : { scope, params }] as const;
}

/** Everything that was loaded under such a key, whatever its parameters. */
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

/** Where an error boundary keeps the keys of its failed queries. */
export const ErrorBoundaryQueryCacheScope = { GenreHome: QueryKey.GenreHomeErrorBoundary } as const;
