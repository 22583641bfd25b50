import { useNavigation } from '@react-navigation/native';
import { RouteName } from '#/base/route-names';
import { type Navigator, push } from '#/context/navigate';
import { signIn } from '#/models/account/sign-in';
import type { PurchaseRequestData } from '#/models/book/purchase-request';
import { followScreen } from '#/store/late-answers';
import { PurchaseHandler } from './PurchaseHandler';

/** Opens the checkout. After a paid order of episodes, the stack `stackKey` goes back to its first screen. */
export function openPurchase(navigation: Navigator, requestData: PurchaseRequestData, stackKey = navigation.getState()?.key): void {
  push(navigation, RouteName.PurchaseWebView, { ...requestData, stackKey });
}

/** The only way to buy, rent or take something: requires a login, then opens the checkout. */
export function usePurchaseRequest() {
  const navigation = useNavigation();

  const purchase = async (requestData: PurchaseRequestData): Promise<void> => {
    const isSameScreen = followScreen();
    // Repeated presses during a slow login open only one checkout.
    if ((await signIn()) && PurchaseHandler.isInProgress(requestData) && isSameScreen()) openPurchase(navigation, requestData);
  };
  return (requestData: PurchaseRequestData): void => {
    // A second finger's press is ignored, since the checkout is already in front.
    if (!navigation.isFocused()) return;
    PurchaseHandler.setRequestData(requestData);
    void purchase(requestData);
  };
}
