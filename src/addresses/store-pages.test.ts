/*
 * Runs every function that store-pages exports on each address and compares the complete set of
 * truthy results. A row thus states what an address is and, by the names it leaves out, what it
 * isn't, so a pattern that begins to match too much fails here as well.
 */
import { expect, test } from 'vitest';
import * as pages from './store-pages';

const HOST = 'quvo.com.localhost';
const STORE = `https://${HOST}`;
/**
 * Encodes a store address as a query value. The slash becomes "%2F", so `isCartUrl` finds "/cart"
 * in a return address only after decoding the query.
 */
const encoded = (path: string) => encodeURIComponent(STORE + path);

/**
 * Names of the exports that can be called with an address alone. A misspelt name in a row is
 * therefore a type error.
 */
type Fact = Exclude<
  { [K in keyof typeof pages]: (typeof pages)[K] extends (url: string) => unknown ? K : never }[keyof typeof pages],
  never
>;

/** Results of all functions for an address, except false, null and 0. */
test.each<[url: string, facts: Partial<Record<Fact, unknown>>]>([
  ['', {}],
  ['/books/12', { getBooksContentsHomeBookId: '12' }],
  [`${STORE}/books/12`, { getBooksContentsHomeBookId: '12', isContentsHomeUrl: true }],
  [
    `${STORE}/books/12/preview`,
    // "preview" contains "review", which marks a page for the web view.
    { getBooksContentsHomeBookId: '12', getPreviewBookId: '12', isContentsHomeUrl: true, isPreviewUrl: true, isWebViewPages: true },
  ],
  [
    `${STORE}/books/12/view?page=3`,
    { getBooksContentsHomeBookId: '12', getWebViewerBookId: '12', isContentsHomeUrl: true, isWebViewerUrl: true },
  ],
  ['https://other.example/books/12', {}],
  [`${STORE}/notification/new-release/verify/7`, { getNewReleaseBookId: '7', isWebViewPages: true }],
  ['/category/100', {}],
  [`${STORE}/category/100?offset=60&limit=20`, { getCategoryId: 100, getPrependOffset: 80, isCategoryUrl: true }],
  [`https://select.${HOST}/book/77`, { getSelectContentsHomeBookId: '77', isDavaveziziUrl: true }],
  [`http://select.${HOST}/book/77`, {}],
  [`${STORE}/account/login`, { isLoginUrl: true }],
  [`${STORE}/account/signup`, { isSignUpUrl: true }],
  [`${STORE}/account/verify-adult?return_url=${encoded('/event/1')}`, { isVerifyAdultUrl: true }],
  [`https://policy.${HOST}/legal/terms/`, { isPolicyUrl: true, isWebViewPages: true }],
  [`${STORE}/cart`, { isCartUrl: true, isWebViewPages: true }],
  [`${HOST}/account/login?return_url=${encoded('/cart')}`, { isCartUrl: true, isLoginUrl: true }],
  ['https://other.example/cart', {}],
  [`${STORE}/wishlist?a=1`, { isWishUrl: true, isWebViewPages: true }],
  [`${STORE}/inapp/checkout`, { isCheckoutUrl: true }],
  [`${STORE}/order/checkout/cash`, { isCashChargeUrl: true }],
  [`${STORE}/order/finished_book`, { isCartFinishedBookUrl: true, isWebViewPages: true }],
  ['quvo://EventWebView/1', {}],
  ['https://[malformed?offset=1', {}],
])('recognises the store page of "%s"', (url, facts) => {
  // Calls each export without knowing its kind, so an export that isn't a function would break
  // every row.
  const found = Object.entries(pages).map(([name, test_]) => [name, (test_ as (url: string) => unknown)(url)]);
  // "offset=60&limit=20" shows up as 80, while an address without these parameters gives 0 and
  // drops out.
  expect(Object.fromEntries(found.filter(([, value]) => value))).toEqual(facts);
});
