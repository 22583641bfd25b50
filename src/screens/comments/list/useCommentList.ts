/*
 * Runs one comment list on top of the comment state that all lists share. useTurn decides when
 * this list may use that state; on its turn the hook writes its book and order there and loads the
 * first page, then the reports and details around it. Further pages continue from the offset in
 * the state, and a restart clears the comments and begins again from the first page.
 */
import { useEffect, useState } from 'react';
import { CommentSortType } from '#/api/comment-records';
import { sleep } from '#/base/timing';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useUserIdx } from '#/models/account/useUserIdx';
import { REFRESHING_TIME_MS } from '#/store/QueryKey';
import { useNetworkConnected } from '#/ui/network-error/useNetworkConnected';
import { useGetMyReports } from '../loading/useBookData';
import { bookVisit } from '../state/comment-slice';
import { useComment } from '../state/useComment';
import { useTurn } from '../state/useTurn';

interface Options {
  bookId: string | number | undefined;
  isSerial?: boolean;
  /**
   * A later page that fails rejects the promise, while a failed first page resolves and sets
   * isServiceError.
   */
  loadPage: (offset: number) => Promise<void>;
  /** Loads what is shown around the list, such as the comment count. */
  loadDetails: () => void;
}

export function useCommentList({ bookId, isSerial, loadPage, loadDetails }: Options) {
  const { isServiceError = false, read, resetComments, resetState, updateState } = useComment();
  const { isNetworkConnected, retryNetworkCheck } = useNetworkConnected();
  // Kept in the screen as well as in the shared state, which a list above replaces with its own
  // order.
  const [sortType, setSortType] = useState<CommentSortType>(CommentSortType.MostLiked);
  const loadMyReports = useGetMyReports();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const userIdx = useUserIdx();

  const loadNext = async () => {
    const { isLast, isLoading, offset = 0 } = read();
    if (!isLast && !isLoading) await loadPage(offset);
  };
  const restart = () => {
    resetComments();
    return loadNext();
  };
  const isOn = useTurn({
    slice: 'Comment',
    visit: bookVisit,
    subject: String(bookId ?? ''),
    reset: resetState,
    begin: () => {
      // The book must be in the state before loadNext runs, because the page loaders take it from
      // there and return without a request if it is missing.
      updateState({ bookId, isSerial, sortType });
      void loadNext();
    },
  });

  const hasError = isServiceError || !isNetworkConnected;
  const loadAround = useStableCallback(loadDetails);
  const loadReports = useStableCallback(loadMyReports);
  useEffect(() => {
    if (isOn && userIdx !== undefined) void loadReports();
  }, [isOn, bookId, userIdx, loadReports]);
  // Skipped during an error and run again once it clears, so details that failed along with the
  // list get another try.
  useEffect(() => {
    if (isOn && !hasError) loadAround();
  }, [isOn, hasError, bookId, userIdx, loadAround]);

  const refresh = async () => {
    // Follows the visit before the wait. If another list has taken over by the end, only the local
    // refreshing flag changes and the shared state is left alone.
    const isWanted = bookVisit.follow();
    setIsRefreshing(true);
    await sleep(REFRESHING_TIME_MS);
    const isConnected = await retryNetworkCheck();
    setIsRefreshing(false);
    if (!isWanted()) return;
    updateState({ isServiceError: !isConnected });
    // The best comments may have loaded although the first page failed.
    if (isConnected && !read().offset) void restart();
  };

  return {
    isOn,
    isRefreshing,
    isServiceError: isOn && isServiceError,
    loadNext: useStableCallback(loadNext),
    refresh,
    /** Reloads the list in another order, which also holds after a return from a list above. */
    sortBy(choice: CommentSortType) {
      setSortType(choice);
      if (choice !== sortType) void restart();
    },
    restart: useStableCallback(restart),
  };
}
