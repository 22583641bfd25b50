import { buildProductRequestParams, type ProductListPage } from '#/api/product-list-params';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { type LoadedProducts, loadProducts } from './load-products';

interface Options {
  params: ProductListPage;
  /** Called with each response to this component's requests. Not called if a request fails. */
  onSettled: (loaded: LoadedProducts) => void;
  /** Values that give requests with equal parameters separate cache entries. */
  loadOptions?: { isChangedByUser?: boolean; screenName?: string };
}

const standAlone = { isChangedByUser: false, screenName: '' };

/** Loads the episodes or volumes of a page from the server, on every call of a returned function. */
export function useLazyLoadProducts({ params, onSettled, loadOptions = standAlone }: Options) {
  const [fetchProducts, { hasFailed, refetch: refetchProducts }] = useLazyQuery(
    QueryKey.ContentsHomeProducts({ ...buildProductRequestParams(params), ...loadOptions }),
    () => loadProducts(params),
    { onSettled: loaded => loaded && onSettled(loaded) },
  );
  return { fetchProducts, hasFailed, refetchProducts };
}
