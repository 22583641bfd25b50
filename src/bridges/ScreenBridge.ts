import { type ColorValue, NativeEventEmitter, NativeModules, processColor } from 'react-native';
import { droppable, eventRegistrations, fire, recordRegistrations } from '#/bridges/host-module';

const RNScreenManagerEvent = {
  // Sent by the host.
  VIEWER_BANNER_LANDING: 'viewerBannerLandingRequest',
  TAB_BAR_CHANGE_REQUEST: 'tabBarChangeRequest',
  CONTENTS_HOME_REQUEST: 'contentsHomeRequest',
  SELECT_HOME_REQUEST: 'selectHomeRequest',
  AUTHORS_OTHER_CONTENTS_REQUEST: 'authorsOtherContentsRequest',
  EVENT_PAGE_REQUEST: 'eventPageRequest',
  DEVICE_ROTATION: 'deviceRotation',
  SCREEN_SIZE: 'screenSize',
  SPLASH_SCREEN_VISIBLE_CHANGED: 'splashScreenVisibleChanged',
  // Sent by one part of the app to another; the host never hears them.
  SCROLL_TO_TOP: 'scrollToTop',
  GENRE_HOME_SCROLL_OFFSETS_REQUEST: 'genreHomeScrollOffsetsRequest',
  NAVIGATION_CHANGED: 'navigationChanged',
  GENRE_HOME_VERTICAL_SCROLL_WITH_OPTIONED_TAB_CHANGED: 'genreHomeVerticalScrollWithOptionedTabChanged',
  GENRE_HOME_VERTICAL_SCROLL_WITH_OPTIONED_TAB_SCROLL_OFFSETS_REQUEST: 'genreHomeVerticalScrollWithOptionedTabScrollOffsetsRequest',
} as const;

export const AutoChargeType = { PERIOD: 'period', BALANCE: 'balance' } as const;
export type AutoChargeType = (typeof AutoChargeType)[keyof typeof AutoChargeType];

export const ScreenLayout = { COMPACT: 'compact', REGULAR: 'regular', LARGE: 'large' } as const;
export type ScreenLayout = (typeof ScreenLayout)[keyof typeof ScreenLayout];

/** Window widths in points. */
export const SCREEN_LAYOUT_REGULAR_LOWER_BOUND = 600;
export const SCREEN_LAYOUT_LARGE_LOWER_BOUND = 800;

/** The window as the host describes it. */
export interface HostWindow {
  width: number;
  height: number;
  insets: { top: number; bottom: number; left: number; right: number };
  screenOrientation?: unknown;
}

export interface DeviceInfo {
  /** The name of the device's own colour scheme. */
  systemTheme: string;
  deviceWidth: number;
  deviceHeight: number;
  deviceRatio: number;
}

interface ContentsHomeRequest {
  bookId: string;
  from?: string;
  target?: string;
}

/** An event's id, or an address that leads to it. */
interface EventPageRequest {
  id: string;
  url: string;
  headerTitle: string;
  tab: string;
}

export interface AuthorsOtherContentsRequest {
  authors: { authorId?: string | number | null; name: string; role?: string }[];
  adultOption?: string;
}

interface NavigationChange {
  routes: readonly { key?: string; name: string; params?: object; state?: unknown }[];
  index?: number;
}

/** Scroll offsets of one store-home view; the store home alone looks into `subTabOffsets`. */
interface GenreHomeScrollOffsets {
  subTabOffsets: unknown;
  viewId: string | number;
}

interface OptionedTabScrollOffset {
  scrollOffset: number;
  sectionId: string | number;
}

interface ScreenModule {
  WindowInfo: HostWindow;
  addListener(name: string): void;
  removeListeners(count: number): void;
  hideLaunchScreen(): void;
  updateLastTabBar(tab: string): void;
  resignNativeScreen(): void;
  tryExitAppOnBackPressed(): void;
  setStatusBarStyle(style: 'light' | 'dark', colour: number): void;
  showSelectPurchaseTutorial(alwaysShow: boolean): void;
  updateEnvironmentMark(environment?: string): void;
  tryCashCharge(): Promise<unknown>;
  tryAutoCharge(type: string | undefined, params: object): Promise<unknown>;
  tryOpenFreeChargingStation(params: object): void;
  tryOpenFreeChargingStationInquiry(): void;
  openChangeAccountInfoWebView(screenName: string, title: string, url: string): void;
  showZoomImage(url: string): void;
  tryConfirmPassword(): Promise<boolean>;
  canGoBack(): Promise<boolean>;
  goBack(): void;
  isInForeground(): Promise<boolean>;
  setReportTotalViewCount(isOn: boolean): void;
  setRootViewBackground(colour: string): void;
  setSoftInputMode(mode: 'adjustResize' | 'adjustPan'): void;
  getDeviceInfo(): Promise<DeviceInfo>;
}

const host: ScreenModule = NativeModules.RNScreenManager;
const emitter = new NativeEventEmitter(host);
const registration = eventRegistrations(emitter);
const recordRegistration = recordRegistrations(emitter);
const Event = RNScreenManagerEvent;

export class ScreenBridge {
  static emitter = emitter;
  static genreHomeScrollOffsetsMap = new Map<GenreHomeScrollOffsets['viewId'], unknown>();

  static registerViewerBannerLandingRequestEventListener = recordRegistration<{ landingUrl: string }>(Event.VIEWER_BANNER_LANDING);
  static registerTabBarChangeRequestEventListener = registration<string>(Event.TAB_BAR_CHANGE_REQUEST);
  static registerContentsHomeRequestEventListener = recordRegistration<ContentsHomeRequest>(Event.CONTENTS_HOME_REQUEST);
  static registerSelectHomeRequestEventListener = recordRegistration<{ bookId: string }>(Event.SELECT_HOME_REQUEST);
  static registerAuthorsOtherContentsRequestEventListener = recordRegistration<AuthorsOtherContentsRequest>(
    Event.AUTHORS_OTHER_CONTENTS_REQUEST,
  );
  static registerEventPageRequestEventListener = recordRegistration<EventPageRequest>(Event.EVENT_PAGE_REQUEST);
  static registerDeviceRotationEventListener = registration<unknown>(Event.DEVICE_ROTATION);
  static registerScreenSizeEventListener = recordRegistration<HostWindow>(Event.SCREEN_SIZE);
  /** The payload is true once the splash screen is hidden. */
  static registerSplashScreenVisibleChangedEventListener = registration<boolean>(Event.SPLASH_SCREEN_VISIBLE_CHANGED);
  static registerScrollToTopEventListener = registration<string>(Event.SCROLL_TO_TOP);
  static registerGenreHomeScrollOffsetsRequestEventListener = registration<GenreHomeScrollOffsets>(Event.GENRE_HOME_SCROLL_OFFSETS_REQUEST);
  static registerNavigationChangedEventListener = registration<NavigationChange>(Event.NAVIGATION_CHANGED);
  static registerGenreHomeVerticalScrollWithOptionedTabChangedEventListener = registration<string>(
    Event.GENRE_HOME_VERTICAL_SCROLL_WITH_OPTIONED_TAB_CHANGED,
  );
  static registerGenreHomeVerticalScrollWithOptionedTabScrollOffsetsRequestEventListener = registration<OptionedTabScrollOffset>(
    Event.GENRE_HOME_VERTICAL_SCROLL_WITH_OPTIONED_TAB_SCROLL_OFFSETS_REQUEST,
  );

  static emitScrollToTop = (tab: string) => emitter.emit(Event.SCROLL_TO_TOP, tab);
  static emitNavigationChanged = (state: NavigationChange) => emitter.emit(Event.NAVIGATION_CHANGED, state);

  /** Without both arguments it sends every offset known so far, for sections mounted since. */
  static emitGenreHomeScrollOffsets = (viewId?: GenreHomeScrollOffsets['viewId'], subTabOffsets?: unknown) => {
    const send = (offsets: GenreHomeScrollOffsets) => emitter.emit(Event.GENRE_HOME_SCROLL_OFFSETS_REQUEST, offsets);
    const known = ScreenBridge.genreHomeScrollOffsetsMap;
    if (viewId && subTabOffsets) {
      known.set(viewId, subTabOffsets);
      send({ subTabOffsets, viewId });
    } else {
      for (const [id, offsets] of known) send({ subTabOffsets: offsets, viewId: id });
    }
  };

  static emitGenreHomeVerticalScrollWithOptionedTabChanged = (viewId: string) =>
    emitter.emit(Event.GENRE_HOME_VERTICAL_SCROLL_WITH_OPTIONED_TAB_CHANGED, viewId);

  static emitGenreHomeVerticalScrollWithOptionedTabScrollOffsets = (
    sectionId: OptionedTabScrollOffset['sectionId'],
    scrollOffset: number,
  ) =>
    emitter.emit(Event.GENRE_HOME_VERTICAL_SCROLL_WITH_OPTIONED_TAB_SCROLL_OFFSETS_REQUEST, {
      scrollOffset,
      sectionId,
    });

  /** The window at start; later states arrive as events. */
  static getWindowInfo = () => host.WindowInfo;

  static hideLaunchScreen = () => fire(host.hideLaunchScreen());
  /** The tab that the next launch opens on. */
  static updateLastTabBar = (tab: string) => fire(host.updateLastTabBar(tab));
  static resignNativeScreen = () => fire(host.resignNativeScreen());
  static tryExitAppOnBackPressed = () => fire(host.tryExitAppOnBackPressed());
  static setStatusBarStyle = (style: 'light' | 'dark', colour?: ColorValue | null) => {
    const argb = processColor(colour ?? undefined);
    fire(host.setStatusBarStyle(style, typeof argb === 'number' ? argb : 0));
  };
  static showSelectPurchaseTutorial = (alwaysShow: boolean) => fire(host.showSelectPurchaseTutorial(alwaysShow));
  static updateEnvironmentMark = (environment?: string) => fire(host.updateEnvironmentMark(environment));
  static tryCashCharge = () => droppable(host.tryCashCharge());
  static tryAutoCharge = (type?: string, params: object = {}) => droppable(host.tryAutoCharge(type, params));
  static tryOpenFreeChargingStation = (params: object = {}) => fire(host.tryOpenFreeChargingStation(params));
  static tryOpenFreeChargingStationInquiry = () => fire(host.tryOpenFreeChargingStationInquiry());
  static openChangeAccountInfoWebView = (screenName: string, title: string, url: string) =>
    fire(host.openChangeAccountInfoWebView(screenName, title, url));
  static showZoomImage = (url: string) => fire(host.showZoomImage(url));
  static tryConfirmPassword = () => host.tryConfirmPassword();
  static canGoBack = () => host.canGoBack();
  static goBack = () => fire(host.goBack());
  static isInForeground = () => host.isInForeground();
  static setReportTotalViewCount = (isOn: boolean) => fire(host.setReportTotalViewCount(isOn));
  /** "#aarrggbb" */
  static setRootViewBackground = (colour: string) => fire(host.setRootViewBackground(colour));
  static setSoftInputMode = (mode: 'adjustResize' | 'adjustPan') => fire(host.setSoftInputMode(mode));
  static getDeviceInfo = () => host.getDeviceInfo();
}
