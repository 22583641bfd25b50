import type { MagicBook } from '#/models/book/magic-book';
import { SelectableProductType } from '#/store/selectable-product-state';
import { checkOwnership } from '../../episodes/ownership';

export const priceOf = (productType: SelectableProductType, item: Pick<MagicBook, 'purchase' | 'rental'>) =>
  productType === SelectableProductType.RENTAL ? item.rental : item.purchase;

/** Whether an episode can be selected on the tab. Free episodes have a price too. */
export function validateSelectableItem(productType: SelectableProductType, item: MagicBook): boolean {
  const isOwned = !item.isExpired && checkOwnership(productType, item.ownership?.type ?? '');
  return !isOwned && !item.isTrial && !item.isNotForSale && typeof priceOf(productType, item)?.salePrice === 'number';
}
