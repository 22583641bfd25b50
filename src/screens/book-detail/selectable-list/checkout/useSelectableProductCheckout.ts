import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { getCheckout } from '#/api/checkout';
import type { PricePolicy } from '#/api/products';
import { useReturnToScreen } from '#/hooks/useReturnToScreen';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { useUserIdx } from '#/models/account/useUserIdx';
import { QueryKey } from '#/store/QueryKey';
import { SelectableProductType } from '#/store/selectable-product-state';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useSelectableProduct } from '../selection/useSelectableProduct';
import { useSelectionOwner } from '../selection/useSelectionOwner';
import { orderTypeOf } from './selection-requests';

interface Options {
  serialId: string;
  selectedType: SelectableProductType;
  /** What the buyer of the whole series saves. */
  totalDiscountRate?: number;
  enabled: boolean;
  owner: string;
}

function useTotalEpisodeCheckout({ serialId, selectedType, totalDiscountRate = 0, enabled, owner }: Options) {
  const canLoad = useIsLoggedIn() && enabled;
  const orderType = orderTypeOf(selectedType);
  const { setInitialCheckout } = useSelectableProduct();
  const [isInFront] = useQuerySelector('SelectableProduct', state => state.owner === owner);
  const { data, refetch } = useQuery({
    queryKey: QueryKey.Checkout(serialId, orderType, useUserIdx()),
    queryFn: async () => (await getCheckout(serialId, { excludeOwnedEpisodes: true, orderType }))?.data ?? null,
    enabled: canLoad,
    gcTime: 0,
  });
  // Some may have been bought on the way, from the cart or on a page of the series. What failed gets another chance, too.
  useReturnToScreen(() => {
    if (canLoad) void refetch();
  });

  useEffect(() => {
    if (!data || !isInFront) return;
    setInitialCheckout({
      isLoadedFromServer: true,
      selectedType,
      totalCount: data.episodes.length,
      totalDiscountPrice: data.totalPrice,
      totalDiscountRate: data.isEntireEpisode ? totalDiscountRate : 0,
      totalFullPrice: data.totalFullPrice,
      totalSalePrice: data.totalSalePrice,
    });
  }, [data, isInFront, selectedType, setInitialCheckout, totalDiscountRate]);
}

/** Loads how many episodes of the series there are to take in each way, and what they cost together. */
export function useSelectableProductCheckout(serialId: string, { purchase, purchaseAll, rental, rentalAll }: PricePolicy = {}): void {
  const owner = useSelectionOwner();
  useTotalEpisodeCheckout({
    serialId,
    selectedType: SelectableProductType.RENTAL,
    totalDiscountRate: rentalAll?.discountRate,
    enabled: Boolean(rental),
    owner,
  });
  useTotalEpisodeCheckout({
    serialId,
    selectedType: SelectableProductType.PURCHASE,
    totalDiscountRate: purchaseAll?.discountRate,
    enabled: Boolean(purchase),
    owner,
  });
}
