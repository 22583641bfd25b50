import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { type Navigator, push } from '#/context/navigate';
import { signIn } from '#/models/account/sign-in';
import type { PurchaseRequestData } from '#/models/book/purchase-request';
import { followScreen } from '#/store/late-answers';
import { PurchaseHandler } from './PurchaseHandler';

/** Opens the checkout. An order of episodes, once paid, takes the stack that it came from back to its first screen. */
export function openPurchase(navigation: Navigator, requestData: PurchaseRequestData, stackKey = navigation.getState()?.key): void {
  push(navigation, RouteName.PurchaseWebView, { ...requestData, stackKey });
}

/** The one way to buy, rent or take something: asks for a login where there is none, then opens the checkout. */
export function usePurchaseRequest() {
  const navigation = useNavigation();

  const purchase = async (requestData: PurchaseRequestData): Promise<void> => {
    const isSameScreen = followScreen();
    // Whoever pressed again while the login was slow gets one checkout.
    if ((await signIn()) && PurchaseHandler.isInProgress(requestData) && isSameScreen()) openPurchase(navigation, requestData);
  };
  return (requestData: PurchaseRequestData): void => {
    // After a second finger's press the checkout is in front.
    if (!navigation.isFocused()) return;
    PurchaseHandler.setRequestData(requestData);
    void purchase(requestData);
  };
}
