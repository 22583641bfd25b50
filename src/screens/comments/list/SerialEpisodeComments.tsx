/*
 * Connects the loaders for one episode to the common list and body, with an input for new comments
 * and no choice of order.
 */
import { useRouteParams } from '#/context/route';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { useGetCommentsCount, useGetMyComment } from '../loading/useBookData';
import { useGetEpisodeComments } from '../loading/useCommentPages';
import { CommentsBody } from './CommentsBody';
import { useCommentList } from './useCommentList';

/** The comments on one episode, its best ones first. */
export function SerialEpisodeComments() {
  const { bookId } = useRouteParams('SerialEpisodeComments');
  const isLoggedIn = useIsLoggedIn();
  const loadPage = useGetEpisodeComments();
  const loadCount = useGetCommentsCount();
  const loadMyComment = useGetMyComment();
  const list = useCommentList({
    bookId,
    loadPage: offset => loadPage({ offset }),
    // useCommentList runs this again when the user id changes or an error clears. The user's own
    // comment is requested only after login, as its loader requires.
    loadDetails: () => {
      void loadCount();
      if (isLoggedIn) void loadMyComment();
    },
  });
  return <CommentsBody title="댓글" isShowInput list={list} />;
}
