/*
 * Turns messages posted by a web page into analytics calls. `reportPurchase` first takes the
 * screen name and returns the handler, which parses each message, picks the call by its name and
 * tells the web view whether the message was one of its own.
 */
import type { WebViewMessageEvent } from 'react-native-webview';
import { Analytics } from '#/analytics/Analytics';
import type { EventParams } from '#/analytics/AnalyticsMember';
import type { CheckoutRecord, PurchaseRecord } from '#/analytics/counted-records';
import { parsePageMessage } from '#/web-view/page-messages';

export const CartWishWebViewCallback = {
  LOG_BEGIN_CHECKOUT: 'logBeginCheckout',
  LOG_PURCHASE: 'logPurchase',
  LOG_PURCHASE_CHARGE_AND_PAY: 'logPurchaseChargeAndPay',
} as const;

/** Sends the order pages' purchase reports to analytics. Returns `true` for these messages. */
export const reportPurchase =
  (screenName: string) =>
  ({ nativeEvent }: WebViewMessageEvent): boolean => {
    // If the parser returns nothing, `name` is undefined and the handler returns `false`. Only the
    // first argument is read.
    const { name, args: [report] = [] } = parsePageMessage(nativeEvent.data) ?? {};
    switch (name) {
      case CartWishWebViewCallback.LOG_BEGIN_CHECKOUT:
        // A known message without a report logs nothing, but still counts as handled.
        if (report) Analytics.logBeginCheckout(report as CheckoutRecord);
        return true;
      case CartWishWebViewCallback.LOG_PURCHASE:
        if (report) Analytics.logPurchase(report as PurchaseRecord);
        return true;
      case CartWishWebViewCallback.LOG_PURCHASE_CHARGE_AND_PAY: {
        if (!report) return true;
        const { chargeTId, chargeValue, payTId, payValue, transactionId } = report as EventParams;
        // The fields are picked by name, so others in the page's report are not logged.
        Analytics.logEvent(screenName, 'purchase', 'charge_and_pay', { chargeTId, chargeValue, payTId, payValue, transactionId });
        return true;
      }
      default:
        return false;
    }
  };
