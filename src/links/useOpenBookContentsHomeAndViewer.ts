import { useEffect, useRef } from 'react';
import { getBooks } from '#/api/books';
import { AdultVerificationStatus } from '#/api/graphql/enums';
import { RouteName } from '#/base/route-names';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { whenScreensAreThere } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useLazyLoadMe } from '#/models/account/useLazyLoadMe';
import { getOwnershipData } from '#/models/book/ownership';
import { appNavigation, followScreen, followUser } from '#/store/late-answers';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { ModalType } from '#/ui/dialog/contents';
import { useVerifyAdult } from './useVerifyAdult';

/** The host's purchase flow waits until the page has slid in. */
const PAGE_TRANSITION_MS = 500;

interface BookRequest {
  id: string;
  from: string;
}

/** A user who goes back during the transition doesn't want to read the book. */
function isPageInFront(id: string): boolean {
  const page = appNavigation.getRootState()?.routes.at(-1)?.params as RouteParams['ContentsHomeStack'] | undefined;
  return page?.screen === RouteName.ContentsHome && page.params.id === id;
}

/**
 * Opens a book's page, then the book in the e-book viewer. If the user leaves the app for the adult verification, the
 * book opens on return. Nothing opens if the user changes screens while the book's record loads.
 */
export function useOpenBookContentsHomeAndViewer(screenName: string) {
  const pending = useRef<BookRequest & { isSameUser: () => boolean }>(undefined);
  const openBook = useOpenBookContentsHome();
  const verifyAdult = useVerifyAdult(screenName, ModalType.NeedsVerifyAdultForContents);
  const { refetchMe } = useLazyLoadMe();
  const once = useOnceAtATime();

  const load = async ({ id, from }: BookRequest): Promise<void> => {
    const isSameScreen = followScreen();
    const isSameUser = followUser();
    // If this request fails, the book's page shows the error.
    const book = (await getBooks(id).catch(() => undefined))?.data?.book;
    if (!isSameScreen()) return;
    // Another user only gets the book's page, not a purchase.
    const canBeRead = isSameUser() && book && !getOwnershipData({ isOpened: book.open }).isNotForSale;
    if (canBeRead && book.adultsOnly && !(await verifyAdult())) {
      if (isSameScreen()) pending.current = { id, from, isSameUser: followUser() };
      return;
    }
    openBook({ id, from });
    if (!canBeRead) return;
    // The adult verification may have signed a user in, so the purchase follows a new guard.
    const isSameReader = followUser();
    const read = () => isSameReader() && isPageInFront(id) && LibraryBridge.tryPurchase({ bookId: id, from, needsOpenBook: true });
    whenScreensAreThere(() => setTimeout(read, PAGE_TRANSITION_MS));
  };
  const open = (request: BookRequest): Promise<void> => once(request.id, () => load(request));

  const resume = useStableCallback(async () => {
    const request = pending.current;
    if (!request) return;
    pending.current = undefined;
    const isSameScreen = followScreen();
    const { data, isSuccess } = await refetchMe();
    const isVerified = isSuccess && data?.adultVerification?.status === AdultVerificationStatus.Verified;
    if (isVerified && request.isSameUser() && isSameScreen()) await open(request);
  });
  const isBack = useIsAppBecomeActiveState();
  useEffect(() => {
    if (isBack) void resume();
  }, [isBack, resume]);

  return open;
}
