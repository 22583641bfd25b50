import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { normalizeUrl } from '#/addresses/normalize-url';
import { CART_URL, WISH_URL } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { useAreFlagsFetched } from '#/context/FeatureFlags';
import { useScreenName } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import { QueryKey } from '#/store/QueryKey';
import { CART_TABLET_LAYOUT_WIDTH } from '#/ui/layout/sizes';
import { SwipeTabView, type SwipeTabViewHandle } from '#/ui/tabs/SwipeTabView';
import { useColorScheme } from '#/ui/theme/useColorScheme';
import { getPageTitle } from '#/web-view/page-title';
import type { LoadRequest, ProgressEvent, WebViewHandle } from '#/web-view/props';
import { CartWishTabIndex, CartWishTabTitle, describePage, getLinkTarget, SWIPE_RANGES } from './cart-and-wish-tabs';
import { CartWishWebView } from './CartWishWebView';

interface Props {
  initialUrl: string;
  initialTabIndex: CartWishTabIndex;
  isBackButtonVisible: boolean;
  handleTitle: (title: string) => void;
  handleBackButtonVisible: (isVisible: boolean) => void;
}

const TABS = [
  { index: CartWishTabIndex.Cart, title: CartWishTabTitle.Cart, url: CART_URL },
  { index: CartWishTabIndex.Wish, title: CartWishTabTitle.Wish, url: WISH_URL },
];

const canGoPage = ({ nativeEvent }: ProgressEvent) => !describePage(nativeEvent.url).isOrderFinished;

function useAttributionToolParams() {
  const [params, setParams] = useState<string>();
  useEffect(() => void Analytics.getSerializedAttributionToolParams().then(setParams), []);
  return params;
}

/** The store's cart and wish list, side by side. */
export function CartWish({ initialUrl, initialTabIndex, isBackButtonVisible, handleTitle, handleBackButtonVisible }: Props) {
  const screenName = useScreenName();
  const tabView = useRef<SwipeTabViewHandle>(null);
  const cartPage = useRef<WebViewHandle>(null);
  const wishPage = useRef<WebViewHandle>(null);
  const [tabIndex, setTabIndex] = useState<number>(initialTabIndex);
  const [isTabVisible, setIsTabVisible] = useState(true);
  const attributionToolParams = useAttributionToolParams();
  const areFlagsFetched = useAreFlagsFetched();
  const { width } = useWindowInfo();
  const forceTheme = useColorScheme();
  const queryClient = useQueryClient();

  // Refreshes the cart's count for other screens.
  useEffect(() => () => void queryClient.refetchQueries({ queryKey: QueryKey.CartItemCount, exact: true }), [queryClient]);

  if (!areFlagsFetched || !attributionToolParams) return null;

  const followProgress = ({ nativeEvent }: ProgressEvent) => {
    const { isTabPage, isOrderFinished } = describePage(nativeEvent.url);
    const title = isTabPage ? CartWishTabTitle.Cart : getPageTitle(nativeEvent);
    if (title) handleTitle(title);
    handleBackButtonVisible(!isOrderFinished);
    setIsTabVisible(isTabPage);
  };

  const followLink = (tab: CartWishTabIndex, other: CartWishTabIndex) => (request: LoadRequest) => {
    const target = getLinkTarget(tab, request.url);
    if (target === 'other tab') tabView.current?.setTabIndex(other);
    return target === 'page';
  };

  const handleTabChanged = (index: number, actionType?: string) => {
    const { title } = TABS[index]!;
    (index === CartWishTabIndex.Cart ? cartPage : wishPage).current?.onResume();
    if (actionType) Analytics.logEvent(screenName, 'select', 'tab', { actionType, index, title });
    else Analytics.logEvent(screenName, 'open', 'tab', { index, title });
    setTabIndex(index);
  };

  const pages = TABS.map(({ index, title, url }) => ({
    component: CartWishWebView,
    tabTitle: title,
    props: {
      url:
        index === initialTabIndex
          ? initialUrl
          : normalizeUrl(url, {
              forInApp: { forceTheme, isCompactLayout: width < CART_TABLET_LAYOUT_WIDTH },
              query: { attributionToolParams },
            }),
      isFocusedTab: index === tabIndex,
      isTabVisible,
      isBackButtonVisible,
      canGoPage,
      // The page of the other tab may load meanwhile, for instance after the system has ended its process.
      onLoadProgress: index === tabIndex ? followProgress : undefined,
      onShouldStartLoadWithRequest:
        index === CartWishTabIndex.Cart ? followLink(index, CartWishTabIndex.Wish) : followLink(index, CartWishTabIndex.Cart),
      pageRef: index === CartWishTabIndex.Cart ? cartPage : wishPage,
    },
  }));

  return (
    <SwipeTabView
      ref={tabView}
      contentsViewPropsList={pages}
      initialTabIndex={initialTabIndex}
      tabHidden={!isTabVisible}
      gestureEnabled={isTabVisible}
      edgeGestureEnabled={false}
      activeOffsetX={SWIPE_RANGES[tabIndex]}
      onTabViewChanged={handleTabChanged}
    />
  );
}
