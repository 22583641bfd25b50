import { useMemo } from 'react';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';
import { isShown } from './changes';
import { createCommentOperations } from './comment-slice';

/** To change the open list of comments, or to read it while acting. Its changes don't draw the component again. */
export function useCommentOperations() {
  const slice = useSlice('Comment');
  return useMemo(() => ({ read: slice.read, ...createCommentOperations(slice) }), [slice]);
}

export type CommentOperations = ReturnType<typeof useCommentOperations>;

/** The open list of comments as it is shown, and what changes it. */
export function useComment() {
  const [state] = useQuerySelector('Comment');
  const operations = useCommentOperations();
  const comments = state.comments?.filter(isShown);
  const myComment = state.myComment?.isDeleted ? undefined : state.myComment;
  return { ...state, comments, myComment, ...operations };
}
