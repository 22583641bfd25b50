import { Airbridge } from 'airbridge-react-native-sdk';
import { Linking } from 'react-native';
import { parseUrl } from '#/addresses/urls';
import { Storage } from '#/store/Storage';
import { AnalyticsMember, type EventParams } from '../AnalyticsMember';
import type { ReadItem, ViewedItem } from '../counted-records';
import type { CrossEmitter } from '../CrossEmitter';
import { DebugView } from '../DebugView';
import { createCustomEventName } from '../event-names';
import { followPushToken } from '../follow-push-token';
import { convertError, reportFailure } from '../report-failure';
import { VendorGate } from '../VendorGate';

export type OnDeeplinkOpened = (link: string, params: EventParams) => void;

const AirbridgeEventName = createCustomEventName({
  LOGIN: 'airbridge.user.signin',
  SIGN_UP: 'airbridge.user.signup',
  SEARCH: 'airbridge.ecommerce.searchResults.viewed',
  VIEW_ITEM: 'airbridge.ecommerce.product.viewed',
  SHARE_ITEM: 'airbridge.share',
  VIEW_CONTENT: 'viewer_view',
  HOME_VIEW: 'airbridge.ecommerce.home.viewed',
  EVENT_PAGE_VIEW: 'event_page_view',
});

/** Airbridge prescribes the names of these fields. */
interface Product {
  productID?: unknown;
  name?: unknown;
  categoryID?: unknown;
  categoryName?: unknown;
  brandName?: unknown;
  episodeName?: unknown;
}

interface SemanticAttributes {
  action?: unknown;
  label?: unknown;
  query?: unknown;
  products?: Product[];
}

/** Reports to Airbridge, for install attribution. */
export class AirbridgeAnalytics extends AnalyticsMember {
  private readonly vendor = new VendorGate('Airbridge');

  constructor() {
    super('AirbridgeAnalytics', new DebugView('abr'));
  }

  /** Starts tracking once Amplitude's device id is known, since both vendors identify the device by it. */
  init(emitter: CrossEmitter, onDeeplinkOpened: OnDeeplinkOpened): void {
    this.vendor.call(() => Airbridge.setOnDeeplinkReceived(url => void this.openedDeeplink(url, onDeeplinkOpened)));
    this.vendor.call(() => Airbridge.setOnAttributionReceived(attribution => void Storage.setItem('ATTRIBUTION_DATA_ABR', attribution)));
    emitter.on('amplitude_device_id', amplitudeDeviceId => {
      this.vendor.call(() => Airbridge.setDeviceAlias('amplitude_device_id', amplitudeDeviceId ?? ''));
      this.vendor.call(() => Airbridge.startTracking());
      this.vendor.call(() => Airbridge.fetchDeviceUUID(id => emitter.send('airbridge_device_id', id)));
      followPushToken(token => this.vendor.call(() => Airbridge.registerPushToken(token)));
      this.debugView?.updateUserInfo({ amplitudeDeviceId });
    });
  }

  override setUserId(id = ''): void {
    super.setUserId(id);
    if (!id) return;
    this.vendor.call(() => Airbridge.setUserID(id));
    this.debugView?.setUserId(id);
  }

  override logPageView(screenName: string, { genre, eventId, eventName }: EventParams = {}): void {
    if (screenName !== 'event_page') return;
    const products = [{ productID: eventId, name: eventName }];
    this.sendLogEvent(AirbridgeEventName.EVENT_PAGE_VIEW, { action: genre, label: eventName, products });
  }

  override logLogin(method: string): void {
    this.sendLogEvent(AirbridgeEventName.LOGIN, { action: method });
  }

  override logSignUp(method: string): void {
    this.sendLogEvent(AirbridgeEventName.SIGN_UP, { action: method });
  }

  override logSearch(keyword: string): void {
    this.sendLogEvent(AirbridgeEventName.SEARCH, { action: keyword, query: keyword });
  }

  override logViewItem(item: ViewedItem): void {
    this.sendItemEvent(AirbridgeEventName.VIEW_ITEM, item, toProduct(item));
  }

  override logViewContent(content: ReadItem): void {
    const product = { ...toProduct(content), episodeName: content.itemEpisodeName };
    this.sendItemEvent(AirbridgeEventName.VIEW_CONTENT, content, product);
  }

  override logShare({ itemCategory, itemGenre, itemId, itemName, itemParentCategory }: EventParams): void {
    const product = {
      productID: itemId,
      name: itemName,
      categoryID: itemCategory,
      categoryName: itemParentCategory,
      brandName: itemGenre,
    };
    this.sendLogEvent(AirbridgeEventName.SHARE_ITEM, { action: itemParentCategory, label: itemName, products: [product] });
  }

  override logEvent(screenName: string, action: string, target?: string, params?: EventParams): void {
    switch (this.getCustomEventName(screenName, action, target)) {
      case 'genre_home_view':
        return this.logHomeView(params);
      case 'search_select_recent_item':
      case 'search_select_result_shortcut':
        if (params) this.logSearch(params.keyword);
    }
  }

  private logHomeView({ genre, tab, subTab, currentGenre, currentTab, currentSubTab }: EventParams = {}): void {
    const shownGenre = genre || currentGenre;
    const label = [shownGenre, tab || currentTab, subTab || currentSubTab].map(part => part ?? '').join('_');
    this.sendLogEvent(AirbridgeEventName.HOME_VIEW, { action: shownGenre, label });
  }

  private sendItemEvent(category: string, { itemParentCategoryId, itemName }: ReadItem, product: Product): void {
    this.sendLogEvent(category, { action: itemParentCategoryId, label: itemName, products: [product] });
  }

  private sendLogEvent(category: string, semanticAttributes: SemanticAttributes): void {
    this.vendor.call(() => Airbridge.trackEvent(category, semanticAttributes));
    this.debugView?.logEvent(category, { semanticAttributes });
  }

  /** Only reports the deep link, since the system has already passed it to the app. */
  private async openedDeeplink(url: string, onDeeplinkOpened: OnDeeplinkOpened): Promise<void> {
    try {
      if (!(await Linking.canOpenURL(url))) return;
      const { host, params, pathname, protocol } = parseUrl(url);
      onDeeplinkOpened(url, { host, pathname, protocol, ...params });
    } catch (error) {
      if (this.isDebugBuild) throw error;
      reportFailure(new Error(`[Airbridge: setOnDeeplinkReceived}] ${convertError(error)}`));
    }
  }
}

/** A product has the id of the item's own category, but the name of the parent category. */
function toProduct({ itemId, itemName, itemCategoryId, itemParentCategoryName, itemGenre }: ReadItem): Product {
  return {
    productID: itemId,
    name: itemName,
    categoryID: itemCategoryId,
    categoryName: itemParentCategoryName,
    brandName: itemGenre,
  };
}
