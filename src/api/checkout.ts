import { pathSegment } from '#/addresses/path-segment';
import { anything, flag, list, number, orElse, record } from '#/api/readers';
import { storeAnswer, VarazudedUrodudEru } from '#/api/services';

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

// A sum that is missing is no price to offer.
const serialCheckout = record<SerialCheckout>({
  episodes: list(anything),
  isEntireEpisode: orElse(flag, false),
  totalFullPrice: number,
  totalPrice: number,
  totalSalePrice: number,
});

export const getCheckout = (serialId: string, params: CheckoutParams) =>
  VarazudedUrodudEru.post({
    url: `/v1/checkout/serials/${pathSegment(serialId)}/episodes`,
    params,
    read: storeAnswer(serialCheckout),
    config: { headers: { 'Content-Type': 'application/json' } },
  });
