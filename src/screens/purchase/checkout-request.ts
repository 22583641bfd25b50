import { URLSearchParams } from 'react-native-url-polyfill';
import { type InAppOptions, normalizeUrl } from '#/addresses/normalize-url';
import { CHECKOUT_URL } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { decamelize } from '#/base/key-case';
import { isIos } from '#/bridges/platform';
import type { EpisodePurchaseRequest, PurchaseRequestData } from '#/models/book/purchase-request';

/** The web view's source. */
export interface CheckoutPage {
  uri: string;
  method: 'POST';
  body: string;
  headers?: Record<string, string>;
}

function episodeForm({ episodeIds, excludedEpisodeIds, excludeOwnedEpisodes, serialId }: EpisodePurchaseRequest): string {
  const fields = { episodeIds, excludeOwnedEpisodes, excludedEpisodeIds, serialId };
  const filled = Object.entries(fields).filter(([, value]) => !Array.isArray(value) || value.length > 0);
  // A serial can have too many episodes for the address, so they go into the body.
  return new URLSearchParams(
    decamelize<Record<string, string>>(Object.fromEntries(filled.map(([key, value]) => [key, String(value)]))),
  ).toString();
}

export async function getCheckoutPage(order: PurchaseRequestData, forInApp: InAppOptions): Promise<CheckoutPage> {
  const attributionToolParams = await Analytics.getSerializedAttributionToolParams();
  const { freeOrderType, isPointback, orderItemType, orderType } = order;
  const common = { freeOrderType, isPointback, orderItemType, orderType };
  if (order.orderItemType === 'book') {
    const { bookIds, isSerialBook, needsOpenBook } = order;
    const query = { attributionToolParams, bookIds, bookOpenOnPurchase: needsOpenBook || isSerialBook, ...common };
    return { body: '', method: 'POST', uri: normalizeUrl(CHECKOUT_URL, { forInApp, query }) };
  }
  const query = { attributionToolParams, bookOpenOnPurchase: false, features: order.features, ...common };
  return {
    body: episodeForm(order),
    method: 'POST',
    uri: normalizeUrl(CHECKOUT_URL, { forInApp, query }),
    // Android adds the content type by itself.
    ...(isIos() && { headers: { 'Content-Type': 'application/x-www-form-urlencoded' } }),
  };
}
