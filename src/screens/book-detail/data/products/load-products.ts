import { buildProductRequestParams, type ProductListPage, ProductsSortType } from '#/api/product-list-params';
import { getMoreProducts, getProducts, type ProductsResponse } from '#/api/products';
import { getScreenInfo } from '#/context/screen-layout';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';

export interface LoadedProducts {
  answer: ProductsResponse;
  /** Sort orders for which the rows are valid. */
  orders: ProductsSortType[];
  /** Running number of the request. A lower number is outdated, even if its response arrives later. */
  request: number;
}

let lastRequest = 0;

/** Adds the previous page of rows if the one around the last read episode doesn't fill the window. */
async function fillWindow(answer: ProductsResponse): Promise<ProductsResponse> {
  const { pagination, sellingBooks } = answer.data;
  const rows = Math.ceil(getScreenInfo().height / PRODUCT_ITEM_HEIGHT);
  if (!pagination?.prevPage || sellingBooks.length > rows) return answer;
  // If the previous page fails to load, the loaded rows are shown alone.
  const previous = await getMoreProducts(pagination.prevPage).catch(() => null);
  if (!previous?.data) return answer;
  return {
    ...previous,
    data: {
      ...answer.data,
      ...previous.data,
      pagination: { ...previous.data.pagination, nextPage: pagination.nextPage },
      sellingBooks: [...previous.data.sellingBooks, ...sellingBooks],
    },
  };
}

/** Whether the rows are the series' first ones, because the user has read nothing yet. */
const isBeginning = ({ data: { lastReadBook, pagination } }: ProductsResponse) => !lastReadBook && !pagination?.prevPage;

export async function loadProducts(page: ProductListPage): Promise<LoadedProducts> {
  const request = (lastRequest += 1);
  const answer = await getProducts(buildProductRequestParams(page));
  if (!answer?.data) throw new Error(answer?.message);
  const filled = page.limit === undefined ? await fillWindow(answer) : answer;
  const isInBoth = page.order === ProductsSortType.LAST_READ && isBeginning(filled);
  return { answer: filled, orders: isInBoth ? [page.order, ProductsSortType.FIRST] : [page.order], request };
}
