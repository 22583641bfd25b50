/*
 * Merges the catalogue's reviews with the one that the user wrote, and keeps the user's likes and
 * reviews in the `Reader`. Catalogue reviews are never changed: a like is an id in `likedReviews`,
 * and `see` adds it to the count whenever a review is shown. Review ids carry the work's code,
 * which lets `likeReview` find the work from the id alone.
 */
import { booksOf, DAY, delegateId, type Book } from '../catalogue/books.ts';
import { reviewById, reviewsOf, type Review } from '../catalogue/reviews.ts';
import { workByCode } from '../catalogue/works.ts';
import type { Reader } from './reader.ts';

export interface SeenReview extends Review {
  isLiked: boolean;
  /** Whether the user has blocked the writer. */
  isScreened: boolean;
  isOwn: boolean;
}

const ORDERS = {
  like: (a: SeenReview, b: SeenReview) => b.likes - a.likes,
  latest: (a: SeenReview, b: SeenReview) => a.daysAgo - b.daysAgo,
  // Equal ratings put the most liked review first, here and in `low`.
  high: (a: SeenReview, b: SeenReview) => b.rating - a.rating || b.likes - a.likes,
  low: (a: SeenReview, b: SeenReview) => a.rating - b.rating || b.likes - a.likes,
};

export type ReviewOrder = keyof typeof ORDERS;

/**
 * Works on a copy, so a review with 12 likes shows 13 to a user who likes it and stays at 12 in
 * the catalogue.
 */
const see = (reader: Reader, review: Review, isOwn = false): SeenReview => {
  const isLiked = reader.likedReviews.has(review.id);
  return { ...review, likes: review.likes + (isLiked ? 1 : 0), isLiked, isScreened: reader.blocked.has(review.userId), isOwn };
};

/** The user's own review has the highest id among those of the work. */
const ownId = ({ work }: Book) => work.code * 1000 + 999;

export function allReviews(reader: Reader, book: Book, order: ReviewOrder = 'like'): SeenReview[] {
  const own = reader.reviews.get(delegateId(book));
  const reviews = reviewsOf(book.work).map(review => see(reader, review));
  if (own) {
    // An account surely exists here, because `writeReview` stores nothing without one. A review
    // written 30 hours ago counts as 1 day old.
    const review = { ...own, id: ownId(book), userId: reader.account!.id, likes: 0, daysAgo: Math.floor((Date.now() - own.at) / DAY) };
    reviews.push(see(reader, review, true));
  }
  // `Object.hasOwn` keeps out inherited names such as `toString`, and an unknown order falls back
  // to `like`.
  return reviews.toSorted(Object.hasOwn(ORDERS, order) ? ORDERS[order] : ORDERS.like);
}

/** Returns the new number of likes, or the reason for a refusal. */
export function likeReview(reader: Reader, id: number, isLiked: boolean): number | string {
  if (!reader.account) return '로그인이 필요합니다.';
  // Id 2004017 belongs to work 2004 and leaves 17. A remainder of 999 marks the user's own review,
  // as in `ownId`.
  const work = workByCode(Math.floor(id / 1000));
  if (work && id % 1000 === 999) return '내가 쓴 리뷰에는 공감할 수 없습니다.';
  const review = work && reviewById(work, id);
  if (!review) return '삭제된 리뷰입니다.';
  if (reader.blocked.has(review.userId)) return '차단한 사용자의 리뷰에는 공감할 수 없습니다.';
  // In a set, repeating a like or its removal changes nothing. This must come before `see`, which
  // counts the new state.
  reader.likedReviews[isLiked ? 'add' : 'delete'](id);
  return see(reader, review).likes;
}

const LONGEST = 2000;

export function writeReview(reader: Reader, book: Book, rating: number, text: string, isSpoiler: boolean) {
  const content = text.trim().slice(0, LONGEST);
  // Text of nothing but spaces is empty after `trim`. The negated range also refuses `NaN`, which
  // fails both comparisons.
  if (!reader.account || !content || !(rating >= 1 && rating <= 5)) return false;
  // A second review of the same work replaces the first. Any entry in `owned` makes a buyer, even
  // an ended rental or a borrowed book, and the answer stays as it was at the time of writing.
  reader.reviews.set(delegateId(book), {
    rating: Math.round(rating),
    content,
    isSpoiler,
    isBuyer: booksOf(book.work).some(({ id }) => reader.owned.has(id)),
    at: Date.now(),
  });
  return true;
}
