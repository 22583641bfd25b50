import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { WebViewMessageEvent } from 'react-native-webview';
import { parseUrl } from '#/addresses/urls';
import { SECEDE_ACCOUNT_URL } from '#/addresses/web-urls';
import { RouteName } from '#/base/route-names';
import { AccountBridge } from '#/bridges/AccountBridge';
import { navigate } from '#/context/navigate';
import { Storage } from '#/store/Storage';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';
import { useCloseWithUser } from '#/ui/screen/useCloseWithUser';
import { parsePageMessage } from '#/web-view/page-messages';
import { WebPageFrame } from '#/web-view/WebPageFrame';
import { WebView } from '#/web-view/WebView';

/** Message of the page after it has deleted the account. */
const SECEDE_SUCCESS = 'secedeSuccess';
const webViewCallbackValues = [SECEDE_SUCCESS];

const STORE_SITE = parseUrl(SECEDE_ACCOUNT_URL).host;

/** Only the store's own site may report a deletion, not other pages on its domain, such as the help desk. */
const isDeletion = ({ nativeEvent: { data, url } }: WebViewMessageEvent) =>
  parsePageMessage(data)?.name === SECEDE_SUCCESS && parseUrl(url).host === STORE_SITE;

/** The store's page for deleting the account. */
export function SecedeWebView() {
  const navigation = useNavigation();
  const isOver = useRef(false);
  const close = useCloseScreen();

  useCloseWithUser(() => {
    isOver.current = true;
    close();
  });

  const handleMessage = (event: WebViewMessageEvent): boolean => {
    if (!isDeletion(event)) return false;
    // By the time of a late or second message another user may have signed in.
    if (!isOver.current) {
      isOver.current = true;
      // Unlike a logout, a deletion also clears what the phone has stored, such as searched keywords.
      void Storage.clear();
      AccountBridge.didSecede();
      navigate(navigation, RouteName.GenreHome);
    }
    return true;
  };

  return (
    <WebPageFrame hasTextFields>
      <NavigationBar title="회원탈퇴" style={{ marginBottom: 2 }} />
      <WebView url={SECEDE_ACCOUNT_URL} webViewCallbackValues={webViewCallbackValues} onMessage={handleMessage} />
    </WebPageFrame>
  );
}
