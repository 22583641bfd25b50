import type { WebViewMessageEvent } from 'react-native-webview';
import { isStoreAddress } from '#/addresses/url-patterns';

/** What pages and the app tell each other. Pages learn these names, in this order. */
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

/** Sent by the app's own scripts, from every page. */
export const WebViewLoadEvent = { PAGE_BEGAN: 'pageBegan', CONTENT_LOADED: 'contentLoaded' } as const;

export interface WebViewMessage {
  name: string;
  args: unknown[];
  /** Chosen by the page. The attribution vendor's script sends none. */
  messageId?: number | string;
}

/** Nothing for a text that is no message. */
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

/** The text of a message to a page. */
export const writeAppMessage = (name: string, args: unknown[] = []): string => JSON.stringify({ args, inApp: true, name });

/** Pages of others load in web views too, and any page can send messages: only the store's count. */
export const isFromStore = ({ nativeEvent }: WebViewMessageEvent): boolean => isStoreAddress(nativeEvent.url);

const post = (name: string) => `window.ReactNativeWebView.postMessage('${JSON.stringify({ name, messageId: -1 })}');`;

export const CONTENT_LOADED_SCRIPT = `document.addEventListener('DOMContentLoaded', function () {
  ${post(WebViewLoadEvent.CONTENT_LOADED)}
});
true;`;

/** Has the page that is there say so once more. */
export const PAGE_STAYS_SCRIPT = `${post(WebViewLoadEvent.PAGE_BEGAN)} true;`;

/** A page that is gone back to may be there again without running anew. */
export const PAGE_BEGAN_SCRIPT = `(function () {
  function tell() { ${post(WebViewLoadEvent.PAGE_BEGAN)} }
  window.addEventListener('pageshow', tell);
  tell();
})();`;
