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
  /** Of a collection or a series. */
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

/** Functions that take what is pressed give back the handler of that press. */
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
  /** The few rows that the page shows. */
  productItems: MagicBook[];
  onChangeSortType(sortType: ProductsSortType): void;
  onPressMoreProducts(): void;
  onPressSelectableProductList(): void;
}

interface PressedProduct {
  productItem?: MagicBook;
  isClickDownloadButton?: boolean;
}

/** All that a layout of the book page draws and calls. The controller makes it; layouts load and log nothing themselves. */
export interface BookPageProps {
  activeKey?: string;
  screenName: string;
  bookData: ContentsHomeData;

  /** False until the first load of the episodes has ended, then true for good. */
  isPageReady: boolean;
  /** Their load failed. While the list is empty, a way to load it again stands in its place. */
  hasProductsFailed?: boolean;
  hasSetBooksFailed?: boolean;
  /** The book is a set, and the store has yet to answer with its volumes. */
  areSetBooksLoading?: boolean;
  /** The list that stands first is there, or its failure: what comes under it can be drawn without being moved. */
  isListSettled: boolean;
  lastReadContents?: MagicContent;
  productListContext: ProductListContext;
  setBooks: MagicBook[];
  sortType: ProductsSortType;
  totalCountUnitText: string;
  handleClickBook(press: PressedProduct): void;
  onPressMoreSetBook(): void;
  onPressReadSerial(): void;
  /** Loads again what has failed of the episodes and volumes. */
  onPressRefreshList(): void;
  onPressSetBook(book: MagicBook): void;
  /** Lays the host's record of a book over the page's rows. */
  updateProductItem(record: DownloadedItem): void;

  buttons: ActionButtonItem[];
  /** What the buttons offer may have been sold or changed its price: the answer is on its way. */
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
  /** Both take the wanted state, resolve to whether it is reached, and reject when the change failed. */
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
  /** Resolves to the state that the review then has. */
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

/** What the newer layout has beyond the earlier one: anchor tabs, and the preview in the page. */
export interface PreviewPageProps extends BookPageProps {
  logAnchorTabOpenEvent(tab: string): void;
  logAnchorTabSelectEvent(press: { currentTab: string; index: number; tab: string }): void;
  logPreviewButtonEvent(params: Params): void;
  logPreviewIntroToggleEvent(isOpened: boolean): void;
  /** With the page that the preview has come to. */
  onPressContinueOnViewer(initialLocation: string): void;
}
