/*
 * Loads the prices of a series and shows one list for renting, one for buying, or both as tabs,
 * with the purchase bar below them. The price policy decides which tabs exist, and the last
 * purchase decides which one opens. The tab in front is written to the shared selection state,
 * from which the bar takes its count, prices and order type. Until a policy arrives, only a
 * spinner or a retry view is rendered.
 */
import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { RouteParams } from '#/context/route-params';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { SelectableProductType } from '#/store/selectable-product-state';
import { NAVBAR_HEIGHT, SWIPE_TAB_HEIGHT } from '#/ui/layout/sizes';
import { ListRefresh } from '#/ui/network-error/ListRefresh';
import { Spinner } from '#/ui/primitives/Spinner';
import { useNotifyRenderFinishedCallback } from '#/ui/screen/render-time';
import { SwipeTabView } from '#/ui/tabs/SwipeTabView';
import { ActionButton } from './ActionButton';
import { useActionButton } from './checkout/useActionButton';
import { useSelectableProductCheckout } from './checkout/useSelectableProductCheckout';
import { SelectableProductList } from './list/SelectableProductList';
import { useSelectableProduct } from './selection/useSelectableProduct';
import { useSelectPurchaseTutorial } from './useSelectPurchaseTutorial';
import { useSeriesPrices } from './useSeriesPrices';

const { RENTAL, PURCHASE } = SelectableProductType;

type Props = RouteParams['ContentsHomeSelectableProductList'] & { screenName: string };

/** A tab for each way in which the series is sold. */
export function SelectableProductTabs({ book, screenName, ...list }: Props) {
  const { delegateId, isAdultsOnly, layout, selectorKey } = book;
  const { height } = useWindowInfo();
  const { top } = useSafeAreaInsets();
  const { hasFailed, lastPurchasedType, policy, refetch } = useSeriesPrices(book, screenName);
  const { updateTab } = useSelectableProduct();
  // Runs while `policy` is still undefined; the hook then falls back to an empty policy, which
  // enables neither request for totals.
  useSelectableProductCheckout(delegateId, policy);
  useSelectPurchaseTutorial();
  const { isPurchaseActionButtonVisible, isRentalActionButtonVisible, isActionButtonVisible, ...actions } = useActionButton({
    book,
    screenName,
  });
  const onLayout = useNotifyRenderFinishedCallback({ key: screenName });

  // Renting always comes before buying. The index math below and the tab view's indexes both rely
  // on this order.
  const types = [...(policy?.rental ? [RENTAL] : []), ...(policy?.purchase ? [PURCHASE] : [])];
  // With both tabs, `types` is rental then purchase, so a last purchase of type 'purchase' opens
  // index 1. With a single tab only index 0 exists, whatever was bought last.
  const firstIndex = types.length === 2 && lastPurchasedType === 'purchase' ? 1 : 0;
  // The tab view reports its first tab late. Until then, the selection must not stay on the previous list's tab.
  const [toldType, setToldType] = useState<SelectableProductType>();
  const shownType = toldType ?? types[firstIndex];
  // By the time the prices have loaded, another list may be in front and own the selection.
  const isFocused = useIsFocused();
  // Depends on focus as well as on the tab: when the user comes back from another list, this list
  // claims the selected type again. A layout effect does so before the new frame is painted.
  useLayoutEffect(() => {
    if (isFocused && shownType) updateTab(shownType);
  }, [isFocused, shownType, updateTab]);

  const onTabViewChanged = (index: number, actionType?: string) => {
    // An index without a type is ignored, so neither the log nor the state gets an undefined tab.
    const type = types[index];
    if (!type) return;
    // A change that carries an `actionType` is logged as 'select'; one without it counts as the
    // tab merely being opened.
    Analytics.logEvent(screenName, actionType ? 'select' : 'open', 'tab', { ...(actionType && { actionType }), index, title: type });
    // The state change waits for the next frame, while the log entry above is written at once.
    requestAnimationFrame(() => setToldType(type));
  };

  // This return must follow all the hooks above, since their number may not change once the policy
  // arrives.
  if (!policy) return hasFailed ? <ListRefresh onRefresh={refetch} /> : <Spinner style={{ flex: 1 }} />;
  return (
    <>
      <SwipeTabView
        key={types.join()}
        contentsViewPropsList={types.map((productType, index) => ({
          component: SelectableProductList,
          key: productType,
          tabTitle: productType,
          props: {
            ...list,
            isActionButtonVisible: productType === RENTAL ? isRentalActionButtonVisible : isPurchaseActionButtonVisible,
            isFirstTab: index === firstIndex,
            layout,
            needsAdultsOnlyBadge: !isAdultsOnly,
            productType,
            screenName,
            selectorKey,
            serialId: delegateId,
          },
        }))}
        edgeGestureEnabled={false}
        initialTabIndex={firstIndex}
        tabHeight={SWIPE_TAB_HEIGHT}
        tabHidden={types.length < 2}
        tabViewHeight={height - NAVBAR_HEIGHT - top}
        onLayout={onLayout}
        onTabViewChanged={onTabViewChanged}
      />
      <ActionButton {...actions} isVisible={isActionButtonVisible} isWishButtonVisible={layout !== ContentsLayoutStyle.WebtoonWebnovel} />
    </>
  );
}
