/*
 * Loads the store's coupon page out of sight and passes on what happens to it. A script replaces
 * `alert`, so the page's result arrives as a message instead of a dialog. The component judges
 * nothing itself: its owner decides from errors, messages and addresses when to remove it.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView, type WebViewNavigation } from 'react-native-webview';
import { useApp } from '#/context/AppContext';
import { useSlice } from '#/store/useQuerySelector';
import { addAttribution, handleAirbridgeCallback } from '#/web-view/attribution';

/** The invisible page reports its result by an alert. */
const ALERT_SCRIPT = `window.alert = function (text) { window.ReactNativeWebView.postMessage(String(text)); };
true;`;

interface Props {
  link: string;
  onError: () => void;
  onMessage: (text: string) => void;
  /**
   * Only the address is needed to tell whether the page has finished.
   */
  onNavigationStateChange: (state: Pick<WebViewNavigation, 'url'>) => void;
}

/** Invisible web view with the store's page that issues a coupon. */
export function DownloadWebView({ link, onError, onMessage, onNavigationStateChange }: Props) {
  const webView = useRef<WebView>(null);
  const { isDeveloperMenuAvailable } = useApp().feature;
  // The slice is read when the page has loaded, so a script that arrives after mounting is still
  // used.
  const attributionScript = useSlice('AirbridgeJavaScript');
  return (
    <View aria-hidden pointerEvents="none" style={styles.hidden}>
      <WebView
        ref={webView}
        domStorageEnabled
        injectedJavaScript={ALERT_SCRIPT}
        injectedJavaScriptBeforeContentLoaded={ALERT_SCRIPT}
        javaScriptEnabled
        onError={onError}
        onHttpError={onError}
        onLoad={({ nativeEvent }) => addAttribution(webView.current, nativeEvent.url, attributionScript.read())}
        onMessage={event => {
          // Attribution callbacks use the same message channel. Passed on, they would count as the
          // coupon's result and lift the touch block too early.
          if (!handleAirbridgeCallback(event)) onMessage(event.nativeEvent.data);
        }}
        onNavigationStateChange={onNavigationStateChange}
        sharedCookiesEnabled
        source={{ uri: link }}
        webviewDebuggingEnabled={isDeveloperMenuAvailable}
      />
    </View>
  );
}

/**
 * The absolute position keeps the web view from taking room in the layout.
 */
const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 1, height: 1, opacity: 0, overflow: 'hidden' },
});
