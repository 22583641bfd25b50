import { useQueryClient } from '@tanstack/react-query';
import type { CommentItem } from '#/api/comment-records';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { familyOf, QueryKey } from '#/store/QueryKey';
import { tellFailure } from '#/ui/network-error/check-network';
import { useCommentOperations } from '../state/useComment';
import { useCommentRepliesOperations } from '../state/useCommentReplies';
import { addComment, changeComment, removeComment } from './write-comment';

/** Open pages of books tell how many comments there are. */
function useRenewCounts() {
  const client = useQueryClient();
  return () => void client.invalidateQueries({ queryKey: familyOf(QueryKey.CommentCount()) });
}

/** Writes a comment on the open episode. */
export function useRegisterComment() {
  const comments = useCommentOperations();
  const once = useOnceAtATime();
  const renewCounts = useRenewCounts();
  return (content: string, isSpoiler: boolean) =>
    once('register', () => addComment(comments, content, Boolean(isSpoiler)).then(renewCounts, tellFailure));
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
  const renewCounts = useRenewCounts();
  return (commentId: string | number) => removeComment(comments, commentId).then(renewCounts);
}
