/*
 * Binds writing, revising and deleting a comment to the lists open on screen. After writing or
 * deleting, the cached comment counts are invalidated too.
 */
import { useQueryClient } from '@tanstack/react-query';
import type { CommentItem } from '#/api/comment-records';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { familyOf, QueryKey } from '#/store/QueryKey';
import { useLists } from './lists';
import { addComment, changeComment, removeComment } from './write-comment';

/** Refreshes the comment counts on open book pages. */
function useRenewCounts() {
  const client = useQueryClient();
  return () => void client.invalidateQueries({ queryKey: familyOf(QueryKey.CommentCount()) });
}

/** Writes a comment on the open episode. */
export function useRegisterComment() {
  const lists = useLists();
  const once = useOnceAtATime();
  const renewCounts = useRenewCounts();
  // One fixed key for any text, since an episode takes one comment per user.
  return (content: string, isSpoiler: boolean) => once('register', () => addComment(lists, content, Boolean(isSpoiler)).then(renewCounts));
}

export function useReviseComment(comment: CommentItem | undefined) {
  const lists = useLists();
  // Without a comment to revise, this gives `false`, the same as a refusal, and sends nothing.
  return async (content: string, isSpoiler: boolean) => comment !== undefined && changeComment(lists, comment, content, Boolean(isSpoiler));
}

export function useDeleteComment() {
  const lists = useLists();
  const renewCounts = useRenewCounts();
  // Counts are renewed even after a refused deletion, as `removeComment` doesn't report the
  // outcome.
  return (commentId: string | number) => removeComment(lists, commentId).then(renewCounts);
}
