import { useState } from 'react';
import { isWishUrl } from '#/addresses/store-pages';
import { useRouteParams } from '#/context/route';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { CartWishTabIndex, CartWishTabTitle } from './cart-and-wish-tabs';
import { CartWish } from './CartWish';

export function CartWebView() {
  const { url, headerTitle } = useRouteParams('CartWebView');
  const [title, setTitle] = useState(headerTitle || CartWishTabTitle.Cart);
  const [isBackButtonVisible, setIsBackButtonVisible] = useState(true);
  return (
    <ScreenFrame toastPosition={null}>
      <NavigationBar iconType="close" title={title} isBackButtonVisible={isBackButtonVisible} />
      <CartWish
        initialUrl={url}
        initialTabIndex={isWishUrl(url) ? CartWishTabIndex.Wish : CartWishTabIndex.Cart}
        isBackButtonVisible={isBackButtonVisible}
        handleTitle={setTitle}
        handleBackButtonVisible={setIsBackButtonVisible}
      />
    </ScreenFrame>
  );
}
