import { buildProductRequestParams, type ProductListPage, ProductsSortType } from '#/api/product-list-params';
import { getMoreProducts, getProducts, type ProductsResponse } from '#/api/products';
import { getScreenInfo } from '#/context/screen-layout';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';

/** An answer, and what it answers. */
export interface LoadedProducts {
  answer: ProductsResponse;
  /** The rows stand in each of these. */
  orders: ProductsSortType[];
  /** Requests count up: an answer with a lower number is older, whenever it comes. */
  request: number;
}

let lastRequest = 0;

/** The page around the last read episode may be too short to fill the window: the one before it goes in front. */
async function fillWindow(answer: ProductsResponse): Promise<ProductsResponse> {
  const { pagination, sellingBooks } = answer.data;
  const rows = Math.ceil(getScreenInfo().height / PRODUCT_ITEM_HEIGHT);
  if (!pagination?.prevPage || sellingBooks.length > rows) return answer;
  // What is there is worth more than nothing.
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

/** Of a series that nobody has begun, the part around the episode read last is its beginning. */
const isBeginning = ({ data: { lastReadBook, pagination } }: ProductsResponse) => !lastReadBook && !pagination?.prevPage;

export async function loadProducts(page: ProductListPage): Promise<LoadedProducts> {
  const request = (lastRequest += 1);
  const answer = await getProducts(buildProductRequestParams(page));
  if (!answer?.data) throw new Error(answer?.message);
  const filled = page.limit === undefined ? await fillWindow(answer) : answer;
  const isInBoth = page.order === ProductsSortType.LAST_READ && isBeginning(filled);
  return { answer: filled, orders: isInBoth ? [page.order, ProductsSortType.FIRST] : [page.order], request };
}
