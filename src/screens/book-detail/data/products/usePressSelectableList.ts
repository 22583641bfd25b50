/*
 * Handles the press that opens the selection of episodes: logs it, presets the sort order of the
 * tabs, then leaves the login and the navigation to `useOpenSelectableList`.
 */
import { Analytics } from '#/analytics/Analytics';
import { RouteNameEventScreenMap } from '#/analytics/names';
import type { RouteParams } from '#/context/route-params';
import { useSelectableProduct } from '../../selectable-list/selection/useSelectableProduct';
import { useOpenSelectableList } from './useOpenSelectableList';

/** Opens the selection of episodes, with both tabs in the list's sort order. */
export function usePressSelectableList(screenName: string) {
  const { setInitialSortType } = useSelectableProduct();
  const openSelectableList = useOpenSelectableList();
  return (list: RouteParams['ContentsHomeSelectableProductList']): void => {
    const { delegateId } = list.book;
    Analytics.logEvent(screenName, 'select', RouteNameEventScreenMap.ContentsHomeSelectableProductList, { itemId: delegateId });
    // Set before the login is asked for, so the tabs take this order even if the login is refused
    // and no screen opens.
    setInitialSortType(list.sortType);
    void openSelectableList(list);
  };
}
