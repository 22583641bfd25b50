import * as Amplitude from '@amplitude/analytics-react-native';
import { decodeHTML } from 'entities/lib/decode.js';
import { isCartUrl, isCheckoutUrl, isWishUrl } from '#/addresses/store-pages';
import { parseUrl } from '#/addresses/urls';
import { getDateTimeString } from '#/base/date';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isIos, isOneStore, isPlayStore } from '#/bridges/platform';
import { AnalyticsMember, type EventParams } from '../AnalyticsMember';
import type { ReadItem, ViewedItem } from '../counted-records';
import type { CrossEmitter } from '../CrossEmitter';
import { DebugView } from '../DebugView';
import { TAKEN_PROPERTIES, UserProperty } from '../user-property';
import { VendorGate } from '../VendorGate';
import { SCREEN_VIEW_EVENTS, toAgeLimit, toAmplitudeEvent } from './amplitude-events';
import { AmplitudePathMap } from './amplitude-paths';

const LOG_WARNINGS = 2;
const LOG_NOTHING = 0;

const toPath = (screenName: string) => AmplitudePathMap[screenName] ?? screenName;
const lastSegment = (path: string) => path.split('/').at(-1);

/** Reports to Amplitude, for product analytics, with event names and fields of its own. */
export class AmplitudeAnalytics extends AnalyticsMember {
  private readonly vendor = new VendorGate('Amplitude', ConstantsBridge.getAmplitudeApiKey);
  private lastKeywordFinderGenre: string | undefined;

  constructor() {
    super('AmplitudeAnalytics', new DebugView('amp'));
  }

  init(emitter: CrossEmitter, userId?: string): void {
    const deviceId = ConstantsBridge.getDeviceId();
    this.vendor.call(
      () =>
        Amplitude.init(ConstantsBridge.getAmplitudeApiKey(), userId, {
          appVersion: ConstantsBridge.getCodeBundleId(),
          deviceId,
          logLevel: this.isDebugBuild ? LOG_WARNINGS : LOG_NOTHING,
          trackingSessionEvents: true,
        }).promise,
    );
    // The device id is sent even without an Amplitude key, since Airbridge waits for it.
    emitter.send('amplitude_device_id', deviceId);
    this.debugView?.setUserId(userId);
    this.debugView?.updateUserInfo({ deviceId });
  }

  override setUserId(id = ''): void {
    super.setUserId(id);
    if (!id) return;
    this.vendor.call(() => Amplitude.setUserId(id));
    this.debugView?.setUserId(id);
  }

  override getAttributionToolParams(): EventParams {
    const deviceId = this.vendor.call(() => Amplitude.getDeviceId());
    return { amplitude: { deviceId, sessionId: this.getSessionId() }, ...this.getPathMetric() };
  }

  override allowUserProperties(): readonly string[] {
    return TAKEN_PROPERTIES.AMPLITUDE;
  }

  override setUserProperty(key: string, value: any): void {
    this.identify({ [key]: value });
    this.debugView?.setUserProperty(key, value);
  }

  override setUserProperties(properties: EventParams): void {
    this.identify(properties);
    this.debugView?.setUserProperties(properties);
  }

  override logPageView(screenName: string, params: EventParams = {}): void {
    const location = String(params.location ?? '');
    switch (screenName) {
      case 'event_page':
        return this.logEventPageView(params);
      case 'cart_webview':
        if (isCartUrl(location)) return this.sendLogEvent('cart_view');
        if (isWishUrl(location)) return this.sendLogEvent('wishlist_view');
        if (isCheckoutUrl(location)) return this.sendLogEvent('checkout_view');
        return;
      case 'search':
        return this.sendLogEvent('search_result_view', { keyword: params.location_q });
      case 'duvivado':
        return this.sendLogEvent('autocharge_view', { currentTab: location ? lastSegment(location) : undefined });
      case 'keyword_finder':
        if (location) this.logKeywordFinderView(location);
    }
  }

  override logScreenView(screenName: string): void {
    const name = SCREEN_VIEW_EVENTS[screenName];
    if (name) this.sendLogEvent(name);
  }

  override logLogin(loginType: string, isLastLoginMethod?: boolean): void {
    this.sendLogEvent('login', { loginType, isLastLoginMethod });
  }

  override logSearch(keyword: string): void {
    this.sendLogEvent('search_submit_keyword', { keyword });
  }

  override logViewItem(item: ViewedItem): void {
    this.sendContentEvent('book_detail_view', item);
  }

  override logViewContent(content: ReadItem): void {
    this.sendContentEvent('viewer_view', content);
  }

  override logViewerReachLastPage(params: ReadItem): void {
    this.sendContentEvent('viewer_reach_last_page', params);
  }

  override logViewerTerminate(params: ReadItem): void {
    this.sendContentEvent('viewer_terminate', params);
  }

  override logEvent(screenName: string, action: string, target?: string, params?: EventParams): void {
    const event = toAmplitudeEvent(this.getCustomEventName(screenName, action, target), params);
    if (event) this.sendLogEvent(event.name, event.params);
  }

  private logEventPageView({ genre, eventId, eventName }: EventParams): void {
    if (!genre || !eventId || !eventName) return;
    this.sendLogEvent('event_page_view', { eventGenre: genre, eventId, eventName: decodeHTML(String(eventName)) });
  }

  /** Logs a view only for a new genre, since the keyword finder reports every change of its address. */
  private logKeywordFinderView(location: string): void {
    const keywordFinderGenre = lastSegment(parseUrl(location).pathname);
    if (keywordFinderGenre === this.lastKeywordFinderGenre) return;
    this.lastKeywordFinderGenre = keywordFinderGenre;
    this.sendLogEvent('keyword_finder_view', { keywordFinderGenre });
  }

  private sendContentEvent(name: string, { itemGenre, isAdultsOnly, ...record }: ReadItem): void {
    this.sendLogEvent(name, { ...record, ageLimit: toAgeLimit(isAdultsOnly), genre: itemGenre });
  }

  private sendLogEvent(name: string, event: EventParams = {}): void {
    const params = this.resolveParams({ ...event, platform: getPlatform(), ...this.getPathMetric() });
    this.setUserProperty(UserProperty.LAST_USED_APP_DATETIME, getDateTimeString());
    this.vendor.call(() => Amplitude.track(name, params).promise);
    this.debugView?.updateUserInfo({ sessionId: this.getSessionId() });
    this.debugView?.logEvent(name, params);
  }

  private identify(properties: EventParams): void {
    this.vendor.call(() => {
      const record = new Amplitude.Identify();
      for (const [key, value] of Object.entries(properties)) {
        if (value === null || value === undefined) record.unset(key);
        else record.set(key, value);
      }
      return Amplitude.identify(record).promise;
    });
  }

  private getSessionId(): number | undefined {
    return this.vendor.call(() => Amplitude.getSessionId());
  }

  private getPathMetric() {
    return { path: toPath(this.screenName), previousPath: toPath(this.previousScreenName) };
  }
}

function getPlatform(): string {
  if (isIos()) return 'iOS';
  if (isPlayStore()) return 'Android';
  return isOneStore() ? 'Onestore' : 'Web';
}
