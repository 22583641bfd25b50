/*
 * Decides where a press on a book leads: to the subscription's page of the book, to a dialog about
 * the ended subscription, or to the book's contents home. The ownership and the account's
 * subscription together give the landing type, which then selects the id, the log entry and the
 * destination.
 */
import { Analytics } from '#/analytics/Analytics';
import { ReadRecordType } from '#/api/graphql/enums';
import { useOpenBookDavavezizi } from '#/context/store-home/open-genre-home';
import { getOwnershipData } from '#/models/book/ownership';
import type { RecentRecordWithLibraryBook } from '#/models/library/recently-read/items';
import { getRecentRecordLandingType, LandingType } from '#/models/library/recently-read/record-state';
import { useSlice } from '#/store/useQuerySelector';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { useOfferInPlaceOfSelect } from './useOfferInPlaceOfSelect';

/** Opens the page about a book when its cover or title is pressed. */
export function usePressBook(screenName: string) {
  const account = useSlice('Account');
  const openBook = useOpenBookContentsHome();
  const openBookDavavezizi = useOpenBookDavavezizi();
  const offerInPlaceOfSelect = useOfferInPlaceOfSelect(screenName);

  return ({ book, latestOwnership, type }: RecentRecordWithLibraryBook, index: number): void => {
    const { isRentedFromDavavezizi } = getOwnershipData({
      extendedOwnershipType: latestOwnership?.type,
      isOpened: book.isOpened,
      ownership: latestOwnership?.ownership,
    });
    // Reads the account at the time of the press, so a subscription that began or ended since the
    // last render counts.
    const landingType = getRecentRecordLandingType(isRentedFromDavavezizi, account.read().isSubscribingDavavezizi);
    // Only the contents home takes the delegate id of a series. With book id 12 and delegate id 10
    // it opens 10, while the other two destinations get 12.
    const isSeriesPage = landingType === LandingType.CONTENTS_HOME && type === ReadRecordType.Series;
    const itemId = isSeriesPage ? book.delegateId : book.bookId;
    // Logged before opening, with the same id that the destination receives.
    Analytics.logEvent(screenName, 'select', 'recent_book', { index, itemId, landingType });
    if (landingType === LandingType.DAVAVEZIZI) void openBookDavavezizi(itemId);
    else if (landingType === LandingType.EXPIRED_SELECT) offerInPlaceOfSelect(itemId, 'recent_book_expired_select');
    else openBook({ from: screenName, id: itemId, target: 'recent_book' });
  };
}
