import {
  findFocusedRoute,
  getActionFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigatorScreenParams,
} from '@react-navigation/native';
import { Linking } from 'react-native';
import { getDeeplinkSchemes } from '#/addresses/deeplinks';
import { leadsToAccountChange, staysOnStore } from '#/addresses/nested-urls';
import { isPathSegment } from '#/addresses/path-segment';
import { isOnStoreServer, readPageUrl } from '#/addresses/urls';
import { entryOf } from '#/base/entry-of';
import { RouteName } from '#/base/route-names';
import { buildSettings } from '#/base/settings';
import { within } from '#/base/timing';
import { fire } from '#/bridges/host-module';
import type { RouteParams } from '#/context/route-params';
import { SectionLayout } from '#/models/store-home/section-layouts';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { DeeplinkFallback } from './DeeplinkFallback';
import { openOutside } from './open-outside';
import { confirmPassword, OWNER_CHECKS } from './owner-checks';
import { handlePreprocessDeeplink } from './preprocess-deeplink';

const LAUNCH_LINK_MS = 2000;

let launchLink: string | null | undefined;

/** Called early, because the navigation renders nothing until the launch link is known. */
export async function readLaunchLink(): Promise<string | null> {
  launchLink = undefined;
  launchLink = await within(LAUNCH_LINK_MS, Linking.getInitialURL(), 'Launch link').catch(() => null);
  return launchLink;
}

const withoutCommands = (url: string | null) => (url && !handlePreprocessDeeplink(url) ? url : null);

type Linked = LinkingOptions<Record<string, NavigatorScreenParams<Record<string, object | undefined>>>>;

/** Nested navigators have no path of their own. The navigation decodes every segment. */
const config: Linked['config'] = {
  initialRouteName: RouteName.Root,
  screens: {
    CustomerCenter: 'CustomerCenter',
    EventWebView: 'EventWebView/:id',
    CommentsStack: {
      screens: {
        SerialBookComments: 'SerialBookComments/:bookId',
        SerialEpisodeComments: 'SerialEpisodeComments/:bookId',
        CommentReplies: 'CommentReplies/:bookId/:commentId',
      },
    },
    ContentsHomeStack: { screens: { ContentsHome: 'ContentsHome/:id/:from?/:target?' } },
    GenreHomeVerticalBookList: 'GenreHomeVerticalBookList/:layout/:title/:resourceUrl',
    GenreHomeRankingList: 'GenreHomeRankingList/:layout/:title/:resourceUrl',
    ViewHome: 'ViewHome/:landingPath/:title',
    Root: {
      screens: {
        NotificationCenter: 'NotificationCenter/:tab?',
        // The time stamp makes each value new, so that a repeated link moves the library again.
        Library: { path: 'Library/:tab?', parse: { tab: (tab: string) => `${tab}?t=${Date.now()}` } },
        ZeDare: 'ZeDare',
        GenreHome: 'GenreHome/:genre?/:tab?/:subTab?',
      },
    },
    AccountSettings: 'AccountSettings',
    NotificationSettings: 'NotificationSettings',
    PasscodeLockSettings: 'PasscodeLockSettings',
    Settings: 'Settings',
    EventNotificationSettings: 'EventNotificationSettings',
    WebView: 'WebView/:url/:headerTitle?',
    KeywordFinder: 'KeywordFinder/:url/:headerTitle?',
    CartWebView: 'CartWebView/:url/:headerTitle?',
    QuvoOnly: 'QuvoOnly/:genre',
  },
};

async function openAfterCheck(name: keyof typeof OWNER_CHECKS): Promise<void> {
  if (await OWNER_CHECKS[name]()) DeeplinkFallback.onFallback(name, undefined);
}

const PAGE_SCREENS = [RouteName.WebView, RouteName.KeywordFinder, RouteName.CartWebView] as const;

/** Returns the parameters with the checked address, or `undefined` if the page opens elsewhere, later or not at all. */
function admitPage(screen: (typeof PAGE_SCREENS)[number], given: RouteParams['WebView']): RouteParams['WebView'] | undefined {
  const address = readPageUrl(given.url);
  if (!address) return undefined;
  const url = address.href;
  const page = { ...given, url };
  if (!staysOnStore(address)) void openOutside(url);
  else if (leadsToAccountChange(address)) fire(confirmPassword().then(isOwner => isOwner && DeeplinkFallback.onFallback(screen, page)));
  else return page;
  return undefined;
}

/** Anybody can write a link, so it may only load lists of the store. Keyword lists have no address. */
function isOwnList({ name, params }: { name: string; params?: object }): boolean {
  const {
    landingPath = '',
    layout,
    resourceUrl = '',
  } = (params ?? {}) as Partial<RouteParams['GenreHomeVerticalBookList'] & RouteParams['ViewHome']>;
  if (name === RouteName.ViewHome) return landingPath.split('/').every(isPathSegment);
  if (name === RouteName.GenreHomeVerticalBookList) return layout === SectionLayout.Keyword || isOnStoreServer(resourceUrl);
  return name !== RouteName.GenreHomeRankingList || isOnStoreServer(resourceUrl);
}

/** Screens get parameters from the path only. The query is for analytics. */
const resolvePath: typeof getStateFromPath = (path, options) => {
  const state = getStateFromPath(path.replace(/[?#].*$/s, ''), options);
  const route = state && findFocusedRoute(state);
  if (route && entryOf(OWNER_CHECKS, route.name)) {
    fire(openAfterCheck(route.name as keyof typeof OWNER_CHECKS));
    return undefined;
  }
  const pageScreen = PAGE_SCREENS.find(name => name === route?.name);
  if (route && pageScreen) {
    const params = admitPage(pageScreen, route.params as RouteParams['WebView']);
    if (!params) return undefined;
    Object.assign(route, { params });
  }
  if (route && !isOwnList(route)) return undefined;
  if (route?.params) {
    const given = Object.entries(route.params).filter(([, value]) => value !== undefined);
    Object.assign(route, { params: given.length ? Object.fromEntries(given) : undefined });
  }
  return state;
};

/**
 * Goes back to the screen if it is already open, as elsewhere in the app. Closes the open modal, which would keep the
 * new screen's modals from opening.
 */
const toAction: typeof getActionFromState = (state, options) => {
  ModalHandler.hideModal();
  const action = getActionFromState(state, options);
  return action?.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action;
};

export const linking: Linked = {
  prefixes: [...getDeeplinkSchemes(true), `https://${buildSettings.attributionLinkHost}`],
  config,
  getStateFromPath: resolvePath,
  getActionFromState: toAction,
  getInitialURL: () => (launchLink === undefined ? readLaunchLink().then(withoutCommands) : withoutCommands(launchLink)),
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }: { url?: string | null }) => {
      if (url && !handlePreprocessDeeplink(url)) listener(url);
    });
    return () => subscription.remove();
  },
};
