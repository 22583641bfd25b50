import { decamelize } from '#/base/key-case';
import { Storage } from '#/store/Storage';
import type { CheckoutRecord, PurchaseRecord, ReadItem, ViewedItem } from './counted-records';
import type { DebugView, DebugViewState } from './DebugView';
import { EventName } from './event-names';

/** Event parameters, whose fields come unchecked from screens, web pages and the host. */
export type EventParams = Record<string, any>;

const propertyKey = (key: string) => `USER_PROPERTY_${key}`;

/**
 * Base class of the analytics members, which report to one vendor each and override only the operations that this
 * vendor needs. If a member throws, the members after it are not called.
 */
export class AnalyticsMember {
  isDebugBuild = __DEV__;
  userId = '';
  previousScreenName = '';
  screenName = '';

  /** `name` is part of a storage key, so it must stay the same even if the class is renamed. */
  constructor(
    private readonly name: string,
    protected readonly debugView?: DebugView,
  ) {}

  setUserId(userId = ''): void {
    this.userId = userId;
    void this.compareUserId(userId);
  }

  getUserId(): string {
    return this.userId;
  }

  /** Called when the user id differs from the last one that this member stored, even in an earlier launch. */
  didChangeUserId(_userId: string): void {}

  private async compareUserId(userId: string): Promise<void> {
    const key = `USER_ID_${this.name.toUpperCase()}`;
    const stored = await Storage.getItem<string>(key);
    if (stored && stored === userId) return;
    this.didChangeUserId(userId);
    await Storage.setItem(key, userId);
  }

  /** Returns the parameters that a store page needs to report to this member's vendor. */
  getAttributionToolParams(): EventParams {
    return {};
  }

  setScreenName(name: string): void {
    this.screenName = name;
  }

  setPreviousScreenName(name: string): void {
    this.previousScreenName = name;
  }

  getScreenName(): string {
    return this.screenName;
  }

  getPageViewEventName(name: string): string {
    return `${name}_page_view`.toLowerCase();
  }

  getCustomEventName(screenName?: string, action?: string, target?: string): string {
    return [screenName, action, target].filter(Boolean).join('_').toLowerCase();
  }

  resolveParams(params: unknown): any {
    return decamelize(params, { recursive: true });
  }

  /** Leaves out keys without a stored value. A stored null counts as a value. */
  async readUserPropertiesOnStorage(keys: readonly string[]): Promise<Record<string, unknown>> {
    const values = await Storage.multiGet(keys.map(propertyKey));
    return Object.fromEntries(keys.map((key, at) => [key, values[at]]).filter(([, value]) => value !== undefined));
  }

  async saveUserPropertiesOnStorage(entries: readonly (readonly [key: string, value: unknown])[]): Promise<void> {
    await Storage.multiSet(entries.map(([key, value]) => [propertyKey(key), value] as const));
  }

  logBeginCheckoutWithJson(json: string): void {
    this.logBeginCheckout(JSON.parse(json));
  }

  logPurchaseWithJson(json: string): void {
    this.logPurchase(JSON.parse(json));
  }

  setDebugViewState(state: DebugViewState): void {
    this.debugView?.setState(state);
  }

  allowUserProperties(): readonly string[] {
    return [];
  }

  /** Whether a user property is set again if its value hasn't changed. */
  allowSameUserPropertyValue(): boolean {
    return false;
  }

  setUserProperty(_key: string, _value: unknown): void | Promise<void> {}
  setUserProperties(_properties: Record<string, unknown>): void | Promise<void> {}
  logPageView(_pageName: string, _params?: EventParams): void {}
  logScreenView(_screenName: string): void {}
  logDeeplinkOpened(_link: string, _params?: EventParams): void {}
  logAppOpen(_params?: EventParams): void {}
  logAppInBackground(): void {}
  logAppInForeground(): void | Promise<void> {}
  logATTPermission(_status: string): void {}
  logLogin(_method: string, _isLastLoginMethod?: boolean): void {}
  logSignUp(_method: string): void {}
  logBeginCheckout(_checkout: CheckoutRecord): void {}
  logPurchase(_purchase: PurchaseRecord): void {}
  logBeginMoneyCheckout(_itemId: string, _type: string): void {}
  logEarnMoney(_itemId: string, _type: string): void {}
  logSearch(_keyword: string): void {}
  logViewItem(_item: ViewedItem): void {}
  logViewContent(_content: ReadItem): void {}
  logFreeViewContent(_content: ReadItem): void {}
  logFirstLaunch(_conversionData: EventParams): void {}

  logEnrollMarketingPushAgreement(): void {
    this.sendAgreement(EventName.ENROLL_MARKETING_PUSH_AGREEMENT);
  }

  logUnenrollMarketingPushAgreement(): void {
    this.sendAgreement(EventName.UNENROLL_MARKETING_PUSH_AGREEMENT);
  }

  logEnrollNightPushAgreement(): void {
    this.sendAgreement(EventName.ENROLL_NIGHT_PUSH_AGREEMENT);
  }

  logUnenrollNightPushAgreement(): void {
    this.sendAgreement(EventName.UNENROLL_NIGHT_PUSH_AGREEMENT);
  }

  logEnrollEmailAgreement(): void {
    this.sendAgreement(EventName.ENROLL_EMAIL_AGREEMENT);
  }

  logUnenrollEmailAgreement(): void {
    this.sendAgreement(EventName.UNENROLL_EMAIL_AGREEMENT);
  }

  protected sendAgreement(_eventName: string): void {}

  logShare(_share: EventParams): void {}

  logViewerReachLastPage(params: ReadItem): void {
    this.sendViewerEvent(EventName.VIEWER_REACH_LAST_PAGE, params);
  }

  logViewerSwipeLastPage(params: ReadItem): void {
    this.sendViewerEvent(EventName.VIEWER_SWIPE_LAST_PAGE, params);
  }

  logViewerTerminate(params: ReadItem): void {
    this.sendViewerEvent(EventName.VIEWER_TERMINATE, params);
  }

  protected sendViewerEvent(_eventName: string, _params: ReadItem): void {}

  logSerialCommentReplyUserReport(_params: EventParams): void {}
  logEvent(_screenName: string, _action: string, _target?: string, _params?: EventParams): void {}
  logOpenFreeChargingStation(): void {}
  logPerformance(_params: EventParams): void {}
}
