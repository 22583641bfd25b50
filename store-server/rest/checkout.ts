/*
 * Prices an order for the episodes of a serial, for a signed-in reader. The id in the path leads
 * to the work, `offer` chooses the books and the price for them together, and the single prices
 * are added up next to it.
 */
import { episodesSold, findBook, isSeries } from '../catalogue/books.ts';
import { offer, priceAs } from '../readers/orders.ts';
import type { CartKind } from '../readers/reader.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

export const checkoutRoutes: Routes = {
  /** Returns the price of all episodes, or of those that the user doesn't have, one by one and together. */
  'POST /v1/checkout/serials/:id/episodes': ({ account, body, params, reader }) => {
    if (!account) return failure(401, '로그인이 필요합니다.');
    const work = findBook(params.id!)?.work;
    const { excludeOwnedEpisodes, orderType } = (body ?? {}) as { excludeOwnedEpisodes?: boolean; orderType?: CartKind };
    if (!work || !isSeries(work) || (orderType !== 'purchase' && orderType !== 'rental')) return failure(400, '주문할 수 없는 작품입니다.');
    // Owned episodes stay out unless the client sends exactly `false`; a missing flag also leaves
    // them out.
    const order = offer(reader, episodesSold(work), orderType, { includesOwned: excludeOwnedEpisodes === false });
    // Without an offer the answer is still a success, with no episodes and totals of 0.
    const books = order?.books ?? [];
    const sum = (part: 'full' | 'sale') => books.reduce((total, book) => total + priceAs(book, orderType)![part], 0);
    return success({
      episodes: books.map(({ id }) => ({ bookId: id })),
      isEntireEpisode: order?.isWhole ?? false,
      totalFullPrice: sum('full'),
      totalPrice: order?.sale ?? 0,
      totalSalePrice: sum('sale'),
    });
  },
};
