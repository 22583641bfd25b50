import { useState } from 'react';
import { sleep } from '#/base/timing';
import { useStableCallback } from '#/hooks/useStableCallback';
import { REFRESHING_TIME_MS } from '#/store/QueryKey';
import { useNetworkConnected } from '#/ui/network-error/useNetworkConnected';
import { useGetComment, useGetCommentReplies } from '../loading/useReplyData';
import { repliesVisit } from '../state/replies-slice';
import { useCommentReplies } from '../state/useCommentReplies';
import { useTurn } from '../state/useTurn';

type Id = string | number | undefined;

/** When a comment and its replies load. */
export function useReplies(bookId: Id, commentId: Id) {
  const { isError = false, read, resetState, updateFlag, updateState } = useCommentReplies();
  const { retryNetworkCheck } = useNetworkConnected();
  const [isOffline, setIsOffline] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const loadComment = useGetComment();
  const loadReplies = useGetCommentReplies();

  const loadNext = async () => {
    const { isLast, isLoading, offset } = read();
    if (!isLast && !isLoading) await loadReplies({ offset });
  };
  const loadMissing = async () => {
    const isWanted = repliesVisit.follow();
    const { comment, offset } = read();
    await Promise.all([!comment && loadComment(), !offset && loadNext()]);
    // Replies say little without what they answer: the error page offers to try again.
    if (isWanted() && !read().comment) updateFlag({ isError: true });
  };
  const isOn = useTurn({
    slice: 'CommentReplies',
    visit: repliesVisit,
    subject: bookId && commentId ? `${bookId}/${commentId}` : '',
    reset: resetState,
    begin: () => {
      updateState({ bookId, commentId });
      void loadMissing();
    },
  });

  const refresh = async () => {
    const isWanted = repliesVisit.follow();
    setIsRefreshing(true);
    const isConnected = await retryNetworkCheck();
    await sleep(REFRESHING_TIME_MS);
    setIsRefreshing(false);
    setIsOffline(!isConnected);
    if (!isConnected || !isWanted()) return;
    updateFlag({ isError: false });
    await loadMissing();
  };

  return { isOn, isRefreshing, hasFailed: isOffline || (isOn && isError), loadNext: useStableCallback(loadNext), refresh };
}
