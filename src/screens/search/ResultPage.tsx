import { StyleSheet, View } from 'react-native';
import type { WebViewMessageEvent } from 'react-native-webview';
import { useUserIdx } from '#/models/account/useUserIdx';
import { parsePageMessage } from '#/web-view/page-messages';
import { WebView } from '#/web-view/WebView';
import { type AdultExclude, readAdultExclude } from './adult-exclude';

/** Messages that the results page sends to the search tab. */
const SearchWebViewCallback = { CHANGE_ADULT_EXCLUDE: 'changeAdultExclude', CLOSE: 'close' } as const;
const webViewCallbackValues = Object.values(SearchWebViewCallback);

interface Props {
  url: string;
  onChangeAdultExclude: (choice: AdultExclude) => void;
  onClose: () => void;
}

/** The store's page of search results. It reloads for another user. */
export function ResultPage({ url, onChangeAdultExclude, onClose }: Props) {
  const userIdx = useUserIdx();

  const handleMessage = ({ nativeEvent }: WebViewMessageEvent): boolean => {
    const message = parsePageMessage(nativeEvent.data);
    switch (message?.name) {
      case SearchWebViewCallback.CLOSE:
        onClose();
        return true;
      case SearchWebViewCallback.CHANGE_ADULT_EXCLUDE: {
        const [choice] = message.args as [{ value?: unknown }?];
        onChangeAdultExclude(readAdultExclude(choice?.value));
        return true;
      }
      default:
        return false;
    }
  };

  return (
    <View style={StyleSheet.absoluteFill}>
      <WebView key={userIdx ?? 'guest'} url={url} webViewCallbackValues={webViewCallbackValues} onMessage={handleMessage} />
    </View>
  );
}
