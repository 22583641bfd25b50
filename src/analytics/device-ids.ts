import { hostAnalytics } from './host-analytics';

export class AdvertisingState {
  static get = () => hostAnalytics.getAdvertisingState();
}

/** The app-set id on Android, the identifier for vendor on iOS. */
export class Vendor {
  static get = () => hostAnalytics.getVendor();
}

export class BrazeBridge {
  static getBrazeDeviceId = () => hostAnalytics.getBrazeDeviceId();
}
