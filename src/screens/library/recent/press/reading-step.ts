import type { DownloadedItem } from '#/bridges/host-contract';
import { getFreeFlags } from '#/models/book/convert-book';
import { type MagicBook, PurchaseActionType } from '#/models/book/magic-book';
import { getOwnershipData } from '#/models/book/ownership';
import { getPurchaseOrderType } from '#/models/book/purchase-action';
import type { BookPurchaseRequest } from '#/models/book/purchase-request';
import type { LibraryBook } from '#/models/library/library-book';
import { getLibraryRequest, LibraryBridgeRequest } from '#/models/library/library-request';
import type { LatestOwnership } from '#/models/library/recently-read/items';
import { ReadRecordState } from '#/models/library/recently-read/record-state';

/** The fields that decide what a press on a book does. */
export type ReadableBook = Pick<
  MagicBook,
  | 'bookId'
  | 'downloadedItem'
  | 'freeOrderType'
  | 'isAdultsOnly'
  | 'isExpired'
  | 'isNotForSale'
  | 'isPurchased'
  | 'isStreamingAvailable'
  | 'purchase'
  | 'rental'
>;

/** Result of a press on a book: an explanation why it can't be read, or the next step towards reading it. */
export const ReadingStep = {
  ExplainNotForSale: 'ExplainNotForSale',
  ExplainDeletion: 'ExplainDeletion',
  ExplainLostSelect: 'ExplainLostSelect',
  OfferInPlaceOfSelect: 'OfferInPlaceOfSelect',
  CancelDownload: 'CancelDownload',
  Download: 'Download',
  Open: 'Open',
  Purchase: 'Purchase',
  PurchaseAsAdult: 'PurchaseAsAdult',
  WaitForDownload: 'WaitForDownload',
} as const;
export type ReadingStep = keyof typeof ReadingStep;

const explanations: Partial<Record<ReadRecordState, ReadingStep>> = {
  NOT_FOR_SALE: ReadingStep.ExplainNotForSale,
  HARD_DELETED: ReadingStep.ExplainDeletion,
  UNAVAILABLE_SELECT: ReadingStep.ExplainLostSelect,
  EXPIRED_SELECT: ReadingStep.OfferInPlaceOfSelect,
};

/** Only a purchase requires a verified adult: the owner of a book was verified when buying it. */
export function getReadingStep(state: ReadRecordState, book: ReadableBook, isDownloadShown = false): ReadingStep {
  const explanation = explanations[state];
  if (explanation) return explanation;
  switch (getLibraryRequest(book, isDownloadShown)) {
    case LibraryBridgeRequest.CancelDownload:
      return ReadingStep.CancelDownload;
    case LibraryBridgeRequest.DownloadBook:
      return ReadingStep.Download;
    case LibraryBridgeRequest.TryOpenBook:
      return ReadingStep.Open;
    case LibraryBridgeRequest.TryPurchase:
      return book.isAdultsOnly ? ReadingStep.PurchaseAsAdult : ReadingStep.Purchase;
    default:
      return ReadingStep.WaitForDownload;
  }
}

/** Adds the current ownership and download to the book of a read record. */
export function toReadableBook(book: LibraryBook, latest: LatestOwnership | null, downloadedItem: DownloadedItem | null): ReadableBook {
  const { bookId, isAdultOnly, isOpened, isStreamingAvailable, priceInfo } = book;
  const [purchase, rental] = [priceInfo?.purchase, priceInfo?.rental].map(
    price => price && { fullPrice: price.fullPrice, salePrice: price.sellingPrice },
  );
  return {
    ...getOwnershipData({ isOpened, ownership: latest?.ownership }),
    bookId,
    downloadedItem,
    freeOrderType: getFreeFlags({ purchase, rental }).freeOrderType,
    isAdultsOnly: isAdultOnly,
    isStreamingAvailable,
    purchase: purchase ?? undefined,
    rental: rental ?? undefined,
  };
}

/** Prefers a rental to a purchase: a bought book needs no second payment, so this one was rented. */
export const toPurchaseRequest = (
  { bookId, freeOrderType, purchase, rental }: ReadableBook,
  from: string,
  screenName: string,
): BookPurchaseRequest => ({
  bookIds: [bookId],
  freeOrderType: freeOrderType[PurchaseActionType.PURCHASE_OR_RENT],
  from,
  isPointback: false,
  isSerialBook: true,
  needsOpenBook: true,
  orderItemType: 'book',
  orderType: getPurchaseOrderType(PurchaseActionType.PURCHASE_OR_RENT, Boolean(purchase), Boolean(rental), 'rental'),
  screenName,
});
