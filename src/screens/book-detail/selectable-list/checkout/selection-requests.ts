import type { CartSelection } from '#/api/cart';
import { OpenFrom } from '#/bridges/LibraryBridge';
import type { OrderType } from '#/models/book/magic-book';
import type { EpisodePurchaseRequest } from '#/models/book/purchase-request';
import { type SelectableProductState, SelectableProductType, type SelectableState } from '#/store/selectable-product-state';
import { getSelectedInfo } from '../selection/selection-state';

export const orderTypeOf = (type: SelectableProductType): OrderType => (type === SelectableProductType.RENTAL ? 'rental' : 'purchase');

/** The episodes chosen, or with everything selected those left out. */
function namedEpisodes({ checkAll, selectedItems }: SelectableState) {
  const ids = Object.keys(selectedItems).filter(id => selectedItems[id]!.isSelected);
  return checkAll.isAtLeastOnce ? { chosen: [], leftOut: ids } : { chosen: ids, leftOut: [] };
}

/** The order of what is ticked on the tab in front; none when that is nothing, for an order without episodes is one of them all. */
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

/** The same episodes for the cart and the wish list. */
export function getCartSelection(state: SelectableProductState, serialId: string): CartSelection {
  const tab = state[state.selectedType];
  const { chosen, leftOut } = namedEpisodes(tab);
  return {
    bookIds: chosen,
    excludedBookIds: leftOut,
    seriesIds: tab.checkAll.isAtLeastOnce ? [serialId] : [],
    type: orderTypeOf(state.selectedType),
  };
}
