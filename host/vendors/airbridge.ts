/*
 * Answers the app's Airbridge calls on the host. Each call is logged with its arguments before it
 * gets its result, and methods without a result of their own do nothing.
 */
import { device } from '../phone/device';
import { nothing, recordedAll } from './log';

type Fail = (error: Error) => void;

export const Airbridge = recordedAll('airbridge', {
  setOnAttributionReceived: nothing,
  setOnDeeplinkReceived: nothing,
  trackEvent: nothing,
  // The ID is given twice over: the callback gets it at once, and the promise then resolves to
  // true.
  async fetchDeviceUUID(onSuccess: (id: string) => void) {
    onSuccess('airbridge-device');
    return true;
  },
  createTrackingLink(_channel: string, _option: object, onSuccess: (link: { shortURL: string }) => void, onFailure: Fail) {
    const id = Math.random().toString(36).slice(2, 8);
    // The callback runs after this method has returned, and the network state is read at that
    // moment.
    void Promise.resolve().then(() =>
      device().isOnline ? onSuccess({ shortURL: `https://abr.example/${id}` }) : onFailure(new Error('The network is down')),
    );
  },
  setUserID: nothing,
  setDeviceAlias: nothing,
  registerPushToken: nothing,
  startTracking: nothing,
  // With this script, store pages report events through the web view's message channel.
  createWebInterfaceScript: async (webToken: string, postMessage: string): Promise<string | undefined> =>
    `window.AirbridgeNative = { token: ${JSON.stringify(webToken)}, postCommand: payload => { ${postMessage} } };`,
  handleWebInterfaceCommand: nothing,
});
