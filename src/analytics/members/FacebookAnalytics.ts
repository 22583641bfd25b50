import { AppEventsLogger } from 'react-native-fbsdk-next';
import { AnalyticsMember, type EventParams } from '../AnalyticsMember';
import type { PurchaseRecord, ReadItem, ViewedItem } from '../counted-records';
import { DebugView } from '../DebugView';
import { createCustomEventName, CurrencyCode } from '../event-names';
import { removeNestedValues } from '../parameters';
import { VendorGate } from '../VendorGate';

const FacebookEventName = createCustomEventName({
  SIGN_UP: 'fb_mobile_complete_registration',
  SEARCH: 'fb_mobile_search',
  VIEW_ITEM: 'fb_mobile_add_to_wishlist',
  VIEW_CONTENT: 'fb_mobile_content_view',
  FREE_VIEW_CONTENT: 'StartTrial',
  ADD_TO_CART: 'fb_mobile_add_to_cart',
});

/** App events for Facebook's ads. */
export class FacebookAnalytics extends AnalyticsMember {
  private readonly vendor = new VendorGate('Facebook');

  constructor() {
    super('FacebookAnalytics', new DebugView('fb'));
  }

  init(userId?: string): void {
    this.debugView?.setUserId(userId);
  }

  override didChangeUserId(id: string): void {
    this.vendor.call(() => AppEventsLogger.setUserID(id));
    this.debugView?.setUserId(id);
  }

  override allowSameUserPropertyValue(): boolean {
    return true;
  }

  override logSignUp(): void {
    this.sendLogEvent(FacebookEventName.SIGN_UP);
  }

  override logPurchase({ value, currency, transactionId, items }: PurchaseRecord): void {
    const { itemId, itemName, itemCategory, itemParentCategory } = items[0]!;
    const parameters = this.resolveParams({ tId: transactionId });
    // Android's package ends the app without a currency.
    this.vendor.call(() => AppEventsLogger.logPurchase(value, currency || CurrencyCode.KRW, parameters));
    this.debugView?.logEvent(FacebookEventName.PURCHASE, {
      currencyCode: currency,
      itemCategory,
      itemId,
      itemName,
      itemParentCategory,
      parameters,
      purchaseAmount: value,
    });
  }

  override logSearch(keyword: string): void {
    this.sendLogEvent(FacebookEventName.SEARCH, { searchString: keyword });
  }

  override logViewItem(item: ViewedItem): void {
    this.sendLogEvent(FacebookEventName.VIEW_ITEM, toContent(item));
  }

  override logViewContent(content: ReadItem): void {
    this.sendLogEvent(FacebookEventName.VIEW_CONTENT, toContent(content));
  }

  override logFreeViewContent(content: ReadItem): void {
    this.sendLogEvent(FacebookEventName.FREE_VIEW_CONTENT, toContent(content));
  }

  override logEvent(screenName: string, action: string, target?: string, params?: EventParams): void {
    switch (this.getCustomEventName(screenName, action, target)) {
      case 'checkout_submit_wait_for_free':
        return this.sendLogEvent(FacebookEventName.ADD_TO_CART, params);
      case 'search_select_recent_item':
      case 'search_select_result_shortcut':
        if (params) this.logSearch(params.keyword);
    }
  }

  private sendLogEvent(name: string, event: EventParams = {}): void {
    const params = toFacebookValues(this.resolveParams(event));
    this.vendor.call(() => AppEventsLogger.logEvent(name, params));
    this.debugView?.logEvent(name, params);
  }
}

function toContent(item: ReadItem): EventParams {
  const { itemCategoryId, itemEpisodeId, itemGenre, itemId, itemName, itemParentCategoryId, ...others } = item;
  return {
    contentCategory: itemCategoryId,
    contentIds: itemEpisodeId || itemId,
    contentName: itemName,
    contentType: itemParentCategoryId,
    genre: itemGenre,
    itemCategoryId,
    itemEpisodeId,
    itemId,
    itemName,
    itemParentCategoryId,
    ...removeNestedValues(others),
  };
}

/** Facebook's package drops events with values other than texts and numbers. */
function toFacebookValues(params: EventParams): Record<string, string | number> {
  const values: Record<string, string | number> = {};
  for (const [key, value] of Object.entries(params)) {
    if (value === null || value === undefined) continue;
    if (typeof value === 'boolean') values[key] = Number(value);
    else values[key] = typeof value === 'object' ? JSON.stringify(value) : value;
  }
  return values;
}
