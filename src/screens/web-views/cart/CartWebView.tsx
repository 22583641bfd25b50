import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { RouteNameEventScreenMap } from '#/analytics/names';
import { isWishUrl } from '#/addresses/store-pages';
import type { RouteParams } from '#/context/route-params';
import { TopSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useRootView } from '#/ui/screen/useRootView';
import { CartWishTabIndex, CartWishTabTitle } from './cart-and-wish-tabs';
import { CartWish } from './CartWish';

const screenName = RouteNameEventScreenMap.CartWebView;

export function CartWebView() {
  const { url, headerTitle } = useRoute<RouteProp<Pick<RouteParams, 'CartWebView'>>>().params;
  const [title, setTitle] = useState(headerTitle || CartWishTabTitle.Cart);
  const [isBackButtonVisible, setIsBackButtonVisible] = useState(true);
  useRootView();
  useStatusBar({ screenName });
  return (
    <TopSafeView themeColor={VizeDezoz.bgBase} style={{ flex: 1 }}>
      <NavigationBar iconType="close" title={title} isBackButtonVisible={isBackButtonVisible} />
      <CartWish
        initialUrl={url}
        initialTabIndex={isWishUrl(url) ? CartWishTabIndex.Wish : CartWishTabIndex.Cart}
        screenName={screenName}
        isBackButtonVisible={isBackButtonVisible}
        handleTitle={setTitle}
        handleBackButtonVisible={setIsBackButtonVisible}
      />
    </TopSafeView>
  );
}
