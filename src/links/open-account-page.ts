import { INITIALIZE_PASSWORD_URL, MODIFY_EMAIL_URL, MODIFY_ID_URL, MODIFY_PASSWORD_URL } from '#/addresses/web-urls';
import { WebViewScreenName } from '#/analytics/names';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { AccountSettingUrlTitle, AccountSettingUrlType } from '#/models/settings/account-setting-titles';

const URLS: Readonly<Record<AccountSettingUrlType, string>> = {
  [AccountSettingUrlType.InitializePassword]: INITIALIZE_PASSWORD_URL,
  [AccountSettingUrlType.ModifyPassword]: MODIFY_PASSWORD_URL,
  [AccountSettingUrlType.ModifyEmail]: MODIFY_EMAIL_URL,
  [AccountSettingUrlType.ModifyId]: MODIFY_ID_URL,
};

/** Opens the page in a web view of the host, which signs the user in by itself. */
export const openAccountPage = (type: AccountSettingUrlType) =>
  ScreenBridge.openChangeAccountInfoWebView(WebViewScreenName[type], AccountSettingUrlTitle[type], URLS[type]);
