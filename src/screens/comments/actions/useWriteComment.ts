import type { CommentItem } from '#/api/comment-records';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { tellFailure } from '#/ui/network-error/check-network';
import { useCommentOperations } from '../state/useComment';
import { useCommentRepliesOperations } from '../state/useCommentReplies';
import { addComment, changeComment, removeComment } from './write-comment';

/** Writes a comment on the open episode. */
export function useRegisterComment() {
  const comments = useCommentOperations();
  const once = useOnceAtATime();
  return (content: string, isSpoiler: boolean) =>
    once('register', () => addComment(comments, content, Boolean(isSpoiler)).catch(tellFailure));
}

/** Gives one of the user's own comments another text. */
export function useReviseComment(comment: CommentItem | undefined) {
  const comments = useCommentOperations();
  const replies = useCommentRepliesOperations();
  return async (content: string, isSpoiler: boolean) =>
    comment !== undefined && changeComment(comments, replies, comment, content, Boolean(isSpoiler));
}

export function useDeleteComment() {
  const comments = useCommentOperations();
  return (commentId: string | number) => removeComment(comments, commentId);
}
