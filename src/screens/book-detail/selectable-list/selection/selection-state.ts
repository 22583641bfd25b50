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

/** Whether the row of an episode that can be chosen is ticked. With everything selected the flags stand for what is left out. */
export const isItemSelected = (state: SelectableState, bookId: string): boolean =>
  state.checkAll.isAtLeastOnce !== isFlagged(state.selectedItems, bookId);

/** Whether the tab's order can be made. */
export const hasSelection = ({ checkAll: { isOn }, selectedItems: entries }: SelectableState): boolean =>
  isOn || Object.keys(entries).length > 0;

/** Whether there is an everything to select. */
export const hasTotals = ({ checkout: { isLoadedFromServer, selectableTotalCount } }: SelectableState): boolean =>
  isLoadedFromServer && selectableTotalCount > 0;

/** Whether what is ticked, and what it costs, is what the store would say now. */
export const isUpToDate = (state: SelectableState): boolean =>
  state.rows === 'current' && (!state.checkAll.isAtLeastOnce || state.checkout.isLoadedFromServer);

/** How many episodes are ticked on the tab, and what they cost. */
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
  /** Of the rows. */
  selectedType: SelectableProductType;
  /** All rows of the list, in the order shown. */
  productItems: readonly MagicBook[];
  firstIndex: number;
  lastIndex: number;
  /** Gives the rows back what they had before the drag. */
  isCancel: boolean;
  /** What the drag writes into the flags, as they were meant when it began. */
  nextValueToChangeByDragging: boolean;
  /** Whether everything was selected when the drag began: a drag may itself turn that on and off, and the flags' meaning with it. */
  wasSelectingAll: boolean;
  /** The rows that this drag has changed. */
  changedItemMap: Readonly<Record<string, boolean>>;
  handleChangedItemMap: (bookId: string, isChanged: boolean) => void;
}

/** The tab with these flags. With none left, nothing is selected, or everything is again. */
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
 * Episodes ticked one by one are everything once they are all that the series has, which may cost less. Everything is also
 * what nobody has seen: only a list without further pages can tell, and the store has to count the same.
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
 * The list has asked for its rows anew, all that are ticked among them, and got them or nothing. What was bought meanwhile
 * is neither chosen nor left out any more.
 */
export function endRenewal(type: SelectableProductType, state: SelectableState, items: readonly MagicBook[] | null): SelectableState {
  if (!items) return { ...state, rows: 'failed' };
  const entries = items.flatMap(item => {
    const entry = state.selectedItems[item.bookId];
    return entry && validateSelectableItem(type, item) ? [[item.bookId, { ...entry, item }] as const] : [];
  });
  return { ...settle(state, Object.fromEntries(entries), state.checkEvent), rows: 'current' };
}

/** Selects everything, or nothing. What everything is must be known. */
export function toggleAll(state: SelectableState): SelectableState {
  if (state.checkAll.isOn || !hasTotals(state)) return { ...state, ...NOTHING };
  return { ...state, ...EVERYTHING, checkEvent: { isAll: true, isDrag: false } };
}

/** A step of a drag over the rows. */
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
  // They come anew.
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

/** What is ticked stays so. Everything can be selected only after the first totals, and is then so by the next ones too. */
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

/** Both tabs open in the order of the list that they are opened from. */
export const setSortTypeOfTabs = (state: SelectableProductState, sortType: ProductsSortType) =>
  changeTabs(state, tab => ({ ...tab, sortType }));

export const selectNothing = (state: SelectableProductState) => changeTabs(state, tab => ({ ...tab, ...NOTHING }));

/** For another series or another reader, whose episodes have totals of their own. */
export const forgetTotals = (state: SelectableProductState) =>
  changeTabs(state, tab => ({ ...tab, ...NOTHING, checkout, rows: 'outdated' }));

/** Other screens may have sold what is ticked. It stays so until the store has said what of it is left, and for how much. */
export const expire = (state: SelectableProductState) =>
  changeTabs(state, tab => ({ ...tab, checkout: { ...tab.checkout, isLoadedFromServer: false }, rows: 'outdated' }));
