import type { OrderType } from './magic-book';

interface CommonRequest {
  /** Absent: the checkout page lets the user choose. */
  orderType?: OrderType;
  /** Only for what costs nothing: the order that it is taken under. */
  freeOrderType?: OrderType;
  isPointback: boolean;
  /** Open the reader afterwards. */
  needsOpenBook: boolean;
  /** Where the purchase began, in the host's words. */
  from: string;
  /** The screen that asked, as analytics names it. */
  screenName: string;
}

export interface BookPurchaseRequest extends CommonRequest {
  orderItemType: 'book';
  bookIds: readonly string[];
  /** The book is read as part of a series: it is downloaded once it is bought. */
  isSerialBook: boolean;
}

export interface EpisodePurchaseRequest extends CommonRequest {
  orderItemType: 'episode';
  serialId: string;
  /** None means every episode of the serial. */
  episodeIds: readonly string[];
  excludedEpisodeIds: readonly string[];
  excludeOwnedEpisodes: boolean;
  /** What the checkout page is asked to do, such as "adult_verify". */
  features: readonly string[];
  isDragSelected: boolean;
  isSelectedAll: boolean;
}

export type PurchaseRequestData = BookPurchaseRequest | EpisodePurchaseRequest;
