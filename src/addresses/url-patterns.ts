import { URL } from 'react-native-url-polyfill';
import { buildSettings } from '#/base/settings';
import { QUVO_DOMAIN } from './build-environment';
import { CART_PAYMENT_REDIRECT_URL, HELP_DESK_HOST, PAYMENT_REFUND_REDIRECT_URL, QUVO_SELECT_DOMAIN } from './web-urls';

// Each pattern finds its page anywhere in a text and captures the page's id. The book page's pattern also matches
// previews and viewers, so test those first.
export const MATCH_EVENT_PAGE = /\/event\/([\w-]+)\/?/;
export const MATCH_VIEWS_PAGE = /\/views\/(\d+)/;
export const MATCH_CATEGORY_LIST_PAGE = /\/category\/(\d+)/;
export const MATCH_CONTENTS_HOME_PAGE = /\/books\/(\d+)/;
export const MATCH_SELECT_CONTENTS_HOME_PAGE = /\/book\/(\d+)/;
export const MATCH_NEW_RELEASE_PAGE = /\/notification\/new-release\/verify\/(\d+)/;
export const MATCH_CART_PAGE = /\/cart(?:[/?&]|$)/;
export const MATCH_WISH_PAGE = /\/wishlist(?:[/?&]|$)/;
export const MATCH_CHECKOUT_PAGE = /\/checkout(?:\/(?![A-Za-z])|[?&]|$)/;
export const MATCH_ZEDARE_ACCOUNT_PAGE = /\/account\/zedare/;
export const MATCH_ZEDARE_COUPON_PAGE = /\/coupon\//;
export const MATCH_ZEDARE_CASH_PAGE = /\/order\/history_cash/;
export const MATCH_ZEDARE_POINT_PAGE = /\/order\/history_point/;
export const MATCH_AUTO_CHARGE_PAGE = /\/order\/checkout\/auto-charge/;
export const MATCH_PREVIEW_PAGE = /\/books\/(\d+)\/preview(?:[/?]|$)/;
export const MATCH_VIEWER_PAGE = /\/books\/(\d+)\/view(?:[/?]|$)/;

const OWN_NAME = `(?:${buildSettings.domainNames.join('|')})\\.(?:com|io|me)`;

/** Finds a store domain anywhere in a text. This doesn't prove where a page comes from: see `isStoreAddress`. */
export const MATCH_QUVO_DOMAIN = new RegExp(`(?:^|[/.])${OWN_NAME}`);

const MATCH_OWN_HOST = new RegExp(`(?:^|\\.)${OWN_NAME}$`);

const isOnHost = (hostname: string, host: string) => hostname === host || hostname.endsWith(`.${host}`);

/** Whether the address really leads to one of the store's hosts: required before it gets a session or the page bridge. */
export function isStoreAddress(address: string) {
  const { hostname = '', protocol } = URL.parse(address) ?? {};
  if (protocol !== 'https:') return false;
  return [QUVO_DOMAIN, buildSettings.domain.production].some(host => isOnHost(hostname, host)) || MATCH_OWN_HOST.test(hostname);
}

/** Plain "http" also counts, as in old banners. This is enough to show a page, not to trust it. */
export const isOnStoreHost = (address: string): boolean => isStoreAddress(address.replace(/^http:/i, 'https:'));

/** Pages besides the store's own that load inside the app's web views: hosts, some with a path, and one address. */
const ALLOW_URI: readonly string[] = [
  'about:blank',
  HELP_DESK_HOST,
  QUVO_SELECT_DOMAIN,
  CART_PAYMENT_REDIRECT_URL,
  PAYMENT_REFUND_REDIRECT_URL,
  ...buildSettings.webViewHosts,
];

/** Whether the text contains an allowed address, even as a payment page's return address. This only sorts links. */
export const isAllowedUrl = (url: string): boolean => ALLOW_URI.some(entry => url.includes(entry));
