import { resolveDeeplink } from '#/addresses/deeplinks';
import { campaignQuery, type NormalizeOptions, normalizeUrl } from '#/addresses/normalize-url';
import { getUrlType } from '#/addresses/page-kinds';
import { AppPagePaths, WebViewPages } from '#/addresses/web-view-pages';
import { useWindowInfo } from '#/context/WindowInfo';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { isSignedIn } from '#/models/account/sign-in';
import { followScreen, followUser } from '#/store/late-answers';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { openOutside } from './open-outside';
import { getSignedInUrl } from './store-session';
import { useOpenAppPage } from './useOpenAppPage';
import { useWebViewPageRoutes } from './useWebViewPageRoutes';

interface Link {
  url?: string | null;
  /** Header title of the web-view screen. */
  title?: string;
  /** Whether to open the page signed in. */
  useSsoLink?: boolean;
  isLoggedIn?: boolean;
  utmCampaign?: string;
  /** Name of the pressed element, for the book page's analytics. */
  target?: string;
  options?: NormalizeOptions;
}

/**
 * Opens a link in a screen of the app, in a web-view screen or outside the app. `source` is the caller's screen name.
 * Nothing opens if the screen or the user changes while the signed-in address loads.
 */
export function useLinkOpenQuvo(source: string) {
  const once = useOnceAtATime();
  const { isCompactLayout } = useWindowInfo();
  const openAppPage = useOpenAppPage(source);
  const webViewPageRoutes = useWebViewPageRoutes();

  const prepare = ({ url, utmCampaign, options = {} }: Link & { url: string }): string => {
    const inApp = options.forInApp === true ? {} : options.forInApp;
    return normalizeUrl(url, {
      forInApp: inApp && { ...inApp, isCompactLayout: inApp.isCompactLayout ?? isCompactLayout },
      query: { ...options.query, ...(utmCampaign && campaignQuery(utmCampaign)) },
    });
  };

  const open = async (url: string, link: Link): Promise<void> => {
    const { title = '', target, isLoggedIn, useSsoLink } = link;
    const appPage = getUrlType(AppPagePaths, url);
    if (appPage) return openAppPage(appPage, url, target);
    const isSameScreen = followScreen();
    const needsSession = useSsoLink && (isLoggedIn ?? (await isSignedIn()));
    const isSameUser = followUser();
    const normalized = prepare({ ...link, url });
    const prepared = needsSession ? await getSignedInUrl(normalized).catch(() => null) : normalized;
    if (!isSameScreen() || !isSameUser()) return;
    if (!prepared) return ModalHandler.showModal(ModalType.NetworkError);
    const page = getUrlType(WebViewPages, url);
    if (page) webViewPageRoutes[page]({ url: prepared, headerTitle: title });
    else await openOutside(resolveDeeplink(prepared));
  };
  return async (link: Link): Promise<void> => {
    const { url } = link;
    if (url) await once(url, () => open(url, link));
  };
}
