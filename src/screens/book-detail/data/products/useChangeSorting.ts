/*
 * Changes a page's sort order in one synchronous step that also marks the order as the user's
 * choice and clears the page's rows in the shared slice.
 */
import type { Dispatch, SetStateAction } from 'react';
import type { ProductsSortType } from '#/api/product-list-params';
import { useSlice } from '#/store/useQuerySelector';

export interface Sorting {
  selectorKey: string;
  sortType: ProductsSortType;
  setIsChangedByUser: (isChangedByUser: boolean) => void;
  setSortType: Dispatch<SetStateAction<ProductsSortType>>;
}

/** Empties the list until the episodes arrive in the new order. */
export function useChangeSorting({ selectorKey, sortType, setIsChangedByUser, setSortType }: Sorting) {
  const { write: setProductItems } = useSlice('ContentsProductItemsMap');
  return (next: ProductsSortType): void => {
    // Setting an equal order causes no new load, so rows emptied here would not come back.
    if (next === sortType) return;
    setIsChangedByUser(true);
    // Other pages keep their rows under their own keys.
    setProductItems(map => ({ ...map, [selectorKey]: [] }));
    setSortType(next);
  };
}
