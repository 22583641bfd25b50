/*
 * Leads a press on a listed item through a series of checks before handing it to
 * `usePressProductItem`. The item is renewed if the caller supplies a way to do so, and then
 * passes the adult check; either step may end the press. What remains is logged, and an item that
 * isn't for sale shows a dialog instead of going on.
 */
import { Analytics } from '#/analytics/Analytics';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { type MagicBook, type OpenableItem, PurchaseActionType } from '#/models/book/magic-book';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { getRequestBookId, isOwnedNow } from './owned-item';
import { useAdultItem } from './useAdultItem';
import { usePressProductItem } from './usePressProductItem';

interface Options {
  book: MagicBook;
  screenName: string;
  from: string;
  /** Returns the item's current state, or `undefined` if the press no longer applies. */
  getRenewed?: (item: OpenableItem) => Promise<OpenableItem | undefined>;
}

interface Press {
  productItem?: OpenableItem;
  isClickDownloadButton?: boolean;
}

/** Handles a press on an item in a list of episodes or volumes. */
export function useProduct({ book, screenName, from, getRenewed }: Options) {
  const { delegateId, layout, selectorKey } = book;
  const passAdultGate = useAdultItem(screenName);
  const pressProductItem = usePressProductItem({ delegateId, from, screenName, selectorKey });

  return async ({ productItem: pressedItem, isClickDownloadButton = false }: Press): Promise<void> => {
    const item = pressedItem && getRenewed ? await getRenewed(pressedItem) : pressedItem;
    const productItem = item && (await passAdultGate(item));
    if (!productItem) return;

    const isSoldSingly = layout === ContentsLayoutStyle.EBookGenre;
    // The default action also makes `usePressProductItem` mark the order as one for a serial book.
    const requestActionType = isSoldSingly ? PurchaseActionType.PURCHASE_OR_RENT : PurchaseActionType.DEFAULT;
    // Logged ahead of the sale check, so a press that ends in the dialog is counted too.
    Analytics.logEvent(screenName, 'select', `product_${isClickDownloadButton ? 'download' : 'open'}`, {
      isExpired: productItem.isExpired,
      isFree: productItem.freeOrderType[requestActionType],
      itemEpisodeId: productItem.bookId,
      itemId: delegateId,
      ownershipType: productItem.ownership?.type,
    });
    if (productItem.isNotForSale) return ModalHandler.showModal(ModalType.NotForSale);
    // An item sold singly is meant to open only if the user owns it now and its ownership has a
    // type. In other layouts the press aims to open the book, after a payment if needed.
    pressProductItem({
      isClickDownloadButton,
      isPaymentToOpen: !isSoldSingly || (isOwnedNow(productItem) && Boolean(productItem.ownership?.type)),
      productItem,
      requestActionType,
      requestBookId: getRequestBookId(productItem),
    });
  };
}
