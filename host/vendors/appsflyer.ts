/*
 * Answers the app's AppsFlyer calls on the host and logs each one. Most methods call their success
 * callback before they return; only an invite link can fail, when the phone is offline.
 */
import { device } from '../phone/device';
import { nothing, recordedAll } from './log';

type Done = (result?: unknown) => void;

export default recordedAll('appsflyer', {
  onInstallConversionData: nothing,
  onDeepLink: nothing,
  initSdk: (_options: object, onSuccess: Done) => onSuccess('Success'),
  logEvent: (_name: string, _params: object, onSuccess: Done) => onSuccess('Success'),
  setCurrencyCode: (_code: string, onSuccess: Done) => onSuccess(),
  setAppInviteOneLinkID: (_id: string, onSuccess: Done) => onSuccess(),
  // The error comes first in this callback, so success passes null.
  getAppsFlyerUID: (callback: (error: Error | null, id: string) => void) => callback(null, 'appsflyer-device'),
  setCustomerUserId: (_id: string, onSuccess: Done) => onSuccess(),
  setPartnerData: nothing,
  updateServerUninstallToken: (_token: string, onSuccess: Done) => onSuccess(),
  generateInviteLink(_params: object, onSuccess: Done, onFailure: Done) {
    const link = `https://onelink.example/${Math.random().toString(36).slice(2, 8)}`;
    // Waits a microtask, so neither callback runs before the method has returned.
    void Promise.resolve().then(() => (device().isOnline ? onSuccess(link) : onFailure(new Error('The network is down'))));
  },
});
