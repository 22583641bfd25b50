import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import type { WebView, WebViewMessageEvent } from 'react-native-webview';
import { getPlatformScheme } from '#/addresses/deeplinks';
import { generateVerifyAdultUrl } from '#/addresses/store-page-urls';
import { Analytics } from '#/analytics/Analytics';
import type { CheckoutRecord, PurchaseRecord } from '#/analytics/counted-records';
import { Sentry } from '#/analytics/Sentry';
import { AccountBridge } from '#/bridges/AccountBridge';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import type { PurchaseRequestData } from '#/models/book/purchase-request';
import { PurchaseHandler, type PurchaseResult } from '#/purchase/PurchaseHandler';
import { openPurchase } from '#/purchase/usePurchaseRequest';
import { followUser } from '#/store/late-answers';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { handleAirbridgeCallback } from '#/web-view/attribution';
import { logPageEvent } from '#/web-view/page-events';
import { isFromStore, parsePageMessage, writeAppMessage } from '#/web-view/page-messages';
import { handOver, type PurchaseSuccess } from './hand-over';
import { useCharging } from './useCharging';
import type { usePurchaseEnd } from './usePurchaseEnd';

/** Messages between the checkout page and the app. The page receives these names in this order. */
const WebViewCallback = {
  IN_APP_INFO: 'inAppInfo',
  CLOSE: 'close',
  PURCHASE_SUCCESS: 'purchaseSuccess',
  PURCHASE_FAILURE: 'purchaseFailure',
  PURCHASE_RESUME: 'purchaseResume',
  OPEN_LOGIN: 'openLogin',
  OPEN_CASH_CHARGE: 'openCashCharge',
  OPEN_AUTO_CHARGE: 'openAutoCharge',
  OPEN_ADULT_VERIFY: 'openAdultVerify',
  LOG_EVENT: 'logEvent',
  LOG_BEGIN_CHECKOUT: 'logBeginCheckout',
  LOG_PURCHASE: 'logPurchase',
} as const;

/** After this delay, the screen that opened the checkout is in front again. */
const TOAST_DELAY_MS = 500;

function showToast(text: string): void {
  const isSameUser = followUser();
  setTimeout(() => isSameUser() && ToastHandler.showToast(ToastType.Purchase, { text }), TOAST_DELAY_MS);
}

/** Calls `react` only once, though the checkout may be closed after the purchase has ended. */
function atEnd(react: (result: PurchaseResult) => void): void {
  let isPending = true;
  PurchaseHandler.addEventHandler(result => {
    if (isPending) react(result);
    isPending = false;
  });
}

function logPurchase(purchase?: PurchaseRecord): void {
  if (!purchase) return;
  Analytics.logPurchase(purchase);
  const { transactionId, value } = purchase;
  atEnd(({ isComplete, requestData }) => {
    if (!isComplete || !requestData) return;
    const { from, orderType, screenName } = requestData;
    const { isDragSelected = undefined, isSelectedAll = undefined } = requestData.orderItemType === 'episode' ? requestData : {};
    const params = { from, isDragSelected, isSelectedAll, orderType, transactionId, value };
    Analytics.logEvent(screenName, 'view', 'purchase_success', params);
  });
}

interface Checkout {
  order: PurchaseRequestData;
  stackKey?: string;
  webView: RefObject<WebView | null>;
  end: ReturnType<typeof usePurchaseEnd>;
}

export function usePurchaseMessages({ order, stackKey, webView, end }: Checkout) {
  const navigation = useNavigation();
  const openLink = useLinkOpenQuvo(order.screenName);
  const post = (name: string, record: object) => webView.current?.postMessage(writeAppMessage(name, [record]));
  const charging = useCharging(() => post(WebViewCallback.PURCHASE_RESUME, { needsRefresh: true }));

  /** Opens the order again after a login, as the page was loaded without a user. */
  const startAgainSignedIn = async () => {
    end.leave();
    end.release();
    if (!(await AccountBridge.tryLogin(true).catch(() => false))) return;
    PurchaseHandler.setRequestData(order);
    openPurchase(navigation, order, stackKey);
  };

  const succeed = (success: PurchaseSuccess = {}) => {
    atEnd(({ requestData }) => {
      if (requestData) void handOver(requestData, success, showToast);
    });
    PurchaseHandler.complete(true);
  };
  const fail = (message = '결제에 실패하였습니다.', { code }: { code?: string } = {}) => {
    atEnd(() => showToast(message));
    PurchaseHandler.complete(false, code);
  };
  const verifyAdult = () => {
    const url = generateVerifyAdultUrl(getPlatformScheme());
    atEnd(() => void openLink({ isLoggedIn: true, url, useSsoLink: true }));
    PurchaseHandler.complete(false);
  };

  const reactions: Record<string, (...args: any[]) => unknown> = {
    [WebViewCallback.CLOSE]: end.leave,
    [WebViewCallback.PURCHASE_SUCCESS]: succeed,
    [WebViewCallback.PURCHASE_FAILURE]: fail,
    [WebViewCallback.OPEN_LOGIN]: startAgainSignedIn,
    [WebViewCallback.OPEN_CASH_CHARGE]: charging.chargeCash,
    [WebViewCallback.OPEN_AUTO_CHARGE]: charging.chargeAutomatically,
    [WebViewCallback.OPEN_ADULT_VERIFY]: verifyAdult,
    [WebViewCallback.LOG_EVENT]: (event: unknown) => logPageEvent(event),
    [WebViewCallback.LOG_BEGIN_CHECKOUT]: (checkout?: CheckoutRecord) => checkout && Analytics.logBeginCheckout(checkout),
    [WebViewCallback.LOG_PURCHASE]: logPurchase,
  };

  return (event: WebViewMessageEvent): void => {
    const message = parsePageMessage(event.nativeEvent.data);
    if (!message || handleAirbridgeCallback(event) || !isFromStore(event) || end.isOver()) return;
    const { args, messageId, name } = message;
    if (name === WebViewCallback.IN_APP_INFO) {
      post(`${name}/${messageId}`, { deviceId: ConstantsBridge.getDeviceId(), list: Object.values(WebViewCallback) });
    } else if (Object.hasOwn(reactions, name)) reactions[name]!(...args.map(arg => arg ?? undefined));
    else Sentry.error(new Error(`Unknown WebViewCallback: ${name}`));
  };
}
