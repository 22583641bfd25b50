import type { CommentItem } from '#/api/comment-records';
import type { CommentOperations } from '../state/useComment';
import type { ReplyOperations } from '../state/useCommentReplies';

/** A comment on screen, with the book under which it is liked and reported. One opened by a link is in no list. */
export function findComment(
  comments: CommentOperations,
  replies: ReplyOperations,
  commentId: CommentItem['commentId'],
): CommentItem | undefined {
  const { bookId, comments: listed } = comments.read();
  const comment = listed?.find(item => item.commentId === commentId);
  if (comment && bookId) return { ...comment, bookId };
  const { comment: answered } = replies.read();
  return answered?.commentId === commentId ? answered : undefined;
}
