import { Airbridge } from 'airbridge-react-native-sdk';
import type { WebViewMessageEvent } from 'react-native-webview';
import { isFromStore, parsePageMessage } from './page-messages';

/** Takes what the attribution vendor's script in a store page sends: messages without an id. */
export function handleAirbridgeCallback(event: WebViewMessageEvent): boolean {
  const { data } = event.nativeEvent;
  const message = parsePageMessage(data);
  if (!message || message.messageId) return false;
  if (isFromStore(event)) Airbridge.handleWebInterfaceCommand(data);
  return true;
}
