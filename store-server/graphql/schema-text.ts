/**
 * Declares the queries, mutations and types that the root functions answer by field name. Results
 * for unions and for LatestOwnership need a __typename to pick the concrete type. Enum results
 * must use declared values, while PlainResult takes any status text. Most output fields are
 * nullable, so a failing one becomes null by itself; a null within the non-null ownerships list
 * instead spreads to the whole response data. UserInterestSingleBook has no newReleaseCount, and
 * ReadRecordSingleBook lacks that and episodeTitle, so clients ask for these in series fragments.
 * Int holds 32 bits, too few for millisecond timestamps.
 */
export const SCHEMA_TEXT = /* GraphQL */ `
  type Query {
    me: User
    notificationInfo: NotificationInfo
    notificationTabs: [NotificationTab!]
    notifications(notificationTabId: Int, limit: Int, after: String): NotificationPage
    userInterestBook(categoryIncludes: [Int!]!, orderFilter: UserInterestBookOrderFilter!, pagination: UnFixedPageLimit!): InterestPage
    userInterestBookByBook(bookId: String!): InterestItem
    userInterestBookFilter: CategoryGenreFilter
    recentRead(categoryIncludes: [Int!]!, pagination: UnFixedPageLimit!): RecentReadPage
    recentReadFilter: RecentReadFilter
    recentReadRecordByBookId(bookId: String!): ReadRecord
    ownerships(bookIds: [String!]!): [LatestOwnership!]!
    bestsellers(
      period: BestsellerPeriod!
      categoryIncludes: [Int!]!
      adultOption: AdultOption!
      setBookOption: SetBookOption!
      onlyRentAvailable: Boolean!
      pageLimitInput: PageLimitInput!
    ): Bestsellers
    preExclusives(
      genre: String!
      pageLimitInput: PageLimitInput!
      adultOption: AdultOption!
      order: PreExclusiveOrder
      onlyRentAvailable: Boolean
      seriesCompleted: Boolean
    ): PreExclusives
    ipGoodsSection(bookId: String!): GoodsSection
    wishlist(options: WishlistOptions, pageLimitInput: PageLimitInput!): Wishlist
  }
  type Mutation {
    readNotification(tabId: Int!): ReadNotificationResult
    addUserInterestBook(bookId: String!): PlainResult
    removeUserInterestBook(bookIds: [String!]!, option: RemoveUserInterestBookOption!, categoryIncludes: [Int!]!): RemoveInterestResult
    modifyNewBookNotificationUse(bookId: String!, isInUse: Boolean!): PlainResult
    removeRecentReads(categoryIncludes: [Int!]!, option: RemoveRecentReadsOption!, bookIds: [String!]): RemoveRecentReadsResult
    addRecentlyViewedBooks(bookIds: [String!]!): PlainResult
    addWishlist(bookIds: [String!], seriesIds: [String!], excludedBookIds: [String!], options: AddWishlistOptions): AddWishlistResult
    removeWishlist(bookIds: [String!], seriesIds: [String!], excludedBookIds: [String!]): PlainResult
  }
  input UnFixedPageLimit {
    limit: Int!
    offset: Int!
  }
  input PageLimitInput {
    limit: Int!
    page: Int!
  }
  input WishlistOptions {
    filters: WishlistFilters
    order: String
  }
  input WishlistFilters {
    bookIds: [String!]
    order: String
  }
  input AddWishlistOptions {
    filters: AddWishlistFilters
  }
  input AddWishlistFilters {
    isPurchaseable: Boolean
    isRentable: Boolean
  }

  type User {
    id: String
    idx: Int
    birthYear: Int
    gender: Gender
    email: String
    name: String
    adultVerification: AdultVerification
    modifyRecord: ModifyRecord
    socials: [Social!]
    davavezizi: SubscriptionState
  }
  type AdultVerification {
    message: String
    status: AdultVerificationStatus
  }
  type ModifyRecord {
    changeId: Boolean
    setPassword: Boolean
  }
  type Social {
    email: String
    provider: SocialProvider
  }
  type SubscriptionState {
    hasTicket: Boolean
  }
  type NotificationInfo {
    totalCount: Int
    unreadCount: Int
  }
  type NotificationTab {
    id: Int
    name: String
  }
  type NotificationPage {
    items: [Notification!]
    pagination: CursorPage
  }
  type CursorPage {
    after: String
    hasMore: Boolean
  }
  type Notification {
    id: String
    notificationTabId: Int
    title: String
    message: String
    messageType: String
    campaignId: String
    image: NotificationImage
    landingUrl: String
    createdAt: String
    relativeCreatedAt: String
    readAt: String
  }
  type NotificationImage {
    type: String
    dark: String
    light: String
    originalCoverSize: Size
  }
  type Size {
    height: Int
    width: Int
  }

  type InterestPage {
    items: [InterestItem!]
    totalItemCount: Int
  }
  union InterestItem = UserInterestSeries | UserInterestSingleBook
  type UserInterestSeries {
    type: UserInterestBookType
    bookId: String
    bookShell: BookShell
    isNotificationOn: Boolean
    title: String
    newReleaseCount: Int
    lastEnabledAt: String
    lastRegDate: String
  }
  type UserInterestSingleBook {
    type: UserInterestBookType
    bookId: String
    bookShell: BookShell
    isNotificationOn: Boolean
    title: String
    lastEnabledAt: String
    lastRegDate: String
  }
  type CategoryGenreFilter {
    id: Int
    name: String
    range: CategoryGenreFilterRangeType
    count: Int
    children: [CategoryGenreFilter!]
  }
  type RecentReadFilter {
    id: Int
    name: String
    range: RecentReadFilterRangeType
    count: Int
    children: [RecentReadFilter!]
  }

  type RecentReadPage {
    items: [ReadRecord!]
    totalItemCount: Int
  }
  union ReadRecord = ReadRecordSingleBook | ReadRecordSeries
  type ReadRecordSingleBook {
    type: ReadRecordType
    bookId: String
    readAt: String
    bookShell: BookShell
    elapsedTime: String
    readPageRecord: ReadPage
    title: String
    latestOwnership: LatestOwnership
  }
  type ReadRecordSeries {
    type: ReadRecordType
    bookId: String
    readAt: String
    bookShell: BookShell
    elapsedTime: String
    readPageRecord: ReadPage
    title: String
    latestOwnership: LatestOwnership
    newReleaseCount: Int
    episodeTitle: String
  }
  type ReadPage {
    currentPage: Int
    totalPage: Int
  }
  interface LatestOwnership {
    bookId: String
    recentReadDisplayText: String
    type: ExtendedOwnershipType
  }
  type ValidOwnership implements LatestOwnership {
    bookId: String
    recentReadDisplayText: String
    type: ExtendedOwnershipType
    ownership: Ownership
  }
  type EndedOwnership implements LatestOwnership {
    bookId: String
    recentReadDisplayText: String
    type: ExtendedOwnershipType
  }
  type Ownership {
    bookId: String
    expirationDate: String
    purchaseDate: String
    type: OwnershipType
  }

  type BookShell {
    id: String
    book: Book
    badges: [Badge!]
    bookDetailPageCover: Cover
    recentReadBookCover: Cover
    rentable: Boolean
    ratingAvg: Float
    saleIndex: Int
  }
  type Badge {
    type: BadgeType
    urls: [String!]
    text: String
    backgroundColors: ColorPair
  }
  type ColorPair {
    light: String
    dark: String
  }
  type Cover {
    small: String
    large: String
    xxlarge: String
    originalSize: Size
  }
  type Book {
    id: String
    authors: [Author!]
    title: BookTitle
    webTitle: String
    series: Series
    set: BookSet
    originalCoverSize: Size
    categories: [Category!]
    category: Category
    priceInfo: BookPriceInfo
    file: BookFile
    publicationInfo: Publication
    ratings: [Rating!]
    isAdultOnly: Boolean
    isOpened: Boolean
    isOnly: Boolean
    isOriginal: Boolean
    isPreExclusive: Boolean
    isDavavezizi: Boolean
    isTrial: Boolean
    isSetBook: Boolean
    isbn: String
    episodeNumber: Int
    bookProperties: BookProperties
    introduction: Introduction
    pubDate: String
    regDate: String
    style: BookStyle
  }
  type Author {
    id: String
    name: String
    role: String
  }
  type BookTitle {
    main: String
    sub: String
  }
  type BookSet {
    id: String
    title: String
    totalCount: Int
  }
  type Category {
    id: Int
    name: String
    genre: String
    parentId: Int
    priority: Int
    isSeries: Boolean
  }
  type BookPriceInfo {
    purchase: Price
    rental: RentalInfo
  }
  type Price {
    fullPrice: Int
    sellingPrice: Int
  }
  type RentalInfo {
    fullPrice: Int
    sellingPrice: Int
    period: Duration
    pointback: Pointback
  }
  type Duration {
    type: DurationUnitType
    value: Int
  }
  type Pointback {
    amount: Int
    duration: Duration
  }
  type BookFile {
    format: String
    size: Int
  }
  type Publication {
    name: String
  }
  type Rating {
    rating: Int
    count: Int
  }
  type BookProperties {
    paperBuyRegularPrice: Int
  }
  type Introduction {
    authorBio: String
    description: String
    publisherReview: String
    romanceGuide: String
    relatedSeriesInfo: String
    sequenceGuide: String
    tableOfContents: String
    trailerImage: String
    trailerVideo: String
  }
  type BookStyle {
    layout: String
  }
  type Series {
    id: String
    title: String
    unit: String
    headerImage: HeaderImage
    thumbnail: Cover
    totalEpisodeCount: Int
    totalBookCount: Int
    isCompleted: Boolean
    isEntireSeriesPreExclusive: Boolean
    isNewEpisodePreExclusive: Boolean
    freeEpisodeCountInfo: FreeCount
    waitFreeRecords: [WaitFreeRecord!]
    lastOpenedDate: String
    priceInfo: SeriesPriceInfo
  }
  type HeaderImage {
    object: String
    overlay: String
    background: String
    merged: String
  }
  type FreeCount {
    purchase: Int
    rental: Int
  }
  type WaitFreeRecord {
    id: String
  }
  type SeriesPriceInfo {
    purchase: PriceRange
    purchaseAll: AllPrice
    rental: PriceRange
    rentalAll: AllPrice
  }
  type PriceRange {
    maxPrice: Int
    minPrice: Int
    minPriceNonZero: Int
  }
  type AllPrice {
    fullPrice: Int
    sellingPrice: Int
    days: Int
    discountRate: Int
    maxDiscountRate: Int
    minDiscountRate: Int
  }

  type PageLimitOutput {
    hasMore: Boolean
    input: PageEcho
    offset: Int
  }
  type PageEcho {
    limit: Int
    page: Int
  }
  type PreExclusives {
    title: String
    tabs: [GenreTab!]
    order: PreExclusiveOrder
    orders: [PreExclusiveOrder!]
    totalItemCount: Int
    pagination: PageLimitOutput
    items: [PreExclusiveItem!]
  }
  type GenreTab {
    genre: String
    title: String
    subTabs: [GenreTab!]
  }
  type PreExclusiveItem {
    bookShell: BookShell
  }
  type Bestsellers {
    items: [BestsellerItem!]
    pagination: PageLimitOutput
    totalItemCount: Int
    recommendItem: BestsellerItem
  }
  type BestsellerItem {
    badges: [Badge!]
    book: Book
  }
  type GoodsSection {
    title: String
    seller: Seller
    products: [Goods!]
  }
  type Seller {
    id: String
    link: String
    name: String
    thumbnail: String
  }
  type Goods {
    id: String
    name: String
    subname: String
    thumbnail: String
    link: String
  }
  type Wishlist {
    totalItemCount: Int
    items: [WishItem!]
  }
  type WishItem {
    bookId: String
  }

  type PlainResult {
    message: String
    status: String
  }
  type ReadNotificationResult {
    status: ReadNotificationStatus
    message: String
  }
  type RemoveInterestResult {
    message: String
    status: RemoveUserInterestBookResponseStatus
  }
  type RemoveRecentReadsResult {
    message: String
    status: RemoveRecentReadsStatus
  }
  type AddWishlistResult {
    message: String
    status: AddWishlistStatus
  }

  enum AddWishlistStatus {
    ALREADY_IN_WISHLIST
    ALREADY_PURCHASED
    MAX_SIZE_EXCEEDED
    SUCCESS
  }
  enum AdultOption {
    APP_ALL
    EXCLUDE_ADULT
    NONE
    ONLY_ADULT
  }
  enum AdultVerificationStatus {
    EXPIRED
    NOT_VERIFIED
    VERIFIED
  }
  enum BadgeType {
    DISCOUNT
    FREE_SERIES
    ONLY
    PARTIAL_FREE
    RENT
    SELECT
    UP
    WAIT_FREE
  }
  enum BestsellerPeriod {
    DAILY
    MONTHLY
    STEADY
    WEEKLY
  }
  enum CategoryGenreFilterRangeType {
    CATEGORY
    GENRE
  }
  enum DurationUnitType {
    DAY
    HOUR
    MINUTE
    MONTH
    SECOND
  }
  enum ExtendedOwnershipType {
    HARD_DELETED
    MY_SELECT_DELETED
    RENT_EXPIRED
    SELECT_SERVICE_ENDED
    SELECT_SUBSCRIPTION_ENDED
    VALID
  }
  enum Gender {
    FEMALE
    MALE
  }
  enum OwnershipType {
    FREERENT
    GIFT
    PURCHASE
    DAVAVEZIZI
    RENTAL
    TEST
  }
  enum PreExclusiveOrder {
    POPULARITY
    RATING
    RECOMMENDATION
    REVIEW
  }
  enum ReadNotificationStatus {
    FAIL
    SUCCESS
  }
  enum ReadRecordType {
    SERIES
    SINGLE_BOOK
  }
  enum RecentReadFilterRangeType {
    CATEGORY
    GENRE
  }
  enum RemoveRecentReadsOption {
    ALL
    EXCLUDE
    INCLUDE
  }
  enum RemoveRecentReadsStatus {
    FAIL
    SUCCESS
  }
  enum RemoveUserInterestBookOption {
    ALL
    EXCLUDE
    INCLUDE
  }
  enum RemoveUserInterestBookResponseStatus {
    FAIL
    SUCCESS
  }
  enum SetBookOption {
    EXCLUDE_SET_BOOK
    NONE
    ONLY_SET_BOOK
  }
  enum SocialProvider {
    APPLE
    GOOGLE
    KAKAO
    NAVER
  }
  enum UserInterestBookOrderFilter {
    REG_DATE
    TITLE
    UPDATE
  }
  enum UserInterestBookType {
    SERIES
    SINGLE_BOOK
  }
`;
