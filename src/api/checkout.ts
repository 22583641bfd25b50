import { pathSegment } from '#/addresses/path-segment';
import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

interface CheckoutParams {
  excludeOwnedEpisodes: boolean;
  orderType: 'purchase' | 'rental';
}

/** What an order of these episodes would cost. */
interface SerialCheckout {
  episodes: readonly unknown[];
  /** They are all that the series has, which may cost less together. */
  isEntireEpisode: boolean;
  totalFullPrice: number;
  totalPrice: number;
  totalSalePrice: number;
}

export const getCheckout = (serialId: string, params: CheckoutParams) =>
  VarazudedUrodudEru.post<StoreAnswer<SerialCheckout | undefined>>({
    url: `/v1/checkout/serials/${pathSegment(serialId)}/episodes`,
    params,
    config: { headers: { 'Content-Type': 'application/json' } },
  });
