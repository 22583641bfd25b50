import { isDeeplink } from '#/addresses/deeplinks';
import { isCartFinishedBookUrl, isCartUrl, isWishUrl } from '#/addresses/store-pages';
import { isQuvoUrl } from '#/addresses/urls';

export const CartWishTabIndex = { Cart: 0, Wish: 1 } as const;
export type CartWishTabIndex = (typeof CartWishTabIndex)[keyof typeof CartWishTabIndex];

export const CartWishTabTitle = { Cart: '카트', Wish: '위시리스트' } as const;

/** Horizontal distances that start a swipe, for each tab. Only swipes towards the other tab can start. */
export const SWIPE_RANGES: readonly [left: number, right: number][] = [
  [-60, 10_000],
  [-10_000, 60],
];

/** Returns where a link opens: "nowhere" for pages outside the store. */
export function getLinkTarget(tab: CartWishTabIndex, url: string): 'page' | 'other tab' | 'nowhere' {
  if (!isQuvoUrl(url) && !isDeeplink(url)) return 'nowhere';
  const isOtherTab = tab === CartWishTabIndex.Cart ? isWishUrl : isCartUrl;
  return isOtherTab(url) ? 'other tab' : 'page';
}

/** Orders are paid in the same web view, without the tabs, and without a back button once finished. */
export function describePage(url: string) {
  return { isTabPage: isCartUrl(url) || isWishUrl(url), isOrderFinished: isCartFinishedBookUrl(url) };
}
