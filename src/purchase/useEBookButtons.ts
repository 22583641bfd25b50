/*
 * Works out which of the rent, buy and read buttons an e-book's page shows, and what a press on
 * them does. The first product item decides whether the user can already read the book, while the
 * book itself supplies the offers and prices. A press renews the item, passes the adult check and
 * then goes to `usePressProductItem`. Changes in the download are written to the shared
 * `ContentsProductItemsMap` slice under the book's `selectorKey`.
 */
import { type ReactNode, useEffect } from 'react';
import { Analytics } from '#/analytics/Analytics';
import type { DownloadedItem } from '#/bridges/host-contract';
import { LibraryBridge, OpenFrom } from '#/bridges/LibraryBridge';
import { useStableCallback } from '#/hooks/useStableCallback';
import { type MagicBook, PurchaseActionType } from '#/models/book/magic-book';
import { buildUpdatedProductItem } from '#/models/book/ownership';
import { useSlice } from '#/store/useQuerySelector';
import { purchaseLine, remainingLine, rentalLine } from './ebook-prices';
import { getRequestBookId } from './owned-item';
import { useAdultItem } from './useAdultItem';
import { usePressProductItem } from './usePressProductItem';

/** A button of the bar on an e-book's page, to rent, buy or read the book. */
export interface ActionButtonItem {
  buttonType: 'rental' | 'purchase' | 'ownership' | 'refresh';
  /**
   * Relative width: a rental with pointback has 1.5 beside a purchase's 1, so it takes three
   * fifths of the two.
   */
  flex: number;
  isActive: boolean;
  label: ReactNode;
  subLabel: ReactNode;
  onPress: () => void;
}

interface Options {
  book: MagicBook;
  screenName: string;
  /** The volumes, where the book is a set. */
  setBooks: readonly MagicBook[];
  productItems: readonly MagicBook[];
  /** Returns the item's current state, or `undefined` if the press no longer applies. */
  getRenewed: (item: MagicBook) => Promise<MagicBook | undefined>;
}

/**
 * An expired rental fails this test, so the rent and buy buttons come back in place of the read
 * button.
 */
const isUsable = ({ isExpired, isNotForSale, isPurchased, isRented }: MagicBook) =>
  (isRented || isPurchased) && !isExpired && !isNotForSale;

/** Updates the page's items when the state of the download changes. */
function useFollowDownload(selectorKey: string, bookId?: string): void {
  const { write: setProductItems } = useSlice('ContentsProductItemsMap');
  // The effect below depends on `follow`. A callback that changed on each render would make it
  // subscribe again each time.
  const follow = useStableCallback((record: DownloadedItem, isStateChanged: boolean) => {
    if (!isStateChanged) return;
    // A key without items returns the same map, so a late download event can't create an entry for
    // it.
    setProductItems(map => {
      const items = map[selectorKey];
      return items ? { ...map, [selectorKey]: buildUpdatedProductItem(items, record) } : map;
    });
  });

  // What the bridge returns serves as the effect's cleanup, which React runs when the book id
  // changes or the page unmounts.
  useEffect(() => {
    if (!bookId) return;
    return LibraryBridge.addBookDownloadEventListener(bookId, (record, isStateChanged) => follow(record, isStateChanged));
  }, [bookId, follow]);
}

export function useEBookButtons(options: Options): ActionButtonItem[] {
  const { book, getRenewed, productItems, screenName, setBooks } = options;
  const { delegateId, purchase, rental, selectorKey } = book;
  const item = productItems[0];
  // In a set, the first volume's id is used both to follow the download and to handle presses.
  // Without volumes this falls back to the shown item.
  const idInLibrary = (shown?: MagicBook) => getRequestBookId(setBooks[0]) ?? getRequestBookId(shown);
  const passAdultGate = useAdultItem(screenName);
  const pressProductItem = usePressProductItem({ delegateId, from: OpenFrom.CONTENTS_HOME_CTA, screenName, selectorKey });
  useFollowDownload(selectorKey, idInLibrary(item));

  // The hooks are all called above this return, since React needs the same hooks in the same order
  // on each render.
  if (!item || !(purchase || rental)) return [];

  const press = (pressedAction: PurchaseActionType) => async () => {
    const renewed = await getRenewed(item);
    // Either step may give `undefined`, which ends the press before anything is logged or ordered.
    const productItem = renewed && (await passAdultGate(renewed));
    if (!productItem) return;
    // If the user already owns the item, the press opens it.
    const action = isUsable(productItem) ? PurchaseActionType.OPEN : pressedAction;
    Analytics.logEvent(screenName, 'select', 'cta', {
      action,
      isFree: productItem.freeOrderType[action],
      itemId: delegateId,
      ownershipType: productItem.ownership?.type,
    });
    // Renting and buying send false here, yet `usePressProductItem` still asks for the book to
    // open afterwards if the action is free.
    const isPaymentToOpen = action === PurchaseActionType.OPEN;
    // The id is worked out again from the renewed item, because a login during the adult check may
    // have brought an ownership under another id.
    pressProductItem({ isPaymentToOpen, productItem, requestActionType: action, requestBookId: idInLibrary(productItem) });
  };
  const { isRented, isRentedFromDavavezizi } = item;
  const isOwned = isUsable(item);
  const buttons: ActionButtonItem[] = [
    {
      buttonType: 'rental',
      flex: rental?.pointback ? 1.5 : 1,
      isActive: !isOwned && Boolean(rental),
      label: rental?.pointback ? '포인트백 대여' : '대여',
      subLabel: rentalLine(book),
      onPress: press(PurchaseActionType.RENTAL),
    },
    {
      buttonType: 'purchase',
      flex: 1,
      isActive: !isOwned && Boolean(purchase),
      label: '소장',
      subLabel: purchaseLine(book),
      onPress: press(PurchaseActionType.PURCHASE),
    },
    {
      buttonType: 'ownership',
      flex: 1,
      isActive: isOwned,
      label: '바로 보기',
      subLabel: isRented && !isRentedFromDavavezizi ? remainingLine(item, book) : '',
      onPress: press(PurchaseActionType.OPEN),
    },
  ];
  // A usable book leaves just the read button. Otherwise there is one button for each of `rental`
  // and `purchase` that the book has.
  return buttons.filter(({ isActive }) => isActive);
}
