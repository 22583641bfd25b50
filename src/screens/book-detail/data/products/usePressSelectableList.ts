import { Analytics } from '#/analytics/Analytics';
import { RouteNameEventScreenMap } from '#/analytics/names';
import type { RouteParams } from '#/context/route-params';
import { useSelectableProduct } from '../../selectable-list/selection/useSelectableProduct';
import { useOpenSelectableList } from './useOpenSelectableList';

/** The press that leads from a list of episodes to choosing several of them: both tabs open in the list's order. */
export function usePressSelectableList(screenName: string) {
  const { setInitialSortType } = useSelectableProduct();
  const openSelectableList = useOpenSelectableList();
  return (list: RouteParams['ContentsHomeSelectableProductList']): void => {
    const { delegateId } = list.book;
    Analytics.logEvent(screenName, 'select', RouteNameEventScreenMap.ContentsHomeSelectableProductList, { itemId: delegateId });
    setInitialSortType(list.sortType);
    void openSelectableList(list);
  };
}
