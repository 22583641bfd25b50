import { type RefObject, useEffect, useRef, useState } from 'react';
import type { WebView as PlatformWebView, WebViewNavigation } from 'react-native-webview';
import { isCustomScheme } from '#/addresses/deeplinks';
import { isContentsHomeUrl, isPreviewUrl } from '#/addresses/store-pages';
import { isOnStoreHost } from '#/addresses/url-patterns';
import { isAndroid, isIos } from '#/bridges/platform';
import { useScreenName } from '#/context/route';
import { useStableCallback } from '#/hooks/useStableCallback';
import { openOtherApp } from '#/links/open-other-app';
import { useLoadUrlCallback } from '#/links/useLoadUrlCallback';
import { useOpenBrowser } from '#/links/useOpenBrowser';
import { useSlice } from '#/store/useQuerySelector';
import { addAttribution } from './attribution';
import { PAGE_STAYS_SCRIPT } from './page-messages';
import { getPageTitle } from './page-title';
import type { PageVisit } from './page-visit';
import type { LoadEvent, LoadRequest, PageLoadProps, ProgressEvent } from './props';

interface Shown {
  page: RefObject<PlatformWebView | null>;
  visit: PageVisit;
  close: () => void;
  replaceBlankPage: () => void;
}

/** Opens another page without a new history entry. */
const replacePage = ({ current }: Shown['page'], url: string) =>
  current?.injectJavaScript(`location.replace(${JSON.stringify(url)}); true;`);

/** Decides where each page loads, and follows the loads. */
export function usePageLoads({ page, visit, close, replaceBlankPage }: Shown, { url, ...screen }: PageLoadProps) {
  /** Address to load, or empty while there is nothing to show. */
  const [source, setSource] = useState('');
  /** Address of the current page, which its links and scripts change too. */
  const shown = useRef('');
  const [isBackEnabled, setIsBackEnabled] = useState(false);
  const [isForwardEnabled, setIsForwardEnabled] = useState(false);
  const [isInteractionBlocked, setIsInteractionBlocked] = useState(false);
  const [isCoverShown, setIsCoverShown] = useState(false);
  const attributionScript = useSlice('AirbridgeJavaScript');
  const mayLoad = useLoadUrlCallback(useScreenName());
  const openBrowser = useOpenBrowser();

  const handleInteractionBlock = (isBlocked: boolean) => {
    requestAnimationFrame(() => setIsInteractionBlocked(isBlocked));
  };

  const finishLogin = (isLoggedIn: boolean, returnUrl?: string) => {
    visit.loginChanged(false);
    // A web view that was opened only for a login has no page to go back to.
    const isDone = isLoggedIn ? !returnUrl && !visit.hasLoaded : visit.isLoginPageOnly;
    if (isDone) return close();
    if (visit.isBlank && visit.hasLoaded) return replaceBlankPage();
    if (returnUrl) load(returnUrl);
    else if (isLoggedIn) page.current?.reload();
    else handleInteractionBlock(false);
  };

  const leaveFirstPage = () => {
    if (visit.openedElsewhere()) setIsCoverShown(true);
  };

  /** Makes the current page report itself again, since a load cancelled after a foreign redirect ends without an event. */
  const askWhoStays = () => {
    if (!visit.isStoreInFront) page.current?.injectJavaScript(PAGE_STAYS_SCRIPT);
  };

  const applyRules = (request: LoadRequest): boolean => {
    if (openOtherApp(request.url)) {
      visit.appOpened();
      handleInteractionBlock(false);
      return false;
    }
    if (screen.onShouldStartLoadWithRequest && !screen.onShouldStartLoadWithRequest(request)) return false;
    let isLoginStarted = false;
    const isLoaded = mayLoad({
      url: request.url,
      isAskedByStore: visit.isStoreInFront,
      handleInteractionBlock: isBlocked => {
        isLoginStarted = isBlocked;
        visit.loginChanged(isBlocked);
        handleInteractionBlock(isBlocked);
      },
      isBackToScreenWhenOutlinkRedirectionInFirstLoad: visit.hasLeftApp,
      onLogin: finishLogin,
      onRedirectAppPage: leaveFirstPage,
      onRedirectVorpaApp: close,
      onUpdateAdultVerificationState: () => visit.adultVerificationOpened(),
    });
    // If the return page of a login opens outside the web view, no load ends the interaction block, so it ends here.
    if (!isLoaded && !isLoginStarted) {
      handleInteractionBlock(false);
      // A link with a custom scheme leaves the page where it is.
      if (!isCustomScheme(request.url)) leaveFirstPage();
    }
    return isLoaded;
  };

  const decide = (request: LoadRequest): boolean => {
    // iOS also asks about the frames inside a page, which may show any site, such as a captcha.
    if (request.isTopFrame === false && /^(?:https?|about):/i.test(request.url)) return true;
    // Frames that a script has filled. Android asks about these too, but doesn't say that they are frames.
    if (!request.isTopFrame && /^(?:data|blob):/i.test(request.url)) return true;
    const isLoaded = applyRules(request);
    if (isLoaded) visit.loadAllowed(request.url);
    else askWhoStays();
    return isLoaded;
  };

  /** Android's web view checks only the links in its pages, so the app's own addresses are checked here. */
  const load = (next: string) => {
    if (!isIos() && !decide({ url: next })) return;
    // The platform's web view ignores a source that it already has, and on Android also the address of its page.
    if (next === source || next === shown.current) replacePage(page, next);
    else setSource(next);
  };
  const loadGiven = useStableCallback(() => {
    // The browser has opened the first address. Loading it here as well would open it twice.
    if (!visit.hasLoaded && visit.hasLeftApp) return;
    if (isOnStoreHost(url)) load(url);
    else void openBrowser(url);
  });
  useEffect(() => loadGiven(), [url, loadGiven]);

  /** The last skipped book page. Book pages in the history are skipped once each, but previews are shown. */
  const skipped = useRef('');
  const followProgress = (event: ProgressEvent) => {
    const { url: loading, canGoBack, canGoForward } = event.nativeEvent;
    const isSkipped = canGoBack && isContentsHomeUrl(loading) && !isPreviewUrl(loading);
    const isNew = isSkipped && skipped.current !== loading;
    skipped.current = isSkipped ? loading : '';
    if (isNew) page.current?.goBack();
    setIsForwardEnabled(canGoForward && (screen.canGoForward?.(event) ?? true));
    setIsBackEnabled(canGoBack && (screen.canGoBack?.(event) ?? true));
    screen.onLoadProgress?.(event);
  };

  const followNavigation = (event: WebViewNavigation) => {
    shown.current = event.url;
    screen.onNavigationStateChange?.(event);
  };

  const finishLoad = (event: LoadEvent) => {
    const { url: loaded } = event.nativeEvent;
    const title = getPageTitle(event.nativeEvent);
    if (visit.isStoreInFront) addAttribution(page.current, loaded, attributionScript.read());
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
    isCoverShown,
    askWhoStays,
    handlers: {
      onShouldStartLoadWithRequest: decide,
      onLoadProgress: followProgress,
      onNavigationStateChange: followNavigation,
      onLoadStart: (event => {
        visit.loadStarted(event.nativeEvent.url);
        // Android reports the start of a load when the page is already there, but before its scripts run.
        if (isAndroid()) visit.pageBegan(event.nativeEvent.url);
        screen.onLoadStart?.(event);
      }) satisfies PageLoadProps['onLoadStart'],
      onLoad: finishLoad,
      onError: (event => {
        handleInteractionBlock(false);
        screen.onError?.(event);
      }) satisfies PageLoadProps['onError'],
    },
  };
}
