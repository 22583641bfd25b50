import { type FreeOrderType, type OrderType, PurchaseActionType } from './magic-book';

/** Returns the order type under which a user gets a free book, for each purchase action. */
export function getFreeOrderType(isFree: boolean, isFreePurchase: boolean, isFreeRental: boolean): FreeOrderType {
  const anyOrder: OrderType | undefined = isFree ? (isFreeRental ? 'rental' : 'purchase') : undefined;
  return {
    [PurchaseActionType.DEFAULT]: anyOrder,
    [PurchaseActionType.PURCHASE_OR_RENT]: anyOrder,
    [PurchaseActionType.OPEN]: undefined,
    [PurchaseActionType.PURCHASE]: isFreePurchase ? 'purchase' : undefined,
    [PurchaseActionType.RENTAL]: isFreeRental ? 'rental' : undefined,
  };
}

/** Returns the order type of an action. An action without one takes the only type on sale, else the user's last choice. */
export function getPurchaseOrderType(
  action: PurchaseActionType,
  hasPurchasePrice: boolean,
  hasRentalPrice: boolean,
  lastPurchasedType?: OrderType,
): OrderType | undefined {
  if (action === PurchaseActionType.PURCHASE || action === PurchaseActionType.RENTAL) return action;
  if (hasPurchasePrice === hasRentalPrice) return lastPurchasedType;
  return hasPurchasePrice ? 'purchase' : 'rental';
}
