/*
 * Translates the selection of the current tab into the payloads for an order and for the cart or
 * wish list. Both go through `namedEpisodes`, because the ticked map has two meanings: it lists
 * the chosen episodes, or the exceptions once everything was selected. The functions are pure and
 * take the whole slice, so callers should pass its latest value.
 */
import type { CartSelection } from '#/api/cart';
import { OpenFrom } from '#/bridges/LibraryBridge';
import type { OrderType } from '#/models/book/magic-book';
import type { EpisodePurchaseRequest } from '#/models/book/purchase-request';
import { type SelectableProductState, SelectableProductType, type SelectableState } from '#/store/selectable-product-state';
import { getSelectedInfo } from '../selection/selection-state';

export const orderTypeOf = (type: SelectableProductType): OrderType => (type === SelectableProductType.RENTAL ? 'rental' : 'purchase');

/** Returns the ids of the selected episodes or, if everything is selected, of the excluded ones. */
function namedEpisodes({ checkAll, selectedItems }: SelectableState) {
  // The map can hold entries whose `isSelected` is false, so its keys alone don't tell what is
  // marked.
  const ids = Object.keys(selectedItems).filter(id => selectedItems[id]!.isSelected);
  // With '5' and '7' marked, a normal selection gives chosen ['5', '7']. After "select all" the
  // same marks give leftOut ['5', '7'] and an empty chosen list, meaning everything but those two.
  return checkAll.isAtLeastOnce ? { chosen: [], leftOut: ids } : { chosen: ids, leftOut: [] };
}

/** Returns `undefined` without a selection, since an order without episodes would buy them all. */
export function getOrder(state: SelectableProductState, serialId: string, screenName: string): EpisodePurchaseRequest | undefined {
  const tab = state[state.selectedType];
  const { count, salePrice } = getSelectedInfo(state.selectedType, tab);
  if (count <= 0) return undefined;
  const { chosen, leftOut } = namedEpisodes(tab);
  const orderType = orderTypeOf(state.selectedType);
  return {
    episodeIds: chosen,
    excludedEpisodeIds: leftOut,
    excludeOwnedEpisodes: true,
    features: ['adult_verify'],
    freeOrderType: salePrice === 0 ? orderType : undefined,
    from: OpenFrom.SELECTABLE_PRODUCT_LIST,
    isDragSelected: tab.checkEvent.isDrag,
    isPointback: false,
    isSelectedAll: tab.checkEvent.isAll,
    needsOpenBook: false,
    orderItemType: 'episode',
    orderType,
    screenName,
    serialId,
  };
}

/** Returns the selected episodes for the cart and the wish list. */
export function getCartSelection(state: SelectableProductState, serialId: string): CartSelection {
  // Unlike `getOrder`, this has no check for an empty selection: it then returns three empty
  // lists. The series id is added only in "select all" mode, where the excluded ids qualify it.
  const tab = state[state.selectedType];
  const { chosen, leftOut } = namedEpisodes(tab);
  return {
    bookIds: chosen,
    excludedBookIds: leftOut,
    seriesIds: tab.checkAll.isAtLeastOnce ? [serialId] : [],
    type: orderTypeOf(state.selectedType),
  };
}
