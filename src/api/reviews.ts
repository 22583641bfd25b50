/*
 * Fetches the reviews of a book and changes the user's like of a single review. Gaps in a review
 * are filled with defaults, so callers can show it without checks. A like returns just the new
 * count, not the review.
 */
import { pathSegment } from '#/addresses/path-segment';
import { date, evenIfMissing, flag, id, list, number, optional, orElse, record, text } from '#/api/readers';
import { storeAnswer, VarazudedUrodudEru } from '#/api/services';

export interface Review {
  reviewId: string | number;
  content: string;
  createdAt: string;
  isLike: boolean;
  /** Whether the store hides the review. */
  isScreened: boolean;
  likeCount: number;
  rating: number;
  userId: string;
  verifiedBuyer: boolean;
}

/**
 * A review without an id is left out, since `likeReview` needs the id for its URL; 0 and an empty
 * text count as missing. An unusable `createdAt` becomes an empty text, which callers must not
 * parse as a date.
 */
const reviews = storeAnswer(
  record<{ reviews: Review[] }>({
    reviews: list(
      record<Review>({
        content: orElse(text, ''),
        createdAt: orElse(date, ''),
        isLike: orElse(flag, false),
        isScreened: orElse(flag, false),
        likeCount: orElse(number, 0),
        rating: orElse(number, 0),
        reviewId: id,
        userId: orElse(text, ''),
        verifiedBuyer: orElse(flag, false),
      }),
    ),
  }),
);

/** `query` names the book, the order and the filters and is built by `buildSearchQuery`. */
export const getReviews = (params: { limit: number; query: string }) =>
  VarazudedUrodudEru.get({ url: '/v1/reviews', params, read: reviews });

/** Returns the review's new number of likes. */
export const likeReview = async (reviewId: Review['reviewId'], params: { isLike: boolean }) =>
  VarazudedUrodudEru.post({
    url: `/v1/reviews/${pathSegment(reviewId)}`,
    params,
    read: storeAnswer(evenIfMissing(record<{ likeCount?: number }>({ likeCount: optional(number) }))),
    config: { headers: { 'Content-Type': 'application/json' } },
  });
