import type { WebViewMessageEvent } from 'react-native-webview';
import { isStoreAddress } from '#/addresses/url-patterns';

/** Messages between store pages and the app. Pages receive these names in this order. */
export const WebViewCallback = {
  IN_APP_INFO: 'inAppInfo',
  OPEN_TOAST: 'openToast',
  LOG_EVENT: 'logEvent',
  LOG_PAGE_VIEW: 'logPageView',
  WEB_VIEW_RESUME: 'webViewResume',
  OPEN_CART: 'openCart',
  OPEN_ADULT_VERIFY: 'openAdultVerify',
  OPEN_SHARE: 'openShare',
} as const;

export const WebViewNavigationCallback = { CLOSE: 'close' } as const;

/** Messages that the app's own scripts send from every page. */
export const WebViewLoadEvent = { PAGE_BEGAN: 'pageBegan', CONTENT_LOADED: 'contentLoaded' } as const;

export interface WebViewMessage {
  name: string;
  args: unknown[];
  /** The page chooses this id. Messages of the attribution vendor's script have none. */
  messageId?: number | string;
}

/** Returns `undefined` for a text that is no message. */
export function parsePageMessage(text: string): WebViewMessage | undefined {
  let message: unknown;
  try {
    message = JSON.parse(text);
  } catch {
    return undefined;
  }
  if (typeof message !== 'object' || message === null) return undefined;
  const { name, args, messageId } = message as Partial<WebViewMessage>;
  return { name: String(name), args: Array.isArray(args) ? args : [], messageId };
}

export const writeAppMessage = (name: string, args: unknown[] = []): string => JSON.stringify({ args, inApp: true, name });

/** Pages outside the store load in web views too, but their messages must be ignored. */
export const isFromStore = ({ nativeEvent }: WebViewMessageEvent): boolean => isStoreAddress(nativeEvent.url);

const post = (name: string) => `window.ReactNativeWebView.postMessage('${JSON.stringify({ name, messageId: -1 })}');`;

export const CONTENT_LOADED_SCRIPT = `document.addEventListener('DOMContentLoaded', function () {
  ${post(WebViewLoadEvent.CONTENT_LOADED)}
});
true;`;

/** Makes the current page send `PAGE_BEGAN` again. */
export const PAGE_STAYS_SCRIPT = `${post(WebViewLoadEvent.PAGE_BEGAN)} true;`;

export const HIDE_PAGE_SCRIPT = "document.documentElement.style.display = 'none'; true;";

/** Reports each page that appears. `pageshow` covers pages restored from the history, whose scripts don't run again. */
export const PAGE_BEGAN_SCRIPT = `(function () {
  function tell() { ${post(WebViewLoadEvent.PAGE_BEGAN)} }
  window.addEventListener('pageshow', tell);
  tell();
})();`;
