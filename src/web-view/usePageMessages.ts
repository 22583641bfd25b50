/*
 * Turns the messages that a page in the web view sends into actions of the app. The hook ties
 * those actions to the current screen and returns one event handler, which parses the text,
 * reports loading progress, asks isFromStore about the rest and lets the screen look at a message
 * before its own switch does. The screen's answer matters only for closing and for unknown names;
 * the other cases run even when the screen has handled the message.
 */
import { useNavigation } from '@react-navigation/native';
import type { WebViewMessageEvent } from 'react-native-webview';
import { getPlatformScheme } from '#/addresses/deeplinks';
import { normalizeShareUrl } from '#/addresses/normalize-url';
import { generateVerifyAdultUrl } from '#/addresses/store-page-urls';
import { Analytics } from '#/analytics/Analytics';
import type { EventParams } from '#/analytics/AnalyticsMember';
import { Sentry } from '#/analytics/Sentry';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { usePressCart } from '#/cart/open-cart-and-wish';
import { useScreenName } from '#/context/route';
import { shareLink } from '#/links/share-link';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler, type ToastOption } from '#/ui/toast/ToastHandler';
import { handleAirbridgeCallback } from './attribution';
import { logPageEvent } from './page-events';
import {
  isFromStore,
  parsePageMessage,
  WebViewCallback,
  WebViewLoadEvent,
  type WebViewMessage,
  WebViewNavigationCallback,
  writeAppMessage,
} from './page-messages';

interface Options {
  /** Messages that the screen itself handles. */
  webViewCallbackValues: readonly string[];
  onMessage?: (event: WebViewMessageEvent) => boolean | void;
  onPageBegan: (url: string) => void;
  onContentLoaded: () => void;
  close: () => void;
  post: (message: string) => void;
}

function showToast([text, options]: unknown[]): void {
  // Pages can't send the elements and functions that other toast options need.
  const { hideTime, style } = (options ?? {}) as ToastOption;
  // A missing text becomes an empty string, and other values are converted, so a page that sends
  // the number 3 shows "3".
  ToastHandler.showToast(ToastType.WebView, { hideTime, style, text: String(text ?? '') });
}

export function usePageMessages({ webViewCallbackValues, onMessage, onPageBegan, onContentLoaded, close, post }: Options) {
  const screenName = useScreenName();
  const navigation = useNavigation();
  const pressCart = usePressCart(screenName);
  const openLink = useLinkOpenQuvo(screenName);

  // Tells the page which message names the app answers, including those of the current screen. The
  // reply's name ends with the id of the request, so a request with id 3 gets a name ending in
  // "/3".
  const tellAbilities = ({ messageId }: WebViewMessage) => {
    const list = [...Object.values(WebViewCallback), WebViewNavigationCallback.CLOSE, ...webViewCallbackValues];
    post(writeAppMessage(`${WebViewCallback.IN_APP_INFO}/${messageId}`, [{ deviceId: ConstantsBridge.getDeviceId(), list }]));
  };

  const react = (message: WebViewMessage, isHandled: boolean): unknown => {
    const { name, args } = message;
    switch (name) {
      case WebViewCallback.IN_APP_INFO:
        return tellAbilities(message);
      case WebViewCallback.OPEN_TOAST:
        return showToast(args);
      case WebViewCallback.LOG_EVENT:
        return logPageEvent(args[0], screenName);
      case WebViewCallback.LOG_PAGE_VIEW:
        return Analytics.logPageView(screenName, args[0] as EventParams | undefined);
      case WebViewCallback.OPEN_CART:
        // A second tap is ignored, since the cart is already in front.
        return navigation.isFocused() && pressCart();
      case WebViewCallback.OPEN_ADULT_VERIFY:
        return openLink({ isLoggedIn: true, url: generateVerifyAdultUrl(getPlatformScheme()), useSsoLink: true });
      case WebViewCallback.OPEN_SHARE:
        return shareLink(normalizeShareUrl((args[0] as { url?: string } | undefined)?.url ?? ''));
      case WebViewNavigationCallback.CLOSE:
        // A screen that returned true has dealt with the closing itself, so close() must not run
        // as well.
        return isHandled || close();
      default:
        return isHandled || Sentry.error(new Error(`Unknown WebViewCallback: ${name}`));
    }
  };

  return (event: WebViewMessageEvent): void => {
    const message = parsePageMessage(event.nativeEvent.data);
    if (message?.name === WebViewLoadEvent.PAGE_BEGAN) return onPageBegan(event.nativeEvent.url);
    // There is no return here, so the screen's onMessage still sees this message if isFromStore
    // accepts it.
    if (message?.messageId && message.name === WebViewLoadEvent.CONTENT_LOADED) onContentLoaded();
    if (!message || !isFromStore(event)) return;
    const isHandled = onMessage?.(event) === true;
    // The attribution callback gets the event even if the screen has handled it. CONTENT_LOADED
    // has to stop here, or the switch would report it as an unknown name.
    if (handleAirbridgeCallback(event) || message.name === WebViewLoadEvent.CONTENT_LOADED) return;
    void react(message, isHandled);
  };
}
