import { Analytics } from '#/analytics/Analytics';
import { RouteNameEventScreenMap } from '#/analytics/names';
import type { RouteParams } from '#/context/route-params';
import { setSortTypeOfTabs } from '#/store/selectable-product-state';
import { useSlice } from '#/store/useQuerySelector';
import { useOpenSelectableList } from './useOpenSelectableList';

/** The press that leads from a list of episodes to choosing several of them: both tabs open in the list's order. */
export function usePressSelectableList(screenName: string) {
  const { write: setSelectable } = useSlice('SelectableProduct');
  const openSelectableList = useOpenSelectableList();
  return (list: RouteParams['ContentsHomeSelectableProductList']): void => {
    const { delegateId } = list.book;
    Analytics.logEvent(screenName, 'select', RouteNameEventScreenMap.ContentsHomeSelectableProductList, { itemId: delegateId });
    setSelectable(state => setSortTypeOfTabs(state, list.sortType));
    void openSelectableList(list);
  };
}
