/*
 * Gives components the functions that change the selection in the store. Most wrap a function from
 * `selection-state` in `changeTab`, which replaces one tab's state and leaves the rest of the
 * slice alone. The sort order at the start and the final reset work on the whole slice instead.
 */
import { useMemo } from 'react';
import type { ProductsSortType } from '#/api/product-list-params';
import type { MagicBook } from '#/models/book/magic-book';
import type { SelectableProductType, SelectableState } from '#/store/selectable-product-state';
import { useSlice } from '#/store/useQuerySelector';
import {
  changeRange,
  changeSortType,
  type CheckoutTotals,
  endRenewal,
  recogniseEverything,
  type SelectionContext,
  selectNothing,
  setSortTypeOfTabs,
  setTotals,
  toggleAll,
  toggleItem,
} from './selection-state';

/** Changes the selection of the current tab, or of `ownType`: the user may touch a list while still swiping to its tab. */
export function useSelectableProduct(ownType?: SelectableProductType) {
  const { write } = useSlice('SelectableProduct');
  // The functions keep their identity until `ownType` or `write` changes, so effects can depend on
  // them.
  return useMemo(() => {
    const changeTab = (change: (tab: SelectableState, type: SelectableProductType) => SelectableState, type = ownType) =>
      write(state => {
        // The current tab is read inside the write, so a change made just after a tab switch
        // reaches the new tab.
        const tab = type ?? state.selectedType;
        return { ...state, [tab]: change(state[tab], tab) };
      });
    return {
      setInitialSortType: (sortType: ProductsSortType) => write(state => setSortTypeOfTabs(state, sortType)),
      // Totals name their own tab and land there even if the user has moved on before they arrive.
      setInitialCheckout: (totals: CheckoutTotals) => changeTab(tab => setTotals(tab, totals), totals.selectedType),
      updateTab: (selectedType: SelectableProductType) => write(state => ({ ...state, selectedType })),
      updateSortType: (sortType: ProductsSortType) => changeTab(tab => changeSortType(tab, sortType)),
      updateCheckAll: () => changeTab(toggleAll),
      toggleItem: (item: MagicBook) => changeTab(tab => toggleItem(tab, item)),
      recogniseEverything: (series: readonly MagicBook[]) => changeTab((tab, type) => recogniseEverything(type, tab, series)),
      renewRows: () => changeTab(tab => ({ ...tab, rows: 'outdated' })),
      endRenewal: (items: readonly MagicBook[] | null) => changeTab((tab, type) => endRenewal(type, tab, items)),
      updateSelectionContext: (context: SelectionContext) => changeTab(tab => changeRange(tab, context), context.selectedType),
      resetSelectionContext: () => write(selectNothing),
    };
  }, [ownType, write]);
}
