import { useMemo } from 'react';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { isShown } from './changes';
import { createReplyOperations } from './replies-slice';

/** To change the open replies, or to read them while acting. Their changes don't draw the component again. */
export function useCommentRepliesOperations() {
  const slice = useSlice('CommentReplies');
  return useMemo(() => ({ read: slice.read, ...createReplyOperations(slice) }), [slice]);
}

export type ReplyOperations = ReturnType<typeof useCommentRepliesOperations>;

/** The comment whose replies are shown, with them and what changes them. */
export function useCommentReplies() {
  const [state] = useQuerySelector('CommentReplies');
  const operations = useCommentRepliesOperations();
  const replies = state.replies?.filter(isShown);
  return { ...state, replies, ...operations };
}
