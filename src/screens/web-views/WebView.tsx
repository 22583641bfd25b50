import { useState } from 'react';
import { useRouteParams } from '#/context/route';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { WebPageFrame } from '#/web-view/WebPageFrame';
import { WebView as StorePage } from '#/web-view/WebView';
import { useFreshPage } from './useFreshPage';

/** Shows the store pages that have no screen of their own. */
export function WebView() {
  const params = useRouteParams('WebView');
  const { url, headerTitle } = params;
  const key = useFreshPage(params, url);
  const [title, setTitle] = useState(headerTitle);
  return (
    <WebPageFrame>
      <NavigationBar title={title} style={{ marginBottom: 2 }} />
      <StorePage key={key} url={url} onLoadTitle={setTitle} />
    </WebPageFrame>
  );
}
