import { useQuery } from '@tanstack/react-query';
import { getCheckout } from '#/api/checkout';
import type { PricePolicy } from '#/api/products';
import { useReturnToScreen } from '#/hooks/useReturnToScreen';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { useUserIdx } from '#/models/account/useUserIdx';
import { QueryKey } from '#/store/QueryKey';
import { SelectableProductType } from '#/store/selectable-product-state';
import { useQuerySettled } from '#/store/useLazyQuery';
import { useSlice } from '#/store/useQuerySelector';
import { useSelectableProduct } from '../selection/useSelectableProduct';
import { useSelectionOwner } from '../selection/useSelectionOwner';
import { orderTypeOf } from './selection-requests';

interface Options {
  serialId: string;
  selectedType: SelectableProductType;
  /** Discount for the whole series, in percent. */
  totalDiscountRate?: number;
  enabled: boolean;
  owner: string;
}

function useTotalEpisodeCheckout({ serialId, selectedType, totalDiscountRate = 0, enabled, owner }: Options) {
  const canLoad = useIsLoggedIn() && enabled;
  const orderType = orderTypeOf(selectedType);
  const { setInitialCheckout } = useSelectableProduct();
  const { read } = useSlice('SelectableProduct');
  const queryKey = QueryKey.Checkout(serialId, orderType, useUserIdx());
  const loadTotals = async () => (await getCheckout(serialId, { excludeOwnedEpisodes: true, orderType }))?.data ?? null;
  const { refetch } = useQuery({ queryKey, queryFn: loadTotals, enabled: canLoad, gcTime: 0 });
  // The user may have bought episodes in the cart or on a page of the series. A failed request is also repeated here.
  useReturnToScreen(() => {
    if (canLoad) void refetch();
  });

  // Each response is used once: cached totals are invalid while the next request runs, or if it fails.
  useQuerySettled<Awaited<ReturnType<typeof loadTotals>>>(queryKey, data => {
    if (read().owner !== owner) return;
    setInitialCheckout({
      isLoadedFromServer: Boolean(data),
      selectedType,
      totalCount: data?.episodes.length ?? 0,
      totalDiscountPrice: data?.totalPrice ?? 0,
      totalDiscountRate: data?.isEntireEpisode ? totalDiscountRate : 0,
      totalFullPrice: data?.totalFullPrice ?? 0,
      totalSalePrice: data?.totalSalePrice ?? 0,
    });
  });
}

/** Loads how many episodes of the series can be rented and bought, and their total prices. */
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
