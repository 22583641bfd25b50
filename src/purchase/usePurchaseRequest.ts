import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { type Navigator, push } from '#/context/navigate';
import type { PurchaseRequestData } from '#/models/book/purchase-request';
import { signIn } from '#/models/account/sign-in';
import { PurchaseHandler } from './PurchaseHandler';

/** Opens the checkout. An order of episodes, once paid, takes the stack that it came from back to its first screen. */
export function openPurchase(navigation: Navigator, requestData: PurchaseRequestData, stackKey = navigation.getState()?.key): void {
  push(navigation, RouteName.PurchaseWebView, { ...requestData, stackKey });
}

/** The one way to buy, rent or take something: asks for a login where there is none, then opens the checkout. */
export function usePurchaseRequest() {
  const navigation = useNavigation();

  const purchase = async (requestData: PurchaseRequestData): Promise<void> => {
    // Whoever pressed again while the login was slow gets one checkout, and whoever has gone on meanwhile none.
    if ((await signIn()) && PurchaseHandler.isInProgress(requestData) && navigation.isFocused()) openPurchase(navigation, requestData);
  };
  return (requestData: PurchaseRequestData): void => {
    // A second finger, or an answer that came late: another screen is in front by now, most likely the checkout.
    if (!navigation.isFocused()) return;
    PurchaseHandler.setRequestData(requestData);
    void purchase(requestData);
  };
}
