import { NativeModules } from 'react-native';

interface ConstantsModule {
  appId: string;
  binaryVersion: string;
  buildVersion: string;
  codeBundleId: string;
  deviceId: string;
  isTablet: boolean;
  isIapUnavailable: boolean;
  utmMedium: string;
  isAITTSAvailable: boolean;
  isPlayStore: boolean;
  isOneStore: boolean;
  amplitudeApiKey: string;
  /** The platform web view's own user agent. */
  getUserAgent(): Promise<string | null>;
  getDeviceNick(): Promise<string | null>;
}

const host: ConstantsModule = NativeModules.RNConstants;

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
