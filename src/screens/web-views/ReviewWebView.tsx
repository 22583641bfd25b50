import { useRouteParams } from '#/context/route';
import { KeyboardAvoidingView } from '#/ui/primitives/KeyboardAvoidingView';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { WebView } from '#/web-view/WebView';

/** A book's reviews, where the user can add one. */
export function ReviewWebView() {
  const { url, headerTitle } = useRouteParams('ReviewWebView');
  return (
    <ScreenFrame>
      <NavigationBar title={headerTitle} style={{ marginBottom: 2 }} />
      <KeyboardAvoidingView>
        <WebView url={url} forceDarkOn={false} style={{ backgroundColor: 'transparent' }} />
      </KeyboardAvoidingView>
    </ScreenFrame>
  );
}
