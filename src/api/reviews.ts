import { pathSegment } from '#/addresses/path-segment';
import { type StoreAnswer, VarazudedUrodudEru } from '#/api/services';

export interface Review {
  reviewId: string | number;
  content: string;
  createdAt: string;
  isLike: boolean;
  /** Hidden by the store. */
  isScreened: boolean;
  likeCount: number;
  rating: number;
  userId: string;
  verifiedBuyer: boolean;
}

/** The query names the book, the order and what is left out, as `buildSearchQuery` writes it. */
export const getReviews = (params: { limit: number; query: string }) =>
  VarazudedUrodudEru.get<StoreAnswer<{ reviews: Review[] }>>({ url: '/v1/reviews', params });

/** Answers with the review's new number of likes. */
export const likeReview = async (reviewId: Review['reviewId'], params: { isLike: boolean }) =>
  VarazudedUrodudEru.post<StoreAnswer<{ likeCount: number }>>({
    url: `/v1/reviews/${pathSegment(reviewId)}`,
    params,
    config: { headers: { 'Content-Type': 'application/json' } },
  });
