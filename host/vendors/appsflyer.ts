import { device } from '../phone/device';
import { nothing, recordedAll } from './log';

type Done = (result?: unknown) => void;

/** Calls the callback, or returns a promise without one, as the package does. */
const succeeds = (_first: unknown, _second?: unknown, onSuccess?: Done) => (onSuccess ? onSuccess('Success') : Promise.resolve('Success'));
const listens = () => () => {};

const appsFlyer = recordedAll('appsflyer', {
  onInstallConversionData: listens,
  onInstallConversionFailure: listens,
  onAppOpenAttribution: listens,
  onAttributionFailure: listens,
  onDeepLink: listens,
  initSdk: (_options: object, onSuccess?: Done) => (onSuccess ? onSuccess('Success') : Promise.resolve('Success')),
  startSdk: nothing,
  stop: nothing,
  logEvent: succeeds,
  setCurrencyCode: (_code: string, onSuccess?: Done) => onSuccess?.(),
  setAppInviteOneLinkID: (_id: string, onSuccess?: Done) => onSuccess?.(),
  getAppsFlyerUID: (callback: (error: Error | null, id: string) => void) => callback(null, 'appsflyer-device'),
  setCustomerUserId: (_id: string, onSuccess?: Done) => onSuccess?.(),
  setPartnerData: nothing,
  setAdditionalData: nothing,
  updateServerUninstallToken: (_token: string, onSuccess?: Done) => onSuccess?.(),
  generateInviteLink(_params: object, onSuccess: Done, onFailure: Done) {
    const link = `https://onelink.example/${Math.random().toString(36).slice(2, 8)}`;
    void Promise.resolve().then(() => (device().isOnline ? onSuccess(link) : onFailure(new Error('The network is down'))));
  },
});

export default appsFlyer;
