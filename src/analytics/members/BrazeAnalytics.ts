import Braze from '@braze/react-native-sdk';
import { isAndroid } from '#/bridges/platform';
import { Storage } from '#/store/Storage';
import { AnalyticsMember, type EventParams } from '../AnalyticsMember';
import type { CheckoutRecord, PurchaseRecord, ReadItem, ViewedItem } from '../counted-records';
import type { CrossEmitter } from '../CrossEmitter';
import { DebugView } from '../DebugView';
import { AdvertisingState, BrazeBridge } from '../device-ids';
import { CurrencyCode, EventName } from '../event-names';
import { removeNestedValues } from '../parameters';
import { TAKEN_PROPERTIES, UserProperty } from '../user-property';
import { VendorGate } from '../VendorGate';

/** Search keywords with an event of their own, without blanks and in lower case. */
const KEYWORD_EVENTS = new Map([
  ['bl', 'search_bl'],
  ['gl', 'search_gl'],
  ['무카레', 'search_quindravelle'],
  ['위클리', 'search_weekly'],
]);

const CUSTOM_EVENTS = new Set([
  'library_open_tab',
  'genre_home_open',
  'zedare_select_charge_cash',
  'zedare_select_cash',
  'checkout_select_charge_duvivado',
]);

/** Reports to Braze, for marketing messages: the user's profile and the events that campaigns react to. */
export class BrazeAnalytics extends AnalyticsMember {
  private readonly vendor = new VendorGate('Braze');

  constructor() {
    super('BrazeAnalytics', new DebugView('braze'));
  }

  init(emitter: CrossEmitter, userId?: string): void {
    if (isAndroid()) this.vendor.call(() => this.setAdvertisingId());
    this.vendor.call(async () => {
      const answer = await BrazeBridge.getBrazeDeviceId();
      const brazeDeviceId = answer ? String(answer) : undefined;
      emitter.send('braze_device_id', brazeDeviceId);
      this.debugView?.updateUserInfo({ brazeDeviceId });
    });
    emitter.on('airbridge_device_id', id => this.setUserProperty(UserProperty.AIRBRIDGE_DEVICE_ID, id ?? ''));
    emitter.on('firebase_pseudo_id', async id => {
      // The new id is stored only after this call, so the stored one is from an earlier launch.
      const known = await Storage.getItem<string>('FIREBASE_PSEUDO_ID');
      if (id !== known) this.setAlias(UserProperty.FIREBASE_PSEUDO_ID, id ?? '');
    });
    this.debugView?.setUserId(userId);
  }

  override didChangeUserId(id: string): void {
    this.vendor.call(() => Braze.changeUser(id));
    this.debugView?.setUserId(id);
  }

  setAlias(name: string, label: string): void {
    this.vendor.call(() => Braze.addAlias(name, label));
  }

  override allowUserProperties(): readonly string[] {
    return TAKEN_PROPERTIES.BRAZE;
  }

  /** Unsets a false or empty attribute, as campaigns expect. */
  override setUserProperty(key: string, value: any): void {
    this.vendor.call(() => (value ? Braze.setCustomUserAttribute(key, value) : Braze.unsetCustomUserAttribute(key)));
    this.debugView?.setUserProperty(key, value);
  }

  override setUserProperties(properties: EventParams): void {
    for (const [key, value] of Object.entries(properties)) this.setUserProperty(key, value);
  }

  override logLogin(method: string): void {
    this.sendLogEvent(EventName.LOGIN, { method });
  }

  override logSignUp(method: string): void {
    this.sendLogEvent(EventName.SIGN_UP, { method });
  }

  override logBeginCheckout(checkout: CheckoutRecord): void {
    this.sendLogEvent(EventName.BEGIN_CHECKOUT, checkout);
  }

  /** Braze's reports count in dollars, so the price is sent as dollars, whatever the store's currency. */
  override logPurchase({ value, transactionId, items }: PurchaseRecord): void {
    const productId = items[0]!.itemParentCategory;
    const quantity = items.length;
    // Android's package ends the app on a text that is no number.
    const priceText = String(Number(value) || 0);
    const params = this.resolveParams({
      items: items.map(({ price, value: itemValue, ...item }) => ({ ...item, itemPrice: price, itemValue })),
      transactionId,
    });
    this.vendor.call(() => Braze.logPurchase(productId ?? '', priceText, CurrencyCode.USD, quantity, params));
    this.debugView?.logEvent(EventName.PURCHASE, {
      currencyCode: CurrencyCode.USD,
      params,
      price: priceText,
      productId,
      quantity,
    });
    if (!productId) return;
    this.incrementCustomUserAttribute(`${productId}_count`, 1);
    this.incrementCustomUserAttribute(`${productId}_value`, value);
  }

  override logBeginMoneyCheckout(itemId: string, type: string): void {
    this.sendLogEvent(EventName.BEGIN_MONEY_CHECKOUT, { itemId, type });
  }

  override logEarnMoney(itemId: string, type: string): void {
    this.sendLogEvent(EventName.EARN_MONEY, { itemId, type });
  }

  override logSearch(keyword: string): void {
    const name = KEYWORD_EVENTS.get(keyword.toLowerCase().replace(/\s/g, ''));
    if (name) this.sendLogEvent(name);
  }

  override logViewItem(item: ViewedItem): void {
    this.sendLogEvent(EventName.VIEW_ITEM, removeNestedValues(item));
  }

  override logViewContent(content: ReadItem): void {
    this.sendLogEvent(EventName.VIEW_CONTENT, removeNestedValues(content));
  }

  override logFirstLaunch(conversionData: EventParams): void {
    this.sendLogEvent(EventName.FIRST_LAUNCH, conversionData);
  }

  /** Removes a withdrawn consent from the user's profile too, so that campaigns stop. */
  protected override sendAgreement(eventName: string): void {
    const isWithdrawn = eventName.startsWith('unenroll');
    this.setUserProperty(eventName, !isWithdrawn);
    if (isWithdrawn) this.setUserProperty(eventName.replace('unenroll', 'enroll'), false);
  }

  override logShare({ itemId, url }: EventParams): void {
    this.sendLogEvent(EventName.SHARE_ITEM, { itemId, url });
  }

  protected override sendViewerEvent(eventName: string, params: ReadItem): void {
    this.sendLogEvent(eventName, removeNestedValues(params));
  }

  override logEvent(screenName: string, action: string, target?: string, params?: EventParams): void {
    const name = this.getCustomEventName(screenName, action, target);
    if (CUSTOM_EVENTS.has(name)) this.sendLogEvent(name, params);
  }

  override logOpenFreeChargingStation(): void {
    this.sendLogEvent(EventName.OPEN_FREE_CHARGING_STATION);
  }

  /** Reports the campaign that led to a paid install, from AppsFlyer's data. */
  logAttributionData(data: EventParams): void {
    const { media_source = '', campaign = '', adset, adgroup, af_adset = '', af_ad = '' } = data;
    const [adGroup, creative] = adset && adgroup ? [adset, adgroup] : [af_adset, af_ad];
    this.vendor.call(() => Braze.setAttributionData(media_source, campaign, adGroup, creative));
    this.debugView?.logEvent('setAttributionData', { adGroup, campaign, creative, network: media_source });
  }

  private sendLogEvent(name: string, event?: EventParams): void {
    const params = this.resolveParams(event);
    this.vendor.call(() => Braze.logCustomEvent(name, params));
    this.debugView?.logEvent(name, params);
  }

  private incrementCustomUserAttribute(key: string, value: number): void {
    this.vendor.call(() => Braze.incrementCustomUserAttribute(key, value, () => {}));
    this.debugView?.logEvent('incrementCustomUserAttribute', { key, value });
  }

  private async setAdvertisingId(): Promise<void> {
    const { id, isEnabled } = await AdvertisingState.get();
    if (!id) return;
    Braze.setAdTrackingEnabled(isEnabled, id);
    this.debugView?.updateUserInfo({ googleAdvertisingId: id });
  }
}
