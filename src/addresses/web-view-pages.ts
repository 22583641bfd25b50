import { POLICY_HOST } from './web-urls';

/** The kinds of store pages that the app shows in a web view. */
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

/** The part of host and path that tells each kind. An address is of the first kind, in this order, that it fits. */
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

/** Screens that a link to the store opens in place of its page. */
export const AppPage = { ContentsHome: 'ContentsHome', CategoryList: 'CategoryList' } as const;

export type AppPage = keyof typeof AppPage;

/** The paths that tell each, looked up like `WebViewPages`. */
export const AppPagePaths: Readonly<Record<AppPage, readonly string[]>> = {
  ContentsHome: ['/books/', '/notification/new-release/verify/'],
  CategoryList: ['/category/'],
};
