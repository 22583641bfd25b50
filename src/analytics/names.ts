/*
 * Holds the tables that turn routes, book page sections and account pages into the names used in
 * events. The section tables are keyed by the values of `ContentsHomeSectionType`. A new section
 * therefore fails to compile until it has a screen name and an event type, while a missing title
 * goes unnoticed because that table is partial. The one function here narrows a plain string to a
 * route that has an entry.
 */
import type { RootStackName, RouteName } from '#/base/route-names';

/** Names under which screens and the store's book page report events. */

export const RouteNameEventScreenMap = {
  Root: '',
  NotFound: 'not_found',
  CustomerCenter: 'customer_center',
  SecedeWebView: 'secede_webview',
  WebView: 'webview',
  CartWebView: 'cart_webview',
  EventWebView: 'event_page',
  ReviewWebView: 'review',
  Preview: 'preview',
  PurchaseWebView: 'purchase_webview',
  CategoryList: 'category_list',
  CategoryDetail: 'category_detail',
  KeywordFinder: 'keyword_finder',
  InterestContentsSheet: 'interest_sheet',
  ContentsSearchSheet: 'search_sheet',
  QuvoOnly: 'quvo_only',
  ContentsSearch: 'search',
  NotificationCenter: 'notification',
  Library: 'library',
  GenreHome: 'genre_home',
  ZeDare: 'zedare',
  Settings: 'settings',
  PasscodeLockSettings: 'lock_settings',
  NotificationSettings: 'noti_settings',
  QualitySettings: 'quality_settings',
  AccountSettings: 'account_settings',
  EventNotificationSettings: 'event_noti_settings',
  ContentsHomeAuthorBookList: 'author_list',
  ContentsHome: 'contents_page',
  ContentsHomeDetail: 'contents_detail',
  ContentsHomeSelectableProductList: 'selectable_list',
  ContentsHomeProductList: 'product_list',
  ContentsHomeVerticalBookList: 'contents_home_vertical_list',
  ContentsHomeSetBookList: 'set_book_list',
  CouponSheet: 'coupon_sheet',
  ContentsHomeShareSheet: 'share_sheet',
  SerialBookComments: 'all_comments',
  SerialEpisodeComments: 'episode_comments',
  CommentReplies: 'comment_replies',
  GenreHomeVerticalBookList: 'genre_home_vertical_list',
  GenreHomeRankingList: 'ranking_list',
  GenreHomeGroupVerticalSlotList: 'genre_home_vertical_list',
  GenreHomeVerticalOnePickList: 'genre_home_vertical_list',
  ViewHome: 'view_home',
  LibraryFilterSheet: 'lib_filter_sheet',
  RecentReadEditList: 'recent_read_edit',
  InterestContentsEditList: 'interest_edit',
} as const satisfies Record<Exclude<RouteName, keyof typeof RootStackName>, string>;

/**
 * The `satisfies` clause holds the map to exactly the routes outside `RootStackName`: a route that
 * is missing or too many fails to compile. Routes may share a screen name, as the three with
 * 'genre_home_vertical_list' do, so a screen name can't be turned back into its route.
 */
type RouteWithScreenName = keyof typeof RouteNameEventScreenMap;

/**
 * Looks at the map's own keys, not at the values. With `in` instead, inherited names such as
 * 'toString' would pass, and the narrowed type would be wrong.
 */
export const routeNameEventScreenKeyGuard = (name: string): name is RouteWithScreenName => Object.hasOwn(RouteNameEventScreenMap, name);

/** The lower sections of the book page. */
export const ContentsHomeSectionType = {
  Author: 'Author',
  Collection: 'Collection',
  Bestseller: 'BestSeller',
  LinkedContents: 'LinkedContents',
  SimilarPurchased: 'SimilarPurchased',
  Review: 'Review',
  Serial: 'Serial',
  Goods: 'Goods',
} as const;

/**
 * The union of the values, not of the keys. They differ in one place: the key is `Bestseller`, but
 * its value, and so the key in the tables below, is 'BestSeller'.
 */
export type ContentsHomeSectionType = (typeof ContentsHomeSectionType)[keyof typeof ContentsHomeSectionType];

/** Titles of the book page's sections. Collections have names of their own instead. */
export const ContentsHomeSectionTitle: Partial<Record<ContentsHomeSectionType, string>> = {
  Author: '작가의 다른 작품',
  BestSeller: '베스트',
  LinkedContents: '이 작품 다양하게 즐기기',
  SimilarPurchased: '함께 구매한 작품',
  Review: '리뷰',
  Serial: '이 작품의 시리즈',
  Goods: '공식 굿즈',
};

/** Screen name of a section's full list. */
export const ContentsHomeSectionScreenName: Record<ContentsHomeSectionType, string> = {
  Author: 'author_list',
  Collection: 'collection_list',
  BestSeller: 'bestseller_list',
  LinkedContents: 'linked_contents_list',
  SimilarPurchased: 'similar_purchased_list',
  Review: 'review_list',
  Serial: 'serial_list',
  Goods: 'goods',
};

export const CONTENTS_HOME_HORIZONTAL_LIST_LENGTH = 10;

/**
 * Covers more than the lower sections: the preview, the introduction, the product list, the
 * discounts and the set books have event names too, but no entry in `ContentsHomeSectionType`.
 */
export const SectionEventEnum = {
  Preview: 'preview',
  ProductList: 'product_list',
  AllDiscounted: 'all_discounted',
  SetBook: 'set_book',
  RelatedSetBook: 'related_set_book',
  BookIntroduction: 'book_introduction',
  Review: 'review',
  LinkedContents: 'linked_contents',
  Goods: 'goods',
  Serial: 'serial',
  Author: 'author',
  Collection: 'collection',
  SimilarPurchased: 'similar_purchased',
  BestSeller: 'best_seller',
} as const;

/**
 * Bears the same name as the object, so one import serves as both value and type. Being a union of
 * texts, it accepts plain literals, as in the map below.
 */
export type SectionEventEnum = (typeof SectionEventEnum)[keyof typeof SectionEventEnum];

/**
 * The event type can't be derived from the screen name: 'BestSeller' has 'best_seller' here but
 * 'bestseller_list' as its screen.
 */
export const SectionEventTypeMap: Record<ContentsHomeSectionType, SectionEventEnum> = {
  Author: 'author',
  Collection: 'collection',
  BestSeller: 'best_seller',
  LinkedContents: 'linked_contents',
  SimilarPurchased: 'similar_purchased',
  Review: 'review',
  Serial: 'serial',
  Goods: 'goods',
};

/** Screen names of the account pages, by `AccountSettingUrlType`. The e-mail page reports the password page's name. */
export const WebViewScreenName = {
  0: 'initialize_password',
  1: 'modify_password',
  2: 'modify_password',
  3: 'modify_id',
} as const;

/** The store service an item was seen in. */
export const ServiceType = { BOOKS: 'vadozizez', SELECT: 'davavezizi' } as const;

/**
 * 1,800,000 milliseconds, or half an hour.
 */
export const SESSION_TIMEOUT_MS = 30 * 60 * 1000;
