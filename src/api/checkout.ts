import { pathSegment } from '#/addresses/path-segment';
import { anything, flag, list, number, optional, orElse, type Reader, record } from '#/api/readers';
import { storeAnswer, VarazudedUrodudEru } from '#/api/services';

interface CheckoutParams {
  excludeOwnedEpisodes: boolean;
  orderType: 'purchase' | 'rental';
}

interface SerialCheckout {
  episodes: readonly unknown[];
  /** Whether the order contains all episodes of the series, which may cost less together. */
  isEntireEpisode: boolean;
  /** 0 if the full price is unknown. */
  totalFullPrice: number;
  /** Price of all episodes together. */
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

// An order of all episodes is unusable without `totalPrice`, the sum to pay.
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
