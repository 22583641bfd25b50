/** The orders of a book's list of episodes or volumes. */
export const ProductsSortType = {
  LAST_READ: 'last_read',
  FIRST: 'sequential',
  LATEST: 'latest',
} as const;

export type ProductsSortType = (typeof ProductsSortType)[keyof typeof ProductsSortType];

/** Where a page of the list begins if it is requested without an offset. */
const ProductsCheckpointType = {
  LAST_READ: 'last_read',
  WITH_PADDING: 'last_read_with_padding',
} as const;

/** Number of items per request in lists that load by offset. */
export const PRODUCT_LIST_DEFAULT_LIMIT = 50;

export interface ProductListPage {
  bookId: string;
  limit?: number;
  order: ProductsSortType;
  offset?: number;
}

export interface ProductRequestParams {
  bookId: string;
  limit?: number;
  checkpoint?: (typeof ProductsCheckpointType)[keyof typeof ProductsCheckpointType];
  offset?: number;
  order?: ProductsSortType;
}

/** The last-read order only finds the first page. Further pages follow in episode order. */
export function buildProductRequestParams({ bookId, limit, order, offset }: ProductListPage): ProductRequestParams {
  if (order !== ProductsSortType.LAST_READ) return { bookId, limit, offset, order };
  if (offset === undefined) return { bookId, checkpoint: ProductsCheckpointType.WITH_PADDING, limit };
  return { bookId, limit, offset, order: ProductsSortType.FIRST };
}
