import { Linking } from 'react-native';
import appsFlyer from 'react-native-appsflyer';
import { isCustomScheme, resolveDeeplink } from '#/addresses/deeplinks';
import { parseUrl } from '#/addresses/urls';
import { Logger } from '#/base/Logger';
import { buildSettings } from '#/base/settings';
import { isAndroid, isIos } from '#/bridges/platform';
import { Storage } from '#/store/Storage';
import { AnalyticsMember, type EventParams } from '../AnalyticsMember';
import type { ReadItem, ViewedItem } from '../counted-records';
import type { CrossEmitter } from '../CrossEmitter';
import { DebugView } from '../DebugView';
import { createCustomEventName, CurrencyCode } from '../event-names';
import { followPushToken } from '../follow-push-token';
import { generateOnelinkUrl, type InviteLinkParams } from '../invite-links';
import { removeNestedValues } from '../parameters';
import { convertError, reportFailure } from '../report-failure';
import { VendorGate } from '../VendorGate';
import type { OnDeeplinkOpened } from './AirbridgeAnalytics';

const AppsFlyerEventName = createCustomEventName({
  LOGIN: 'af_login',
  SIGN_UP: 'af_complete_registration',
  SEARCH: 'af_search',
});

type OnConversionData = (conversionData: EventParams) => void;

interface Listeners {
  onAttributionData: OnConversionData;
  onDeeplinkOpened: OnDeeplinkOpened;
  onFirstLaunch: OnConversionData;
}

const ignore = () => {};

/** Reports to AppsFlyer, for install attribution, and opens the deep links that it resolves. */
export class AppsFlyerAnalytics extends AnalyticsMember {
  private readonly vendor = new VendorGate('AppsFlyer', () => buildSettings.keys.appsFlyerDevKey);
  private emitter: CrossEmitter | undefined;
  private isDeferredDeeplinkHandled = false;
  private isReadyForProcessDeeplink = false;
  private pendingDeeplink: string | undefined;

  constructor() {
    super('AppsFlyerAnalytics', new DebugView('af'));
  }

  init(emitter: CrossEmitter, listeners: Listeners): void {
    const { appsFlyerAppId, appsFlyerDevKey, appsFlyerInviteLinkId } = buildSettings.keys;
    this.emitter = emitter;
    if (!this.vendor.isOn()) return;
    // The listeners are added before `initSdk`, which may call them at once.
    this.vendor.call(() => appsFlyer.onDeepLink(result => this.receiveDeeplink(result, listeners.onDeeplinkOpened)));
    this.vendor.call(() => appsFlyer.onInstallConversionData(result => this.receiveConversionData(result, listeners)));
    this.vendor.call(() =>
      appsFlyer.initSdk(
        {
          appId: appsFlyerAppId,
          devKey: appsFlyerDevKey,
          isDebug: this.isDebugBuild,
          onDeepLinkListener: true,
          timeToWaitForATTUserAuthorization: 10,
        },
        ignore,
        ignore,
      ),
    );
    this.vendor.call(() => appsFlyer.setCurrencyCode(CurrencyCode.KRW, ignore));
    this.vendor.call(() => appsFlyer.setAppInviteOneLinkID(appsFlyerInviteLinkId, ignore));
    this.vendor.call(() =>
      appsFlyer.getAppsFlyerUID((_error, appsflyerId) => {
        emitter.send('appsflyer_id', appsflyerId);
        this.debugView?.updateUserInfo({ appsflyerId });
      }),
    );
    followPushToken(token => this.vendor.call(() => appsFlyer.updateServerUninstallToken(token, ignore)));
  }

  async generateOnelinkUrl(linkParams: InviteLinkParams): Promise<string> {
    if (!this.vendor.isOn()) throw new Error('AppsFlyer is off: no invite link');
    return generateOnelinkUrl(appsFlyer.generateInviteLink, this.userId, linkParams);
  }

  override setUserId(id = ''): void {
    super.setUserId(id);
    if (!id) return;
    this.vendor.call(() => appsFlyer.setPartnerData('braze_int', { external_user_id: id }));
    if (isIos()) this.setCustomerUserId(id);
  }

  override didChangeUserId(id: string): void {
    this.setCustomerUserId(id);
  }

  override getAttributionToolParams(): EventParams {
    return { appsflyer: { appsflyerId: this.emitter ? this.emitter.get('appsflyer_id') : '' } };
  }

  /** Opens the pending deep link. The app's own linking is ready from now on, so later links open at once. */
  override logAppOpen(): void {
    const url = this.pendingDeeplink;
    this.isReadyForProcessDeeplink = true;
    this.pendingDeeplink = undefined;
    if (url) void this.tryOpenDeeplink(url);
  }

  override logLogin(method: string): void {
    this.sendLogEvent(AppsFlyerEventName.LOGIN, { method });
  }

  override logSignUp(method: string): void {
    this.sendLogEvent(AppsFlyerEventName.SIGN_UP, { afRegistrationMethod: method });
  }

  override logBeginMoneyCheckout(itemId: string, type: string): void {
    this.sendLogEvent(AppsFlyerEventName.BEGIN_MONEY_CHECKOUT, { itemId, type });
  }

  override logEarnMoney(itemId: string, type: string): void {
    this.sendLogEvent(AppsFlyerEventName.EARN_MONEY, { itemId, type });
  }

  override logSearch(keyword: string): void {
    this.sendLogEvent(AppsFlyerEventName.SEARCH, { afSearchString: keyword, afSuccess: true });
  }

  override logViewItem(item: ViewedItem): void {
    this.sendLogEvent(AppsFlyerEventName.VIEW_ITEM, removeNestedValues(item));
  }

  override logViewContent(content: ReadItem): void {
    this.sendLogEvent(AppsFlyerEventName.VIEW_CONTENT, removeNestedValues(content));
  }

  override logFirstLaunch(conversionData: EventParams): void {
    this.sendLogEvent(AppsFlyerEventName.FIRST_LAUNCH, conversionData);
  }

  protected override sendAgreement(eventName: string): void {
    this.sendLogEvent(eventName);
  }

  override logShare({ itemId, url }: EventParams): void {
    this.sendLogEvent(AppsFlyerEventName.SHARE_ITEM, { itemId, url });
  }

  private sendLogEvent(name: string, values: EventParams = {}): void {
    const params = this.resolveParams(values);
    this.vendor.call(() => appsFlyer.logEvent(name, params, ignore, ignore));
    this.debugView?.logEvent(name, params);
  }

  private setCustomerUserId(id: string): void {
    this.vendor.call(() => appsFlyer.setCustomerUserId(id, ignore));
    this.debugView?.setUserId(id);
  }

  private receiveDeeplink(result: EventParams, onDeeplinkOpened: OnDeeplinkOpened): void {
    try {
      const { data, deepLinkStatus, isDeferred } = result;
      const status = deepLinkStatus?.toLowerCase();
      if (!status || status === 'not_found') return;
      if (status === 'error') {
        Logger.warn(`[AppsFlyerAnalytics] External error: ${JSON.stringify(data)}`);
        return;
      }
      if (status !== 'found') throw new Error(`[AppsFlyerAnalytics] Unknown status: ${status}`);
      if (!data) return;
      if (isDeferred) this.isDeferredDeeplinkHandled = true;
      this.handleDeeplink(data, onDeeplinkOpened);
    } catch (error) {
      this.handleError(error, 'addDeeplinkListener');
    }
  }

  private receiveConversionData({ data }: EventParams, listeners: Listeners): void {
    if (!data) return;
    try {
      // `is_first_launch` is a boolean on one platform and a text on the other.
      if (JSON.parse(String(data.is_first_launch ?? false)) === true) {
        if (data.af_status === 'Non-organic') listeners.onAttributionData(data);
        listeners.onFirstLaunch(data);
        if (!this.isDeferredDeeplinkHandled) this.handleDeeplink(data, listeners.onDeeplinkOpened);
      }
      void Storage.setItem('CONVERSION_DATA', data);
    } catch (error) {
      this.handleError(error, 'addInstallConversionDataListener');
    }
  }

  private handleDeeplink(data: EventParams, onDeeplinkOpened: OnDeeplinkOpened): void {
    // Links with these fields belong to Airbridge.
    if (data.airbridge_referrer || data.airbridge_deeplink) return;
    const target: string | undefined = data.af_dp || data.deep_link_value;
    if (target) {
      const url = resolveDeeplink(target);
      if (this.isReadyForProcessDeeplink) void this.tryOpenDeeplink(url);
      else this.pendingDeeplink = url;
    }
    void Storage.setItem('ATTRIBUTION_DATA_AF', data);
    const link = data.link || (isAndroid() ? target : undefined);
    if (!link) return;
    const { host, params, pathname, protocol } = parseUrl(link);
    onDeeplinkOpened(link, { host, pathname, protocol, ...params });
  }

  /**
   * Opens the deep link through the system, so that the app's linking routes it like any other link. Anybody can write
   * such a link, so only app and web addresses are opened.
   */
  private async tryOpenDeeplink(url: string): Promise<void> {
    if (!isCustomScheme(url) && !/^https?:/i.test(url)) return;
    try {
      if (await Linking.canOpenURL(url)) await Linking.openURL(url);
    } catch (error) {
      this.handleError(error, 'handleDeeplink');
    }
  }

  private handleError(error: unknown, place: string): void {
    if (this.isDebugBuild) throw error;
    reportFailure(new Error(`[AppsFlyer: ${place}] ${convertError(error)}`));
  }
}
