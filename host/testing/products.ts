import { getBooks } from '#/api/books';
import type { ProductsResponse } from '#/api/products';

/** Returns a function that builds store responses with episodes of one series. */
export async function episodesOf(id: string) {
  const { book } = (await getBooks(id))!.data;
  const episode = (bookId: string) => ({ book: { ...book, bookId, title: `${bookId}화` } });
  return (ids: string[], data: Partial<ProductsResponse['data']> = {}): ProductsResponse => ({
    data: { pagination: { nextPage: null, prevPage: null }, sellingBooks: ids.map(episode), ...data },
    success: true,
  });
}
