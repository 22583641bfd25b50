/*
 * Gives the app facts about its build, the device and the store as functions. Most read a property
 * of the host module at each call and keep no copy; the user agent and the device nickname come
 * from host methods instead.
 */
import { hostModule } from '#/bridges/host-module';

const host = hostModule('RNConstants');

export class ConstantsBridge {
  static getAppId = () => host.appId;
  static getBinaryVersion = () => host.binaryVersion;
  static getBuildVersion = () => host.buildVersion;
  static getCodeBundleId = () => host.codeBundleId;
  static getDeviceId = () => host.deviceId;
  static isTablet = () => host.isTablet;
  static isIapUnavailable = () => host.isIapUnavailable;
  static getUtmMedium = () => host.utmMedium;
  static isAITTSAvailable = () => host.isAITTSAvailable;
  static getUserAgent = () => host.getUserAgent();
  static getDeviceNick = () => host.getDeviceNick();
  static isPlayStore = () => host.isPlayStore;
  static isOneStore = () => host.isOneStore;
  static getAmplitudeApiKey = () => host.amplitudeApiKey;
}
