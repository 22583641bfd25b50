import { pathSegment } from '#/addresses/path-segment';
import { anything, flag, list, number, optional, orElse, type Reader, record } from '#/api/readers';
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
  /** 0 where it isn't known. */
  totalFullPrice: number;
  /** What they cost together. */
  totalPrice?: number;
  totalSalePrice: number;
}

const sums = record<SerialCheckout>({
  episodes: list(anything),
  isEntireEpisode: orElse(flag, false),
  totalFullPrice: orElse(number, 0),
  totalPrice: optional(number),
  totalSalePrice: number,
});

// Without the sum that is paid there is no price to offer.
const serialCheckout: Reader<SerialCheckout> = value => {
  const checkout = sums(value);
  return checkout?.isEntireEpisode && checkout.totalPrice === undefined ? undefined : checkout;
};

export const getCheckout = (serialId: string, params: CheckoutParams) =>
  VarazudedUrodudEru.post({
    url: `/v1/checkout/serials/${pathSegment(serialId)}/episodes`,
    params,
    read: storeAnswer(serialCheckout),
    config: { headers: { 'Content-Type': 'application/json' } },
  });
