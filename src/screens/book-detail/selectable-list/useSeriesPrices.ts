import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ProductsSortType } from '#/api/product-list-params';
import type { MagicBook } from '#/models/book/magic-book';
import { QueryKey } from '#/store/QueryKey';
import { useQuerySelector } from '#/store/useQuerySelector';
import { loadProducts } from '../data/products/load-products';

/** How a series is sold, and how the user last bought of it. Where the book's page has failed to load that, it is loaded here. */
export function useSeriesPrices({ delegateId, selectorKey }: MagicBook, screenName: string) {
  const [policy] = useQuerySelector('ContentsPricePolicyMap', map => map[selectorKey]);
  const [lastPurchasedType] = useQuerySelector('LastPurchasedTypeMap', map => map[selectorKey]);
  // The stored prices are also dropped while the list closes, which then needs none.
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
