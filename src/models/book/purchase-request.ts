import type { OrderType } from './magic-book';

interface CommonRequest {
  /** `undefined` lets the user choose the order type on the checkout page. */
  orderType?: OrderType;
  /** Order type under which the user gets a free item. `undefined` for other items. */
  freeOrderType?: OrderType;
  isPointback: boolean;
  needsOpenBook: boolean;
  /** Where the purchase started, as one of the host's labels. */
  from: string;
  /** Analytics name of the screen that requested the purchase. */
  screenName: string;
}

export interface BookPurchaseRequest extends CommonRequest {
  orderItemType: 'book';
  bookIds: readonly string[];
  /** Whether the book is read as part of a series, and so downloaded after the purchase. */
  isSerialBook: boolean;
}

export interface EpisodePurchaseRequest extends CommonRequest {
  orderItemType: 'episode';
  serialId: string;
  /** An empty list means every episode of the serial. */
  episodeIds: readonly string[];
  excludedEpisodeIds: readonly string[];
  excludeOwnedEpisodes: boolean;
  /** Features requested from the checkout page, such as "adult_verify". */
  features: readonly string[];
  isDragSelected: boolean;
  isSelectedAll: boolean;
}

export type PurchaseRequestData = BookPurchaseRequest | EpisodePurchaseRequest;
