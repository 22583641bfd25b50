/*
 * Derives the ownership flags of a book from its ownership record, sale state and the current
 * time, and recalculates them for list rows when the host reports a downloaded book.
 */
import { ExtendedOwnershipType } from '#/api/graphql/enums';
import type { DownloadedItem } from '#/bridges/host-contract';
import type { BookOwnership, MagicBook, OwnershipData } from './magic-book';

type OwnershipFacts = {
  extendedOwnershipType?: ExtendedOwnershipType;
  /** Whether the book is on sale. An unknown state counts as on sale. */
  isOpened?: boolean | null;
  ownership?: BookOwnership | null;
};

const subscriptionTypes = ['flatrate', 'davavezizi'];
const endedSubscriptionTypes: (string | undefined)[] = [
  ExtendedOwnershipType.SelectServiceEnded,
  ExtendedOwnershipType.SelectSubscriptionEnded,
  ExtendedOwnershipType.MySelectDeleted,
];

export function getOwnershipData({ extendedOwnershipType, isOpened, ownership }: OwnershipFacts = {}): OwnershipData {
  const type = ownership?.type ?? '';
  const expirationDate = ownership?.expirationDate || '';
  // An ended subscription counts even without an ownership record. Such a book is then rented but
  // not purchased.
  const isRentedFromDavavezizi = subscriptionTypes.includes(type) || endedSubscriptionTypes.includes(extendedOwnershipType);
  const isRented = type === 'rental' || isRentedFromDavavezizi;
  // The comparison is strict, so a rental still runs at its exact expiration date. A purchase
  // never expires, whatever its date, and an unreadable date gives `NaN`, which compares as not
  // expired.
  const isExpired = Boolean(ownership) && isRented && expirationDate !== '' && Date.now() > new Date(expirationDate).getTime();
  return {
    expirationDate,
    isExpired,
    isMarkedAsNewFromServer: new Date(expirationDate).getFullYear() === 2999,
    isNotForSale: !(isOpened ?? true) && (!ownership || isExpired),
    isPurchased: Boolean(ownership),
    isRented,
    isRentedFromDavavezizi,
  };
}

/** Updates the episode or volume rows that belong to the host's record of a book. */
export const buildUpdatedProductItem = (productItems: readonly MagicBook[], record: DownloadedItem): MagicBook[] =>
  productItems.map(item => {
    if (record.id !== item.bookId && record.id !== item.ownership?.bookId) return item;
    const updated = { ...item, downloadedItem: record };
    const { ownership } = record;
    if (!record.isDownloaded || !ownership) return updated;
    // The flags must follow the spread of the row, or its old ones would win. The sale state still
    // comes from the row.
    return { ...updated, ...getOwnershipData({ isOpened: item.isOpened, ownership }), ownership };
  });
