import { ProductsSortType } from '#/api/product-list-params';
import type { SliceModels } from './slice-models';

/** The two ways to take an episode: tab titles and names of their states alike. */
export const SelectableProductType = { RENTAL: '대여', PURCHASE: '소장' } as const;

export type SelectableProductType = (typeof SelectableProductType)[keyof typeof SelectableProductType];

export interface SelectableState {
  checkAll: {
    /** Everything is selected but the items flagged in `selectedItems`. */
    isAtLeastOnce: boolean;
    isOn: boolean;
  };
  /** How the selection was made. */
  checkEvent: { isAll: boolean; isDrag: boolean };
  checkout: {
    /** False while the totals are asked for anew: those of before are not offered any more. */
    isLoadedFromServer: boolean;
    selectableTotalCount: number;
    selectableTotalPrice: number;
    totalDiscountPrice: number;
    totalDiscountRate: number;
    totalFullPrice: number;
  };
  /** Whether the episodes are as the store has them now, owned or for sale. `outdated` ones are on their way. */
  rows: 'current' | 'failed' | 'outdated';
  selectedItems: Record<string, { isSelected: boolean; item: SliceModels['book'] }>;
  sortType: ProductsSortType;
}

export type SelectableProductState = Record<SelectableProductType, SelectableState> & {
  selectedType: SelectableProductType;
  /** The screen that it is the selection of. */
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
