/*
 * Exposes the settings module of the native host to the app, with one host call behind each
 * method. Actions that the host contract declares without a result go through `fire`, while most
 * questions return the host's own promise, so their callers must handle a rejection. The class
 * keeps no state, and its methods need no order among themselves.
 */
import type { HostSettings } from '#/bridges/host-contract';
import { droppable, fire, hostModule, inTime } from '#/bridges/host-module';

const host = hostModule('RNSettingsManager');

export class SettingsBridge {
  static getAppFeature = () => host.getAppFeature();
  static syncSettings = (settings: HostSettings) => droppable(host.syncSettings(settings));
  /**
   * A host that never answers makes this promise reject after 15 seconds, with the method name in
   * the error.
   */
  static getSettings = () => inTime(host.getSettings(), 'getSettings');
  static tryVerifyOrSetupPasscode = () => host.tryVerifyOrSetupPasscode();
  static tryChangePasscode = () => fire(host.tryChangePasscode());
  static tryResetPasscode = () => host.tryResetPasscode();
  static removeTemporaryFilesAll = () => fire(host.removeTemporaryFilesAll());
  static tryImportLocalFile = () => fire(host.tryImportLocalFile());
  /**
   * Null is a valid answer, the default folder; choosing no folder is a rejection.
   */
  static tryChangeDownloadPath = () => host.tryChangeDownloadPath();
  static tryImportCustomFont = () => host.tryImportCustomFont();
  static tryOpenAppStore = () => fire(host.tryOpenAppStore());
  static tryOpenLicensePage = () => fire(host.tryOpenLicensePage());
  static appExit = () => fire(host.appExit());
  /** `provider` must be in lower case. */
  static tryResetLastLoginMethod = (provider: string) => fire(host.tryResetLastLoginMethod(provider));
  static removeAppDataAll = () => host.removeAppDataAll();
  static testCheckForAppUpdate = () => fire(host.testCheckForAppUpdate());
  static removeAITTSSpeakerFileData = () => host.removeAITTSSpeakerFileData();
  static getAITTSSpeakerFileDataVolume = () => host.getAITTSSpeakerFileDataVolume();
  static getAITTSSpeakerVersion = () => host.getAITTSSpeakerVersion();
  static getAITTSLibraryVersion = () => host.getAITTSLibraryVersion();
}
