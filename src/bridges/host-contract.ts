/**
 * The contract between the app and the native host app around it. The bridges and the stand-in phone are typed by this
 * file. Links that open the app start with the schemes of `src/addresses/deeplinks.ts`. On Android, a start from the
 * recent apps must not repeat the link that once started the app. On iOS, `LSApplicationQueriesSchemes` lists these schemes
 * and that of the sibling app.
 *
 * The app runs in one root view at a time, on Android in a `singleTask` activity. There the root view reaches under the
 * system bars, and `HostWindow.insets` are what they cover.
 *
 * - A module may be a legacy one, with its constants as properties, or a turbo module from React Native's codegen, with
 *   `getConstants()`.
 * - A method gets exactly the arguments listed; `undefined` arrives as null.
 * - A method without a promise returns nothing. A promise must always settle, and rejects on failure. On iOS, a promise
 *   for a host screen, such as the login, settles once that screen has gone. The value of a `Promise<unknown>` is ignored.
 * - All modules share one namespace for event names. A module with events also has React Native's `addListener` and
 *   `removeListeners`.
 * - `signals` are events that the app sends to itself. The host never sends one, but its `addListener` is called with
 *   their names too, so on iOS the module's `supportedEvents` must list them.
 */

/** Name of the root component, which the host starts with `LaunchValues` as initial props. */
export const ROOT_COMPONENT = 'books';

/** Values that the host keeps from the last run. Each may be missing. */
export interface LaunchValues {
  /** Last argument of `updateLastTabBar`. An older version may have stored another name. */
  lastTabBar?: string | null;
  /** Payload of the last `libraryTabChanged` event. */
  lastShownLibraryTabIndex?: number;
  /** The value that `getFeatureFlagId` returns. */
  ffid?: string | null;
  /** The signed-in user's `idx` as text. */
  userId?: string | null;
}

/** Fonts that the host registers under these names; their files are in `src/assets/fonts`. */
export const HostFont = {
  icons: 'icomoon',
  /** This font is needed on Android only. */
  ranking: 'Roboto-MediumItalic',
} as const;

/**
 * Packages whose native code the host links. React Native's autolinking finds them in package.json.
 *
 * On Android, the main activity uses the fragment factory of `react-native-screens`, or restoring the app crashes. The
 * host removes the messaging package's background receiver from the manifest, since nothing uses it.
 */
export type NativePackage =
  | '@amplitude/analytics-react-native'
  | '@braze/react-native-sdk'
  | '@react-native-async-storage/async-storage'
  | '@react-native-community/netinfo'
  | '@react-native-firebase/analytics'
  | '@react-native-firebase/app'
  | '@react-native-firebase/crashlytics'
  | '@react-native-firebase/installations'
  | '@react-native-firebase/messaging'
  | '@react-native-masked-view/masked-view'
  | '@sentry/react-native'
  | 'airbridge-react-native-sdk'
  | 'lottie-react-native'
  | 'react-native-appsflyer'
  | 'react-native-fbsdk-next'
  | 'react-native-gesture-handler'
  | 'react-native-get-random-values'
  | 'react-native-reanimated'
  | 'react-native-safe-area-context'
  | 'react-native-screens'
  | 'react-native-svg'
  | 'react-native-webview'
  | 'react-native-worklets';

export interface HostModules {
  /** The build and the device. The constants must be set before the app's code runs. */
  RNConstants: {
    constants: {
      /** Ends in "dev" for development builds and in "staging" for staging builds. */
      appId: string;
      binaryVersion: string;
      buildVersion: string;
      /** Id of the running JavaScript bundle, which may be newer than the build. */
      codeBundleId: string;
      deviceId: string;
      isTablet: boolean;
      /** Whether the platform's store can sell nothing on this device. */
      isIapUnavailable: boolean;
      utmMedium: string;
      /** Whether books can be read aloud. */
      isAITTSAvailable: boolean;
      isPlayStore: boolean;
      isOneStore: boolean;
      amplitudeApiKey: string;
    };
    methods: {
      /** Returns the web view's default user agent. */
      getUserAgent(): Promise<string | null>;
      getDeviceNick(): Promise<string | null>;
    };
  };

  /**
   * Login and account. The host keeps the session's cookies, which are sent with every request to the store. On iOS, it
   * sets and deletes them in both `NSHTTPCookieStorage` and `WKWebsiteDataStore`, before it sends `accountChanged`.
   */
  RNAccountManager: {
    methods: {
      /** True if a user is signed in afterwards. `isAnew`: the store requires a new login, even if the host has a user. */
      tryLogin(isAnew: boolean): Promise<boolean>;
      tryLogout(): Promise<boolean>;
      /** True if a user is signed in afterwards. */
      trySignUp(): Promise<boolean>;
      getUser(): Promise<HostUser | null>;
      /** Returns an address that opens the store page signed in. The app may append `return_url=…` to it without a separator. */
      getSsoProxy(url: string): Promise<string | null>;
      refreshAccessToken(): Promise<unknown>;
      /** Called after the user's account was deleted in the store. */
      didSecede(): void;
      getFeatureFlagId(): Promise<string | null>;
      tryPlatformLogin(provider: SocialProvider, screenName: string): Promise<PlatformLogin | null>;
      tryPlatformLogout(provider: SocialProvider): Promise<unknown>;
    };
    events: {
      /** Sent after every login and logout, even if the app started it. The app's screens follow only this event. */
      accountChanged: AccountChange;
    };
  };

  /** The window, the host's own screens, and events that open screens of the app. */
  RNScreenManager: {
    constants: {
      /** The window when the app starts. */
      WindowInfo: HostWindow;
    };
    methods: {
      hideLaunchScreen(): void;
      /** Stores the tab for `LaunchValues.lastTabBar`. */
      updateLastTabBar(tab: string): void;
      /** Called when the screen in front contains no view of the host. */
      resignNativeScreen(): void;
      /** Called when the back key is pressed and no screen is left to go back to. */
      tryExitAppOnBackPressed(): void;
      /**
       * `colour` is the platform's 32-bit ARGB number; 0 is transparent. On iOS the host must set the style itself, although
       * `react-native-screens` replaces `childViewControllerForStatusBarStyle`.
       */
      setStatusBarStyle(style: 'light' | 'dark', colour: number): void;
      /** Shows the tutorial over the list where users select episodes to buy. */
      showSelectPurchaseTutorial(alwaysShow: boolean): void;
      /** Called after every store response with the environment that sent it; null is the usual one. */
      updateEnvironmentMark(environment: string | undefined): void;
      /** Settles when the user leaves the charging screen, whether or not anything was charged. */
      tryCashCharge(): Promise<unknown>;
      /** Settles like `tryCashCharge`. `type` is "period" or "balance", but a link may pass any text or none. */
      tryAutoCharge(type: string | undefined, params: object): Promise<unknown>;
      tryOpenFreeChargingStation(params: object): void;
      tryOpenFreeChargingStationInquiry(): void;
      openChangeAccountInfoWebView(screenName: string, title: string, url: string): void;
      showZoomImage(url: string): void;
      /** True if the user has entered the account's password. */
      tryConfirmPassword(): Promise<boolean>;
      /** Whether one of the host's own screens is below the app. */
      canGoBack(): Promise<boolean>;
      goBack(): void;
      isInForeground(): Promise<boolean>;
      /** For developers: makes the host log the number of views. */
      setReportTotalViewCount(isOn: boolean): void;
      /** `colour` has the form "#aarrggbb". */
      setRootViewBackground(colour: string): void;
      /** Sets how the window makes room for the keyboard. Android only. */
      setSoftInputMode(mode: 'adjustResize' | 'adjustPan'): void;
      getDeviceInfo(): Promise<DeviceInfo>;
    };
    events: {
      /** Sent after every change of the window and each `hideLaunchScreen`. The app keeps only the last event of a burst. */
      screenSize: HostWindow;
      deviceRotation: string | number;
      /** Sent with true once the launch screen is gone. */
      splashScreenVisibleChanged: boolean;
      /** Opens a tab, by its route name. */
      tabBarChangeRequest: string;
      /** Opens a book's page. */
      contentsHomeRequest: { bookId: string; from?: string; target?: string };
      /** Opens the subscription's home with this book. */
      selectHomeRequest: { bookId: string };
      /** Opens the list of the authors' other works. */
      authorsOtherContentsRequest: AuthorsOtherContentsRequest;
      /** Opens an event's page, by its id or an address that leads to it. */
      eventPageRequest: { id?: string; url?: string; headerTitle?: string; tab?: string };
      /** Sent when a banner in the e-book viewer is pressed. */
      viewerBannerLandingRequest: { landingUrl: string };
    };
    signals:
      | 'scrollToTop'
      | 'navigationChanged'
      | 'genreHomeScrollOffsetsRequest'
      | 'genreHomeVerticalScrollWithOptionedTabChanged'
      | 'genreHomeVerticalScrollWithOptionedTabScrollOffsetsRequest';
  };

  /** Settings that the host stores, and actions of the settings screens. */
  RNSettingsManager: {
    methods: {
      getAppFeature(): Promise<AppFeature>;
      /** Must return every setting: the app uses the values unchecked. */
      getSettings(): Promise<HostSettings>;
      /** Called after every change of a setting in the app. */
      syncSettings(settings: HostSettings): Promise<unknown>;
      /** True if the user has entered the passcode, or set up a first one. */
      tryVerifyOrSetupPasscode(): Promise<boolean>;
      tryChangePasscode(): void;
      /** True if the passcode was removed. */
      tryResetPasscode(): Promise<boolean>;
      removeTemporaryFilesAll(): void;
      tryImportLocalFile(): void;
      /** Returns the folder, or null for the default one. Rejects if the user chooses none. */
      tryChangeDownloadPath(): Promise<string | null>;
      /** Returns the font's file name. Rejects if the user chooses none. */
      tryImportCustomFont(): Promise<string | null>;
      tryOpenAppStore(): void;
      tryOpenLicensePage(): void;
      appExit(): void;
      /** Stops offering this provider as the last used login method. */
      tryResetLastLoginMethod(provider: SocialProvider): void;
      removeAppDataAll(): Promise<unknown>;
      testCheckForAppUpdate(): void;
      removeAITTSSpeakerFileData(): Promise<boolean>;
      /** Size in bytes. */
      getAITTSSpeakerFileDataVolume(): Promise<number>;
      getAITTSSpeakerVersion(): Promise<string | null>;
      getAITTSLibraryVersion(): Promise<string | null>;
    };
  };

  /** Books on the device, and the e-book viewer. */
  RNLibraryManager: {
    methods: {
      /** Returns the records by book id. Books unknown to the host are missing. */
      fetchBooks(ids: readonly string[]): Promise<Record<string, DownloadedItem>>;
      /** Called when the app starts to show this book's download. */
      addBookDownloadEventListener(id: string): void;
      /** May also be called for a book without a listener. */
      removeBookDownloadEventListener(id: string): void;
      /** `openFrom` is a value of `OpenFromLabels`, here and below. `extra` is always null at present. */
      tryOpenBook(id: string, openFrom: string, extra: unknown): void;
      /** Returns the last read book of a series, or the single book with this id. */
      getLastReadBook(bookOrSeriesId: string): Promise<LastReadBook | null>;
      /**
       * Settles when the user leaves the purchase. `openFrom` may also be other text, such as a screen's name.
       * `initialLocation`: where the viewer opens.
       */
      tryPurchaseBook(id: string, needsOpenBook: boolean, openFrom: string, initialLocation: string | null): Promise<unknown>;
      /**
       * `isFree`: the book costs nothing and is not owned yet. `opensAfter`: open the viewer when the book is ready, even
       * if its download began with an earlier call.
       */
      downloadBook(id: string, isFree: boolean, opensAfter: boolean, openFrom: string, extra: unknown): void;
      downloadBooks(ids: readonly string[]): void;
      cancelDownloadBook(id: string): void;
      /** Called after books were added to the subscription's shelf. */
      mySelectBooksInserted(ids: readonly string[]): void;
      mySelectBooksDeleted(ids: readonly string[]): void;
      /** Shows this tab of the library and sends `libraryTabChanged`. */
      tabMoveRequired(index: number): void;
      defaultShelfMoveRequired(): void;
      /** Called on every change of screen, whether a book is open or not. */
      closeBook(): void;
      scrollToTop(index: number): void;
      updateDownloadStateOfNotYetRentalStarted(): void;
      /** Called after a purchase, before a new download. */
      resetDownloadState(id: string): void;
    };
    events: {
      /** Sent at every step of a download. `isStateChanged`: more than the progress has changed. */
      bookDownload: { book: DownloadedItem; isStateChanged: boolean };
      bookOpened: OpenedBook;
      bookClosed: ClosedBook;
      /** Sent after `bookClosed`, once the store has the reading progress. */
      readingProgressSyncCompleted: SyncedBook;
      /** 0 recently read, 1 shelf, 2 purchased books, 3 followed titles. Also sent when the current tab is chosen again. */
      libraryTabChanged: number;
      /** Whether the app's own lists must be visible over `RNLibraryView`. */
      magicViewVisibleUpdateRequired: boolean;
    };
    signals: 'updateLastModifiedInterestBook';
  };

  /** Device ids, crash records, and analytics of the host's screens. */
  RNAnalyticsManager: {
    constants: {
      /** The host's names for the places where a book is opened. */
      OpenFromLabels: Record<OpenFromLabel, string>;
    };
    methods: {
      /** Response to `attributionToolParamsRequired`: URL-encoded JSON, or null if the app can't build it. */
      sendAttributionToolParams(params: string | undefined): void;
      /** Writes a non-fatal crash record. */
      recordCrashlytics(details: object, name: string): void;
      /** `isEnabled`: whether the user allows ad tracking. */
      getAdvertisingState(): Promise<{ id: string; isEnabled: boolean }>;
      /** The app-set id on Android, the identifier for vendor on iOS. */
      getVendor(): Promise<{ id: string }>;
      getBrazeDeviceId(): Promise<string | null>;
    };
    events: {
      /** Analytics of the host's screens. `methodName` is a method of `src/analytics/Analytics.ts`. */
      dispatch: { methodName: string; args?: unknown[] | null };
      attributionToolParamsRequired: null;
    };
  };

  /** Push notifications: the host shows them, the app opens their links. */
  RNAppPushManager: {
    constants: {
      /** Patterns for the ids of pushes that were sent to the phone (remote) or raised on it (local). */
      REMOTE_PUSH_REGEX: string;
      LOCAL_PUSH_REGEX: string;
    };
    methods: {
      /** The push that started the app. */
      getInitialAppPush(): Promise<PushRecord | null>;
      getAppPushToken(): Promise<string | null>;
      hasAppPushPermission(): Promise<boolean>;
      openAppPushPermissionSettings(): void;
    };
    events: {
      pushReceived: PushRecord;
      pushTouched: PushRecord;
      tokenUpdated: string;
    };
  };

  RNLargeImageLoader: {
    methods: {
      /** Returns the size of the image when shown at this width. */
      getSize(url: string, options: { width: number }): Promise<{ width: number; height: number }>;
    };
  };

  RNWebViewManager: {
    methods: {
      /** Sets the user agent of all web views. Called once, before the first one is shown. */
      initUserAgent(userAgent: string): void;
    };
  };

  /** Updates of the app's JavaScript between releases. A host without such updates omits the module. */
  RNCodeUpdateManager: {
    methods: {
      /** `reason` is "NO_UPDATE" or missing if there is no update. The app shows any other reason as a failure. */
      checkForUpdate(): Promise<{ isAvailable: boolean; reason?: string | null }>;
      /** The update takes effect at the next start. Rejects unless it is complete and comes from the app's own service. */
      downloadUpdate(): Promise<unknown>;
    };
  };
}

/**
 * These three views need legacy view managers, which React Native runs through its interop layer, not codegen
 * components: the app reads their props and commands from `UIManager`. Each view also takes React Native's view props.
 * A command is sent by its id in the manager's `Commands`, on Android as text.
 */
export interface HostViews {
  /** The library's tab bar, its shelf and its purchased books. */
  RNLibraryView: {
    props: object;
    commands: {
      /** Android only. Called when the view comes to the front. */
      attach(nativeTag: number): void;
      /** iOS only, like `viewDisappear`. Called when the view comes to the front. */
      viewAppear(): void;
      viewDisappear(): void;
    };
  };
  /** Shows an image too large for React Native. */
  RNLargeImageView: { props: { url: string } };
  /** Shows the images one below the other, each as wide as the view. The view's height may be 0 at first. */
  PreviewReader: {
    props: {
      bookId: string;
      /** The store's image records, with all their fields. */
      images: readonly { width: number; height: number }[];
      /** Called with the visible page, counted from 0, while the screen around the view scrolls. */
      onPage(event: { nativeEvent: { page: number } }): void;
    };
  };
}

/** "naver", "google", "kakao" or "apple". */
type SocialProvider = string;

export interface HostUser {
  idx: number;
  /** The login id. */
  id: string;
  [field: string]: unknown;
}

export interface AccountChange {
  /** Null when nobody is signed in. */
  user?: HostUser | null;
  /** Whether this is another user than the last one. */
  isUserChanged: boolean;
}

interface PlatformLogin {
  idToken?: string | null;
  /** Whether the user cancelled the login. */
  isCancel?: boolean;
}

/** Sizes in points. */
export interface HostWindow {
  width: number;
  height: number;
  insets: { top: number; bottom: number; left: number; right: number };
  screenOrientation?: unknown;
}

interface DeviceInfo {
  /** The name of the device's own colour scheme. */
  systemTheme: string;
  deviceWidth: number;
  deviceHeight: number;
  deviceRatio: number;
}

export interface AuthorsOtherContentsRequest {
  authors: { authorId?: string | number | null; name: string; role?: string }[];
  adultOption?: string;
}

export interface HostSettings {
  comicQualityOnDownload: 'original' | 'recommended';
  customFontFileNameOnViewer: string | null;
  downloadPathOnLibrary: string | null;
  isAllowCaptureAndRecording: boolean;
  isAppLockEnabledOnPasscodeLock: boolean;
  isAppPushEnabledOnApp: boolean;
  isBiometricUnlockEnabledOnPasscodeLock: boolean;
  isBookCoverHiddenOnLibrary: boolean;
  isHidingSoftKeyEnabledOnViewer: boolean;
  isOnlyViewingDownloadedBooksOnPasscodeLock: boolean;
  isReadingNoteSyncEnabledOnViewer: boolean;
  isReadingProgressSyncEnabledOnViewer: boolean;
  isRecentBookShowingOnLibrary: boolean;
  themeMode: 'system' | 'light' | 'dark';
}

/** Settings that this device supports. */
export interface AppFeature {
  isAppThemeAutomaticChangeAvailable: boolean;
  isAppThemeChangeAvailable: boolean;
  isBiometricsAvailable: boolean;
  isDeveloperMenuAvailable: boolean;
  isDownloadPathChangeAvailable: boolean;
  isSoftKeyAvailable: boolean;
}

interface HostOwnership {
  type: string;
  expirationDate?: string | null;
}

/** The host's library record of one book. */
export interface DownloadedItem {
  id: string;
  isDownloaded: boolean;
  ownership?: HostOwnership | null;
  /** Progress from 0 to 100. */
  downloadTask?: { progress: number; state: DownloadState } | null;
  /** Whether the book can be read while it downloads. */
  isStreamingAvailable: boolean;
  lastOpenDate?: string | null;
}

export const DownloadState = {
  stopped: 'stopped',
  pending: 'pending',
  waiting: 'waiting',
  downloading: 'downloading',
  failed: 'failed',
  completed: 'completed',
} as const;
export type DownloadState = (typeof DownloadState)[keyof typeof DownloadState];

export interface OpenedBook {
  id: string;
  /** Missing for a book that belongs to no series. */
  seriesId?: string | null;
  title: string;
  /** The series' title. */
  delegateTitle?: string | null;
  /** Whether the book is the user's own file, not from the store. */
  isLocal: boolean;
  isTrial: boolean;
  isAdultsOnly: boolean;
  ownership?: HostOwnership | null;
}

export interface ClosedBook {
  id: string;
  seriesId?: string | null;
  isUseSeries: boolean;
}

export interface SyncedBook {
  id: string;
  seriesId?: string | null;
}

interface LastReadBook {
  id: string;
  title: string;
  isAdultsOnly: boolean;
  isComic: boolean;
  isWebtoon: boolean;
  isTrial: boolean;
  ownership?: HostOwnership | null;
}

type OpenFromLabel =
  | 'CONTENTS_HOME_CTA'
  | 'CONTENTS_HOME_DISCOUNT_SECTION'
  | 'CONTENTS_HOME_LIST'
  | 'CONTENTS_HOME_PREVIEW'
  | 'CONTENTS_HOME_READ_SERIAL'
  | 'IN_APP_MESSAGE'
  | 'PRODUCT_LIST'
  | 'RECENT_HOME'
  | 'DAVAVEZIZI'
  | 'SELECTABLE_PRODUCT_LIST';

export interface PushRecord {
  id?: string;
  /** Payload as the platform received it. `app-push.ts` lists the fields that the app reads. */
  data?: unknown;
}
