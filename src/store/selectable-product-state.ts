import { ProductsSortType } from '#/api/product-list-params';
import type { SliceModels } from './slice-models';

/** Ways to get an episode. The values are both tab titles and names of the tabs' states. */
export const SelectableProductType = { RENTAL: '대여', PURCHASE: '소장' } as const;

export type SelectableProductType = (typeof SelectableProductType)[keyof typeof SelectableProductType];

export interface SelectableState {
  checkAll: {
    /** Whether everything is selected except the items flagged in `selectedItems`. */
    isAtLeastOnce: boolean;
    isOn: boolean;
  };
  /** How the selection was made. */
  checkEvent: { isAll: boolean; isDrag: boolean };
  checkout: {
    /** Whether the totals are up to date. While new ones load, the old ones are not offered. */
    isLoadedFromServer: boolean;
    selectableTotalCount: number;
    selectableTotalPrice: number;
    totalDiscountPrice: number;
    totalDiscountRate: number;
    totalFullPrice: number;
  };
  /** Whether the episodes have the store's current ownership and sale data. `outdated` episodes are being reloaded. */
  rows: 'current' | 'failed' | 'outdated';
  selectedItems: Record<string, { isSelected: boolean; item: SliceModels['book'] }>;
  sortType: ProductsSortType;
}

export type SelectableProductState = Record<SelectableProductType, SelectableState> & {
  selectedType: SelectableProductType;
  /** The screen that the selection belongs to. */
  owner?: string;
};

export const initialSelectableState: SelectableState = {
  checkAll: { isAtLeastOnce: false, isOn: false },
  checkEvent: { isAll: false, isDrag: false },
  checkout: {
    isLoadedFromServer: false,
    selectableTotalCount: 0,
    selectableTotalPrice: 0,
    totalDiscountPrice: 0,
    totalDiscountRate: 0,
    totalFullPrice: 0,
  },
  rows: 'current',
  selectedItems: {},
  sortType: ProductsSortType.FIRST,
};
