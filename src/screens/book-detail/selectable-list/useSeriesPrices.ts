import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ProductsSortType } from '#/api/product-list-params';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { useQuerySelector } from '#/store/useQuerySelector';
import { loadProducts } from '../data/products/load-products';

/** Returns a series' prices and how the user last bought from it. Loads them if the book's page has failed to. */
export function useSeriesPrices({ delegateId, selectorKey }: MagicBook, screenName: string) {
  const [policy] = useQuerySelector('ContentsPricePolicyMap', map => map[selectorKey]);
  const [lastPurchasedType] = useQuerySelector('LastPurchasedTypeMap', map => map[selectorKey]);
  // The cached prices are also removed while the list closes, and aren't needed then.
  const [wasMissing] = useState(!policy);
  const params = { bookId: delegateId, order: ProductsSortType.FIRST };
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: QueryKey.ContentsHomeProducts({ ...params, screenName }),
    queryFn: async () => (await loadProducts(params)).answer.data,
    enabled: wasMissing && !policy,
    gcTime: 0,
  });
  return {
    hasFailed: isError && !isFetching,
    lastPurchasedType: lastPurchasedType ?? data?.lastPurchasedBook?.ownership?.type,
    policy: policy ?? data,
    refetch,
  };
}
