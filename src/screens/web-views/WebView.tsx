import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { RouteNameEventScreenMap } from '#/analytics/names';
import type { RouteParams } from '#/context/route-params';
import { WebView as StorePage } from '#/web-view/WebView';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';

const screenName = RouteNameEventScreenMap.WebView;

/** Shows the store pages that have no screen of their own. */
export function WebView() {
  const { url, headerTitle } = useRoute<RouteProp<Pick<RouteParams, 'WebView'>>>().params;
  const [title, setTitle] = useState(headerTitle);
  return (
    <ScreenFrame screenName={screenName}>
      <NavigationBar title={title} style={{ marginBottom: 2 }} />
      <StorePage url={url} screenName={screenName} onLoadTitle={setTitle} />
    </ScreenFrame>
  );
}
