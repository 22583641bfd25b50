import { useMemo } from 'react';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { isShown } from './changes';
import { createReplyOperations } from './replies-slice';

/** Reads and changes the open replies without rendering the component again. */
export function useCommentRepliesOperations() {
  const slice = useSlice('CommentReplies');
  return useMemo(() => ({ read: slice.read, ...createReplyOperations(slice) }), [slice]);
}

export type ReplyOperations = ReturnType<typeof useCommentRepliesOperations>;

/** The open comment with its replies, without deleted ones, and their operations. */
export function useCommentReplies() {
  const [state] = useQuerySelector('CommentReplies');
  const operations = useCommentRepliesOperations();
  const replies = state.replies?.filter(isShown);
  return { ...state, replies, ...operations };
}
