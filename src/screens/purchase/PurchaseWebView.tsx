import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { WebView } from 'react-native-webview';
import { StatusCode } from '#/api/status-code';
import { isAndroid } from '#/bridges/platform';
import { useApp } from '#/context/AppContext';
import { useRouteParams } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { isPageAddress, openOtherApp } from '#/links/open-other-app';
import { openOutside } from '#/links/open-outside';
import { useSlice } from '#/store/useQuerySelector';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { Spinner } from '#/ui/primitives/Spinner';
import { useRootView } from '#/ui/screen/useRootView';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { useColorScheme, useThemeColor } from '#/ui/theme/useColorScheme';
import { addAttribution } from '#/web-view/attribution';
import { PressShield } from '#/web-view/PressShield';
import { ANY_ORIGIN, type LoadEvent, type LoadRequest } from '#/web-view/props';
import { type CheckoutPage, getCheckoutPage } from './checkout-request';
import { usePageMotion } from './usePageMotion';
import { usePurchaseEnd } from './usePurchaseEnd';
import { usePurchaseMessages } from './usePurchaseMessages';

const BACKDROP_ALPHA = 0.7;

/** The store's checkout page, over the screen that opened it. */
export function PurchaseWebView() {
  const { stackKey, ...order } = useRouteParams('PurchaseWebView');
  const webView = useRef<WebView>(null);
  const [page, setPage] = useState<CheckoutPage>();
  const [isLoaded, setIsLoaded] = useState(false);
  const { isDeveloperMenuAvailable } = useApp().feature;
  const { insets, isCompactLayout } = useWindowInfo();
  const forceTheme = useColorScheme();
  const attributionScript = useSlice('AirbridgeJavaScript');
  const end = usePurchaseEnd(stackKey);
  const onMessage = usePurchaseMessages({ end, order, stackKey, webView });
  const { backdropStyle, pageStyle } = usePageMotion(end.leave);
  const white = useThemeColor(VizeDezoz.white);

  useRootView({ alpha: BACKDROP_ALPHA, backgroundTheme: VizeDezoz.black });
  useStatusBar({ backgroundColor: 'transparent', style: 'dark' });

  const prepare = useStableCallback(() => getCheckoutPage(order, { forceTheme, isCompactLayout }));
  useEffect(() => void prepare().then(setPage), [prepare]);

  const finishLoad = ({ nativeEvent }: LoadEvent) => {
    addAttribution(webView.current, nativeEvent.url, attributionScript.read());
    setIsLoaded(true);
  };

  const hasFailed = useRef(false);
  const fail = () => {
    hasFailed.current = true;
    end.leave();
  };
  useEffect(
    () => () => {
      // A change of screens closes modals of this type, so the modal opens after it.
      if (hasFailed.current) setTimeout(() => ModalHandler.showModal(ModalType.NetworkError));
    },
    [],
  );

  /** Links to apps leave the page where it is. They may do what any link from outside may. */
  const followLink = ({ url }: LoadRequest): boolean => {
    if (isPageAddress(url)) return true;
    if (!openOtherApp(url)) void openOutside(url);
    return false;
  };

  return (
    <View style={styles.screen}>
      <Animated.View style={[styles.backdrop, backdropStyle]}>{!isLoaded && <Spinner color={white} />}</Animated.View>
      {page && (
        <Animated.View style={[StyleSheet.absoluteFill, isAndroid() && { bottom: insets.bottom }, pageStyle]}>
          <WebView
            ref={webView}
            decelerationRate="normal"
            domStorageEnabled
            javaScriptEnabled
            onContentProcessDidTerminate={fail}
            onRenderProcessGone={fail}
            onError={({ nativeEvent }) => nativeEvent.code < 0 && fail()}
            onHttpError={({ nativeEvent }) => nativeEvent.statusCode !== StatusCode.OK && fail()}
            onLoad={finishLoad}
            onMessage={onMessage}
            onShouldStartLoadWithRequest={followLink}
            originWhitelist={ANY_ORIGIN}
            overScrollMode="never"
            scrollEnabled={false}
            sharedCookiesEnabled
            source={page}
            style={styles.page}
            textZoom={100}
            webviewDebuggingEnabled={isDeveloperMenuAvailable}
          />
          <PressShield />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  backdrop: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: `rgba(0, 0, 0, ${BACKDROP_ALPHA})`,
    justifyContent: 'center',
  },
  page: { backgroundColor: 'transparent' },
});
