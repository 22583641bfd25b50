/*
 * Sends the address of a message to the first destination that fits: another app link, the e-book
 * viewer, a book's page, the auto-charge or the account screen. What is left goes to
 * `openWebPage`, which signs the address in and then picks a web-view screen or the browser. The
 * order of the checks decides, since an address may fit more than one of them.
 */
import { useNavigation } from '@react-navigation/native';
import { isDeeplink, resolveDeeplink } from '#/addresses/deeplinks';
import { isEventUrl } from '#/addresses/event-urls';
import { normalizeUrl } from '#/addresses/normalize-url';
import {
  getBooksContentsHomeBookId,
  getNewReleaseBookId,
  getSelectContentsHomeBookId,
  getWebViewerBookId,
  isWebViewerUrl,
} from '#/addresses/store-pages';
import {
  MATCH_CART_PAGE,
  MATCH_VIEWS_PAGE,
  MATCH_ZEDARE_ACCOUNT_PAGE,
  MATCH_ZEDARE_CASH_PAGE,
  MATCH_ZEDARE_COUPON_PAGE,
  MATCH_ZEDARE_POINT_PAGE,
} from '#/addresses/url-patterns';
import { convertProtocolUrl, convertQuvoUrl, isPath, isQuvoUrl, readPageUrl } from '#/addresses/urls';
import { AppPage, WebViewPage } from '#/addresses/web-view-pages';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import { useOpenBookDavavezizi } from '#/context/store-home/open-genre-home';
import { followScreen } from '#/store/late-answers';
import { tryOpenAutoCharge } from './auto-charge';
import { openOutside } from './open-outside';
import { getSignedInUrl } from './store-session';
import { useOpenAppPage } from './useOpenAppPage';
import { useOpenBookContentsHomeAndViewer } from './useOpenBookContentsHomeAndViewer';
import { useWebViewPageRoutes } from './useWebViewPageRoutes';

const normalizeMessaging = (url: string): string => normalizeUrl(url, { query: { utmMedium: 'noti', utmSource: 'Davovovud_OVA' } });

/**
 * The first matching test wins, so the order matters if an address fits two patterns.
 */
const PAGE_TESTS: readonly [kind: WebViewPage, test: (url: string) => boolean][] = [
  [WebViewPage.Cart, url => MATCH_CART_PAGE.test(url)],
  [WebViewPage.Coupon, url => MATCH_ZEDARE_COUPON_PAGE.test(url)],
  [WebViewPage.HistoryCash, url => MATCH_ZEDARE_CASH_PAGE.test(url)],
  [WebViewPage.HistoryPoint, url => MATCH_ZEDARE_POINT_PAGE.test(url)],
  [WebViewPage.Event, isEventUrl],
  [WebViewPage.Views, url => MATCH_VIEWS_PAGE.test(url)],
];

/** Returns the kind of web-view screen for the address, or '' if the page opens in the browser. */
const getWebViewPageType = (url: string): WebViewPage | '' => PAGE_TESTS.find(([, test]) => test(url))?.[0] ?? '';

/**
 * Opens the address of a push or a notification. `source` is the screen name for analytics. A page doesn't open if the
 * user changes screens while its signed-in address loads.
 */
export function useOpenMessaging(source: string) {
  const navigation = useNavigation();
  const openAppPage = useOpenAppPage(source);
  const openViewer = useOpenBookContentsHomeAndViewer(source);
  const openBookDavavezizi = useOpenBookDavavezizi();
  const webViewPageRoutes = useWebViewPageRoutes();

  const openWebPage = async (url: string) => {
    const address = readPageUrl(url)?.href;
    // What can't be read as a page address is opened as received.
    if (!address) return openOutside(url);
    // Must be taken before the wait below, or it would compare the new screen with itself.
    const isSameScreen = followScreen();
    const normalized = normalizeMessaging(address);
    // If signing in fails or yields nothing, the page still opens, only without a session.
    const opened = (await getSignedInUrl(normalized).catch(() => null)) || normalized;
    if (!isSameScreen()) return;
    // Tests the address from before the sign-in, because the signed one may have another form that
    // the patterns don't match.
    const page = getWebViewPageType(normalized);
    if (page) return webViewPageRoutes[page]({ url: opened });
    // A path such as `/cart` or a store address opens in its signed form. Any other address opens
    // exactly as received, without the added query.
    const isOwn = isPath(url) || isQuvoUrl(convertProtocolUrl(url));
    await openOutside(isOwn ? convertQuvoUrl(opened) : url);
  };

  return async (url: string): Promise<void> => {
    if (isDeeplink(url)) return openOutside(resolveDeeplink(url));
    const viewerId = isWebViewerUrl(url) && getWebViewerBookId(url);
    if (viewerId) return openViewer({ from: source, id: viewerId });
    // Only checks that there is an id. `openAppPage` reads it again in the same order.
    if (getBooksContentsHomeBookId(url) ?? getNewReleaseBookId(url)) return openAppPage(AppPage.ContentsHome, url);
    const subscribedId = getSelectContentsHomeBookId(url);
    if (subscribedId) return openBookDavavezizi(subscribedId);
    // Has to come before `openWebPage`, which would open the charge page as an ordinary page.
    if (tryOpenAutoCharge(url)) return;
    // `search` returns the position of the match, and 0 is a match at the very start, hence `>=
    // 0`.
    if (url.search(MATCH_ZEDARE_ACCOUNT_PAGE) >= 0) return navigate(navigation, RouteName.ZeDare);
    await openWebPage(url);
  };
}
