import type { ProductsSortType } from '#/api/product-list-params';
import type { MagicBook } from '#/models/book/magic-book';
import {
  initialSelectableState,
  type SelectableProductState,
  SelectableProductType,
  type SelectableState,
} from '#/store/selectable-product-state';
import { priceOf, validateSelectableItem } from './selectable-item';

type Entries = SelectableState['selectedItems'];

const { checkAll, checkEvent, checkout, selectedItems } = initialSelectableState;
const NOTHING = { checkAll, checkEvent, selectedItems };
const EVERYTHING = { checkAll: { isAtLeastOnce: true, isOn: true }, selectedItems };

const isFlagged = (entries: Entries, bookId: string) => entries[bookId]?.isSelected === true;
const countFlagged = (entries: Entries) => Object.values(entries).filter(({ isSelected }) => isSelected).length;

/** Whether the row of a selectable episode is ticked. If everything is selected, the flags mark the excluded episodes. */
export const isItemSelected = (state: SelectableState, bookId: string): boolean =>
  state.checkAll.isAtLeastOnce !== isFlagged(state.selectedItems, bookId);

export const hasSelection = ({ checkAll: { isOn }, selectedItems: entries }: SelectableState): boolean =>
  isOn || Object.keys(entries).length > 0;

/** Whether everything can be selected: the totals have loaded, and there are episodes to sell. */
export const hasTotals = ({ checkout: { isLoadedFromServer, selectableTotalCount } }: SelectableState): boolean =>
  isLoadedFromServer && selectableTotalCount > 0;

/** Whether the selection and its price match what the store offers now. */
export const isUpToDate = (state: SelectableState): boolean =>
  state.rows === 'current' && (!state.checkAll.isAtLeastOnce || state.checkout.isLoadedFromServer);

export function getSelectedInfo(productType: SelectableProductType, state: SelectableState) {
  const flagged = Object.values(state.selectedItems).filter(({ isSelected }) => isSelected);
  const sum = (price: 'fullPrice' | 'salePrice') =>
    flagged.reduce((total, { item }) => total + (priceOf(productType, item)?.[price] ?? 0), 0);
  const { selectableTotalCount, selectableTotalPrice, totalFullPrice } = state.checkout;
  if (!state.checkAll.isAtLeastOnce) return { count: flagged.length, fullPrice: sum('fullPrice'), salePrice: sum('salePrice') };
  return {
    count: selectableTotalCount - flagged.length,
    fullPrice: totalFullPrice && totalFullPrice - sum('fullPrice'),
    salePrice: selectableTotalPrice - sum('salePrice'),
  };
}

export interface SelectionContext {
  /** The tab that the rows belong to. */
  selectedType: SelectableProductType;
  /** All rows of the list, in the order shown. */
  productItems: readonly MagicBook[];
  firstIndex: number;
  lastIndex: number;
  /** Whether the rows get back their value from before the drag. */
  isCancel: boolean;
  /** Whether the rows get a flag, which means selected or, with `wasSelectingAll`, excluded. */
  nextValueToChangeByDragging: boolean;
  /** Whether everything was selected when the drag began. The drag may change that, and with it the meaning of the flags. */
  wasSelectingAll: boolean;
  changedItemMap: Readonly<Record<string, boolean>>;
  handleChangedItemMap: (bookId: string, isChanged: boolean) => void;
}

/** Stores the episodes' flags, or clears them if nothing is left selected, or nothing excluded. */
function settle(state: SelectableState, entries: Entries, event: SelectableState['checkEvent']): SelectableState {
  const isAll = state.checkAll.isAtLeastOnce;
  const flagged = countFlagged(entries);
  if (isAll ? flagged >= state.checkout.selectableTotalCount : flagged === 0) return { ...state, ...NOTHING };
  if (flagged === 0) return { ...state, ...EVERYTHING, checkEvent: event };
  return { ...state, checkAll: { isAtLeastOnce: isAll, isOn: false }, checkEvent: event, selectedItems: entries };
}

export function toggleItem(state: SelectableState, item: MagicBook): SelectableState {
  const isSelected = !isFlagged(state.selectedItems, item.bookId);
  const entries = { ...state.selectedItems, [item.bookId]: { isSelected, item } };
  return settle(state, entries, countFlagged(entries) ? state.checkEvent : checkEvent);
}

/**
 * Selects everything once all episodes have been ticked one by one, since the whole series may cost less. Unloaded
 * episodes count too, so `series` must be complete and match the store's count.
 */
export function recogniseEverything(
  productType: SelectableProductType,
  state: SelectableState,
  series: readonly MagicBook[],
): SelectableState {
  const { checkAll, checkout, selectedItems } = state;
  const total = checkout.selectableTotalCount;
  if (checkAll.isAtLeastOnce || !hasTotals(state) || countFlagged(selectedItems) !== total) return state;
  const choosable = series.filter(row => validateSelectableItem(productType, row));
  const isEverything = choosable.length === total && choosable.every(({ bookId }) => isFlagged(selectedItems, bookId));
  return isEverything ? { ...state, ...EVERYTHING } : state;
}

/**
 * `items` must contain all ticked rows, or be null if the renewal has failed. Episodes bought meanwhile are neither
 * selected nor excluded any more.
 */
export function endRenewal(type: SelectableProductType, state: SelectableState, items: readonly MagicBook[] | null): SelectableState {
  if (!items) return { ...state, rows: 'failed' };
  const entries = items.flatMap(item => {
    const entry = state.selectedItems[item.bookId];
    return entry && validateSelectableItem(type, item) ? [[item.bookId, { ...entry, item }] as const] : [];
  });
  return { ...settle(state, Object.fromEntries(entries), state.checkEvent), rows: 'current' };
}

/** Everything can only be selected once the totals have loaded. */
export function toggleAll(state: SelectableState): SelectableState {
  if (state.checkAll.isOn || !hasTotals(state)) return { ...state, ...NOTHING };
  return { ...state, ...EVERYTHING, checkEvent: { isAll: true, isDrag: false } };
}

/** Applies one step of a drag over the rows. */
export function changeRange(state: SelectableState, context: SelectionContext): SelectableState {
  const { changedItemMap, firstIndex, handleChangedItemMap, isCancel, lastIndex, productItems, selectedType } = context;
  const isSelected = context.nextValueToChangeByDragging === (context.wasSelectingAll === state.checkAll.isAtLeastOnce);
  const entries = { ...state.selectedItems };
  for (const item of productItems.slice(Math.max(0, firstIndex), Math.max(0, lastIndex + 1))) {
    const { bookId } = item;
    const isChanged = changedItemMap[bookId] === true;
    if (isChanged !== isCancel || !validateSelectableItem(selectedType, item)) continue;
    if (!isCancel && isFlagged(entries, bookId) === isSelected) continue;
    handleChangedItemMap(bookId, !isCancel);
    entries[bookId] = { isSelected, item };
  }
  return settle(state, entries, { isAll: false, isDrag: true });
}

export const changeSortType = (state: SelectableState, sortType: ProductsSortType): SelectableState => ({
  ...state,
  ...NOTHING,
  // The rows count as current, since the list loads them again in the new order.
  rows: 'current',
  sortType,
});

export interface CheckoutTotals {
  isLoadedFromServer: boolean;
  selectedType: SelectableProductType;
  totalCount: number;
  totalDiscountPrice: number;
  totalDiscountRate: number;
  totalFullPrice: number;
  totalSalePrice: number;
}

/** Keeps the selection, unless everything is selected and nothing is left to sell. */
export function setTotals(state: SelectableState, totals: CheckoutTotals): SelectableState {
  return {
    ...state,
    ...(state.checkAll.isAtLeastOnce && totals.totalCount === 0 && NOTHING),
    checkout: {
      isLoadedFromServer: totals.isLoadedFromServer,
      selectableTotalCount: totals.totalCount,
      selectableTotalPrice: totals.totalSalePrice,
      totalDiscountPrice: totals.totalDiscountPrice,
      totalDiscountRate: totals.totalDiscountRate,
      totalFullPrice: totals.totalFullPrice,
    },
  };
}

const changeTabs = (state: SelectableProductState, change: (tab: SelectableState) => SelectableState): SelectableProductState => ({
  ...state,
  대여: change(state.대여),
  소장: change(state.소장),
});

/** Gives both tabs the sort order of the list that they are opened from. */
export const setSortTypeOfTabs = (state: SelectableProductState, sortType: ProductsSortType) =>
  changeTabs(state, tab => ({ ...tab, sortType }));

export const selectNothing = (state: SelectableProductState) => changeTabs(state, tab => ({ ...tab, ...NOTHING }));

/** Clears the selection and totals of both tabs for another series or user. */
export const forgetTotals = (state: SelectableProductState) =>
  changeTabs(state, tab => ({ ...tab, ...NOTHING, checkout, rows: 'outdated' }));

/**
 * Marks both tabs as out of date, since other screens may have sold selected episodes. The selection stays until the
 * store reports which are left, and for how much.
 */
export const expire = (state: SelectableProductState) =>
  changeTabs(state, tab => ({ ...tab, checkout: { ...tab.checkout, isLoadedFromServer: false }, rows: 'outdated' }));
