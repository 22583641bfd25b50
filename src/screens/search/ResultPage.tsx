import { StyleSheet, View } from 'react-native';
import type { WebViewMessageEvent } from 'react-native-webview';
import { useUserIdx } from '#/models/account/useUserIdx';
import { parsePageMessage } from '#/web-view/page-messages';
import { WebView } from '#/web-view/WebView';
import { type AdultExclude, readAdultExclude } from './adult-exclude';

/** What the page asks of the search tab. */
const SearchWebViewCallback = { CHANGE_ADULT_EXCLUDE: 'changeAdultExclude', CLOSE: 'close' } as const;
const webViewCallbackValues = Object.values(SearchWebViewCallback);

interface Props {
  url: string;
  onChangeAdultExclude: (choice: AdultExclude) => void;
  onClose: () => void;
}

/** The store's own page of results. Another reader's is loaded anew. */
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
