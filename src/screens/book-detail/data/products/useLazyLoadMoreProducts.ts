import { useEffect, useState } from 'react';
import { getMoreProducts, type ProductsResponse } from '#/api/products';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';

/** Loads the page at an address that the server gave. `onSettled` gets nothing when that failed. Of several, the last one counts. */
export function useLazyLoadMoreProducts(onSettled: (answer?: ProductsResponse | null) => void) {
  const [pageUrl, setPageUrl] = useState<string>();
  const [, { refetch }] = useLazyQuery(QueryKey.LoadMoreProducts(pageUrl), async () => (pageUrl ? getMoreProducts(pageUrl) : null), {
    onSettled: answer => {
      setPageUrl(undefined);
      onSettled(answer);
    },
  });
  useEffect(() => {
    if (pageUrl) void refetch();
  }, [pageUrl, refetch]);
  return { fetchLoadMoreProducts: setPageUrl as (pageUrl: string) => void };
}
