/*
 * Subscribes a component to one tab's selection, whichever tab is currently in front.
 */
import type { SelectableProductType, SelectableState } from '#/store/selectable-product-state';
import { useQuerySelector } from '#/store/useQuerySelector';

export const useGetSelectedState = (productType: SelectableProductType): SelectableState =>
  useQuerySelector('SelectableProduct', state => state[productType])[0];
