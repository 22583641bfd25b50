import { Airbridge } from 'airbridge-react-native-sdk';
import type { WebView, WebViewMessageEvent } from 'react-native-webview';
import { isStoreAddress } from '#/addresses/url-patterns';
import { isFromStore, parsePageMessage } from './page-messages';

/** Runs the vendor's script in a loaded page. It carries a token of the store's: pages of others don't get it. */
export function addAttribution(view: WebView | null, url: string, script: string): void {
  if (script && isStoreAddress(url)) view?.injectJavaScript(script);
}

/** Takes what the attribution vendor's script in a store page sends: messages without an id. */
export function handleAirbridgeCallback(event: WebViewMessageEvent): boolean {
  const { data } = event.nativeEvent;
  const message = parsePageMessage(data);
  if (!message || message.messageId) return false;
  if (isFromStore(event)) Airbridge.handleWebInterfaceCommand(data);
  return true;
}
