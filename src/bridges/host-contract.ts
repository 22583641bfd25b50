/**
 * What the app and the native project around it agree on. The bridges are typed by this file, and so is the stand-in
 * phone. Links that lead into the app begin with the schemes of `src/addresses/deeplinks.ts`.
 *
 * - A module may be old-style, with its constants as properties, or made by the toolkit's code generator, with
 *   `getConstants()`.
 * - A method gets exactly the arguments listed; `undefined` arrives as null.
 * - A method without a promise answers nothing. A promise must always settle: it rejects for a failure, and with
 *   `unknown` only the end counts.
 * - Event names are one space for all modules. A module with events also has the toolkit's `addListener` and
 *   `removeListeners`.
 * - `signals` are events that the app sends to itself. The host never raises one, but its `addListener` is called with
 *   their names too: on iOS they belong among the module's `supportedEvents`.
 */

/** The component that the host starts, with `LaunchValues` as its first props. */
export const ROOT_COMPONENT = 'books';

/** What the host remembers of the last run; everything may be missing. */
export interface LaunchValues {
  /** What `updateLastTabBar` was told; an older version may have kept another name. */
  lastTabBar?: string | null;
  /** The last `libraryTabChanged`. */
  lastShownLibraryTabIndex?: number;
  /** As `getFeatureFlagId` answers. */
  ffid?: string | null;
  /** The signed-in user's `idx` as text. */
  userId?: string | null;
}

/** Fonts that the host registers under these names; their files are in `src/assets/fonts`. */
export const HostFont = {
  icons: 'icomoon',
  /** Android only. */
  ranking: 'Roboto-MediumItalic',
} as const;

/** Packages whose native code the host links; the toolkit's own linking finds them in package.json. */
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
  /** The build and the device. The values are there before the app's code runs. */
  RNConstants: {
    constants: {
      /** Ends in "dev" or "staging" for those builds. */
      appId: string;
      binaryVersion: string;
      buildVersion: string;
      /** Of the app's code that runs, which may be newer than the build. */
      codeBundleId: string;
      deviceId: string;
      isTablet: boolean;
      /** Nothing can be bought through the platform's store on this device. */
      isIapUnavailable: boolean;
      utmMedium: string;
      /** Books can be read aloud. */
      isAITTSAvailable: boolean;
      isPlayStore: boolean;
      isOneStore: boolean;
      amplitudeApiKey: string;
    };
    methods: {
      /** The platform web view's own. */
      getUserAgent(): Promise<string | null>;
      getDeviceNick(): Promise<string | null>;
    };
  };

  /** Who is signed in. The host keeps the session's cookies, which go with every request to the store. */
  RNAccountManager: {
    methods: {
      /** True when a user is signed in afterwards. `isAnew`: the store asked for it, whoever the host takes for signed in. */
      tryLogin(isAnew: boolean): Promise<boolean>;
      /** True when the user was signed out. */
      tryLogout(): Promise<boolean>;
      /** True when a user is signed in afterwards. */
      trySignUp(): Promise<boolean>;
      getUser(): Promise<HostUser | null>;
      /** An address that opens a page of the store already signed in. The app may write a query parameter behind it. */
      getSsoProxy(url: string): Promise<string | null>;
      refreshAccessToken(): Promise<unknown>;
      /** The user's account was deleted in the store. */
      didSecede(): void;
      getFeatureFlagId(): Promise<string | null>;
      tryPlatformLogin(provider: SocialProvider, screenName: string): Promise<PlatformLogin | null>;
      tryPlatformLogout(provider: SocialProvider): Promise<unknown>;
    };
    events: {
      /** After every login and logout, wherever it began: without it the app never learns who is signed in. */
      accountChanged: AccountChange;
    };
  };

  /** The window, the host's own screens, and its requests to open one of the app's. */
  RNScreenManager: {
    constants: {
      /** The window at start. */
      WindowInfo: HostWindow;
    };
    methods: {
      hideLaunchScreen(): void;
      /** The tab that the next start opens on. */
      updateLastTabBar(tab: string): void;
      /** None of the host's own views is in front any more. */
      resignNativeScreen(): void;
      /** The back key was pressed where nothing is left to go back to. */
      tryExitAppOnBackPressed(): void;
      /** The platform's 32-bit ARGB number; 0 is transparent. */
      setStatusBarStyle(style: 'light' | 'dark', colour: number): void;
      /** Over the list in which episodes are chosen. */
      showSelectPurchaseTutorial(alwaysShow: boolean): void;
      /** Which of the store's environments answered; null for the usual one. Called for every answer. */
      updateEnvironmentMark(environment: string | undefined): void;
      /** Settles when the user has left the charging, whether anything was charged or not. */
      tryCashCharge(): Promise<unknown>;
      /** The same. The type is "period" or "balance", or what a link says in its place. */
      tryAutoCharge(type: string | undefined, params: object): Promise<unknown>;
      tryOpenFreeChargingStation(params: object): void;
      tryOpenFreeChargingStationInquiry(): void;
      openChangeAccountInfoWebView(screenName: string, title: string, url: string): void;
      showZoomImage(url: string): void;
      /** True when the user has entered the account's password. */
      tryConfirmPassword(): Promise<boolean>;
      /** Whether the host has a screen below the app. */
      canGoBack(): Promise<boolean>;
      goBack(): void;
      isInForeground(): Promise<boolean>;
      /** For developers: the host logs how many views there are. */
      setReportTotalViewCount(isOn: boolean): void;
      /** "#aarrggbb" */
      setRootViewBackground(colour: string): void;
      /** How the window makes room for the keyboard; Android only. */
      setSoftInputMode(mode: 'adjustResize' | 'adjustPan'): void;
      getDeviceInfo(): Promise<DeviceInfo>;
    };
    events: {
      /** After every change of the window; what is the same may be left out. */
      screenSize: Partial<HostWindow>;
      deviceRotation: string | number;
      /** True once the launch screen is gone. */
      splashScreenVisibleChanged: boolean;
      /** Open a tab, by its route's name. */
      tabBarChangeRequest: string;
      /** Open a book's page. */
      contentsHomeRequest: { bookId: string; from?: string; target?: string };
      /** Open the subscription's home on a book. */
      selectHomeRequest: { bookId: string };
      /** Open the list of the authors' other works. */
      authorsOtherContentsRequest: AuthorsOtherContentsRequest;
      /** Open an event's page, by its id or an address that leads to it. */
      eventPageRequest: { id?: string; url?: string; headerTitle?: string; tab?: string };
      /** A banner in the reader was pressed. */
      viewerBannerLandingRequest: { landingUrl: string };
    };
    signals:
      | 'scrollToTop'
      | 'navigationChanged'
      | 'genreHomeScrollOffsetsRequest'
      | 'genreHomeVerticalScrollWithOptionedTabChanged'
      | 'genreHomeVerticalScrollWithOptionedTabScrollOffsetsRequest';
  };

  /** The device's settings, and the flows of the settings' screens. */
  RNSettingsManager: {
    methods: {
      getAppFeature(): Promise<AppFeature>;
      /** Whole: the app takes it over as it is. */
      getSettings(): Promise<HostSettings>;
      /** After every change in the app. */
      syncSettings(settings: HostSettings): Promise<unknown>;
      /** True once the user has entered the passcode, or set up a first one. */
      tryVerifyOrSetupPasscode(): Promise<boolean>;
      tryChangePasscode(): void;
      /** True when there is no passcode any more. */
      tryResetPasscode(): Promise<boolean>;
      removeTemporaryFilesAll(): void;
      tryImportLocalFile(): void;
      /** The folder, null for the usual one. Rejects when the user leaves without a choice. */
      tryChangeDownloadPath(): Promise<string | null>;
      /** The file's name. Rejects when the user leaves without a choice. */
      tryImportCustomFont(): Promise<string | null>;
      tryOpenAppStore(): void;
      tryOpenLicensePage(): void;
      appExit(): void;
      /** This provider is no longer offered as the last way to log in. */
      tryResetLastLoginMethod(provider: SocialProvider): void;
      removeAppDataAll(): Promise<unknown>;
      testCheckForAppUpdate(): void;
      /** True when the voices were removed. */
      removeAITTSSpeakerFileData(): Promise<boolean>;
      /** Bytes. */
      getAITTSSpeakerFileDataVolume(): Promise<number>;
      getAITTSSpeakerVersion(): Promise<string | null>;
      getAITTSLibraryVersion(): Promise<string | null>;
    };
  };

  /** Books on the device, and the reader. */
  RNLibraryManager: {
    methods: {
      /** By id; a book that the host doesn't know is missing. */
      fetchBooks(ids: readonly string[]): Promise<Record<string, DownloadedItem>>;
      /** From here on the app shows this book's download. */
      addBookDownloadEventListener(id: string): void;
      /** Also called for a book that was never watched. */
      removeBookDownloadEventListener(id: string): void;
      /** `openFrom` is one of `OpenFromLabels`, here and below; `extra` is null so far. */
      tryOpenBook(id: string, openFrom: string, extra: unknown): void;
      /** The book that was read last, of a series or by itself. */
      getLastReadBook(bookOrSeriesId: string): Promise<LastReadBook | null>;
      /** Settles when the user has left the purchase. `initialLocation`: where the reader opens. */
      tryPurchaseBook(id: string, needsOpenBook: boolean, openFrom: string, initialLocation: string | null): Promise<unknown>;
      /** `isFree`: the book costs nothing and is not owned yet. `opensAfter`: open the reader when it is ready. */
      downloadBook(id: string, isFree: boolean, opensAfter: boolean, openFrom: string, extra: unknown): void;
      downloadBooks(ids: readonly string[]): void;
      cancelDownloadBook(id: string): void;
      /** Books came to the subscription's shelf. */
      mySelectBooksInserted(ids: readonly string[]): void;
      /** Books left the subscription's shelf. */
      mySelectBooksDeleted(ids: readonly string[]): void;
      /** Show this tab of the library, and report it. */
      tabMoveRequired(index: number): void;
      defaultShelfMoveRequired(): void;
      /** Called on every change of screen, whether a book is open or not. */
      closeBook(): void;
      scrollToTop(index: number): void;
      updateDownloadStateOfNotYetRentalStarted(): void;
      /** Before a new download after a purchase. */
      resetDownloadState(id: string): void;
    };
    events: {
      /** At every step of a download. `isStateChanged`: more than the progress has changed. */
      bookDownload: { book: DownloadedItem; isStateChanged: boolean };
      bookOpened: OpenedBook;
      bookClosed: ClosedBook;
      /** After `bookClosed`, once the store knows how far the book was read. */
      readingProgressSyncCompleted: SyncedBook;
      /** 0 recently read, 1 shelf, 2 purchased books, 3 followed titles. Also when the tab in front is chosen again. */
      libraryTabChanged: number;
      /** Whether the lists that the app draws over the native shelf must be visible. */
      magicViewVisibleUpdateRequired: boolean;
    };
    signals: 'updateLastModifiedInterestBook';
  };

  /** Ids of the device, crash records, and what the host's own screens report. */
  RNAnalyticsManager: {
    constants: {
      /** Where a book is opened from, in the host's own words. */
      OpenFromLabels: Record<OpenFromLabel, string>;
    };
    methods: {
      /** The answer to `attributionToolParamsRequired`: JSON, percent-encoded, or null when it can't be built. */
      sendAttributionToolParams(params: string | undefined): void;
      /** Writes a non-fatal crash record. */
      recordCrashlytics(details: object, name: string): void;
      /** `isEnabled`: the user allows ad tracking. */
      getAdvertisingState(): Promise<{ id: string; isEnabled: boolean }>;
      /** The app-set id on Android, the identifier for vendor on iOS. */
      getVendor(): Promise<{ id: string }>;
      getBrazeDeviceId(): Promise<string | null>;
    };
    events: {
      /** The host's screens report through the app: `methodName` is an operation of `src/analytics/Analytics.ts`. */
      dispatch: { methodName: string; args?: unknown[] | null };
      attributionToolParamsRequired: null;
    };
  };

  /** Push notifications: the host shows them, the app opens what they lead to. */
  RNAppPushManager: {
    constants: {
      /** Patterns that tell by its id whether a push was sent to the phone or raised on it. */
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
      /** The size to draw a picture at for a width. */
      getSize(url: string, options: { width: number }): Promise<{ width: number; height: number }>;
    };
  };

  RNWebViewManager: {
    methods: {
      /** For every web view; called once, before the first one is shown. */
      initUserAgent(userAgent: string): void;
    };
  };

  /** Updates of the app's code between releases. A host that makes none leaves the module out. */
  RNCodeUpdateManager: {
    methods: {
      /** With "NO_UPDATE" for a reason there is nothing to download; any other is shown as a failure. */
      checkForUpdate(): Promise<{ isAvailable: boolean; reason?: string | null }>;
      /** Counts from the next start on. Rejects unless the update is whole and comes from the app's own service. */
      downloadUpdate(): Promise<unknown>;
    };
  };
}

/**
 * All three must be old-style view managers, which the toolkit runs through its interop layer, not components of its code
 * generator: the app reads their props and commands from `UIManager`. Each also takes the toolkit's view props. A command
 * is sent by its id in the manager's `Commands`, on Android as text.
 */
export interface HostViews {
  /** The library's tab bar, its shelf and its purchased books. */
  RNLibraryView: {
    props: object;
    commands: {
      /** Android: the view is in front again. */
      attach(nativeTag: number): void;
      /** iOS, and so is the next. */
      viewAppear(): void;
      viewDisappear(): void;
    };
  };
  /** A picture too large for the toolkit. */
  RNLargeImageView: { props: { url: string } };
  /** Draws the pictures one under the other, each as wide as itself. Its height may be 0 at first. */
  PreviewReader: {
    props: {
      bookId: string;
      /** As the store lists them, with all their fields. */
      images: readonly { width: number; height: number }[];
      /** Raised with the page in sight, counted from 0, while the screen around the view scrolls. */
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
  /** It is another user than the last one. */
  isUserChanged: boolean;
}

interface PlatformLogin {
  idToken?: string | null;
  /** The user gave up. */
  isCancel?: boolean;
}

/** In points. */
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

/** What the settings offer on this device. */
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
  /** The book can be read while it downloads. */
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
  /** Absent for a single book. */
  seriesId?: string | null;
  title: string;
  /** The series' title. */
  delegateTitle?: string | null;
  /** A user's file, not a store book. */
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
  /** What the platform received; `app-push.ts` says what is read of it. */
  data?: unknown;
}
