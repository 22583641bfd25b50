/*
 * Derives three things around a read record: its state, where a tap on its cover leads, and the
 * text and colour of its ownership label. `getReadRecordState` combines the flags from
 * `getOwnershipData` with the raw ownership type. Its checks run in order, and opening the viewer
 * is what remains when none of them applies.
 */
import { ExtendedOwnershipType } from '#/api/graphql/enums';
import { getOwnershipData } from '#/models/book/ownership';
import type { LibraryBook } from '#/models/library/library-book';
import { VizeDezoz } from '#/ui/theme/colours';
import type { LatestOwnership } from './items';

/** State of a read record, which decides what a tap on it does. */
export const ReadRecordState = {
  EXPIRED_SELECT: 'EXPIRED_SELECT',
  HARD_DELETED: 'HARD_DELETED',
  NOT_FOR_SALE: 'NOT_FOR_SALE',
  OPEN_VIEWER: 'OPEN_VIEWER',
  UNAVAILABLE_SELECT: 'UNAVAILABLE_SELECT',
} as const;
export type ReadRecordState = keyof typeof ReadRecordState;

/** Target of a tap on a read record's cover. */
export const LandingType = {
  CONTENTS_HOME: 'CONTENTS_HOME',
  EXPIRED_SELECT: 'EXPIRED_SELECT',
  DAVAVEZIZI: 'DAVAVEZIZI',
} as const;
export type LandingType = keyof typeof LandingType;

const { HardDeleted, MySelectDeleted, RentExpired, SelectServiceEnded, SelectSubscriptionEnded } = ExtendedOwnershipType;

export function getReadRecordState(book: Pick<LibraryBook, 'isDavavezizi' | 'isOpened'>, latest?: LatestOwnership | null): ReadRecordState {
  // Handles a missing ownership first, so the code below can read `latest` without null checks.
  if (!latest || latest.type === HardDeleted) return ReadRecordState.HARD_DELETED;

  const { isExpired, isNotForSale, isPurchased, isRented, isRentedFromDavavezizi } = getOwnershipData({
    extendedOwnershipType: latest.type,
    isOpened: book.isOpened,
    ownership: latest.ownership,
  });
  const isHeld = (isRented || isPurchased) && !isExpired;
  // An ended rental of a subscription book doesn't count as being in the subscription, unless
  // `isRentedFromDavavezizi` is set.
  const isInSubscription = isRentedFromDavavezizi || (book.isDavavezizi && latest.type !== RentExpired);
  // Runs before the type checks below, so a book that is not for sale, not held and not in the
  // subscription gets `NOT_FOR_SALE` even if its type says that a subscription ended.
  if (isNotForSale && !isHeld && !isInSubscription) return ReadRecordState.NOT_FOR_SALE;

  if (latest.type === SelectSubscriptionEnded) return ReadRecordState.EXPIRED_SELECT;
  if (latest.type === SelectServiceEnded || latest.type === MySelectDeleted) return ReadRecordState.UNAVAILABLE_SELECT;
  return ReadRecordState.OPEN_VIEWER;
}

export function getRecentRecordLandingType(isRentedFromDavavezizi: boolean, isSubscribingDavavezizi: boolean): LandingType {
  // The subscription status matters only for a book rented from it. Other books lead to the
  // contents home either way.
  if (!isRentedFromDavavezizi) return LandingType.CONTENTS_HOME;
  return isSubscribingDavavezizi ? LandingType.DAVAVEZIZI : LandingType.EXPIRED_SELECT;
}

export function getRecentOwnershipLabel(latest?: Pick<LatestOwnership, 'recentReadDisplayText' | 'type'> | null) {
  const hasEnded = latest?.type === RentExpired || latest?.type === SelectSubscriptionEnded;
  return { label: latest?.recentReadDisplayText ?? '', themeColor: hasEnded ? VizeDezoz.fillRedText : VizeDezoz.fillSecondary };
}
