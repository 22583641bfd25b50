/*
 * Works out under which order type a press on a button gets a book, for free books and for paid
 * ones.
 */
import { type FreeOrderType, type OrderType, PurchaseActionType } from './magic-book';

export function getFreeOrderType(isFree: boolean, isFreePurchase: boolean, isFreeRental: boolean): FreeOrderType {
  // Rental wins if both are free. A free book with neither flag set counts as a purchase.
  const anyOrder: OrderType | undefined = isFree ? (isFreeRental ? 'rental' : 'purchase') : undefined;
  return {
    [PurchaseActionType.DEFAULT]: anyOrder,
    [PurchaseActionType.PURCHASE_OR_RENT]: anyOrder,
    [PurchaseActionType.OPEN]: undefined,
    [PurchaseActionType.PURCHASE]: isFreePurchase ? 'purchase' : undefined,
    [PurchaseActionType.RENTAL]: isFreeRental ? 'rental' : undefined,
  };
}

/** Returns the order type that the action names, else the only one on sale, else the user's last choice. */
export function getPurchaseOrderType(
  action: PurchaseActionType,
  hasPurchasePrice: boolean,
  hasRentalPrice: boolean,
  lastPurchasedType?: OrderType,
): OrderType | undefined {
  if (action === PurchaseActionType.PURCHASE || action === PurchaseActionType.RENTAL) return action;
  // Equal flags mean that both prices exist or neither does, so prices can't decide. Without a
  // last choice, the result is `undefined`.
  if (hasPurchasePrice === hasRentalPrice) return lastPurchasedType;
  return hasPurchasePrice ? 'purchase' : 'rental';
}
