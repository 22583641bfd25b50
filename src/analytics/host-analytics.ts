import { NativeModules } from 'react-native';

interface AdvertisingInfo {
  id: string;
  /** Whether the user allows ad tracking. */
  isEnabled: boolean;
}

interface AnalyticsModule {
  addListener(name: string): void;
  removeListeners(count: number): void;
  sendAttributionToolParams(params: string | undefined): void;
  recordCrashlytics(userInfo: object, name: string): void;
  getAdvertisingState(): Promise<AdvertisingInfo>;
  getVendor(): Promise<{ id: string }>;
  getBrazeDeviceId(): Promise<string | undefined>;
}

export const hostAnalytics: AnalyticsModule = NativeModules.RNAnalyticsManager;
