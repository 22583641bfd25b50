import { DeeplinkAction, filterLinkingNotToHandle } from '#/addresses/deeplinks';
import { parseParams } from '#/addresses/free-charging';
import { type ParsedUrl, parseUrl } from '#/addresses/urls';
import { entryOf } from '#/base/entry-of';
import { RouteName } from '#/base/route-names';
import { buildSettings } from '#/base/settings';
import { isTrue } from '#/base/value-tests';
import { AccountBridge } from '#/bridges/AccountBridge';
import { fire } from '#/bridges/host-module';
import { LibraryBridge, OpenFrom } from '#/bridges/LibraryBridge';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { DeeplinkFallback } from './DeeplinkFallback';
import { openOutside } from './open-outside';
import { WebViewBridge } from './WebViewBridge';

interface ActionLink extends ParsedUrl {
  /** Path segments after the host. */
  segments: string[];
}

/** The URL parser replaces undecodable text with this character. */
const MALFORMED = '\uFFFD';
const isReadable = (value?: string) => Boolean(value) && !value!.includes(MALFORMED);

/** Returns whether the action has handled the link. */
type Action = (link: ActionLink) => boolean;

/** The host's screens don't open over the app's action sheet. */
const afterActionSheet =
  (start: (link: ActionLink) => unknown): Action =>
  link => {
    ActionSheetHandler.hideActionSheet(() => fire(start(link)));
    return true;
  };

/** Leaves the address to the linking table, unless it is a page of the partners' shop. */
const openPartnerShop: Action = ({ segments: [segment = ''] }) => {
  const address = decodeURIComponent(segment);
  if (!/^https:/i.test(address) || !address.includes(buildSettings.partnerShopWord)) return false;
  void openOutside(address);
  return true;
};

const tryPurchase = afterActionSheet(({ params: { bookId = '', needsOpenBook = 'true', from = OpenFrom.IN_APP_MESSAGE } }) =>
  LibraryBridge.tryPurchase({ bookId, from, needsOpenBook: isTrue(needsOpenBook) }),
);

const actions: Readonly<Record<string, Action>> = {
  [DeeplinkAction.SignUp]: afterActionSheet(() => AccountBridge.trySignUp()),
  [DeeplinkAction.SignIn]: afterActionSheet(() => AccountBridge.tryLogin()),
  [DeeplinkAction.CashCharge]: afterActionSheet(() => ScreenBridge.tryCashCharge().then(WebViewBridge.refresh)),
  [DeeplinkAction.AutoCharge]: afterActionSheet(({ segments: [type] }) => ScreenBridge.tryAutoCharge(type).then(WebViewBridge.refresh)),
  [DeeplinkAction.TryPurchase]: link => !isReadable(link.params.bookId) || tryPurchase(link),
  [DeeplinkAction.SerialHome]: ({ segments: [id, from = ''] }) => {
    if (id) {
      DeeplinkFallback.onFallback(RouteName.ContentsHomeStack, { screen: RouteName.ContentsHome, params: { id, from } });
    }
    return true;
  },
  [DeeplinkAction.FreeChargingStation]: afterActionSheet(({ segments }) => ScreenBridge.tryOpenFreeChargingStation(parseParams(segments))),
  [DeeplinkAction.WebView]: openPartnerShop,
};

/** Runs links that name an action instead of a screen. Returns true if the navigation must ignore the link. */
export function handlePreprocessDeeplink(url: string): boolean {
  if (!filterLinkingNotToHandle(url)) return true;
  let link: ParsedUrl;
  try {
    link = parseUrl(url);
  } catch {
    return false;
  }
  const action = entryOf(actions, link.host);
  if (!action) return false;
  try {
    decodeURIComponent(link.pathname);
  } catch {
    // A malformed link leads nowhere.
    return true;
  }
  return action({ ...link, segments: link.pathname.split('/').slice(1) });
}
