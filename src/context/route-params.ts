/*
 * Declares the parameters that each route takes, grouped by the part of the app that the route
 * belongs to. The groups are joined in RouteParams, which the navigation functions and
 * useRouteParams look up by route name. A type that includes undefined makes the parameters
 * optional for callers, and any other type makes them required. These are compile-time types only,
 * so nothing here checks the values that arrive at run time.
 */
import type { ContentsHomeSectionType } from '#/analytics/names';
import type { KeywordInfo } from '#/api/books';
import type { ProductsSortType } from '#/api/product-list-params';
import type { Pagination, PricePolicy } from '#/api/products';
import type { SectionGroup } from '#/api/store-home-views';
import type { CommentsStackRouteName, ContentsHomeStackRouteName, SettingsRouteName, TabBarRouteName } from '#/base/route-names';
import type { ContentsNotice } from '#/models/book/contents-home-data';
import type { Coupon } from '#/models/book/coupons';
import type { MagicBook } from '#/models/book/magic-book';
import type { PurchaseRequestData } from '#/models/book/purchase-request';
import type { LibraryTabType } from '#/models/library/library-tabs';
import type { SearchChoice } from '#/store/slices';

/** A screen to open in a nested stack, with its parameters. */
type ScreenOf<Names extends PropertyKey> = {
  /**
   * Builds one object type per route, and the index at the end turns them into a union, so a
   * screen can only be paired with its own parameters. A route typed like NotificationCenter gets
   * optional params, while one typed like ContentsHome must bring them. Names without an entry in
   * RouteParams drop out.
   */
  [Name in Names & keyof RouteParams]: undefined extends RouteParams[Name]
    ? { screen: Name; params?: RouteParams[Name] }
    : { screen: Name; params: RouteParams[Name] };
}[Names & keyof RouteParams];

interface WebPageParams {
  url: string;
  headerTitle?: string;
}

interface SectionListParams {
  layout: string;
  resourceUrl: string;
  title: string;
}

/**
 * The lists take loaded books and their pagination, not just an id, so the opening screen must
 * already have them.
 */
interface ProductListParams {
  book: MagicBook;
  productItems: MagicBook[];
  pagination: Pagination;
  sortType: ProductsSortType;
}

/**
 * Only the id is required, so a book can be opened without saying where the user came from.
 */
interface BookParams {
  id: string;
  /** `from` is the previous screen, `target` is what the user pressed there. */
  from?: string;
  target?: string;
  /** Key of the stack around the page, set by that stack. */
  activeKey?: string;
}

interface EditListParams {
  categoryIncludes: readonly number[];
  initialScrollIndex: number;
}

/**
 * Routes marked undefined take no parameters, and navigate and push then accept a call without
 * that argument.
 */
interface RootParams {
  Root: { initialRouteName: keyof typeof TabBarRouteName; initialLibraryTabIndex?: number };
  ContentsHomeStack: ScreenOf<keyof typeof ContentsHomeStackRouteName>;
  CommentsStack: ScreenOf<keyof typeof CommentsStackRouteName>;
  NotFound: undefined;
  CustomerCenter: undefined;
  WebView: WebPageParams;
  /**
   * Both fields are optional here, so the compiler accepts neither being given. The caller has to
   * make sure that one of them leads to the event.
   */
  CartWebView: WebPageParams;
  /** Needs the event's `id`, or a `url` that leads to the event. */
  EventWebView: Partial<WebPageParams> & { id?: string; tab?: string };
  SecedeWebView: undefined;
  ReviewWebView: WebPageParams;
  Preview: { bookId: string; isAdultsOnly?: boolean };
  /** `stackKey` is the key of the stack that the order came from. */
  PurchaseWebView: PurchaseRequestData & { stackKey?: string };
  CategoryList: { genre: string };
  CategoryDetail: { categoryId: number; categoryTitle: string; genre: string; subCategoryTitle: string };
  KeywordFinder: WebPageParams;
  InterestContentsSheet: undefined;
  ContentsSearchSheet: { items: readonly SearchChoice[]; selectedItem: SearchChoice };
  QuvoOnly: { genre: string };
}

interface TabParams {
  /** Any text after a "?" in `tab` only makes a request differ from the last one. */
  Library: { initialTabIndex?: number; tab?: string; isUserAction?: boolean; randomKey?: number } | undefined;
  ContentsSearch: undefined;
  /**
   * Code that opens this tab by a plain genre name passes no parameters at all, so a reader must
   * expect undefined as well as an object without a genre.
   */
  GenreHome: { genre?: string; tab?: string; subTab?: string } | undefined;
  NotificationCenter: { tab?: string } | undefined;
  ZeDare: undefined;
}

interface ContentsHomeParams {
  ContentsHome: BookParams;
  ContentsHomeDetail: { book: MagicBook; contentsNotice: ContentsNotice; keywordInfo?: KeywordInfo; pricePolicy?: PricePolicy };
  ContentsHomeProductList: ProductListParams;
  ContentsHomeSelectableProductList: ProductListParams;
  ContentsHomeVerticalBookList: {
    /**
     * getScreenName reads section.type to name this screen in analytics, so a section must be
     * passed even when its id and total are unknown.
     */
    section: { id?: string; title: string; total?: number; type: ContentsHomeSectionType };
    isAdultsOnly?: boolean;
  };
  ContentsHomeAuthorBookList: { sectionList: readonly { initialBooks: readonly MagicBook[]; title: string }[]; title: string };
  ContentsHomeSetBookList: { bookId: string; totalCount: number; needsAdultsOnlyBadge: boolean; setBooks: MagicBook[]; nextPage?: string };
  CouponSheet: { bookId: string; coupons: readonly Coupon[]; delegateId: string };
  ContentsHomeShareSheet: {
    bookId: string;
    categoryId: string;
    delegateId: string;
    displayTitle: string;
    genre: string;
    parentCategoryName: string;
  };
}

interface StoreHomeListParams {
  GenreHomeVerticalBookList: SectionListParams;
  GenreHomeRankingList: SectionListParams;
  GenreHomeVerticalOnePickList: SectionListParams;
  /**
   * Unlike the three lists above, this one takes all its groups and the active one, and has no
   * resourceUrl of its own.
   */
  GenreHomeGroupVerticalSlotList: {
    layout: string;
    contentsTitle: string;
    currentActiveGroup: SectionGroup;
    groups: readonly SectionGroup[];
  };
  ViewHome: { landingPath: string; title: string };
}

/** Ids come from the server, or as text from a link. */
interface CommentsParams {
  /**
   * Strict comparison treats 12 and '12' as different, so ids should be brought to one form before
   * they are compared or used in a key.
   */
  SerialBookComments: { bookId: string | number };
  SerialEpisodeComments: { bookId: string | number };
  CommentReplies: { bookId: string | number; commentId: string | number };
}

interface LibraryParams {
  LibraryFilterSheet: { type: LibraryTabType };
  RecentReadEditList: EditListParams;
  InterestContentsEditList: EditListParams;
}

/**
 * Each name in SettingsRouteName becomes a route without parameters, so a new settings screen
 * needs no entry here unless it takes some.
 */
type SettingsParams = Record<keyof typeof SettingsRouteName, undefined>;

/**
 * A new group of routes has to be listed here, or its names are unknown to navigate. Two groups
 * that give the same name different types cause a compile error.
 */
export interface RouteParams
  extends RootParams, TabParams, ContentsHomeParams, StoreHomeListParams, CommentsParams, LibraryParams, SettingsParams {}
