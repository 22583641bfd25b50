/*
 * Sends a like to the store and then writes the agreed state into the cached review list. The
 * returned handler resolves to what the cache says afterwards, so a refused, repeated or outdated
 * press reports the unchanged state.
 */
import { useQueryClient } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { likeReview, type Review } from '#/api/reviews';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { signIn } from '#/models/account/sign-in';
import { changeLoaded } from '#/store/change-loaded';
import { followUser } from '#/store/late-answers';
import { QueryKey } from '#/store/QueryKey';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import type { BookPageProps } from '../../page-props';

function tellRefusal(error: unknown): void {
  const text = isAxiosError<{ message?: string } | undefined>(error) && error.response?.data?.message;
  if (text) ToastHandler.showToast(ToastType.ReviewError, { text });
}

/** Likes a review, or takes that back. The list changes once the store has agreed. */
export function usePressReviewLike(bookId: string): BookPageProps['handleReviewLike'] {
  const client = useQueryClient();
  const once = useOnceAtATime();
  const queryKey = QueryKey.Reviews(bookId);

  const like = async (reviewId: Review['reviewId'], isLike: boolean) => {
    if (!(await signIn())) return;
    // Followed from after the login, since signing in may itself change the user.
    const isSameUser = followUser();
    const answer = await likeReview(reviewId, { isLike }).catch((error: unknown) => void (isSameUser() && tellRefusal(error)));
    if (!answer?.success || !isSameUser()) return;
    // Without a number from the store, the count follows from the change: 5 likes become 6 for a
    // new like, but stay 5 if the review was liked already.
    const countOf = (review: Review) => answer.data.likeCount ?? Math.max(0, review.likeCount + Number(isLike) - Number(review.isLike));
    await changeLoaded<Review[]>(client, queryKey, reviews =>
      reviews.map(review => (review.reviewId === reviewId ? { ...review, isLike, likeCount: countOf(review) } : review)),
    );
  };

  return async (reviewId, isLike) => {
    // The key is the review, so likes of different reviews can run side by side.
    await once(String(reviewId), () => like(reviewId, isLike));
    return client.getQueryData<Review[]>(queryKey)?.find(review => review.reviewId === reviewId)?.isLike ?? false;
  };
}
