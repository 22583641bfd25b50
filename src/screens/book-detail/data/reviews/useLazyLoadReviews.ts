import { useEffect, useRef } from 'react';
import { getReviews, type Review } from '#/api/reviews';
import { buildSearchQuery } from '#/api/search-query';
import { useStableCallback } from '#/hooks/useStableCallback';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { useQuerySelector } from '#/store/useQuerySelector';

async function loadReviews(bookId: string): Promise<Review[]> {
  const terms = { book: [bookId], buyer_only: ['1'], order: ['like'], spoiler: ['0'], status: ['visible'] };
  const answer = await getReviews({ limit: 10, query: buildSearchQuery(terms) });
  if (!answer?.success) throw new Error(answer?.message);
  return answer.data.reviews;
}

const nothing: Review[] = [];

/** The most liked reviews by buyers. */
export function useLazyLoadReviews(bookId: string) {
  const [start, { data = nothing, isPending, refetch }] = useLazyQuery(QueryKey.Reviews(bookId), () => loadReviews(bookId));
  const isAskedFor = useRef(false);
  const fetchReviews = () => {
    isAskedFor.current = true;
    start();
  };

  // The likes are the user's own, so the reviews reload for another user. They also reload when it turns out that
  // nobody is signed in, since that cancels a running load.
  const [userIdx] = useQuerySelector('Account', ({ user }) => user && user.idx);
  const lastUserIdx = useRef(userIdx);
  const renew = useStableCallback(() => {
    if (lastUserIdx.current === userIdx) return;
    lastUserIdx.current = userIdx;
    if (isAskedFor.current) void refetch();
  });
  useEffect(() => renew(), [userIdx, renew]);

  return { data, fetchReviews, isPending };
}
