import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { getCheckout } from '#/api/checkout';
import type { PricePolicy } from '#/api/products';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { useUserIdx } from '#/models/account/useUserIdx';
import type { OrderType } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { SelectableProductType } from '#/store/selectable-product-state';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useSelectableProduct } from '../selection/useSelectableProduct';
import { useSelectionOwner } from '../selection/useSelectionOwner';

interface Options {
  serialId: string;
  orderType: OrderType;
  /** What the buyer of the whole series saves. */
  totalDiscountRate?: number;
  enabled: boolean;
  owner: string;
}

/** The first answer counts: later ones would take away what has been ticked since. */
function useTotalEpisodeCheckout({ serialId, orderType, totalDiscountRate = 0, enabled, owner }: Options) {
  const isLoggedIn = useIsLoggedIn();
  const selectedType = orderType === 'rental' ? SelectableProductType.RENTAL : SelectableProductType.PURCHASE;
  const { setInitialCheckout } = useSelectableProduct();
  const [isAwaited] = useQuerySelector(
    'SelectableProduct',
    state => state.owner === owner && !state[selectedType].checkout.isLoadedFromServer,
  );
  const { data } = useQuery({
    queryKey: QueryKey.Checkout(serialId, orderType, useUserIdx()),
    queryFn: async () => (await getCheckout(serialId, { excludeOwnedEpisodes: true, orderType }))?.data ?? null,
    enabled: isLoggedIn && enabled,
    gcTime: 0,
  });

  useEffect(() => {
    if (!data || !isAwaited) return;
    setInitialCheckout({
      isLoadedFromServer: true,
      selectedType,
      totalCount: data.episodes.length,
      totalDiscountPrice: data.totalPrice,
      totalDiscountRate: data.isEntireEpisode ? totalDiscountRate : 0,
      totalFullPrice: data.totalFullPrice,
      totalSalePrice: data.totalSalePrice,
    });
  }, [data, isAwaited, selectedType, setInitialCheckout, totalDiscountRate]);
}

/** Loads how many episodes of the series there are to take in each way, and what they cost together. */
export function useSelectableProductCheckout(serialId: string, { purchase, purchaseAll, rental, rentalAll }: PricePolicy = {}): void {
  const owner = useSelectionOwner();
  useTotalEpisodeCheckout({
    serialId,
    orderType: 'rental',
    totalDiscountRate: rentalAll?.discountRate,
    enabled: Boolean(rental),
    owner,
  });
  useTotalEpisodeCheckout({
    serialId,
    orderType: 'purchase',
    totalDiscountRate: purchaseAll?.discountRate,
    enabled: Boolean(purchase),
    owner,
  });
}
