import { device } from '../phone/device';
import { nothing, recordedAll } from './log';

export { AirbridgeAttribute } from 'airbridge-react-native-sdk/build/source/constant/AirbridgeAttribute';
export { AirbridgeCategory } from 'airbridge-react-native-sdk/build/source/constant/AirbridgeCategory';
export { AirbridgeTrackingLinkOption } from 'airbridge-react-native-sdk/build/source/constant/AirbridgeTrackingLinkOption';

type Fail = (error: Error) => void;

export const Airbridge = recordedAll('airbridge', {
  setOnAttributionReceived: nothing,
  setOnDeeplinkReceived: nothing,
  trackEvent: nothing,
  async fetchDeviceUUID(onSuccess: (id: string) => void) {
    onSuccess('airbridge-device');
    return true;
  },
  async click(_link: string, onSuccess?: () => void) {
    onSuccess?.();
    return true;
  },
  createTrackingLink(
    _channel: string,
    _option: object,
    onSuccess: (link: { shortURL: string; qrcodeURL: string }) => void,
    onFailure?: Fail,
  ) {
    const id = Math.random().toString(36).slice(2, 8);
    void Promise.resolve().then(() =>
      device().isOnline
        ? onSuccess({ shortURL: `https://abr.example/${id}`, qrcodeURL: `https://abr.example/${id}/qr` })
        : onFailure?.(new Error('The network is down')),
    );
  },
  setUserID: nothing,
  clearUserID: nothing,
  setUserAttribute: nothing,
  setUserAlias: nothing,
  setDeviceAlias: nothing,
  registerPushToken: nothing,
  startTracking: nothing,
  stopTracking: nothing,
  // With this script, store pages report events through the web view's message channel.
  createWebInterfaceScript: async (webToken: string, postMessage: string): Promise<string | undefined> =>
    `window.AirbridgeNative = { token: ${JSON.stringify(webToken)}, postCommand: payload => { ${postMessage} } };`,
  handleWebInterfaceCommand: nothing,
});
