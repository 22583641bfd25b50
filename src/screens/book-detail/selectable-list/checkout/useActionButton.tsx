/*
 * Derives the purchase bar's buttons, labels and visibility from the selection, and supplies the
 * handlers that order it or add it to the cart or wish list. What is displayed comes from the
 * `state` of the current render, while the handlers call `read()` when pressed, so that they act
 * on the latest selection. Ordering goes through `getOrder`, and the cart and wish list through
 * `getCartSelection`. The order button is offered only while the rows and prices are up to date;
 * after a failure a refresh button takes its place.
 */
import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { usePressCart, usePressWish } from '#/cart/open-cart-and-wish';
import { useAddOrRemoveCart } from '#/cart/useAddOrRemoveCart';
import { useAddOrRemoveWish } from '#/cart/useAddOrRemoveWish';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import type { MagicBook } from '#/models/book/magic-book';
import { priceLine } from '#/purchase/ebook-prices';
import { PurchaseHandler } from '#/purchase/PurchaseHandler';
import { usePurchaseRequest } from '#/purchase/usePurchaseRequest';
import { followUser } from '#/store/late-answers';
import { familyOf, QueryKey } from '#/store/QueryKey';
import { type SelectableProductState, SelectableProductType } from '#/store/selectable-product-state';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { DefaultCancelButton, DefaultConfirmButton, ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { getUnit } from '../../controller/total-count-text';
import { DiscountSmallBadge } from '../../episodes/discount/DiscountSmallBadge';
import { refreshButton } from '../../purchase-bar/refresh-button';
import { getSelectedInfo, isUpToDate } from '../selection/selection-state';
import { useSelectableProduct } from '../selection/useSelectableProduct';
import { getCartSelection, getOrder, orderTypeOf } from './selection-requests';

interface Options {
  book: Pick<MagicBook, 'delegateId' | 'layout' | 'serial'>;
  screenName: string;
}

/** Whether the whole series is selected and has a discount. */
const isDiscounted = ({ selectedType, ...tabs }: SelectableProductState) =>
  tabs[selectedType].checkAll.isOn && tabs[selectedType].checkout.totalDiscountRate !== 0;

/**
 * Takes the type explicitly because both tabs need their own count, whichever of them is selected.
 */
const countOf = (state: SelectableProductState, type: SelectableProductType) => getSelectedInfo(type, state[type]).count;

/** Returns the actions for the selected episodes of the current tab. */
export function useActionButton({ book, screenName }: Options) {
  const { delegateId } = book;
  const [state] = useQuerySelector('SelectableProduct');
  const { read } = useSlice('SelectableProduct');
  const client = useQueryClient();
  const { renewRows, resetSelectionContext } = useSelectableProduct();
  const requestPurchase = usePurchaseRequest();
  const once = useOnceAtATime();

  const openCart = usePressCart(screenName);
  const openWish = usePressWish(screenName);
  // The callback belongs to the toast that follows an addition: it logs the press and opens the
  // cart for the given type.
  const addToCart = useAddOrRemoveCart(type => {
    Analytics.logEvent(screenName, 'select', 'cart_toast', { type });
    void openCart(type);
  });
  const addToWish = useAddOrRemoveWish(() => {
    Analytics.logEvent(screenName, 'select', 'wish_toast');
    void openWish();
  });

  const order = () => {
    // `getOrder` returns undefined when nothing is selected, and the press then does nothing.
    const request = getOrder(read(), delegateId, screenName);
    if (!request) return;
    // The handler is registered before the request starts, so that an error reported early still
    // reaches it. Only the adult verification error resets the selection; other errors leave it as
    // it was.
    PurchaseHandler.addEventHandler(({ errorCode }) => {
      if (errorCode === 'should-verify-adult') resetSelectionContext();
    });
    requestPurchase(request);
  };

  const onPressCart = () => {
    // The selection is captured at the press. If a dialog follows, confirming adds these episodes
    // even if the state has changed in the meantime.
    const selection = getCartSelection(read(), delegateId);
    const add = () => {
      Analytics.logEvent(screenName, 'select', 'cart', { type: 'add' });
      // Runs under the key 'cart', separate from 'wish' below, so the two actions are told apart
      // by `once`.
      void once('cart', () => addToCart(selection));
    };
    // The cart is confirmed first only when the whole series is selected at a discount. In other
    // cases the episodes are added directly.
    if (!isDiscounted(read())) return add();
    // Taken before the dialog opens and called on confirmation. If the user has changed by then,
    // the selection belongs to someone else and nothing is added.
    const isSameUser = followUser();
    ModalHandler.addActionButton(DefaultCancelButton)
      .addActionButton({ ...DefaultConfirmButton, onPress: () => isSameUser() && add() })
      .showModal(ModalType.AddCart);
  };

  // Has no dialog, even for a discounted series, so the log entry and the request follow the press
  // directly.
  const onPressWish = () => {
    const selection = getCartSelection(read(), delegateId);
    Analytics.logEvent(screenName, 'select', 'wish', { type: 'add' });
    void once('wish', () => addToWish(selection));
  };

  const { selectedType } = state;
  const { checkout, rows } = state[selectedType];
  const { count, fullPrice, salePrice } = getSelectedInfo(selectedType, state[selectedType]);
  // A discounted series shows the server's totals for the whole series with a rate badge.
  // Otherwise the label is built from the count, for example a count of 3 gives "총 3", the unit
  // and the type, with the summed prices below. The type's value is itself the displayed word and
  // also the key of its tab in the state.
  const button = isDiscounted(state)
    ? {
        label: <DiscountLabel type={selectedType} rate={checkout.totalDiscountRate} />,
        subLabel: priceLine({ fullPrice: checkout.totalFullPrice, salePrice: checkout.totalDiscountPrice }),
      }
    : { label: `총 ${count}${getUnit(book)} ${selectedType}`, subLabel: priceLine({ fullPrice, salePrice }) };

  // Both parts are needed, since the bar depends on the rows as well as the totals: the rows are
  // renewed and the checkout queries of the whole key family are fetched again.
  const refresh = refreshButton(() => {
    renewRows();
    void client.refetchQueries({ queryKey: familyOf(QueryKey.Checkout()) });
  });
  const orderButton = { ...button, buttonType: orderTypeOf(selectedType), flex: 1, onPress: order };

  return {
    // There is no button while the selected episodes or their prices may have changed.
    buttons: rows === 'failed' ? [refresh] : isUpToDate(state[selectedType]) ? [orderButton] : [],
    isActionButtonVisible: count > 0,
    isPurchaseActionButtonVisible: countOf(state, SelectableProductType.PURCHASE) > 0,
    isRentalActionButtonVisible: countOf(state, SelectableProductType.RENTAL) > 0,
    onPressCart,
    onPressWish,
  };
}

/**
 * Shown in place of the plain text label, so that the discount rate can sit beside the words as a
 * badge.
 */
const DiscountLabel = ({ rate, type }: { rate: number; type: SelectableProductType }) => (
  <View style={styles.label}>
    <ThemedText themeColor={VizeDezoz.white} style={styles.text}>
      전권 할인 {type}
    </ThemedText>
    <DiscountSmallBadge num={rate} />
  </View>
);

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { fontSize: 15, fontWeight: FontWeight.SemiBold, lineHeight: 18 },
});
