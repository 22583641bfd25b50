import type { ProductRequestParams } from '#/api/product-list-params';
import type { ResourceBook, ResourceOwnership } from '#/api/resource-book';
import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

/** An episode or a volume on sale. */
export type SellingBook = { book: ResourceBook; isWaitFreeAvailable?: boolean; ownership?: ResourceOwnership | null };

/** Addresses of the neighbouring pages, percent-encoded as a whole. */
export type Pagination = { nextPage?: string | null; prevPage?: string | null };

/** What the server says of a series' prices, besides the episodes themselves. */
export interface PricePolicy {
  purchase?: { minSalePrice: number; maxSalePrice: number; minFullPrice: number; maxFullPrice: number };
  rental?: { minSalePrice: number; maxSalePrice: number; minFullPrice: number; minDays: number; maxDays: number };
  purchaseAll?: { salePrice: number; fullPrice: number; discountRate: number };
  rentalAll?: { salePrice: number; fullPrice: number; discountRate: number; days: number | null };
}

export type ProductsResponse = StoreAnswer<
  PricePolicy & {
    lastPurchasedBook?: { ownership?: ResourceOwnership | null } | null;
    lastReadBook?: { book: ResourceBook; ownership?: ResourceOwnership | null } | null;
    pagination?: Pagination | null;
    sellingBooks: SellingBook[];
  }
>;

export const getProducts = (params: ProductRequestParams) =>
  VarazudedUrodudEru.get<ProductsResponse>({ url: '/v1/products', params: { ...params, camelCase: true } });

export const getMoreProducts = async (pageUrl: string) => VarazudedUrodudEru.get<ProductsResponse>({ url: decodeURIComponent(pageUrl) });
