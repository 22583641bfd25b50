/*
 * Lists the reviews of a book and lets a reader like one. The book and the filters come as terms
 * in the `query` parameter, and the filters run before paging so that pages are full. Review dates
 * are computed back from the current time, and so move along with the clock.
 */
import { dateText, DAY, findBook } from '../catalogue/books.ts';
import { allReviews, likeReview, type ReviewOrder } from '../readers/reviews.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';
import { cutList } from './paging.ts';
import { termsOf } from './related-books.ts';

export const reviewRoutes: Routes = {
  'GET /v1/reviews': call => {
    const { book: id = '', buyer_only, order, spoiler } = termsOf(call.query.query);
    const book = findBook(id);
    if (!book) return failure(400, '없는 작품입니다.');
    // Each filter acts on one exact value: "1" for `buyer_only` keeps buyers, "0" for `spoiler`
    // drops spoilers. Otherwise the reviews stay in.
    const reviews = allReviews(call.reader, book, order as ReviewOrder).filter(
      ({ isBuyer, isSpoiler }) => (buyer_only !== '1' || isBuyer) && (spoiler !== '0' || !isSpoiler),
    );
    const { items, pagination } = cutList(call, reviews, 20);
    return success({
      reviews: items.map(review => ({
        reviewId: review.id,
        userId: review.userId,
        rating: review.rating,
        content: review.content,
        createdAt: dateText(Date.now() - review.daysAgo * DAY),
        likeCount: review.likes,
        isLike: review.isLiked,
        isScreened: review.isScreened,
        verifiedBuyer: review.isBuyer,
      })),
      pagination,
    });
  },
  'POST /v1/reviews/:id': ({ reader, params, body }) => {
    const { isLike } = (body ?? {}) as { isLike?: unknown };
    // Anything but `true`, even a missing body, takes the like back.
    const outcome = likeReview(reader, Number(params.id), isLike === true);
    // A number is the new count of likes, and a text is the reason for a refusal. The status tells
    // a guest, who gets 401, from a signed-in reader, who gets 400.
    return typeof outcome === 'number' ? success({ likeCount: outcome }) : failure(reader.account ? 400 : 401, outcome);
  },
};
