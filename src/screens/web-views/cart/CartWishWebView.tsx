/*
 * Renders one web page in a lazily mounted view that fills the window below the bars. The parent
 * steers it through props: `isFocusedTab` mounts and shows the page, `canGoPage` decides steps
 * both back and forward, and `pageRef` hands the web view to the parent. Messages from the page go
 * to `reportPurchase`, bound to the current screen name.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { useScreenName } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import { NAVBAR_HEIGHT, SWIPE_TAB_HEIGHT } from '#/ui/layout/sizes';
import { LazyView, type LazyViewHandle } from '#/ui/pager/LazyView';
import type { ProgressEvent, Props as WebViewProps, WebViewHandle } from '#/web-view/props';
import { WebView } from '#/web-view/WebView';
import { CartWishWebViewCallback, reportPurchase } from './purchase-reports';

interface Props extends Pick<WebViewProps, 'url' | 'onLoadProgress' | 'onShouldStartLoadWithRequest'> {
  isFocusedTab: boolean;
  isTabVisible: boolean;
  isBackButtonVisible: boolean;
  canGoPage: (event: ProgressEvent) => boolean;
  pageRef: RefObject<WebViewHandle | null>;
}

/** One tab's page. It is loaded when its tab is first selected. */
export function CartWishWebView({ isFocusedTab, isTabVisible, isBackButtonVisible, canGoPage, pageRef, url, ...page }: Props) {
  const screenName = useScreenName();
  // A tablet that rotates or changes its theme must not reload the cart during a payment.
  const [firstUrl] = useState(url);
  const { height, insets } = useWindowInfo();
  const place = useRef<LazyViewHandle>(null);
  // This runs after the first render, when `place` is set, and again when the focus changes.
  // Losing the focus calls nothing.
  useEffect(() => {
    if (isFocusedTab) place.current?.handleLazyLoad(true);
  }, [isFocusedTab]);
  // The tab bar counts only while it is shown, so the page grows by `SWIPE_TAB_HEIGHT` when the
  // tabs hide. The top inset is subtracted separately.
  const barHeight = NAVBAR_HEIGHT + (isTabVisible ? SWIPE_TAB_HEIGHT : 0);

  return (
    <LazyView ref={place} forceMount={isFocusedTab} style={{ width: '100%', height: height - barHeight - insets.top }}>
      <WebView
        {...page}
        url={firstUrl}
        ref={pageRef}
        isShown={isFocusedTab}
        isBrowsingFeatureEnabled
        canGoBack={canGoPage}
        canGoForward={canGoPage}
        cacheMode="LOAD_NO_CACHE"
        allowsBackForwardNavigationGestures={isBackButtonVisible}
        scalesPageToFit={false}
        webViewCallbackValues={Object.values(CartWishWebViewCallback)}
        onMessage={reportPurchase(screenName)}
      />
    </LazyView>
  );
}
