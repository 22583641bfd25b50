import { Airbridge } from 'airbridge-react-native-sdk';
import type { WebView, WebViewMessageEvent } from 'react-native-webview';
import { isStoreAddress } from '#/addresses/url-patterns';
import { isFromStore, parsePageMessage } from './page-messages';

/** Runs the attribution vendor's script in store pages only, since it contains a store token. */
export function addAttribution(view: WebView | null, url: string, script: string): void {
  if (script && isStoreAddress(url)) view?.injectJavaScript(script);
}

/** Handles messages of the attribution vendor's script, which have no id. Returns false for all others. */
export function handleAirbridgeCallback(event: WebViewMessageEvent): boolean {
  const { data } = event.nativeEvent;
  const message = parsePageMessage(data);
  if (!message || message.messageId) return false;
  if (isFromStore(event)) Airbridge.handleWebInterfaceCommand(data);
  return true;
}
