/*
 * Sorts each address twice with `getUrlType`, once by app screens and once by web pages, and
 * compares both answers as a pair. Deep links, the cash page and other sites are expected to have
 * no kind in either table.
 */
import { expect, test } from 'vitest';
import { getUrlType } from './page-kinds';
import { AppPagePaths, WebViewPages } from './web-view-pages';

const STORE = 'https://quvo.com.localhost';

// `/order/history_cash` gives "Order" and not "HistoryCash", since "order" stands earlier in the
// table and the first match wins.
test.each([
  ['/books/1', 'ContentsHome', null],
  [`${STORE}/notification/new-release/verify/1`, 'ContentsHome', 'NewRelease'],
  [`${STORE}/category/1?genre=a`, 'CategoryList', null],
  [`${STORE}/event/1`, null, 'Event'],
  [`${STORE}/order/history_cash`, null, 'Order'],
  [`${STORE}/receipt`, null, 'receipt'],
  [`${STORE}/order/checkout/cash`, null, null],
  [`${STORE}/?page=event`, null, null],
  ['https://other.example/event/1', null, null],
  ['quvo://EventWebView/1', null, null],
  ['quvo://SerialHome/1/event', null, null],
  ['quvo://WebView/https%3A%2F%2Fquvo.com.localhost%2Fcart', null, null],
  ['vorpa://shelf/books/1', null, null],
])('%s stands for the app page %s, the web page %s', (url, appPage, webPage) => {
  expect([getUrlType(AppPagePaths, url), getUrlType(WebViewPages, url)]).toEqual([appPage, webPage]);
});
