import { NativeModules } from 'react-native';
import { droppable, fire } from '#/bridges/host-module';

/** The device-side settings; the host keeps them, the `Settings` slice mirrors them. */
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

export interface AppFeature {
  isAppThemeAutomaticChangeAvailable: boolean;
  isAppThemeChangeAvailable: boolean;
  isBiometricsAvailable: boolean;
  isDeveloperMenuAvailable: boolean;
  isDownloadPathChangeAvailable: boolean;
  isSoftKeyAvailable: boolean;
}

interface SettingsModule {
  getAppFeature(): Promise<AppFeature>;
  syncSettings(settings: HostSettings): Promise<unknown>;
  getSettings(): Promise<Partial<HostSettings>>;
  tryVerifyOrSetupPasscode(): Promise<unknown>;
  tryChangePasscode(): void;
  tryResetPasscode(): Promise<unknown>;
  removeTemporaryFilesAll(): void;
  tryImportLocalFile(): void;
  tryChangeDownloadPath(): Promise<string | null>;
  tryImportCustomFont(): Promise<string | null>;
  tryOpenAppStore(): void;
  tryOpenLicensePage(): void;
  appExit(): void;
  tryResetLastLoginMethod(provider: string): void;
  removeAppDataAll(): Promise<unknown>;
  testCheckForAppUpdate(): void;
  removeAITTSSpeakerFileData(): Promise<unknown>;
  getAITTSSpeakerFileDataVolume(): Promise<number>;
  getAITTSSpeakerVersion(): Promise<string | null>;
  getAITTSLibraryVersion(): Promise<string | null>;
}

const host: SettingsModule = NativeModules.RNSettingsManager;

export class SettingsBridge {
  static getAppFeature = () => host.getAppFeature();
  static syncSettings = (settings: HostSettings) => droppable(host.syncSettings(settings));
  static getSettings = () => host.getSettings();
  /** Truthy once the user has entered the passcode, or set up a first one. */
  static tryVerifyOrSetupPasscode = () => host.tryVerifyOrSetupPasscode();
  static tryChangePasscode = () => fire(host.tryChangePasscode());
  static tryResetPasscode = () => host.tryResetPasscode();
  static removeTemporaryFilesAll = () => fire(host.removeTemporaryFilesAll());
  static tryImportLocalFile = () => fire(host.tryImportLocalFile());
  static tryChangeDownloadPath = () => host.tryChangeDownloadPath();
  static tryImportCustomFont = () => host.tryImportCustomFont();
  static tryOpenAppStore = () => fire(host.tryOpenAppStore());
  static tryOpenLicensePage = () => fire(host.tryOpenLicensePage());
  static appExit = () => fire(host.appExit());
  /** `provider` in lower case. */
  static tryResetLastLoginMethod = (provider: string) => fire(host.tryResetLastLoginMethod(provider));
  static removeAppDataAll = () => host.removeAppDataAll();
  static testCheckForAppUpdate = () => fire(host.testCheckForAppUpdate());
  static removeAITTSSpeakerFileData = () => host.removeAITTSSpeakerFileData();
  /** Bytes. */
  static getAITTSSpeakerFileDataVolume = () => host.getAITTSSpeakerFileDataVolume();
  static getAITTSSpeakerVersion = () => host.getAITTSSpeakerVersion();
  static getAITTSLibraryVersion = () => host.getAITTSLibraryVersion();
}
