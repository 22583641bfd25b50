import { deleteLikeComment, likeComment } from '#/api/comments';
import { CountType } from '#/base/lists-and-records';
import { tellFailure } from '#/ui/network-error/check-network';
import { type CommentOperations, useCommentOperations } from '../state/useComment';
import { type ReplyOperations, useCommentRepliesOperations } from '../state/useCommentReplies';
import { findComment } from './find-comment';

type Id = string | number;

interface Press {
  /** What the server last agreed to. */
  isLiked: boolean;
  /** The end of the requests sent so far. */
  sent: Promise<unknown>;
}

const presses = new Map<Id, Press>();

function showLike(comments: CommentOperations, replies: ReplyOperations, commentId: Id, isLiked: boolean) {
  const type = isLiked ? CountType.Increase : CountType.Decrease;
  comments.updateLikeCount(commentId, type);
  if (replies.read().comment?.commentId === commentId) replies.updateCommentLikeCount(type);
}

/** Each press shows at once. Its request waits for those before it; after the last one the server's word holds. */
async function toggleLike(comments: CommentOperations, replies: ReplyOperations, commentId: Id) {
  const comment = findComment(comments, replies, commentId);
  if (!comment) return;
  const { bookId } = comment;
  const wasLiked = Boolean(comment.isLikedComment);
  const press = presses.get(commentId) ?? { isLiked: wasLiked, sent: Promise.resolve() };
  presses.set(commentId, press);
  showLike(comments, replies, commentId, !wasLiked);

  const send = wasLiked ? deleteLikeComment : likeComment;
  const sent = press.sent
    .then(() => send(bookId, commentId))
    .then(
      () => void (press.isLiked = !wasLiked),
      () => {},
    );
  press.sent = sent;
  await sent;
  if (press.sent !== sent) return;
  presses.delete(commentId);
  if (press.isLiked !== wasLiked) return;
  // Unless the comment was loaded again and knows better.
  if (Boolean(findComment(comments, replies, commentId)?.isLikedComment) !== wasLiked) showLike(comments, replies, commentId, wasLiked);
  await tellFailure();
}

/** Likes a comment on screen, or takes the like back. */
export function useClickLike() {
  const comments = useCommentOperations();
  const replies = useCommentRepliesOperations();
  return (commentId: Id) => toggleLike(comments, replies, commentId);
}
