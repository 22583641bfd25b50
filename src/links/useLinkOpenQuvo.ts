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
  /** The header of the web-view screen. */
  title?: string;
  /** Open the page signed in. */
  useSsoLink?: boolean;
  isLoggedIn?: boolean;
  utmCampaign?: string;
  /** What was pressed, for the book detail page. */
  target?: string;
  options?: NormalizeOptions;
}

/**
 * Opens any link where it belongs: a screen of the app, a web-view screen, or outside. `source` is the caller's screen name.
 * A page whose signed-in address comes late doesn't open over what the user has gone to since, nor for the next user.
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
