import { POLICY_HOST } from './web-urls';

export const WebViewPage = {
  Event: 'Event',
  Benefit: 'Benefit',
  Search: 'Search',
  Policy: 'Policy',
  Review: 'Review',
  Coupon: 'Coupon',
  Order: 'Order',
  Typeform: 'Typeform',
  HistoryCash: 'HistoryCash',
  HistoryPoint: 'HistoryPoint',
  NewRelease: 'NewRelease',
  Bestseller: 'Bestseller',
  Help: 'Help',
  Receipt: 'receipt',
  Secede: 'Secede',
  Cart: 'Cart',
  WaitFree: 'WaitFree',
  Selection: 'Selection',
  KeywordFinder: 'KeywordFinder',
  SpecialRoom: 'SpecialRoom',
  Notice: 'Notice',
  Wish: 'Wish',
  PanelRecruitment: 'PanelRecruitment',
  Views: 'Views',
  Authorize: 'Authorize',
  AccountConnect: 'AccountConnect',
} as const;

export type WebViewPage = (typeof WebViewPage)[keyof typeof WebViewPage];

/** Text in a page's host or path that identifies its kind. The first match counts. */
export const WebViewPages: Readonly<Record<WebViewPage, string>> = {
  Event: 'event',
  Benefit: 'benefitcallback',
  Search: 'search',
  Policy: POLICY_HOST,
  Review: 'review',
  Coupon: 'coupon',
  Order: 'order',
  Typeform: 'typeform',
  HistoryCash: 'history_cash',
  HistoryPoint: 'history_point',
  NewRelease: 'new-release',
  Bestseller: 'bestseller',
  Help: 'help',
  receipt: 'receipt',
  Secede: 'secede',
  Cart: 'cart',
  WaitFree: 'wait-free',
  Selection: 'selection',
  KeywordFinder: 'keyword-finder',
  SpecialRoom: 'special-room',
  Notice: 'service-notice',
  Wish: 'wishlist',
  PanelRecruitment: 'panel-recruitment',
  Views: 'views',
  Authorize: 'auth/authorize',
  AccountConnect: 'account/connect',
};

/** App screens that store links open instead of the store's page. */
export const AppPage = { ContentsHome: 'ContentsHome', CategoryList: 'CategoryList' } as const;

export type AppPage = keyof typeof AppPage;

/** Parts of store addresses that open each app screen, looked up like `WebViewPages`. */
export const AppPagePaths: Readonly<Record<AppPage, readonly string[]>> = {
  ContentsHome: ['/books/', '/notification/new-release/verify/'],
  CategoryList: ['/category/'],
};
