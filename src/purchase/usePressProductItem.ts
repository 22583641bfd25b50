/*
 * Decides what a press on an item does and carries it out. `press` asks `getLibraryRequest` for
 * the kind of request: cancelling and opening go straight to `LibraryBridge`, while other kinds go
 * to `take`, which starts a download or places an order. If an order first needs a login, `take`
 * renews the item's ownership and calls `press` again, so the choice is made afresh from what the
 * new user owns.
 */
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { isSignedIn, signIn } from '#/models/account/sign-in';
import { type OpenableItem, type OrderType, PurchaseActionType } from '#/models/book/magic-book';
import { getPurchaseOrderType } from '#/models/book/purchase-action';
import { getLibraryRequest, isCancelAvailable, LibraryBridgeRequest } from '#/models/library/library-request';
import { followScreen, followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { noteAnonymousRental } from './anonymous-rentals';
import { getRequestBookId, isOwnedNow, renewOwnership } from './owned-item';
import { usePurchaseRequest } from './usePurchaseRequest';

/**
 * Narrows a stored string to an order type. Any other value becomes `undefined`, as if no earlier
 * order were known.
 */
const toOrderType = (type?: string): OrderType | undefined => (type === 'purchase' || type === 'rental' ? type : undefined);

interface Page {
  from: string;
  screenName: string;
  /**
   * Key under which the last order type is looked up in `LastPurchasedTypeMap`.
   */
  selectorKey: string;
  /**
   * Key under which a download without an account is noted as a rental.
   */
  delegateId: string;
}

interface Press {
  productItem?: OpenableItem;
  requestActionType: PurchaseActionType;
  /** Whether the press is meant to open the book, after a payment if needed. */
  isPaymentToOpen: boolean;
  isClickDownloadButton?: boolean;
  /** The book's id in the host's library. */
  requestBookId?: string;
}

/** Handles a press on an episode or a volume: opens, downloads or buys it, or cancels its download. */
export function usePressProductItem({ from, screenName, selectorKey, delegateId }: Page) {
  const requestPurchase = usePurchaseRequest();
  const once = useOnceAtATime();
  const lastPurchasedTypes = useSlice('LastPurchasedTypeMap');

  /** Returns the item with the new user's ownership, or `undefined` if the press no longer applies. */
  const signInFor = async (item: OpenableItem): Promise<OpenableItem | undefined> => {
    // Taken before the login, because the user may leave the screen while it is open.
    const isSameScreen = followScreen();
    if (!(await signIn())) return undefined;
    // Taken after the login, which itself changes the user, so that only a later change drops the
    // press.
    const isSameUser = followUser();
    // If the ownership can't be loaded, the press goes on with the item as it was.
    const renewed = await renewOwnership(item).catch(() => item);
    return isSameScreen() && isSameUser() ? renewed : undefined;
  };

  const purchase = (item: OpenableItem, action: PurchaseActionType, needsOpenBook: boolean) =>
    requestPurchase({
      bookIds: [item.bookId],
      freeOrderType: item.freeOrderType[action],
      from,
      isPointback: Boolean(item.rental?.pointback),
      isSerialBook: action === PurchaseActionType.DEFAULT,
      needsOpenBook,
      orderItemType: 'book',
      orderType: getPurchaseOrderType(
        action,
        Boolean(item.purchase),
        Boolean(item.rental),
        toOrderType(lastPurchasedTypes.read()[selectorKey]),
      ),
      screenName,
    });

  const take = async (pressed: Press & { productItem: OpenableItem; requestBookId: string }, needsOrder: boolean) => {
    const { isClickDownloadButton, isPaymentToOpen, productItem: item, requestActionType: action, requestBookId: bookId } = pressed;
    // A press on the download button doesn't by itself ask for the book to open, but a free action
    // does, whichever button was pressed.
    const opensAfter = (isPaymentToOpen && !isClickDownloadButton) || Boolean(item.freeOrderType[action]);
    const isAnonymous = !(await isSignedIn());
    // Free items need neither an order nor an account.
    const isFreeForAll = isAnonymous && Boolean(item.freeOrderType[action]);
    if (needsOrder && !isFreeForAll) {
      if (!isAnonymous) return purchase(item, action, opensAfter);
      const productItem = await once('sign in', () => signInFor(item));
      if (!productItem) return;
      // The id follows the new ownership only if it was the item's own. A different one, such as
      // the first volume's id sent by the e-book bar, is kept.
      const requestBookId = bookId === getRequestBookId(item) ? getRequestBookId(productItem) : bookId;
      // Found ownership also marks the press as meant to open the book, even if it began as an
      // order.
      return press({ ...pressed, isPaymentToOpen: isPaymentToOpen || isOwnedNow(productItem), productItem, requestBookId });
    }
    // A download that can still be cancelled is left as it is, and no second one is requested.
    if (isCancelAvailable(item.downloadedItem?.downloadTask?.state)) return;
    if (isAnonymous) await noteAnonymousRental(delegateId);
    LibraryBridge.downloadBook(bookId, (item.isFree && !item.ownership) || isFreeForAll, opensAfter, from);
  };

  // `take` and `press` call each other. `take` refers to `press` only when it runs, by which time
  // both constants are set.
  const press = (pressed: Press): void => {
    const { isClickDownloadButton, productItem, requestBookId } = pressed;
    if (!productItem || !requestBookId) return;
    // No request means that the press does nothing. Of the kinds passed to `take`, only
    // `TryPurchase` needs an order.
    const request = getLibraryRequest(productItem, isClickDownloadButton);
    if (request === LibraryBridgeRequest.CancelDownload) LibraryBridge.cancelDownloadBook(requestBookId);
    else if (request === LibraryBridgeRequest.TryOpenBook) LibraryBridge.tryOpenBook(requestBookId, from);
    else if (request) void take({ ...pressed, productItem, requestBookId }, request === LibraryBridgeRequest.TryPurchase);
  };
  return press;
}
