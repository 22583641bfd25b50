/*
 * Connects the app's screens with the host in three ways: registrations for host events, signals
 * that one part of the app sends to another, and calls that ask the host to act or to answer. Host
 * events and signals share one emitter, whose type joins both sets of names. A signal goes from an
 * `emit` method to the listeners of the matching `register` field. Scroll offsets of the store
 * home are also kept in a map, so that they can be sent again to listeners that arrive later.
 */
import { type ColorValue, processColor } from 'react-native';
import { droppable, eventRegistrations, fire, hostEmitter, hostModule, recordRegistrations } from '#/bridges/host-module';

export const AutoChargeType = { PERIOD: 'period', BALANCE: 'balance' } as const;
/**
 * The type shares its name with the object and is the union of its values, 'period' or 'balance'.
 * A new entry above extends it.
 */
export type AutoChargeType = (typeof AutoChargeType)[keyof typeof AutoChargeType];

export const ScreenLayout = { COMPACT: 'compact', REGULAR: 'regular', LARGE: 'large' } as const;
export type ScreenLayout = (typeof ScreenLayout)[keyof typeof ScreenLayout];

/** Window widths in points. */
export const SCREEN_LAYOUT_REGULAR_LOWER_BOUND = 600;
export const SCREEN_LAYOUT_LARGE_LOWER_BOUND = 800;

interface NavigationChange {
  routes: readonly { key?: string; name: string; params?: object; state?: unknown }[];
  /**
   * Position of the active route in `routes`. It may be missing, so listeners need a fallback.
   */
  index?: number;
}

/** Scroll offsets of one store-home view. Only the store home reads `subTabOffsets`. */
interface GenreHomeScrollOffsets {
  subTabOffsets: unknown;
  viewId: string | number;
}

interface OptionedTabScrollOffset {
  scrollOffset: number;
  sectionId: string | number;
}

/** Payloads of events that the app sends to itself. The host knows only their names. */
interface Signals {
  scrollToTop: string;
  navigationChanged: NavigationChange;
  genreHomeScrollOffsetsRequest: GenreHomeScrollOffsets;
  genreHomeVerticalScrollWithOptionedTabChanged: string;
  genreHomeVerticalScrollWithOptionedTabScrollOffsetsRequest: OptionedTabScrollOffset;
}

const host = hostModule('RNScreenManager');
/**
 * `Signals` adds the app's own payload types, so that `emit` and the registrations below must
 * agree on them.
 */
const emitter = hostEmitter<'RNScreenManager', Signals>('RNScreenManager');
const registration = eventRegistrations(emitter);
const recordRegistration = recordRegistrations(emitter);

export class ScreenBridge {
  static emitter = emitter;
  /**
   * Latest offsets by view. This class adds and replaces entries but doesn't remove them, so views
   * that are gone are still included when everything is sent again.
   */
  static genreHomeScrollOffsetsMap = new Map<GenreHomeScrollOffsets['viewId'], unknown>();

  /**
   * The registration functions are created once, while the class is being defined, so the emitter
   * and both helpers must be declared above it.
   */
  static registerViewerBannerLandingRequestEventListener = recordRegistration('viewerBannerLandingRequest');
  static registerTabBarChangeRequestEventListener = registration('tabBarChangeRequest');
  static registerContentsHomeRequestEventListener = recordRegistration('contentsHomeRequest');
  static registerSelectHomeRequestEventListener = recordRegistration('selectHomeRequest');
  static registerAuthorsOtherContentsRequestEventListener = recordRegistration('authorsOtherContentsRequest');
  static registerEventPageRequestEventListener = recordRegistration('eventPageRequest');
  static registerDeviceRotationEventListener = registration('deviceRotation');
  static registerScreenSizeEventListener = recordRegistration('screenSize');
  /** The payload is true once the splash screen is hidden. */
  static registerSplashScreenVisibleChangedEventListener = registration('splashScreenVisibleChanged');
  static registerScrollToTopEventListener = registration('scrollToTop');
  /**
   * Listeners get offsets here, not a request for them: each event carries the id and the offsets
   * of one view, so a listener must compare `viewId` with its own.
   */
  static registerGenreHomeScrollOffsetsRequestEventListener = registration('genreHomeScrollOffsetsRequest');
  static registerNavigationChangedEventListener = registration('navigationChanged');
  static registerGenreHomeVerticalScrollWithOptionedTabChangedEventListener = registration('genreHomeVerticalScrollWithOptionedTabChanged');
  /**
   * Carries a scroll position as well, for the section named in the payload.
   */
  static registerGenreHomeVerticalScrollWithOptionedTabScrollOffsetsRequestEventListener = registration(
    'genreHomeVerticalScrollWithOptionedTabScrollOffsetsRequest',
  );

  /**
   * Sends the name of the tab to every listener, so each screen must check whether it is the one
   * meant.
   */
  static emitScrollToTop = (tab: string) => emitter.emit('scrollToTop', tab);
  static emitNavigationChanged = (state: NavigationChange) => emitter.emit('navigationChanged', state);

  /** Without both arguments, sends all known offsets again, for sections mounted since. */
  static emitGenreHomeScrollOffsets = (viewId?: GenreHomeScrollOffsets['viewId'], subTabOffsets?: unknown) => {
    const send = (offsets: GenreHomeScrollOffsets) => emitter.emit('genreHomeScrollOffsetsRequest', offsets);
    const known = ScreenBridge.genreHomeScrollOffsetsMap;
    // Tests for truthy values, so 0 and an empty text count as missing, while an empty array of
    // offsets is stored and sent.
    if (viewId && subTabOffsets) {
      // Stored before it is sent, so a listener that asks for a resend while handling the event
      // already gets the new offsets.
      known.set(viewId, subTabOffsets);
      send({ subTabOffsets, viewId });
    } else {
      // One event for each view, in the order in which the views were first stored. With an empty
      // map nothing is sent.
      for (const [id, offsets] of known) send({ subTabOffsets: offsets, viewId: id });
    }
  };

  static emitGenreHomeVerticalScrollWithOptionedTabChanged = (viewId: string) =>
    emitter.emit('genreHomeVerticalScrollWithOptionedTabChanged', viewId);

  /**
   * Unlike the offsets of the store home, these are not remembered: a section that registers later
   * has to wait for the next event.
   */
  static emitGenreHomeVerticalScrollWithOptionedTabScrollOffsets = (
    sectionId: OptionedTabScrollOffset['sectionId'],
    scrollOffset: number,
  ) =>
    emitter.emit('genreHomeVerticalScrollWithOptionedTabScrollOffsetsRequest', {
      scrollOffset,
      sectionId,
    });

  /** The window at start; later states arrive as events. */
  static getWindowInfo = () => host.WindowInfo;

  /** Waits for the next frame: native calls leave at once, but the phone shows what React rendered when the task ends. */
  static hideLaunchScreen = () => {
    requestAnimationFrame(() => fire(host.hideLaunchScreen()));
  };
  static updateLastTabBar = (tab: string) => fire(host.updateLastTabBar(tab));
  static resignNativeScreen = () => fire(host.resignNativeScreen());
  static tryExitAppOnBackPressed = () => fire(host.tryExitAppOnBackPressed());
  static setStatusBarStyle = (style: 'light' | 'dark', colour?: ColorValue | null) => {
    // `processColor` gives a 32-bit number with the opacity in the highest byte, so '#ffffff'
    // becomes 0xffffffff, which Android expects as the signed number -1. It gives undefined for a
    // missing colour and null for one it can't read.
    const argb = processColor(colour ?? undefined);
    // The host needs a number, so everything else becomes 0, which is fully transparent. That
    // includes platform colours, which `processColor` returns as objects.
    fire(host.setStatusBarStyle(style, typeof argb === 'number' ? argb : 0));
  };
  static showSelectPurchaseTutorial = (alwaysShow: boolean) => fire(host.showSelectPurchaseTutorial(alwaysShow));
  static updateEnvironmentMark = (environment?: string) => fire(host.updateEnvironmentMark(environment));
  static tryCashCharge = () => droppable(host.tryCashCharge());
  /**
   * The host gets an empty object when the caller has no parameters, but `type` may arrive there
   * as undefined.
   */
  static tryAutoCharge = (type?: string, params: object = {}) => droppable(host.tryAutoCharge(type, params));
  static tryOpenFreeChargingStation = (params: object = {}) => fire(host.tryOpenFreeChargingStation(params));
  static tryOpenFreeChargingStationInquiry = () => fire(host.tryOpenFreeChargingStationInquiry());
  static openChangeAccountInfoWebView = (screenName: string, title: string, url: string) =>
    fire(host.openChangeAccountInfoWebView(screenName, title, url));
  static showZoomImage = (url: string) => fire(host.showZoomImage(url));
  /**
   * Returns the host's own result, so the caller has to deal with a failure and with a long wait
   * while the user types.
   */
  static tryConfirmPassword = () => host.tryConfirmPassword();
  static canGoBack = () => host.canGoBack();
  static goBack = () => fire(host.goBack());
  static isInForeground = () => host.isInForeground();
  static setReportTotalViewCount = (isOn: boolean) => fire(host.setReportTotalViewCount(isOn));
  static setRootViewBackground = (colour: string) => fire(host.setRootViewBackground(colour));
  /**
   * These are Android's modes for the on-screen keyboard: 'adjustResize' shrinks the window to the
   * space above it, and 'adjustPan' shifts the content so that the focused field stays visible.
   */
  static setSoftInputMode = (mode: 'adjustResize' | 'adjustPan') => fire(host.setSoftInputMode(mode));
  /**
   * Asks the host again at each call, as nothing is kept here.
   */
  static getDeviceInfo = () => host.getDeviceInfo();
}
