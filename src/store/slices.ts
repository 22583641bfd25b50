import { type CommentItem, type CommentReplyItem, CommentSortType, type MyCommentErrorCode } from '#/api/comment-records';
import { type AdultVerificationStatus, type Gender, UserInterestBookOrderFilter } from '#/api/graphql/enums';
import type { PricePolicy } from '#/api/products';
import type { SearchBanner } from '#/api/search';
import type { SectionGroup } from '#/api/store-home-views';
import type { HostSettings } from '#/bridges/host-contract';
import { DEFAULT_LIBRARY_FILTER, type LibraryFilter } from './library-filter-state';
import { initialSelectableState, type SelectableProductState, SelectableProductType } from './selectable-product-state';
import type { SliceModels } from './slice-models';

type Id = string | number;

export interface AccountState {
  /** Absent until the account is loaded, null when signed out. */
  user?: { idx: number; id: string } | null;
  adultVerificationStatus?: AdultVerificationStatus | null;
  birthYear?: number | null;
  email?: string | null;
  gender?: Gender | null;
  hasUpdatedUsername?: boolean | null;
  hasVerifiedPassword?: boolean | null;
  isSubscribingDavavezizi: boolean;
  /** E-mail addresses by login provider. */
  socialAccountStatus: Record<string, string>;
}

/** All fields but the sort order are absent until comments are shown. */
export interface CommentState {
  sortType: CommentSortType;
  bookId?: Id;
  /** Whether the list has the comments on all episodes of the series. */
  isSerial?: boolean;
  comments?: CommentItem[];
  offset?: number;
  isLast?: boolean;
  isLoading?: boolean;
  isServiceError?: boolean;
  commentsCount?: number;
  myComment?: CommentItem;
  myCommentErrorCode?: MyCommentErrorCode;
  reportedIds?: Id[];
}

export interface CommentRepliesState {
  bookId?: Id;
  commentId?: Id;
  comment?: CommentItem;
  replies?: CommentReplyItem[];
  offset: number;
  isLast: boolean;
  isLoading: boolean;
  isError?: boolean;
}

export interface SearchChoice {
  id: string;
  title: string;
}

export interface SearchGenreCategoryState {
  /** Ranked books by genre, then by category. */
  bookListMap: Record<string, Record<string, SliceModels['book'][]>>;
  category: SearchChoice;
  categoryListMap: Record<string, SearchChoice[]>;
  /** The category last chosen in each genre. */
  categoryMap: Record<string, SearchChoice>;
  genre: SearchChoice;
  genreList: SearchChoice[];
  isError: boolean;
}

export const initialAccountState: AccountState = {
  birthYear: null,
  gender: null,
  isSubscribingDavavezizi: false,
  socialAccountStatus: {},
};

/** The state that a list of comments is reset to. */
export const initialCommentState: CommentState = {
  comments: undefined,
  isLast: false,
  isLoading: false,
  isServiceError: false,
  offset: 0,
  reportedIds: [],
  sortType: CommentSortType.MostLiked,
};

export const initialCommentRepliesState: CommentRepliesState = {
  isLast: false,
  isLoading: false,
  offset: 0,
  replies: undefined,
};

export const initialContentsSearchGenreCategoryState: SearchGenreCategoryState = {
  bookListMap: {},
  category: { id: '', title: '' },
  categoryListMap: {},
  categoryMap: {},
  genre: { id: '', title: '' },
  genreList: [],
  isError: false,
};

/** The misspelling is intended: developers who know the app search for this name. */
export const intiSettingState: HostSettings = {
  comicQualityOnDownload: 'recommended',
  customFontFileNameOnViewer: null,
  downloadPathOnLibrary: null,
  isAllowCaptureAndRecording: false,
  isAppLockEnabledOnPasscodeLock: false,
  isAppPushEnabledOnApp: false,
  isBiometricUnlockEnabledOnPasscodeLock: false,
  isBookCoverHiddenOnLibrary: false,
  isHidingSoftKeyEnabledOnViewer: false,
  isOnlyViewingDownloadedBooksOnPasscodeLock: false,
  isReadingNoteSyncEnabledOnViewer: true,
  isReadingProgressSyncEnabledOnViewer: true,
  isRecentBookShowingOnLibrary: true,
  themeMode: 'system',
};

/** Client-wide state: each slice is a cache entry under its name. */
export interface Slices {
  Account: AccountState;
  /** Script through which store pages reach the attribution vendor. */
  AirbridgeJavaScript: string;
  Comment: CommentState;
  CommentReplies: CommentRepliesState;
  /** Keyed by a detail page's `selectorKey`, like `ContentsProductItemsMap`, `LastPurchasedTypeMap` and `LastReadContentsMap`. */
  ContentsPricePolicyMap: Record<string, PricePolicy>;
  ContentsProductItemsMap: Record<string, SliceModels['book'][]>;
  ContentsSearchBanner: SearchBanner | null;
  ContentsSearchGenreCategory: SearchGenreCategoryState;
  InterestContents: { orderFilter: UserInterestBookOrderFilter };
  InterestContentsCategoryIncludes: number[];
  InterestContentsLibraryFilter: LibraryFilter;
  /** Keyed by the id of a store-home view. */
  LastActiveKeywordGroupMap: Record<string, SectionGroup | undefined>;
  LastPurchasedTypeMap: Record<string, string | undefined>;
  LastReadContentsMap: Record<string, SliceModels['lastReadContents']>;
  NotificationUnreadCount: number;
  RecentHomeCategoryIncludes: number[];
  RecentHomeLibraryFilter: LibraryFilter;
  RemoveInterestContentsMessage: string;
  RemoveRecentReadsMessage: string;
  SelectableProduct: SelectableProductState;
  Settings: HostSettings;
}

export type SliceName = keyof Slices;

export const initialSlices: Slices = {
  Account: initialAccountState,
  AirbridgeJavaScript: '',
  Comment: { sortType: CommentSortType.MostLiked },
  CommentReplies: initialCommentRepliesState,
  ContentsPricePolicyMap: {},
  ContentsProductItemsMap: {},
  ContentsSearchBanner: null,
  ContentsSearchGenreCategory: initialContentsSearchGenreCategoryState,
  InterestContents: { orderFilter: UserInterestBookOrderFilter.Update },
  InterestContentsCategoryIncludes: [],
  InterestContentsLibraryFilter: DEFAULT_LIBRARY_FILTER,
  LastActiveKeywordGroupMap: {},
  LastPurchasedTypeMap: {},
  LastReadContentsMap: {},
  NotificationUnreadCount: 0,
  RecentHomeCategoryIncludes: [],
  RecentHomeLibraryFilter: DEFAULT_LIBRARY_FILTER,
  RemoveInterestContentsMessage: '',
  RemoveRecentReadsMessage: '',
  SelectableProduct: {
    selectedType: SelectableProductType.RENTAL,
    대여: initialSelectableState,
    소장: initialSelectableState,
  },
  Settings: intiSettingState,
};

export const isSliceKey = ([name]: readonly unknown[]) => typeof name === 'string' && Object.hasOwn(initialSlices, name);
