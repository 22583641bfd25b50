import type { ContentsHomeSectionType } from '#/analytics/names';
import type { BookBanner, KeywordTag } from '#/api/books';
import type { GoodsQuery } from '#/api/graphql/goods-and-wishes';
import type { ProductsSortType } from '#/api/product-list-params';
import type { Review } from '#/api/reviews';
import type { DownloadedItem } from '#/bridges/host-contract';
import type { ContentsHomeData, ContentsNotice } from '#/models/book/contents-home-data';
import type { MagicBook, MagicContent } from '#/models/book/magic-book';
import type { useDiscountSection } from '#/purchase/useDiscountSection';
import type { useDownloadCoupon } from '#/purchase/useDownloadCoupon';
import type { ActionButtonItem } from '#/purchase/useEBookButtons';

type Params = Record<string, unknown>;

/** A row of related books under the page's own content. */
export interface ContentsHomeSection {
  type: ContentsHomeSectionType;
  title: string;
  initialBooks: MagicBook[];
  /** Id of the collection or series. Other sections have none. */
  id?: string;
  pagination?: { nextPage?: string | null } | null;
  total?: number;
}

interface InterestBookStatus {
  isNotificationOn: boolean;
  isUserInterestBook: boolean;
}

export const LinkedContentsType = { BOOKS: 0, TUXELO: 1 } as const;
export type LinkedContentsType = (typeof LinkedContentsType)[keyof typeof LinkedContentsType];

/** Another edition of the work, or its animation on the linked streaming service. */
export interface LinkedContentsItem {
  id: string;
  type: LinkedContentsType;
  coverUrl: string;
  isAdultsOnly: boolean;
  setBookCount?: number;
  subtitle: string;
  title: string;
}

export type Goods = Pick<NonNullable<GoodsQuery['ipGoodsSection']>, 'products' | 'seller' | 'title'>;

export interface ContentsIntro {
  title: string;
  content?: string;
  trailerImage?: string;
}

type NoticeKind = 'event' | 'notice';

export interface NoticeContext {
  contentsNotice: ContentsNotice;
  hasEvents: boolean;
  hasNotices: boolean;
  isDavavezizi: boolean;
  isNeedFoldEvent: boolean;
  isNeedFoldNotice: boolean;
  isOpenedEvent: boolean;
  isOpenedNotice: boolean;
  isTts: boolean;
  onPressEvent(title: string, landingUrl: BookBanner['link']): () => void;
  onPressNotice(isOpened: boolean): () => void;
  onPressToggle(kind: NoticeKind): (isOpened: boolean) => void;
}

export interface ProductListContext {
  isShowLastReadType: boolean;
  /** The few episodes listed on the page itself. */
  productItems: MagicBook[];
  onChangeSortType(sortType: ProductsSortType): void;
  onPressMoreProducts(): void;
  onPressSelectableProductList(): void;
}

interface PressedProduct {
  productItem?: MagicBook;
  isClickDownloadButton?: boolean;
}

/** Everything that a layout of the book page renders and calls. The controller creates it. */
export interface BookPageProps {
  activeKey?: string;
  screenName: string;
  bookData: ContentsHomeData;

  /** False until the first load of the episodes has ended, then true for good. */
  isPageReady: boolean;
  /** After a failure, an empty list shows a button to load it again. */
  hasProductsFailed?: boolean;
  hasSetBooksFailed?: boolean;
  areSetBooksLoading?: boolean;
  /** Whether the episodes or volumes have loaded or failed, so that sections below them render without being moved. */
  isListSettled: boolean;
  lastReadContents?: MagicContent;
  productListContext: ProductListContext;
  setBooks: MagicBook[];
  sortType: ProductsSortType;
  totalCountUnitText: string;
  handleClickBook(press: PressedProduct): void;
  onPressMoreSetBook(): void;
  onPressReadSerial(): void;
  /** Reloads the episodes and volumes. */
  onPressRefreshList(): void;
  onPressSetBook(book: MagicBook): void;
  updateProductItem(record: DownloadedItem): void;

  buttons: ActionButtonItem[];
  /** Whether the buttons wait for a reload, since the price or ownership may have changed. */
  areButtonsLoading?: boolean;
  discountSectionContext: ReturnType<typeof useDiscountSection>;
  downloadCouponContext: ReturnType<typeof useDownloadCoupon>;
  isInCart: boolean;
  isInWish: boolean;
  isLoadingCart: boolean;
  isLoadingWish: boolean;
  onPressCart(): void;
  onPressWish(): void;

  interestBookStatus: InterestBookStatus;
  interestCount: number;
  isLoadingInterestStatus: boolean;
  /**
   * `onPressInterestContents` and `onPressNotification` take the wanted state, resolve to whether it is reached, and
   * reject if that fails.
   */
  onPressInterestContents(isFollowing: boolean): Promise<boolean>;
  onPressNotification(isOn: boolean): Promise<boolean>;

  contentsIntro: ContentsIntro;
  noticeContext: NoticeContext;
  onPressIntro(button: 'intro' | 'info_more'): void;

  goods: Goods | null;
  horizontalBookSectionContext: {
    horizontalSectionList: ContentsHomeSection[];
    onPressHorizontalSection(section: ContentsHomeSection): void;
  };
  linkedContentsList: LinkedContentsItem[];
  reviews: Review[];
  areReviewsLoading: boolean;
  /** Resolves to whether the user then likes the review. */
  handleReviewLike(reviewId: Review['reviewId'], isLike: boolean): Promise<boolean>;
  handlePressReview(target: 'review_section' | 'review_section_header' | 'review_header', reviewId?: Review['reviewId']): void;
  onPressBook(book: MagicBook, index: number, sectionName: string): void;
  onPressGoodsHeader(url: string): void;
  onPressGoodsItem(url: string, params: Params): void;
  onPressLinkedContentsItem(item: LinkedContentsItem): void;
  onPressRelatedSetBook(book: MagicBook): void;

  onPressComment(): void;
  onPressCover(productItem?: MagicBook): void;
  onPressDavavezizi(): void;
  onPressKeywordTag(pressed: { headerTitle: string; keywordTag: KeywordTag }): void;
  onPressPreview(): void;
  onPressQuvoOnly(): void;
  onPressShare(): void;
  onPressWaitForFree(): void;

  logSwipeEvent(target: string, params?: Params): void;
}

export interface PreviewPageProps extends BookPageProps {
  logAnchorTabOpenEvent(tab: string): void;
  logAnchorTabSelectEvent(press: { currentTab: string; index: number; tab: string }): void;
  logPreviewButtonEvent(params: Params): void;
  logPreviewIntroToggleEvent(isOpened: boolean): void;
  /** `initialLocation` is the page that the preview has reached. */
  onPressContinueOnViewer(initialLocation: string): void;
}
