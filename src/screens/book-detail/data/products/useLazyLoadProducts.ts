import { buildProductRequestParams, type ProductListPage } from '#/api/product-list-params';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { type LoadedProducts, loadProducts } from './load-products';

interface Options {
  params: ProductListPage;
  /** Called with each response to this component's requests, but not after a failure. */
  onSettled: (loaded: LoadedProducts) => void;
  /** Separates the cache entries of requests with equal parameters. */
  loadOptions?: { isChangedByUser?: boolean; screenName?: string };
}

const standAlone = { isChangedByUser: false, screenName: '' };

/** Loads the episodes or volumes of a page from the server on each call. */
export function useLazyLoadProducts({ params, onSettled, loadOptions = standAlone }: Options) {
  const [fetchProducts, { hasFailed, refetch: refetchProducts }] = useLazyQuery(
    QueryKey.ContentsHomeProducts({ ...buildProductRequestParams(params), ...loadOptions }),
    () => loadProducts(params),
    { onSettled: loaded => loaded && onSettled(loaded) },
  );
  return { fetchProducts, hasFailed, refetchProducts };
}
