/*
 * Turns a press into a like or its removal, judged by the comment's current state in the open
 * lists, and leaves showing, sending and undoing it to `tryChange`.
 */
import { deleteLikeComment, likeComment } from '#/api/comments';
import { like } from '../state/changes';
import { findComment, type Lists, tryChange, useLists } from './lists';

type Id = string | number;

async function toggleLike(lists: Lists, commentId: Id) {
  const comment = findComment(lists, commentId);
  if (!comment) return;
  // Fixed at the press, so a later press can't change which request this one sends.
  const isLiked = !comment.isLikedComment;
  await tryChange(lists, {
    name: `like/${commentId}`,
    before: !isLiked,
    after: isLiked,
    changeTo: value => like(commentId, value),
    send: () => (isLiked ? likeComment : deleteLikeComment)(comment.bookId, commentId),
  });
}

/** Likes a comment on screen, or takes the like back. */
export function useClickLike() {
  const lists = useLists();
  return (commentId: Id) => toggleLike(lists, commentId);
}
