import { Airbridge } from 'airbridge-react-native-sdk';
import { buildSettings } from '#/base/settings';
import { useSlice } from '#/store/useQuerySelector';

const POST_TO_APP = 'window.ReactNativeWebView.postMessage(payload);';

/** Creates the script that lets store pages report to the attribution vendor through the app. */
export function useInitializeAirbridgeJavaScript() {
  const { write: setScript } = useSlice('AirbridgeJavaScript');
  return async () => {
    const webToken = buildSettings.keys.airbridgeWebToken;
    if (!webToken) return;
    const script = await Airbridge.createWebInterfaceScript(webToken, POST_TO_APP);
    if (script) setScript(script);
  };
}
