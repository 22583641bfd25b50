import { type RouteProp, useRoute } from '@react-navigation/native';
import { RouteNameEventScreenMap } from '#/analytics/names';
import type { RouteParams } from '#/context/route-params';
import { WebView } from '#/web-view/WebView';
import { KeyboardAvoidingView } from '#/ui/primitives/KeyboardAvoidingView';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';

const screenName = RouteNameEventScreenMap.ReviewWebView;

/** A book's reviews, which the reader can write in. */
export function ReviewWebView() {
  const { url, headerTitle } = useRoute<RouteProp<Pick<RouteParams, 'ReviewWebView'>>>().params;
  return (
    <ScreenFrame screenName={screenName}>
      <NavigationBar title={headerTitle} style={{ marginBottom: 2 }} />
      <KeyboardAvoidingView>
        <WebView url={url} screenName={screenName} forceDarkOn={false} style={{ backgroundColor: 'transparent' }} />
      </KeyboardAvoidingView>
    </ScreenFrame>
  );
}
