import * as Firebase from '@react-native-firebase/analytics';
import { getApp } from '@react-native-firebase/app';
import { getId, getInstallations } from '@react-native-firebase/installations';
import { Logger } from '#/base/Logger';
import { Storage } from '#/store/Storage';
import { AnalyticsMember, type EventParams } from '../AnalyticsMember';
import type { CheckoutRecord, ReadItem, ViewedItem } from '../counted-records';
import type { CrossEmitter, VendorId } from '../CrossEmitter';
import { DebugView } from '../DebugView';
import { EventName } from '../event-names';
import { SESSION_TIMEOUT_MS } from '../names';
import { buildFirebaseEventParameter, removeNestedValues, validateFirebaseEventName } from '../parameters';
import { TAKEN_PROPERTIES } from '../user-property';
import { VendorGate } from '../VendorGate';

const OTHER_VENDORS_IDS = ['airbridge_device_id', 'appsflyer_id', 'braze_device_id'] as const satisfies VendorId[];

const toText = (value: unknown) => (value === null || value === undefined ? null : String(value));

/** Firebase's package accepts event names of up to 40 letters, digits and underscores. */
const toFirebaseName = (name: string) => name.slice(0, 40).replace(/\W/g, '_');

/** Reports nearly every event to Firebase, for general analytics, under the app's own event names. */
export class FirebaseAnalytics extends AnalyticsMember {
  private readonly vendor = new VendorGate('Firebase Analytics');
  private emitter: CrossEmitter | undefined;
  private currentSessionId: string | undefined;

  constructor() {
    super('FirebaseAnalytics', new DebugView('firebase', true));
  }

  init(emitter: CrossEmitter, userId?: string): void {
    this.emitter = emitter;
    this.vendor.call(() => Firebase.setSessionTimeoutDuration(Firebase.getAnalytics(), SESSION_TIMEOUT_MS));
    this.vendor.call(async () => {
      const id = await Firebase.getAppInstanceId(Firebase.getAnalytics());
      emitter.send('firebase_app_instance_id', String(id ?? ''));
    });
    this.vendor.call(() => emitter.send('firebase_app_id', getApp().options.appId));
    this.vendor.call(() => this.publishPseudoId(emitter));
    for (const key of OTHER_VENDORS_IDS) emitter.on(key, id => void this.setUserProperty(key, id));
    void this.fetchSessionId();
    this.debugView?.setUserId(userId);
  }

  async fetchSessionId(): Promise<void> {
    try {
      const sessionId = String((await Firebase.getSessionId(Firebase.getAnalytics())) ?? '');
      if (sessionId === this.currentSessionId) return;
      this.emitter?.send('ga_session_id', sessionId);
      this.currentSessionId = sessionId;
      this.debugView?.updateUserInfo({ sessionId });
    } catch (error) {
      Logger.error('[FirebaseAnalytics:fetchSessionId] error:', error);
    }
  }

  override didChangeUserId(id: string): void {
    this.vendor.call(() => Firebase.setUserId(Firebase.getAnalytics(), id));
    this.debugView?.setUserId(id);
  }

  override getAttributionToolParams(): EventParams {
    const read = (key: VendorId) => (this.emitter ? this.emitter.get(key) : '');
    return {
      ga: {
        appInstanceId: read('firebase_app_instance_id'),
        firebaseAppId: read('firebase_app_id'),
        sessionId: read('ga_session_id'),
      },
    };
  }

  override allowUserProperties(): readonly string[] {
    return TAKEN_PROPERTIES.FIREBASE;
  }

  override allowSameUserPropertyValue(): boolean {
    return true;
  }

  override setUserProperty(key: string, value: unknown): void {
    const text = toText(value) || null;
    this.vendor.call(async () => {
      await Firebase.setUserProperty(Firebase.getAnalytics(), key, text);
      this.debugView?.setUserProperty(key, text);
    });
  }

  override setUserProperties(properties: Record<string, unknown>): void {
    const texts = Object.fromEntries(Object.entries(properties).map(([key, value]) => [key, toText(value)]));
    this.vendor.call(async () => {
      await Firebase.setUserProperties(Firebase.getAnalytics(), texts);
      this.debugView?.setUserProperties(properties);
    });
  }

  override logPageView(screenName: string, params?: EventParams): void {
    this.sendLogEvent(this.getPageViewEventName(screenName), params);
  }

  /** `this.screenName` is still the screen being left. */
  override logScreenView(screenName: string): void {
    const params = { previousScreenName: this.screenName, screenClass: screenName, screenName };
    this.sendLogEvent(EventName.SCREEN_VIEW, params);
  }

  override logDeeplinkOpened(link: string, params?: EventParams): void {
    this.sendLogEvent(EventName.DEEPLINK_OPENED, { link, ...params });
  }

  override logAppOpen(params?: EventParams): void {
    this.sendLogEvent(EventName.APP_OPEN, params);
  }

  override logAppInBackground(): void {
    this.sendLogEvent(EventName.APP_IN_BACKGROUND, { screenName: this.screenName });
  }

  override async logAppInForeground(): Promise<void> {
    await this.fetchSessionId();
    this.sendLogEvent(EventName.APP_IN_FOREGROUND, { screenName: this.screenName });
  }

  override logATTPermission(status: string): void {
    this.sendLogEvent(EventName.ATT_PERMISSION, { status });
  }

  override logLogin(method: string): void {
    this.vendor.call(() => Firebase.logLogin(Firebase.getAnalytics(), { method }));
    this.debugView?.logEvent(EventName.LOGIN, { method });
  }

  override logSignUp(method: string): void {
    this.vendor.call(() => Firebase.logSignUp(Firebase.getAnalytics(), { method }));
    this.debugView?.logEvent(EventName.SIGN_UP, { method });
  }

  override logBeginCheckout({ currency, items }: CheckoutRecord): void {
    const checkoutItems = items.map(({ itemCategory, itemId, itemName, itemParentCategory }) => ({
      itemCategory,
      itemCategoryId: Number.parseInt(itemCategory, 10),
      itemId,
      itemName,
      itemParentCategoryName: itemParentCategory,
    }));
    this.sendLogEvent(EventName.BEGIN_CHECKOUT, { currency, items: checkoutItems });
  }

  override logBeginMoneyCheckout(itemId: string, type: string): void {
    this.sendLogEvent(EventName.BEGIN_MONEY_CHECKOUT, { itemId, type });
  }

  override logEarnMoney(itemId: string, type: string): void {
    this.sendLogEvent(EventName.EARN_MONEY, { itemId, type });
  }

  override logSearch(keyword: string): void {
    const params = { search_term: keyword };
    this.vendor.call(() => Firebase.logSearch(Firebase.getAnalytics(), params));
    this.debugView?.logEvent(EventName.SEARCH, params);
  }

  override logViewItem({ from, hasImage, target, ...item }: ViewedItem): void {
    const { itemCategoryId, itemCategoryName, itemId, itemName, itemParentCategoryId, itemParentCategoryName } = item;
    const viewedItem = {
      itemCategory: itemCategoryId.toString(),
      itemCategoryId,
      itemCategoryName,
      itemId,
      itemName,
      itemParentCategoryId,
      itemParentCategoryName,
    };
    const { previousScreenName } = this;
    this.sendLogEvent(EventName.VIEW_ITEM, { from, hasImage, target, previousScreenName, items: [viewedItem] });
  }

  override logViewContent(content: ReadItem): void {
    this.sendLogEvent(EventName.VIEW_CONTENT, removeNestedValues(content));
  }

  override logFirstLaunch(conversionData: EventParams): void {
    this.sendLogEvent(EventName.FIRST_LAUNCH, conversionData);
  }

  protected override sendAgreement(eventName: string): void {
    this.sendLogEvent(eventName);
  }

  override logShare({ itemId, url }: EventParams): void {
    this.sendLogEvent(EventName.SHARE_ITEM, { itemId, url });
  }

  protected override sendViewerEvent(eventName: string, params: ReadItem): void {
    this.sendLogEvent(eventName, removeNestedValues(params));
  }

  override logSerialCommentReplyUserReport(params: EventParams): void {
    this.sendLogEvent(EventName.SERIAL_COMMENT_REPLY_USER_REPORT, params);
  }

  override logEvent(screenName: string, action: string, target?: string, params?: EventParams): void {
    this.sendLogEvent(this.getCustomEventName(screenName, action, target), params);
  }

  override logPerformance(params: EventParams): void {
    this.sendLogEvent(EventName.TRACK_PERFORMANCE, params);
  }

  override resolveParams(params: unknown): any {
    return buildFirebaseEventParameter(params);
  }

  private sendLogEvent(eventName: string, event: EventParams = {}): void {
    validateFirebaseEventName(eventName);
    const name = toFirebaseName(eventName);
    const params = this.resolveParams(event);
    this.vendor.call(() => Firebase.logEvent(Firebase.getAnalytics(), name, params));
    this.debugView?.logEvent(name, params);
  }

  private async publishPseudoId(emitter: CrossEmitter): Promise<void> {
    const firebasePseudoId = await getId(getInstallations());
    // The id is sent before it is stored, since Braze compares it with the stored id of the last launch.
    emitter.send('firebase_pseudo_id', firebasePseudoId);
    await Storage.setItem('FIREBASE_PSEUDO_ID', firebasePseudoId);
    this.debugView?.updateUserInfo({ firebasePseudoId });
  }
}
