import { useNavigation } from '@react-navigation/native';
import { getEventId, isEventUrl } from '#/addresses/event-urls';
import { readIntentLink } from '#/addresses/intent-links';
import { getRedirectUriOrReturnUrl } from '#/addresses/nested-urls';
import { getUrlType } from '#/addresses/page-kinds';
import {
  getBooksContentsHomeBookId,
  getPreviewBookId,
  getWebViewerBookId,
  isCashChargeUrl,
  isLoginUrl,
  isSignUpUrl,
  isVerifyAdultUrl,
  isWebViewPages,
} from '#/addresses/store-pages';
import { isAllowedUrl } from '#/addresses/url-patterns';
import { parseUrl, readPageUrl } from '#/addresses/urls';
import { WebViewPage, WebViewPages } from '#/addresses/web-view-pages';
import { RouteNameEventScreenMap } from '#/analytics/names';
import { camelize } from '#/base/key-case';
import { AccountBridge } from '#/bridges/AccountBridge';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { tryOpenAutoCharge } from './auto-charge';
import { loadCustomUrl } from './custom-urls';
import { useOpenEventWebView, useOpenSecedeWebView } from './openers';
import { getSignedInUrl } from './store-session';
import { useOpenBookContentsHomeAndViewer } from './useOpenBookContentsHomeAndViewer';
import { useOpenBrowser } from './useOpenBrowser';
import { useOpenPreviewWebView } from './useOpenPreviewWebView';

export interface UrlRequest {
  url: string;
  /** Whether the request comes from a store page, not from another site. */
  isAskedByStore: boolean;
  /** Called after a login or sign-up that the address started, with the page to open next. */
  onLogin: (isLoggedIn: boolean, returnUrl?: string) => void;
  /** Called when an adult-verification page opens in the browser. */
  onUpdateAdultVerificationState: () => void;
  /** Called when a book, an event or the account deletion opens in its own screen. */
  onRedirectAppPage: () => void;
  onRedirectVorpaApp: () => void;
  /** Whether the web view's first address opened in the browser. */
  isBackToScreenWhenOutlinkRedirectionInFirstLoad: boolean;
  handleInteractionBlock: (isBlocked: boolean) => void;
}

/** Reports the outcome of a login, with the page that `return_url` names. */
async function finishLogin(login: Promise<unknown>, { url, onLogin }: UrlRequest): Promise<void> {
  try {
    if (!(await login)) return onLogin(false);
    const { returnUrl } = camelize<{ returnUrl?: string }>(parseUrl(url.split('?', 2).join('?')).params);
    const page = returnUrl && readPageUrl(returnUrl)?.href;
    if (!page) return onLogin(true);
    onLogin(true, (await getSignedInUrl(page)) || page);
  } catch {
    onLogin(false);
  }
}

/** Decides for each address whether the web view loads it (true) or it was handled otherwise (false). */
export function useLoadUrlCallback(from: string) {
  const navigation = useNavigation();
  const isLoggedIn = useIsLoggedIn();
  const openBook = useOpenBookContentsHome();
  const openViewer = useOpenBookContentsHomeAndViewer(from);
  const openPreview = useOpenPreviewWebView(from);
  const openEvent = useOpenEventWebView();
  const openSecede = useOpenSecedeWebView();
  const openBrowser = useOpenBrowser();

  const authenticate = (request: UrlRequest, start: () => Promise<unknown>) => {
    void finishLogin(start(), request);
    request.handleInteractionBlock(true);
  };

  /** Ignores a second tap, since the screen of the first tap is already in front. */
  const open = (openOver: () => void) => {
    if (navigation.isFocused()) openOver();
  };

  /** Returns whether a screen of the app opened instead of the page. */
  const openScreen = ({ url, ...request }: UrlRequest): boolean => {
    // The viewer may buy the book first, so other sites only open the book's page.
    const viewerId = request.isAskedByStore && getWebViewerBookId(url);
    if (viewerId) {
      open(() => void openViewer({ from, id: viewerId }));
      return true;
    }
    const bookId = getBooksContentsHomeBookId(url);
    if (bookId) {
      open(() => openBook({ from, id: bookId }));
      request.onRedirectAppPage();
      return true;
    }
    // Only `SecedeWebView` handles the deletion of the account.
    if (from !== RouteNameEventScreenMap.SecedeWebView && getUrlType(WebViewPages, url) === WebViewPage.Secede) {
      open(openSecede);
      request.onRedirectAppPage();
      return true;
    }
    const isShownHere = from === RouteNameEventScreenMap.EventWebView || request.isBackToScreenWhenOutlinkRedirectionInFirstLoad;
    const eventId = !isShownHere && isEventUrl(url) && getEventId(url);
    if (!eventId) return false;
    open(() => openEvent({ id: eventId, url }));
    request.onRedirectAppPage();
    return true;
  };

  return (request: UrlRequest): boolean => {
    const { isAskedByStore } = request;
    const intent = readIntentLink(request.url);
    const { url } = intent ?? request;
    if (!url || loadCustomUrl(url, { ...request, ...intent, isInFront: navigation.isFocused() })) return false;
    const previewId = getPreviewBookId(url);
    if (previewId) {
      if (from === RouteNameEventScreenMap.Preview) return true;
      open(() => void openPreview({ bookId: previewId }));
      return false;
    }
    if (openScreen(request)) return false;
    if (isSignUpUrl(url) && isLoggedIn) {
      ToastHandler.showToast(ToastType.AlreadyLoggedIn);
      return false;
    }
    if (isSignUpUrl(url) || isLoginUrl(url)) {
      authenticate(request, isSignUpUrl(url) ? AccountBridge.trySignUp : AccountBridge.tryLogin);
      return false;
    }
    if (isCashChargeUrl(url)) {
      void openBrowser(url);
      return false;
    }
    if (isAskedByStore && tryOpenAutoCharge(url)) return false;
    if (isAllowedUrl(url) || isWebViewPages(url) || isWebViewPages(getRedirectUriOrReturnUrl(url))) return true;
    if (isVerifyAdultUrl(url)) request.onUpdateAdultVerificationState();
    void openBrowser(url);
    return false;
  };
}
