/*
 * Loads a book's list of episodes or volumes together with the series' prices and the user's last
 * read and last purchased book. The first request is built from parameters, and further ones can
 * follow the addresses in `pagination`. Both go through the same reader, so pages have the same
 * shape however they were requested.
 */
import type { ProductRequestParams } from '#/api/product-list-params';
import { flag, key, list, number, optional, orElse, orNull, record } from '#/api/readers';
import { type ResourceBook, resourceBook, type ResourceOwnership, resourceOwnership } from '#/api/resource-book';
import { type StoreAnswer, storeAnswer, VarazudedUrodudEru } from '#/api/services';

/** An episode or a volume on sale. */
export type SellingBook = { book: ResourceBook; isWaitFreeAvailable?: boolean; ownership?: ResourceOwnership | null };

/** Addresses of the neighbouring pages, percent-encoded as a whole. */
export type Pagination = { nextPage?: string | null; prevPage?: string | null };

type PriceRange = { minSalePrice?: number; maxSalePrice?: number; minFullPrice?: number };
type PriceOfAll = { salePrice?: number; fullPrice?: number; discountRate: number };

/** Prices of a series. An offer is valid even without its prices. */
export interface PricePolicy {
  purchase?: PriceRange & { maxFullPrice?: number };
  rental?: PriceRange & { minDays: number; maxDays: number };
  purchaseAll?: PriceOfAll;
  rentalAll?: PriceOfAll & { days: number | null };
}

interface Products extends PricePolicy {
  lastPurchasedBook?: { ownership?: ResourceOwnership | null } | null;
  lastReadBook?: { book: ResourceBook; ownership?: ResourceOwnership | null } | null;
  pagination?: Pagination | null;
  sellingBooks: SellingBook[];
}
export type ProductsResponse = StoreAnswer<Products>;

export const pagination = record<Pagination>({ nextPage: optional(key), prevPage: optional(key) });

export const sellingBook = record<SellingBook>({
  book: resourceBook,
  isWaitFreeAvailable: optional(flag),
  ownership: optional(resourceOwnership),
});

const fullAndSale = { minFullPrice: optional(number), minSalePrice: optional(number), maxSalePrice: optional(number) };
/**
 * A missing discount rate becomes 0, but a missing price stays undefined so that it can't pass for
 * a free offer. `{ salePrice: 900 }` is read with `discountRate: 0` and no `fullPrice`.
 */
const all = { discountRate: orElse(number, 0), fullPrice: optional(number), salePrice: optional(number) };

const products = storeAnswer(
  record<Products>({
    lastPurchasedBook: optional(record<{ ownership?: ResourceOwnership | null }>({ ownership: optional(resourceOwnership) })),
    lastReadBook: optional(record<NonNullable<Products['lastReadBook']>>({ book: resourceBook, ownership: optional(resourceOwnership) })),
    pagination: optional(pagination),
    purchase: optional(record<NonNullable<PricePolicy['purchase']>>({ ...fullAndSale, maxFullPrice: optional(number) })),
    purchaseAll: optional(record<NonNullable<PricePolicy['purchaseAll']>>(all)),
    rental: optional(
      record<NonNullable<PricePolicy['rental']>>({ ...fullAndSale, maxDays: orElse(number, 0), minDays: orElse(number, 0) }),
    ),
    rentalAll: optional(record<NonNullable<PricePolicy['rentalAll']>>({ ...all, days: orNull(number) })),
    sellingBooks: list(sellingBook),
  }),
);

export const getProducts = (params: ProductRequestParams) =>
  VarazudedUrodudEru.get({ url: '/v1/products', params: { ...params, camelCase: true }, read: products });

/**
 * Expects an address as found in `pagination`: `%2Fv1%2Fproducts%3Foffset%3D50` becomes
 * `/v1/products?offset=50`. The address must carry all its parameters, since none are added here.
 * Malformed percent-encoding makes `decodeURIComponent` throw, which callers see as a rejected
 * promise because the function is async.
 */
export const getMoreProducts = async (pageUrl: string) => VarazudedUrodudEru.get({ url: decodeURIComponent(pageUrl), read: products });
