import type { ContentsLayoutStyle } from '#/api/book-styles';
import type {
  BookFile,
  BookPurchase,
  BookRental,
  BookSet,
  CoverSize,
  CoverUrls,
  ResourceAuthor,
  ResourceOwnership,
  ResourceSerial,
  ResourceWaitForFree,
} from '#/api/resource-book';
import type { DownloadedItem } from '#/bridges/host-contract';

/** Action that a press on a buy, rent or open button requests. */
export const PurchaseActionType = {
  DEFAULT: 'default',
  PURCHASE_OR_RENT: 'purchase_or_rent',
  OPEN: 'open',
  PURCHASE: 'purchase',
  RENTAL: 'rental',
} as const;
export type PurchaseActionType = (typeof PurchaseActionType)[keyof typeof PurchaseActionType];

export type OrderType = 'purchase' | 'rental';
/** Order type under which a user gets a free book, by requested action. */
export type FreeOrderType = Partial<Record<PurchaseActionType, OrderType>>;

export type BookOwnership = ResourceOwnership;

export type OwnershipData = {
  expirationDate: string;
  isExpired: boolean;
  /** Whether the server marks the rental period as not started. */
  isMarkedAsNewFromServer: boolean;
  isNotForSale: boolean;
  isPurchased: boolean;
  isRented: boolean;
  isRentedFromDavavezizi: boolean;
};

export type GroupedCategory = {
  categoryId: number;
  genre: string;
  name: string;
  priorityId: number;
  sub: GroupedCategory[];
};

export type BookIntroduction = Partial<
  Record<
    | 'authorBio'
    | 'description'
    | 'publisherReview'
    | 'relatedSerialInfo'
    | 'romanceGuide'
    | 'sequenceGuide'
    | 'tableOfContents'
    | 'trailerImage'
    | 'trailerVideo',
    string
  >
>;

export type WaitForFree = ResourceWaitForFree & {
  intervalHours: number;
  progress: number;
  remainingTimeText: string;
  rentalVolume: number;
};

export type BookSerial = Pick<
  ResourceSerial,
  | 'headerImage'
  | 'isEntireSeriesPreExclusive'
  | 'isNewEpisodePreExclusive'
  | 'lastOpenedEpisodeDate'
  | 'purchase'
  | 'purchaseAll'
  | 'rental'
  | 'rentalAll'
  | 'serialId'
  | 'title'
  | 'total'
  | 'unit'
> & { waitForFree: WaitForFree | null };

/** View model of a store book, for every shelf, card and detail page. */
export type MagicBook = OwnershipData & {
  analyticParams: { bookId: string; serialId?: string; serialTitle?: string; setTitle?: string; title: string };
  authors: ResourceAuthor[];
  bookId: string;
  category: {
    genre: string;
    grouped: Record<string, GroupedCategory>;
    id: number;
    name: string;
    parent: { id: number; name: string };
  };
  coverUrls: CoverUrls;
  /** Id of the series for a book sold in one, else of the book. Detail pages, comments and follows use it. */
  delegateId: string;
  displayCoverUrl: string;
  displayTitle: string;
  downloadedItem: DownloadedItem | null;
  ecn?: string | null;
  file: BookFile;
  freeBookCount: number;
  freeOrderType: FreeOrderType;
  introduction: BookIntroduction;
  isAdultsOnly: boolean;
  isComplete: boolean;
  isDavavezizi: boolean;
  isDelegateQuvoOnly: boolean;
  isFree: boolean;
  isFreePurchase: boolean;
  isFreeRental: boolean;
  isOnly?: boolean;
  isOpened?: boolean;
  isOriginal?: boolean;
  isPreExclusive: boolean;
  isRecommended: boolean;
  isSetBook: boolean;
  isStreamingAvailable: boolean;
  isTrial: boolean;
  isUseSeries: boolean;
  isWaitFree: boolean;
  isbn?: string | null;
  layout: ContentsLayoutStyle;
  originalCoverSize?: CoverSize;
  ownership?: BookOwnership;
  publicationDate: string;
  publisherName?: string;
  purchase?: BookPurchase;
  rating: { count: number; score: number };
  registrationDate: string;
  rental?: BookRental;
  /** Key of the book's detail page in maps such as `ContentsProductItemsMap`. */
  selectorKey: string;
  serial?: BookSerial;
  set?: BookSet;
  thumbnail?: string | null;
};

/** A detail page's last read episode, reduced to the fields that continuing it needs. */
export type MagicContent = Pick<
  MagicBook,
  | 'bookId'
  | 'displayTitle'
  | 'freeOrderType'
  | 'isAdultsOnly'
  | 'isExpired'
  | 'isFree'
  | 'isFreePurchase'
  | 'isFreeRental'
  | 'isNotForSale'
  | 'isOpened'
  | 'isPurchased'
  | 'isStreamingAvailable'
  | 'isTrial'
  | 'ownership'
  | 'publicationDate'
  | 'purchase'
  | 'registrationDate'
  | 'rental'
> & { downloadedItem?: DownloadedItem | null; isComic: boolean; isWebtoon: boolean };

/** The fields of an episode or volume that a press on it needs. */
export type OpenableItem = Omit<MagicContent, 'isComic' | 'isWebtoon'>;
