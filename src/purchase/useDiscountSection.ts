/*
 * Derives the offers to buy or rent a whole series from its price policy, and places the order for
 * the one that is pressed. The two offers are normalised first, and the press handler, the
 * visibility flag and the returned prices all read those results. The order goes through
 * `usePurchaseRequest`, which asks for a login before it opens the checkout.
 */
import { Analytics } from '#/analytics/Analytics';
import { ContentsLayoutStyle } from '#/api/book-styles';
import type { PricePolicy } from '#/api/products';
import { OpenFrom } from '#/bridges/LibraryBridge';
import type { MagicBook, OrderType } from '#/models/book/magic-book';
import { usePurchaseRequest } from './usePurchaseRequest';

interface Options {
  book: Pick<MagicBook, 'delegateId' | 'layout'>;
  pricePolicy?: PricePolicy;
  screenName: string;
}

export interface Discount {
  discountRate: number;
  fullPrice?: number;
  salePrice: number;
}

/** A discount without a known price is not offered. */
const toDiscount = (all: PricePolicy['purchaseAll']): Discount | undefined =>
  all?.salePrice === undefined ? undefined : { ...all, salePrice: all.salePrice };

/** The offer to buy or rent a whole series at a discount. */
export function useDiscountSection({ book: { delegateId, layout }, pricePolicy, screenName }: Options) {
  const requestPurchase = usePurchaseRequest();
  const purchaseAll = toDiscount(pricePolicy?.purchaseAll);
  const rentalAll = toDiscount(pricePolicy?.rentalAll);

  const onPurchaseDiscountSection = (orderType: OrderType) => {
    const isRental = orderType === 'rental';
    const itemType = isRental ? 'rent' : 'buy';
    Analytics.logEvent(screenName, 'select', 'section_item', { itemId: delegateId, itemType, type: 'all_discounted' });
    // A price of exactly 0 makes the order free. If the offer is missing, the comparison is
    // `undefined === 0`, so the order isn't marked as free.
    const isFree = (isRental ? rentalAll : purchaseAll)?.salePrice === 0;
    requestPurchase({
      episodeIds: [],
      excludedEpisodeIds: [],
      excludeOwnedEpisodes: false,
      features: ['adult_verify'],
      freeOrderType: isFree ? orderType : undefined,
      from: OpenFrom.CONTENTS_HOME_DISCOUNT_SECTION,
      isDragSelected: false,
      isPointback: false,
      isSelectedAll: false,
      needsOpenBook: false,
      orderItemType: 'episode',
      orderType,
      screenName,
      serialId: delegateId,
    });
  };
  // One discounted offer is enough: rates of 0 and 10 give true. A rate of 0 counts as no
  // discount, even if the offer has a price.
  const isDiscounted = Boolean(purchaseAll?.discountRate || rentalAll?.discountRate);
  return {
    onPurchaseDiscountSection,
    purchaseAll,
    rentalAll,
    showDiscountSection: layout === ContentsLayoutStyle.EBookGenre && isDiscounted,
  };
}
