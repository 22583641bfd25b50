import type { WebViewMessageEvent } from 'react-native-webview';
import { convertProtocolUrl, parseUrl } from '#/addresses/urls';
import { QUVO_SELECT_DOMAIN } from '#/addresses/web-urls';
import { AccountBridge } from '#/bridges/AccountBridge';
import { fire } from '#/bridges/host-module';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { openOutside } from '#/links/open-outside';
import { parsePageMessage } from '#/web-view/page-messages';

/** Messages between the subscription page and the app. */
const SelectWebMessageName = {
  INITIAL_RENDERED: 'initialRendered',
  MY_SELECT_BOOK_INSERTED: 'mySelectBookInserted',
  MY_SELECT_BOOKS_INSERTED: 'mySelectBooksInserted',
  MY_SELECT_BOOK_DELETED: 'mySelectBookDeleted',
  MY_SELECT_BOOKS_DELETED: 'mySelectBooksDeleted',
  // The injected script answers `getFeatureFlagData` and `getNavigation`.
  GET_FEATURE_FLAG_DATA: 'getFeatureFlagData',
  GET_NAVIGATION: 'getNavigation',
  CHANGE_GENRE: 'changeGenre',
  ON_LOGIN_REQUIRED_FOR_ANDROID: 'onLoginRequired',
  OPEN_BROWSER_FOR_ANDROID: 'openBrowser',
} as const;

export const webViewCallbackValues = Object.values(SelectWebMessageName);

/** Checks the sender, since other store pages can load in this web view too. */
function isFromSubscription({ nativeEvent }: WebViewMessageEvent): boolean {
  try {
    const { host, protocol } = parseUrl(nativeEvent.url);
    return protocol === 'https:' && host === QUVO_SELECT_DOMAIN;
  } catch {
    return false;
  }
}

function parse(text: unknown): unknown {
  try {
    return JSON.parse(String(text));
  } catch {
    return undefined;
  }
}

const bookIdsOf = (text: unknown) => (parse(text) as { bookIds?: unknown } | null | undefined)?.bookIds;

/** Passes book ids to the host's library, and ignores values that aren't a list. */
const tellLibrary = (tell: (ids: string[]) => void, ids: unknown) => Array.isArray(ids) && tell(ids);

interface Actions {
  onInitialRendered(): void;
  onChangeGenre(title: unknown): void;
}

export function handleSelectMessage(event: WebViewMessageEvent, { onChangeGenre, onInitialRendered }: Actions): void {
  const message = parsePageMessage(event.nativeEvent.data);
  if (!message || !isFromSubscription(event)) return;
  const [value] = message.args;
  switch (message.name) {
    case SelectWebMessageName.INITIAL_RENDERED:
      return onInitialRendered();
    case SelectWebMessageName.MY_SELECT_BOOK_INSERTED:
      return void tellLibrary(LibraryBridge.mySelectBooksInserted, value && [value]);
    case SelectWebMessageName.MY_SELECT_BOOKS_INSERTED:
      return void tellLibrary(LibraryBridge.mySelectBooksInserted, bookIdsOf(value));
    case SelectWebMessageName.MY_SELECT_BOOK_DELETED:
      return void tellLibrary(LibraryBridge.mySelectBooksDeleted, parse(value));
    case SelectWebMessageName.MY_SELECT_BOOKS_DELETED:
      return void tellLibrary(LibraryBridge.mySelectBooksDeleted, bookIdsOf(value));
    case SelectWebMessageName.ON_LOGIN_REQUIRED_FOR_ANDROID:
      return fire(AccountBridge.tryLogin());
    case SelectWebMessageName.OPEN_BROWSER_FOR_ANDROID:
      if (typeof value === 'string' && value) void openOutside(convertProtocolUrl(value));
      return;
    case SelectWebMessageName.CHANGE_GENRE:
      return onChangeGenre(value);
  }
}
