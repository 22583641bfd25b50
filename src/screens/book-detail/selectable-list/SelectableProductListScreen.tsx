/*
 * Lays out the selection screen: a navigation bar with the title and episode count, and below it
 * the tabs, which receive the route parameters unchanged. The screen reads the shared selection
 * only to learn whether the purchase bar is up. That decides how far toasts are raised.
 */
import { useRouteParams, useScreenName } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import { useQuerySelector } from '#/store/useQuerySelector';
import { SELECTABE_ACTION_BUTTON_HEIGHT } from '#/ui/layout/product-list-sizes';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderStarted } from '#/ui/screen/render-time';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { getTotalCountUnitText } from '../controller/total-count-text';
import { useActionButtonWrapper } from '../purchase-bar/useActionButtonWrapper';
import { SelectableProductTabs } from './SelectableProductTabs';
import { hasSelection } from './selection/selection-state';

export function SelectableProductListScreen() {
  const params = useRouteParams('ContentsHomeSelectableProductList');
  const { book, productItems } = params;
  const screenName = useScreenName();
  useNotifyRenderStarted(screenName);

  const [isBarShown] = useQuerySelector('SelectableProduct', state => hasSelection(state[state.selectedType]));
  const { marginBottom } = useActionButtonWrapper(useWindowInfo().isCompactLayout);
  // Keeps toasts above the purchase bar. The 8 equals the top margin of the bar's row, so the sum
  // has to follow any change to that layout. Without a selection there is no bar to clear and the
  // offset is 0.
  const bottom = isBarShown ? SELECTABE_ACTION_BUTTON_HEIGHT + 8 + marginBottom : 0;

  return (
    <ScreenFrame toastPosition={{ bottom }}>
      <NavigationBar title={`${book.displayTitle} ${getTotalCountUnitText(book, productItems.length)}`} />
      <SelectableProductTabs {...params} screenName={screenName} />
    </ScreenFrame>
  );
}
