/*
 * Connects the shared reply slice to the comment that the route names. When this screen's turn
 * begins, the ids are stored, and the comment and first replies are requested together. Scrolling
 * then asks for further pages, and a refresh repeats what is missing after a network check.
 * Because the slice is shared, slow answers are checked against the current visit before they lead
 * to an error page or navigation.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { RouteName } from '#/base/route-names';
import { sleep } from '#/base/timing';
import { useStableCallback } from '#/hooks/useStableCallback';
import { REFRESHING_TIME_MS } from '#/store/QueryKey';
import { useNetworkConnected } from '#/ui/network-error/useNetworkConnected';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { useGetComment, useGetCommentReplies } from '../loading/useReplyData';
import { repliesVisit } from '../state/replies-slice';
import { useCommentReplies } from '../state/useCommentReplies';
import { useTurn } from '../state/useTurn';

/** A toast would disappear with the closing screen. */
const TOAST_DELAY_MS = 500;

type Id = string | number | undefined;

export function useReplies(bookId: Id, commentId: Id) {
  const { isError = false, read, resetState, updateState } = useCommentReplies();
  const navigation = useNavigation();
  const { retryNetworkCheck } = useNetworkConnected();
  const [isOffline, setIsOffline] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const loadComment = useGetComment();
  const loadReplies = useGetCommentReplies();

  // Reads the slice at call time, so calls made during a load or after the last page do nothing,
  // however often the list reaches its end.
  const loadNext = async () => {
    const { isLast, isLoading, offset } = read();
    if (!isLast && !isLoading) await loadReplies({ offset });
  };
  // Requests only what is lacking: with the comment present and an offset of 0, only replies are
  // loaded. The visit must be followed before the requests start, or a change of comment during
  // them would go unnoticed.
  const loadMissing = async () => {
    const isWanted = repliesVisit.follow();
    const { comment, offset } = read();
    const [isDeleted] = await Promise.all([!comment && loadComment(), !offset && loadNext()]);
    // The slice shows whether the comment arrived, as a `false` from the loader may also mean a
    // failure.
    if (!isWanted() || read().comment) return;
    // Replies mean little without their comment, so the error page offers a retry.
    if (!isDeleted || !bookId) return updateState({ isError: true });
    // A retry can't bring back a deleted comment, so the episode's other comments open.
    navigation.dispatch(StackActions.popTo(RouteName.SerialEpisodeComments, { bookId }));
    setTimeout(() => ToastHandler.showToast(ToastType.RemoveComment), TOAST_DELAY_MS);
  };
  // The subject joins both ids: book 12 and comment 34 give `12/34`.
  const isOn = useTurn({
    slice: 'CommentReplies',
    visit: repliesVisit,
    subject: bookId && commentId ? `${bookId}/${commentId}` : '',
    reset: resetState,
    // The order matters. Storing different ids ends the visit, so `loadMissing` has to start
    // afterwards. Otherwise it would follow the old visit and ignore its own outcome.
    begin: () => {
      updateState({ bookId, commentId });
      void loadMissing();
    },
  });

  // Follows the visit before the waits, so a switch to another comment meanwhile stops the reload.
  // The refreshing and offline flags belong to this screen and are updated in either case.
  const refresh = async () => {
    const isWanted = repliesVisit.follow();
    setIsRefreshing(true);
    const isConnected = await retryNetworkCheck();
    await sleep(REFRESHING_TIME_MS);
    setIsRefreshing(false);
    setIsOffline(!isConnected);
    if (!isConnected || !isWanted()) return;
    // Clears the error before the new attempt; `loadMissing` sets it again if the comment still
    // can't be loaded.
    updateState({ isError: false });
    await loadMissing();
  };

  // `isError` comes from the shared slice and counts only while that slice is this screen's.
  // `isOffline` is local, so it counts regardless.
  return { isOn, isRefreshing, hasFailed: isOffline || (isOn && isError), loadNext: useStableCallback(loadNext), refresh };
}
