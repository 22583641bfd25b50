import { useRouteParams } from '#/context/route';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { WebPageFrame } from '#/web-view/WebPageFrame';
import { WebView } from '#/web-view/WebView';

/** A book's reviews, where the user can add one. */
export function ReviewWebView() {
  const { url, headerTitle } = useRouteParams('ReviewWebView');
  return (
    <WebPageFrame hasTextFields>
      <NavigationBar title={headerTitle} style={{ marginBottom: 2 }} />
      <WebView url={url} forceDarkOn={false} style={{ backgroundColor: 'transparent' }} />
    </WebPageFrame>
  );
}
