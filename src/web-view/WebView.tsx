import { useIsFocused } from '@react-navigation/native';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { WebView as PlatformWebView } from 'react-native-webview';
import { AccountBridge } from '#/bridges/AccountBridge';
import { isAndroid, isIos } from '#/bridges/platform';
import { useApp } from '#/context/AppContext';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { useBackKey } from '#/hooks/useBackKey';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useOpenBrowser } from '#/links/useOpenBrowser';
import { WebViewBridge } from '#/links/WebViewBridge';
import { HAIRLINE } from '#/ui/layout/hairline';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';
import { VizeDezoz } from '#/ui/theme/colours';
import { useColorScheme, useThemeColor } from '#/ui/theme/useColorScheme';
import { BROWSING_TOOLBAR_HEIGHT, BrowsingToolbar } from './BrowsingToolbar';
import { LoadingCover, PageSpinner } from './LoadingCover';
import { CONTENT_LOADED_SCRIPT, HIDE_PAGE_SCRIPT, PAGE_BEGAN_SCRIPT, WebViewCallback, writeAppMessage } from './page-messages';
import { useReopening } from './page-process';
import { PageVisit } from './page-visit';
import { PressShield } from './PressShield';
import { ANY_ORIGIN, type Props } from './props';
import { usePageLoads } from './usePageLoads';
import { usePageMessages } from './usePageMessages';
import { usePageReturn } from './usePageReturn';

function Pages({ restart, reopen, ...props }: Props & Required<Pick<Props, 'restart' | 'reopen'>>) {
  const {
    url,
    style,
    onLoadTitle: _onLoadTitle,
    canGoBack: _canGoBack,
    canGoForward: _canGoForward,
    onMessage,
    injectedJavaScriptBeforeContentLoaded = CONTENT_LOADED_SCRIPT,
    isBrowsingFeatureEnabled = false,
    allowsBackForwardNavigationGestures = true,
    webViewCallbackValues = [],
    isShown = true,
    ref,
    ...rest
  } = props;
  const page = useRef<PlatformWebView>(null);
  const [firstUrl] = useState(url);
  const [visit] = useState(() => new PageVisit(url));
  const [isWebViewReady, setIsWebViewReady] = useState(isIos);
  const isFocused = useIsFocused();
  const scheme = useColorScheme();
  const backgroundColor = useThemeColor(VizeDezoz.bgBase);
  const { bottom } = useSafeAreaInsets();
  const { feature } = useApp();
  const openBrowser = useOpenBrowser();
  const close = useCloseScreen();

  /** Opens a blank page again, once the app is in front: behind another app the system might end the next process too. */
  const replaceBlankPage = (open = restart) => {
    if (visit.isOver || visit.isLoginPending || AppState.currentState !== 'active') return;
    // The first address may sign in the user that it was made for.
    if (visit.hasUserLeft) close();
    else open();
  };
  const loads = usePageLoads({ page, visit, close, replaceBlankPage }, props);
  const { source, isBackEnabled, isForwardEnabled, isInteractionBlocked } = loads;

  const post = (message: string) => page.current?.postMessage(message);
  const resume = () => {
    if (visit.isBlank) return replaceBlankPage();
    if (visit.isForOtherAccount) return page.current?.reload();
    loads.askWhoStays();
    post(writeAppMessage(WebViewCallback.WEB_VIEW_RESUME));
  };
  const handleMessage = usePageMessages({
    webViewCallbackValues,
    onMessage,
    onPageBegan: url => visit.pageBegan(url),
    onContentLoaded: () => visit.markLoaded(),
    close,
    post,
  });
  useImperativeHandle(ref, () => ({ onResume: resume }));
  usePageReturn({ visit, close, resume, restart });

  const leaveApp = useStableCallback(() => {
    visit.markLoaded();
    void openBrowser(firstUrl);
  });
  useEffect(() => {
    if (visit.hasLeftApp) leaveApp();
  }, [visit, leaveApp]);

  useEffect(() => {
    const subscription = AccountBridge.emitter.addListener('accountChanged', () => visit.accountChanged());
    return () => subscription.remove();
  }, [visit]);

  const dropUser = useStableCallback(() => {
    // Below another screen nobody sees the page, so it closes like other screens that belong to one user.
    if (!isFocused) return close();
    visit.userLeft();
    // The next user's page may take long to load.
    page.current?.injectJavaScript(HIDE_PAGE_SCRIPT);
    page.current?.reload();
  });
  useEffect(() => AccountBridge.departures.add(() => dropUser()), [dropUser]);

  useEffect(() => WebViewBridge.addRefreshListener(() => page.current?.reload()), []);

  useEffect(() => {
    if (!isFocused) return;
    // On Android, mounting the web view at once would delay the screen's opening animation.
    const timer = setTimeout(() => setIsWebViewReady(true), 0);
    return () => clearTimeout(timer);
  }, [isFocused]);

  useBackKey(() => {
    if (!isFocused || !isShown) return false;
    if (isBackEnabled) page.current?.goBack();
    return isBackEnabled || !allowsBackForwardNavigationGestures;
  }, `${isFocused} ${isBackEnabled}`);

  const endProcess = () => {
    visit.processEnded();
    replaceBlankPage(reopen);
  };

  const coverStyle = isBrowsingFeatureEnabled && { bottom: BROWSING_TOOLBAR_HEIGHT + HAIRLINE + bottom };
  const cover = <LoadingCover isOpaque={isAndroid() && !isInteractionBlocked} style={coverStyle} />;

  return (
    <View style={styles.container}>
      {isWebViewReady && source && !loads.isCoverShown ? (
        <PlatformWebView
          startInLoadingState
          renderLoading={() => <PageSpinner />}
          domStorageEnabled
          javaScriptEnabled
          sharedCookiesEnabled
          setSupportMultipleWindows={false}
          decelerationRate="normal"
          forceDarkOn={scheme === 'dark'}
          textZoom={100}
          webviewDebuggingEnabled={feature.isDeveloperMenuAvailable}
          originWhitelist={ANY_ORIGIN}
          allowsBackForwardNavigationGestures={allowsBackForwardNavigationGestures}
          onContentProcessDidTerminate={endProcess}
          onRenderProcessGone={endProcess}
          {...rest}
          {...loads.handlers}
          injectedJavaScriptBeforeContentLoaded={`${PAGE_BEGAN_SCRIPT}\n${injectedJavaScriptBeforeContentLoaded}`}
          ref={page}
          source={{ uri: source }}
          style={[{ backgroundColor }, style]}
          onMessage={handleMessage}
        />
      ) : (
        cover
      )}
      {isInteractionBlocked && cover}
      <PressShield />
      {isBrowsingFeatureEnabled && (
        <>
          <View style={{ height: BROWSING_TOOLBAR_HEIGHT + bottom }} />
          <BrowsingToolbar
            isBackEnabled={isBackEnabled}
            isForwardEnabled={isForwardEnabled}
            goBack={() => page.current?.goBack()}
            goForward={() => page.current?.goForward()}
            reload={() => page.current?.reload()}
          />
        </>
      )}
    </View>
  );
}

/** The store's web pages. If the system ends their process, the first one opens again. */
export function WebView(props: Props) {
  const [openings, setOpenings] = useState(0);
  const restart = props.restart ?? (() => setOpenings(count => count + 1));
  const reopen = useReopening(restart);
  return <Pages key={openings} {...props} restart={restart} reopen={props.reopen ?? reopen} />;
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
