/*
 * Drives the loading of one web view: it holds the address to load, rules on each request, and
 * turns load events into the state that the screen renders. A request passes through `decide`,
 * which can start a login; `finishLogin` then closes the screen, moves on, reloads or just lifts
 * the block. `visit` carries what has happened so far between these steps. The screen's own
 * handlers are called along the way, and those that answer a question can only restrict the
 * result.
 */
import { type RefObject, useRef, useState } from 'react';
import type { WebView as PlatformWebView, WebViewNavigation } from 'react-native-webview';
import { isContentsHomeUrl, isLoginUrl, isPreviewUrl, isVerifyAdultUrl } from '#/api/store-pages';
import { isStoreAddress } from '#/api/url-patterns';
import { convertQuvoUrl } from '#/api/urls';
import { isAndroid } from '#/bridges/platform';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useLoadUrlCallback } from '../useLoadUrlCallback';
import type { PageVisit } from './page-visit';
import type { LoadEvent, LoadRequestEvent, PageLoadProps, ProgressEvent } from './props';

interface Shown {
  page: RefObject<PlatformWebView | null>;
  visit: PageVisit;
  close: () => void;
}

/** Goes to another page in place of the one that is shown. */
export const replacePage = ({ current }: Shown['page'], url: string) =>
  current?.injectJavaScript(`location.replace(${JSON.stringify(url)}); true;`);

/** Decides where each page loads, and follows the loads. */
export function usePageLoads({ page, visit, close }: Shown, { url, screenName, ...screen }: PageLoadProps) {
  // The last `url` prop seen. `source` also changes by logins and navigation, so comparing the
  // prop with `source` would undo those changes.
  const [knownUrl, setKnownUrl] = useState(url);
  const [source, setSource] = useState(url);
  const [isBackEnabled, setIsBackEnabled] = useState(false);
  const [isForwardEnabled, setIsForwardEnabled] = useState(false);
  const [isInteractionBlocked, setIsInteractionBlocked] = useState(false);
  const [isAppPageCoverShown, setIsAppPageCoverShown] = useState(false);
  const [attributionScript] = useQuerySelector('AirbridgeJavaScript');
  const mayLoad = useLoadUrlCallback(screenName);
  // Setting state while rendering makes React render again at once, so the old address is not
  // shown for a new prop.
  if (knownUrl !== url) {
    setKnownUrl(url);
    setSource(url);
  }

  const handleInteractionBlock = (isBlocked: boolean) => {
    // Takes effect at the next frame. Calls keep their order, so the last one in a frame wins.
    requestAnimationFrame(() => setIsInteractionBlocked(isBlocked));
  };

  // After a login without a return address, the screen closes if `visit.hasLoaded` is false and
  // reloads otherwise. Without a login, it closes for `visit.isLoginPageOnly`, follows a return
  // address if there is one, or else lifts the block.
  const finishLogin = (isLoggedIn: boolean, returnUrl?: string) => {
    // Whoever came only to log in has nothing to go back to here.
    const isDone = isLoggedIn ? !returnUrl && !visit.hasLoaded : visit.isLoginPageOnly;
    if (isDone) return close();
    if (returnUrl) {
      const next = convertQuvoUrl(returnUrl);
      // The same source again would load nothing.
      if (next === source) replacePage(page, next);
      else setSource(next);
    } else if (isLoggedIn) page.current?.reload();
    else handleInteractionBlock(false);
  };

  const decide = (request: LoadRequestEvent): boolean => {
    // The screen's refusal comes first, so a refused request causes none of the effects of
    // `mayLoad`.
    if (screen.onShouldStartLoadWithRequest && !screen.onShouldStartLoadWithRequest(request)) return false;
    let isLoginStarted = false;
    const isLoaded = mayLoad({
      url: request.url,
      handleInteractionBlock: isBlocked => {
        isLoginStarted = isBlocked;
        handleInteractionBlock(isBlocked);
      },
      isBackToScreenWhenOutlinkRedirectionInFirstLoad: visit.hasLeftApp,
      onLogin: finishLogin,
      // The cover appears only if `appPageOpened` answers with a truthy value.
      onRedirectAppPage: () => visit.appPageOpened() && setIsAppPageCoverShown(true),
      onRedirectVorpaApp: close,
      onUpdateAdultVerificationState: () => visit.adultVerificationOpened(),
    });
    // The page to return to after a login may open elsewhere: no load will end here then.
    if (!isLoaded && !isLoginStarted) handleInteractionBlock(false);
    return isLoaded;
  };

  /** Book pages that are left behind in the history are stepped over, each once. */
  const skipped = useRef('');
  const followProgress = (event: ProgressEvent) => {
    const { url: loading, canGoBack, canGoForward } = event.nativeEvent;
    const isSkipped = canGoBack && isContentsHomeUrl(loading);
    // Progress is reported repeatedly for one page, and going back at each report would leave too
    // many pages. A different address resets the memory, so the same page is stepped over again
    // when it comes up later.
    if (isSkipped && skipped.current !== loading) page.current?.goBack();
    skipped.current = isSkipped ? loading : '';
    // Without a handler the web view's own answer stands; with one, both must agree.
    setIsForwardEnabled(canGoForward && (screen.canGoForward?.(event) ?? true));
    setIsBackEnabled(canGoBack && (screen.canGoBack?.(event) ?? true));
    screen.onLoadProgress?.(event);
  };

  const followNavigation = (event: WebViewNavigation) => {
    // Login and adult verification pages are left out, so `source` stays at the page before them.
    // A login that returns to that page is then recognised in `finishLogin` as the same source.
    if (isAndroid() && event.url && !isVerifyAdultUrl(event.url) && !isLoginUrl(event.url)) setSource(event.url);
    screen.onNavigationStateChange?.(event);
  };

  const finishLoad = (event: LoadEvent) => {
    const { title, url: loaded } = event.nativeEvent;
    // The script carries a token of the store's: pages of others don't get it.
    if (attributionScript && isStoreAddress(loaded)) page.current?.injectJavaScript(attributionScript);
    if (title && !isPreviewUrl(loaded)) screen.onLoadTitle?.(title);
    visit.pageLoaded(loaded);
    screen.onLoad?.(event);
    handleInteractionBlock(false);
  };

  return {
    source,
    isBackEnabled,
    isForwardEnabled,
    isInteractionBlocked,
    isAppPageCoverShown,
    handlers: {
      onShouldStartLoadWithRequest: decide,
      onLoadProgress: followProgress,
      onNavigationStateChange: followNavigation,
      onLoad: finishLoad,
      onError: ((event) => {
        // A failed load must lift the block too, or the page would stay unresponsive.
        handleInteractionBlock(false);
        screen.onError?.(event);
      }) satisfies PageLoadProps['onError'],
    },
  };
}
