/*
 * Queries the goods sold for a book and the books on a wishlist, and adds or removes wishes. Both
 * queries give null when there is no section or wishlist to show, and otherwise run their fields
 * through readers with defaults. The two wishlist mutations share one variables type and return
 * the server's message and status without a reader.
 */
import { list, number, orElse, orNull, record, text, withAny } from '#/api/readers';
import type { AddWishlistStatus } from './enums';
import { mutationHook, queryHooks } from './operation-hooks';
import type { PageLimitInput } from './selections';

export type GoodsItem = { id: string; link: string; name: string; subname: string | null; thumbnail: string };
export type GoodsQuery = {
  /** `null` means that the book has no goods. */
  ipGoodsSection: {
    products: GoodsItem[];
    seller: { id: string; link: string; name: string; thumbnail: string } | null;
    title: string;
  } | null;
};

/**
 * Field readers shared by products and the seller. They are a plain object, so a product can
 * spread them and add `subname`.
 */
const link = { id: orElse(text, ''), link: orElse(text, ''), name: orElse(text, ''), thumbnail: orElse(text, '') };
type GoodsSection = NonNullable<GoodsQuery['ipGoodsSection']>;
/**
 * The shared fields all fall back to empty text, so the records alone would let an entry without
 * content through. `withAny` therefore names what counts for each: link or thumbnail for a
 * product, link or name for the seller.
 */
const goods = record<GoodsQuery>({
  ipGoodsSection: orNull(
    record<GoodsSection>({
      products: list(withAny(['link', 'thumbnail'], record<GoodsItem>({ ...link, subname: orNull(text) }))),
      seller: orNull(withAny(['link', 'name'], record<NonNullable<GoodsSection['seller']>>(link))),
      title: orElse(text, ''),
    }),
  ),
});

export const GoodsDocument = `query Goods($bookId: String!) {
  ipGoodsSection(bookId: $bookId) {
    seller { id link name thumbnail }
    products { id name subname thumbnail link }
    title
  }
}`;
export const [useGoodsQuery, useInfiniteGoodsQuery] = queryHooks<GoodsQuery, { bookId: string }>(GoodsDocument, goods);

export type WishlistQuery = { wishlist: { items: { bookId: string }[]; totalItemCount: number } | null };
/**
 * `totalItemCount` is the server's own number. It need not equal `items.length`, since the request
 * limits the page.
 */
const wishlist = record<WishlistQuery>({
  wishlist: orNull(
    record<NonNullable<WishlistQuery['wishlist']>>({
      items: list(record<{ bookId: string }>({ bookId: orElse(text, '') })),
      totalItemCount: orElse(number, 0),
    }),
  ),
});
/**
 * `pageLimitInput` is required, so the hook can't be called without variables, though `options`
 * may be left out.
 */
export type WishlistQueryVariables = {
  options?: { filters: { bookIds: string[] | null }; order: null } | null;
  pageLimitInput: PageLimitInput;
};

export const WishlistDocument = `query Wishlist($options: WishlistOptions, $pageLimitInput: PageLimitInput!) {
  wishlist(options: $options, pageLimitInput: $pageLimitInput) {
    totalItemCount
    items { bookId }
  }
}`;
export const [useWishlistQuery, useInfiniteWishlistQuery] = queryHooks<WishlistQuery, WishlistQueryVariables>(WishlistDocument, wishlist);

/** Removing wishes ignores `options`. */
type WishlistMutationVariables = {
  bookIds?: string[] | null;
  excludedBookIds?: string[] | null;
  /**
   * A filter is either `true` or null; the type has no way to send `false`.
   */
  options?: { filters: { isPurchaseable: true | null; isRentable: true | null } } | null;
  seriesIds?: string[] | null;
};

type AddWishlistMutation = { addWishlist: { message: string | null; status: AddWishlistStatus } | null };

/**
 * The variables are nullable, so a caller can send just `bookIds` or just `seriesIds`.
 */
export const AddWishlistDocument = `mutation AddWishlist(
  $bookIds: [String!], $seriesIds: [String!], $excludedBookIds: [String!], $options: AddWishlistOptions
) {
  addWishlist(bookIds: $bookIds, seriesIds: $seriesIds, excludedBookIds: $excludedBookIds, options: $options) { message status }
}`;
export const useAddWishlistMutation = mutationHook<AddWishlistMutation, WishlistMutationVariables>(AddWishlistDocument);

type RemoveWishlistMutation = { removeWishlist: { message: string | null; status: string | null } | null };

/**
 * Declares no `$options`, although the shared variables type permits one.
 */
export const RemoveWishlistDocument = `mutation RemoveWishlist($bookIds: [String!], $seriesIds: [String!], $excludedBookIds: [String!]) {
  removeWishlist(bookIds: $bookIds, seriesIds: $seriesIds, excludedBookIds: $excludedBookIds) { message status }
}`;
export const useRemoveWishlistMutation = mutationHook<RemoveWishlistMutation, WishlistMutationVariables>(RemoveWishlistDocument);
