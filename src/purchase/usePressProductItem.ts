import { LibraryBridge } from '#/bridges/LibraryBridge';
import { getLibraryRequest, isCancelAvailable, LibraryBridgeRequest } from '#/models/library/library-request';
import { type OpenableItem, type OrderType, PurchaseActionType } from '#/models/book/magic-book';
import { getPurchaseOrderType } from '#/models/book/purchase-action';
import { useSlice } from '#/store/useQuerySelector';
import { isSignedIn } from '#/models/account/sign-in';
import { noteAnonymousRental } from './anonymous-rentals';
import { usePurchaseRequest } from './usePurchaseRequest';

const toOrderType = (type?: string): OrderType | undefined => (type === 'purchase' || type === 'rental' ? type : undefined);

/** A book owned in another edition is known to the library under that edition's id. */
export const getRequestBookId = (item?: Pick<OpenableItem, 'bookId' | 'ownership'>): string | undefined =>
  item?.ownership?.bookId || item?.bookId;

export const isOwnedNow = ({ isExpired, ownership }: Pick<OpenableItem, 'isExpired' | 'ownership'>): boolean =>
  !isExpired && Boolean(ownership);

interface Page {
  from: string;
  screenName: string;
  selectorKey: string;
  delegateId: string;
}

interface Press {
  productItem?: OpenableItem;
  requestActionType: PurchaseActionType;
  /** The press means to read, and to pay first where that is needed. */
  isPaymentToOpen: boolean;
  isClickDownloadButton?: boolean;
  /** The id that the library knows the book by. */
  requestBookId?: string;
}

/** Turns a press on an episode or a volume into the one thing that it asks of the library or the store. */
export function usePressProductItem({ from, screenName, selectorKey, delegateId }: Page) {
  const requestPurchase = usePurchaseRequest();
  const lastPurchasedTypes = useSlice('LastPurchasedTypeMap');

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

  const take = async (item: OpenableItem, bookId: string, action: PurchaseActionType, needsOrder: boolean, opensAfter: boolean) => {
    const isAnonymous = !(await isSignedIn());
    // What is free needs neither an order nor an account.
    const isFreeForAll = isAnonymous && Boolean(item.freeOrderType[action]);
    if (needsOrder && !isFreeForAll) return purchase(item, action, opensAfter);
    if (isCancelAvailable(item.downloadedItem?.downloadTask?.state)) return;
    if (isAnonymous) await noteAnonymousRental(delegateId);
    LibraryBridge.downloadBook(bookId, (item.isFree && !item.ownership) || isFreeForAll, opensAfter, from);
  };

  return ({ productItem, requestActionType, isPaymentToOpen, isClickDownloadButton = false, requestBookId }: Press): void => {
    if (!productItem || !requestBookId) return;
    const opensAfter = (isPaymentToOpen && !isClickDownloadButton) || Boolean(productItem.freeOrderType[requestActionType]);
    const request = getLibraryRequest(productItem, isClickDownloadButton);
    if (request === LibraryBridgeRequest.CancelDownload) LibraryBridge.cancelDownloadBook(requestBookId);
    else if (request === LibraryBridgeRequest.TryOpenBook) LibraryBridge.tryOpenBook(requestBookId, from);
    else if (request) void take(productItem, requestBookId, requestActionType, request === LibraryBridgeRequest.TryPurchase, opensAfter);
  };
}
