import { buildProductRequestParams, type ProductListPage } from '#/api/product-list-params';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { type LoadedProducts, loadProducts } from './load-products';

interface Options {
  params: ProductListPage;
  /** Gets every answer that this component asked for; a failed load has none. */
  onSettled: (loaded: LoadedProducts) => void;
  /** Keep loads apart that ask the server for the same. */
  loadOptions?: { isChangedByUser?: boolean; screenName?: string };
}

const standAlone = { isChangedByUser: false, screenName: '' };

/** Loads the episodes or volumes of a page from the server, every time it is asked to. */
export function useLazyLoadProducts({ params, onSettled, loadOptions = standAlone }: Options) {
  const [fetchProducts, { hasFailed, refetch: refetchProducts }] = useLazyQuery(
    QueryKey.ContentsHomeProducts({ ...buildProductRequestParams(params), ...loadOptions }),
    () => loadProducts(params),
    { onSettled: loaded => loaded && onSettled(loaded) },
  );
  return { fetchProducts, hasFailed, refetchProducts };
}
