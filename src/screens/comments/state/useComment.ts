import { useMemo } from 'react';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { isShown } from './changes';
import { createCommentOperations } from './comment-slice';

/** Reads and changes the open comment list without rendering the component again. */
export function useCommentOperations() {
  const slice = useSlice('Comment');
  return useMemo(() => ({ read: slice.read, ...createCommentOperations(slice) }), [slice]);
}

export type CommentOperations = ReturnType<typeof useCommentOperations>;

/** The open comment list without deleted comments, and its operations. */
export function useComment() {
  const [state] = useQuerySelector('Comment');
  const operations = useCommentOperations();
  const comments = state.comments?.filter(isShown);
  const myComment = state.myComment?.isDeleted ? undefined : state.myComment;
  return { ...state, comments, myComment, ...operations };
}
