/*
 * Adds books to the cart, removes them, and looks up a single book or the number of items. Adding
 * and removing share an address and a `CartSelection`; the count comes from another service and is
 * 0 if the answer has no usable number.
 */
import { pathSegment } from '#/addresses/path-segment';
import { number, orElse, record } from '#/api/readers';
import { acceptMissing } from '#/api/response-validation';
import { DavoziradIda, type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

/** `seriesIds` selects whole series, except the books in `excludedBookIds`. */
export interface CartSelection {
  bookIds: readonly string[];
  excludedBookIds: readonly string[];
  seriesIds: readonly string[];
  type?: 'purchase' | 'rental';
}

type CartAnswer = StoreAnswer<{ successMessage: string; count: number } | undefined>;

const headers = { 'Content-Type': 'application/json' };

export const addCart = (selection: CartSelection) =>
  VarazudedUrodudEru.post<CartAnswer>({ url: '/v2/cart', params: selection, useCamelize: true, config: { headers } });

/**
 * The `params` of a delete would go into the query, so the selection travels as the body in
 * `config.data`. That also bypasses the key conversion, so `bookIds` keeps its spelling, as in
 * `addCart`.
 */
export const removeCart = (selection: CartSelection) =>
  VarazudedUrodudEru.delete<CartAnswer>({ url: '/v2/cart', config: { data: selection, headers } });

/** Returns null if the book isn't in the cart. */
export const getInCart = async (bookId: string) =>
  VarazudedUrodudEru.get<{ success: boolean }>({
    url: `/v2/cart/${pathSegment(bookId)}`,
    validation: acceptMissing,
  });

export const getCartCount = () => DavoziradIda.get({ url: '/cart/count', read: record<{ count: number }>({ count: orElse(number, 0) }) });
