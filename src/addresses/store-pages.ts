import { URLSearchParams } from 'react-native-url-polyfill';
import { isDeeplink } from './deeplinks';
import {
  MATCH_CART_PAGE,
  MATCH_CATEGORY_LIST_PAGE,
  MATCH_CHECKOUT_PAGE,
  MATCH_CONTENTS_HOME_PAGE,
  MATCH_NEW_RELEASE_PAGE,
  MATCH_PREVIEW_PAGE,
  MATCH_SELECT_CONTENTS_HOME_PAGE,
  MATCH_VIEWER_PAGE,
  MATCH_WISH_PAGE,
} from './url-patterns';
import { convertProtocolUrl, convertQuvoUrl, isQuvoUrl, parseUrl } from './urls';
import {
  ACCOUNT_LOGIN_PAGE,
  ACCOUNT_SIGN_UP_PAGE,
  ACCOUNT_VERITY_PAGE,
  CART_FINISHED_BOOK_URL,
  CASH_CHARGE_URL,
  POLICY_HOST,
  QUVO_SELECT_DOMAIN,
} from './web-urls';
import { WebViewPages } from './web-view-pages';

/**
 * These functions sort links by store page. They don't prove that an address leads to the store: check `isStoreAddress`
 * before giving it a session.
 */

/** Builds a test for addresses on a store domain, with or without a scheme, that contain the page's mark. */
const isOwnPage = (mark: string | RegExp) => (url: string) =>
  url !== '' && isQuvoUrl(convertProtocolUrl(url)) && (typeof mark === 'string' ? url.includes(mark) : url.search(mark) >= 0);

export const isWebViewerUrl = isOwnPage(MATCH_VIEWER_PAGE);
export const isPreviewUrl = isOwnPage(MATCH_PREVIEW_PAGE);
/** Also matches a book's preview and viewer pages. */
export const isContentsHomeUrl = isOwnPage(MATCH_CONTENTS_HOME_PAGE);
export const isCategoryUrl = isOwnPage(MATCH_CATEGORY_LIST_PAGE);
export const isLoginUrl = isOwnPage(ACCOUNT_LOGIN_PAGE);
export const isSignUpUrl = isOwnPage(ACCOUNT_SIGN_UP_PAGE);
export const isVerifyAdultUrl = isOwnPage(ACCOUNT_VERITY_PAGE);
export const isCashChargeUrl = (url: string): boolean => url.includes(CASH_CHARGE_URL);
export const isCartFinishedBookUrl = (url?: string | null): boolean => url?.includes(CART_FINISHED_BOOK_URL) ?? false;
export const isPolicyUrl = (url: string): boolean => url.includes(POLICY_HOST);

export function isDavaveziziUrl(url: string): boolean {
  const completed = convertProtocolUrl(url);
  return isQuvoUrl(completed) && completed.includes(`https://${QUVO_SELECT_DOMAIN}`);
}

/** Builds a test for store addresses that are the page or carry the page's address in their query. */
const leadsTo = (page: RegExp) => (url: string) => {
  if (!url) return false;
  const completed = convertProtocolUrl(url);
  if (!isQuvoUrl(completed)) return false;
  const [address = '', query = ''] = completed.split('?');
  if (address.search(page) >= 0) return true;
  return [...new URLSearchParams(query).values()].some(value => isQuvoUrl(value) && value.search(page) >= 0);
};

export const isCartUrl = leadsTo(MATCH_CART_PAGE);
export const isWishUrl = leadsTo(MATCH_WISH_PAGE);
export const isCheckoutUrl = leadsTo(MATCH_CHECKOUT_PAGE);

export function isWebViewPages(url: string): boolean {
  if (isDeeplink(url) || !url.startsWith('http')) return false;
  const isOwn = isQuvoUrl(url) && !isCashChargeUrl(url) && !isVerifyAdultUrl(url);
  const text = url.toLowerCase();
  return (isOwn || isPolicyUrl(url)) && Object.values(WebViewPages).some(part => text.includes(part));
}

/** Builds a function that reads the id from a page's address. A path without a host counts as the store's. */
const idOn =
  (page: RegExp, isOnHost = isQuvoUrl) =>
  (url: string) =>
    (url !== '' && isOnHost(convertQuvoUrl(url)) && page.exec(url)?.[1]) || null;

export const getBooksContentsHomeBookId = idOn(MATCH_CONTENTS_HOME_PAGE);
export const getPreviewBookId = idOn(MATCH_PREVIEW_PAGE);
export const getWebViewerBookId = idOn(MATCH_VIEWER_PAGE);
export const getNewReleaseBookId = idOn(MATCH_NEW_RELEASE_PAGE);
export const getSelectContentsHomeBookId = idOn(MATCH_SELECT_CONTENTS_HOME_PAGE, isDavaveziziUrl);

export function getCategoryId(url: string): number | null {
  const id = isCategoryUrl(url) && MATCH_CATEGORY_LIST_PAGE.exec(url)?.[1];
  return id ? Number(id) : null;
}

/** Returns the number of list items up to the end of the requested page. */
export function getPrependOffset(url: string): number {
  if (!url) return 0;
  try {
    const { offset, limit } = parseUrl(convertQuvoUrl(url)).params;
    return Number.parseInt(offset || '0', 10) + Number.parseInt(limit || '0', 10);
  } catch {
    return 0;
  }
}
