import { Analytics } from '#/analytics/Analytics';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { type MagicBook, type OpenableItem, PurchaseActionType } from '#/models/book/magic-book';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { useAdultItem } from './useAdultItem';
import { getRequestBookId, isOwnedNow, usePressProductItem } from './usePressProductItem';

interface Options {
  /** The page's own book. */
  book: MagicBook;
  screenName: string;
  from: string;
  /**
   * For a list above the book's page: adds a `PurchaseHandler` handler that renews the list once something is bought.
   * The page in front renews itself after every purchase.
   */
  registerRefresh?: () => void;
}

interface Press {
  productItem?: OpenableItem;
  isClickDownloadButton?: boolean;
}

/** The press on an item of a list of episodes or volumes. */
export function useProduct({ book, screenName, from, registerRefresh }: Options) {
  const { delegateId, layout, selectorKey } = book;
  const passAdultGate = useAdultItem(screenName);
  const pressProductItem = usePressProductItem({ delegateId, from, screenName, selectorKey });

  return async ({ productItem: pressedItem, isClickDownloadButton = false }: Press): Promise<void> => {
    const productItem = pressedItem && (await passAdultGate(pressedItem));
    if (!productItem) return;

    const isSoldSingly = layout === ContentsLayoutStyle.EBookGenre;
    const requestActionType = isSoldSingly ? PurchaseActionType.PURCHASE_OR_RENT : PurchaseActionType.DEFAULT;
    Analytics.logEvent(screenName, 'select', `product_${isClickDownloadButton ? 'download' : 'open'}`, {
      isExpired: productItem.isExpired,
      isFree: productItem.freeOrderType[requestActionType],
      itemEpisodeId: productItem.bookId,
      itemId: delegateId,
      ownershipType: productItem.ownership?.type,
    });
    if (productItem.isNotForSale) return ModalHandler.showModal(ModalType.NotForSale);
    registerRefresh?.();
    pressProductItem({
      isClickDownloadButton,
      isPaymentToOpen: !isSoldSingly || (isOwnedNow(productItem) && Boolean(productItem.ownership?.type)),
      productItem,
      requestActionType,
      requestBookId: getRequestBookId(productItem),
    });
  };
}
