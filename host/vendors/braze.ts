import { nothing, recordedAll } from './log';

type Callback = (error: null, result: unknown) => void;
const yes = (_key: unknown, _value?: unknown, callback?: Callback) => callback?.(null, true);

const Braze = {
  ...recordedAll('braze', {
    initialize: nothing,
    getInitialPushPayload: (callback: (payload: null) => void) => callback(null),
    getDeviceId: (callback: Callback) => callback(null, 'braze-device'),
    changeUser: nothing,
    addAlias: nothing,
    setEmail: nothing,
    registerPushToken: nothing,
    setAdTrackingEnabled: nothing,
    setIdentifierForAdvertiser: nothing,
    setIdentifierForVendor: nothing,
    setAttributionData: nothing,
    logCustomEvent: nothing,
    logPurchase: nothing,
    setCustomUserAttribute: yes,
    unsetCustomUserAttribute: (_key: string, callback?: Callback) => callback?.(null, true),
    incrementCustomUserAttribute: yes,
    requestImmediateDataFlush: nothing,
    enableSDK: nothing,
    disableSDK: nothing,
    wipeData: nothing,
  }),
  addListener: (_event: string, _listener: unknown) => ({ remove: nothing }),
};

export default Braze;
