import { RouteName } from '#/base/route-names';
import type { RouteParams } from '#/context/route-params';
import { later } from './later';
import type { RouteTable } from './route-table';
import { ScreenOptionFadeInOut, ScreenOptionModal, ScreenOptionModalGestureDisabled } from './screen-options';

interface RouteGroup {
  key?: string;
  routes: RouteTable;
}

const freshId = () => Array.from(crypto.getRandomValues(new Uint32Array(4))).join('-');

/** Gives each book page a new stack. Other screens of a book open in the stack that is in front. */
const getContentsHomeStackId = ({ params }: { params?: RouteParams['ContentsHomeStack'] }) =>
  params?.screen === RouteName.ContentsHome ? freshId() : undefined;

/** Gives each title's comments one stack. A link to replies opens a new stack over the current screen. */
const getCommentsStackId = ({ params }: { params?: RouteParams['CommentsStack'] }) =>
  params?.screen === RouteName.SerialBookComments || params?.screen === RouteName.SerialEpisodeComments
    ? `${params.screen}/${params.params.bookId}`
    : freshId();

/** All routes of the root stack except `Root`, in the order of registration. */
export const ROOT_ROUTES: readonly RouteGroup[] = [
  {
    key: 'Library',
    routes: {
      LibraryFilterSheet: { component: later('LibraryFilterSheet'), options: ScreenOptionFadeInOut },
      RecentReadEditList: { component: later('RecentReadEditList'), options: ScreenOptionModalGestureDisabled },
      InterestContentsEditList: { component: later('InterestContentsEditList'), options: ScreenOptionModalGestureDisabled },
    },
  },
  {
    key: 'GenreHome',
    routes: {
      GenreHomeVerticalBookList: { component: later('GenreHomeVerticalBookList') },
      GenreHomeRankingList: { component: later('GenreHomeRankingList') },
      GenreHomeGroupVerticalSlotList: { component: later('GenreHomeGroupVerticalSlotList') },
      GenreHomeVerticalOnePickList: { component: later('GenreHomeVerticalOnePickList') },
      ViewHome: { component: later('ViewHome') },
    },
  },
  {
    routes: {
      ContentsHomeStack: { component: later('ContentsHomeNavigator'), getId: getContentsHomeStackId },
      CommentsStack: { component: later('CommentsNavigator'), getId: getCommentsStackId },
    },
  },
  {
    key: 'Settings',
    routes: {
      Settings: { component: later('Settings') },
      PasscodeLockSettings: { component: later('PasscodeLockSettings') },
      NotificationSettings: { component: later('NotificationSettings') },
      QualitySettings: { component: later('QualitySettings') },
      AccountSettings: { component: later('AccountSettings') },
      EventNotificationSettings: { component: later('EventNotificationSettings') },
    },
  },
  {
    routes: {
      WebView: { component: later('WebView') },
      CartWebView: { component: later('CartWebView'), options: ScreenOptionModalGestureDisabled },
      EventWebView: { component: later('EventWebView') },
      ReviewWebView: { component: later('ReviewWebView') },
      SecedeWebView: { component: later('SecedeWebView') },
      CustomerCenter: { component: later('CustomerCenter') },
      NotFound: { component: later('NotFound'), options: { title: 'Oops!' } },
      Preview: { component: later('Preview'), options: ScreenOptionModal },
      PurchaseWebView: { component: later('PurchaseWebView'), options: ScreenOptionFadeInOut },
      CategoryList: { component: later('CategoryList') },
      CategoryDetail: { component: later('CategoryDetail') },
      KeywordFinder: { component: later('KeywordFinder') },
      InterestContentsSheet: { component: later('InterestContentsSheet'), options: ScreenOptionFadeInOut },
      ContentsSearchSheet: { component: later('ContentsSearchSheet'), options: ScreenOptionFadeInOut },
      QuvoOnly: { component: later('QuvoOnly'), getId: freshId },
    },
  },
];
