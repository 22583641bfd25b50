import { TimeFormat } from '#/base/date';
import type { OwnershipData } from '#/models/book/magic-book';
import { SelectableProductType } from '#/store/selectable-product-state';

/** Returns how the user owns a book, or that it is withdrawn. */
export function getOwnershipLabel(item: OwnershipData): string | undefined {
  if (item.isNotForSale) return '판매 중지';
  if (!item.isPurchased) return undefined;
  if (item.isRentedFromDavavezizi) return item.isExpired ? undefined : '셀렉트';
  if (item.isExpired) return '대여 만료';
  if (!item.isRented) return '소장';
  return item.isMarkedAsNewFromServer ? '대여중' : TimeFormat.remainTimeText(item.expirationDate, true);
}

const LENT = ['rental', 'flatrate', 'davavezizi'];

/** Whether this ownership covers the type of purchase. A rented or subscribed book can still be bought. */
export const checkOwnership = (productType: SelectableProductType, ownershipType: string): boolean =>
  ownershipType === 'purchase' || (productType === SelectableProductType.RENTAL && LENT.includes(ownershipType));
