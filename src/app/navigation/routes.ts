import { RouteName } from '#/base/route-names';
import { CartWebView } from '#/screens/web-views/cart/CartWebView';
import { EventWebView } from '#/screens/web-views/EventWebView';
import { KeywordFinder } from '#/screens/web-views/KeywordFinder';
import { Preview } from '#/screens/web-views/Preview';
import { ReviewWebView } from '#/screens/web-views/ReviewWebView';
import { WebView } from '#/screens/web-views/WebView';
import { PurchaseWebView } from '#/screens/purchase/PurchaseWebView';
import { CommentsNavigator } from './CommentsNavigator';
import { ContentsHomeNavigator } from './ContentsHomeNavigator';
import { EMPTY_SCREENS } from './empty-screens';
import type { RouteEntry } from './route-entry';
import { ScreenOptionFadeInOut, ScreenOptionModal, ScreenOptionModalGestureDisabled } from './screen-options';

interface RouteGroup {
  key?: string;
  routes: readonly RouteEntry[];
}

const freshId = () => Array.from(crypto.getRandomValues(new Uint32Array(4))).join('-');

/** Every book page opens a stack of its own; another screen of that stack goes to the one in front. */
const getContentsHomeStackId: RouteEntry['getId'] = ({ params }) =>
  params && 'screen' in params && params.screen === RouteName.ContentsHome ? freshId() : undefined;

/** The root stack below `Root`, in the order of registration. */
export const ROOT_ROUTES: readonly RouteGroup[] = [
  {
    key: 'Library',
    routes: [
      { name: RouteName.LibraryFilterSheet, component: EMPTY_SCREENS.LibraryFilterSheet, options: ScreenOptionFadeInOut },
      { name: RouteName.RecentReadEditList, component: EMPTY_SCREENS.RecentReadEditList, options: ScreenOptionModalGestureDisabled },
      {
        name: RouteName.InterestContentsEditList,
        component: EMPTY_SCREENS.InterestContentsEditList,
        options: ScreenOptionModalGestureDisabled,
      },
    ],
  },
  {
    key: 'GenreHome',
    routes: [
      { name: RouteName.GenreHomeVerticalBookList, component: EMPTY_SCREENS.GenreHomeVerticalBookList },
      { name: RouteName.GenreHomeRankingList, component: EMPTY_SCREENS.GenreHomeRankingList },
      { name: RouteName.GenreHomeGroupVerticalSlotList, component: EMPTY_SCREENS.GenreHomeGroupVerticalSlotList },
      { name: RouteName.GenreHomeVerticalOnePickList, component: EMPTY_SCREENS.GenreHomeVerticalOnePickList },
      { name: RouteName.ViewHome, component: EMPTY_SCREENS.ViewHome },
    ],
  },
  {
    routes: [
      { name: RouteName.ContentsHomeStack, component: ContentsHomeNavigator, getId: getContentsHomeStackId },
      { name: RouteName.CommentsStack, component: CommentsNavigator },
    ],
  },
  {
    key: 'Settings',
    routes: [
      { name: RouteName.Settings, component: EMPTY_SCREENS.Settings },
      { name: RouteName.PasscodeLockSettings, component: EMPTY_SCREENS.PasscodeLockSettings },
      { name: RouteName.NotificationSettings, component: EMPTY_SCREENS.NotificationSettings },
      { name: RouteName.QualitySettings, component: EMPTY_SCREENS.QualitySettings },
      { name: RouteName.AccountSettings, component: EMPTY_SCREENS.AccountSettings },
      { name: RouteName.EventNotificationSettings, component: EMPTY_SCREENS.EventNotificationSettings },
    ],
  },
  {
    routes: [
      { name: RouteName.WebView, component: WebView },
      { name: RouteName.CartWebView, component: CartWebView, options: ScreenOptionModalGestureDisabled },
      { name: RouteName.EventWebView, component: EventWebView },
      { name: RouteName.ReviewWebView, component: ReviewWebView },
      { name: RouteName.SecedeWebView, component: EMPTY_SCREENS.SecedeWebView },
      { name: RouteName.CustomerCenter, component: EMPTY_SCREENS.CustomerCenter },
      { name: RouteName.NotFound, component: EMPTY_SCREENS.NotFound, options: { title: 'Oops!' } },
      { name: RouteName.Preview, component: Preview, options: ScreenOptionModal },
      { name: RouteName.PurchaseWebView, component: PurchaseWebView, options: ScreenOptionFadeInOut },
      { name: RouteName.CategoryList, component: EMPTY_SCREENS.CategoryList },
      { name: RouteName.CategoryDetail, component: EMPTY_SCREENS.CategoryDetail },
      { name: RouteName.KeywordFinder, component: KeywordFinder },
      { name: RouteName.InterestContentsSheet, component: EMPTY_SCREENS.InterestContentsSheet, options: ScreenOptionFadeInOut },
      { name: RouteName.ContentsSearchSheet, component: EMPTY_SCREENS.ContentsSearchSheet, options: ScreenOptionFadeInOut },
      { name: RouteName.QuvoOnly, component: EMPTY_SCREENS.QuvoOnly, getId: freshId },
    ],
  },
];
