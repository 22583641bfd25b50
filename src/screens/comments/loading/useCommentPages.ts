/*
 * Binds the loaders of a serial's and an episode's comment pages to the operations of the comment
 * slice. Callers supply the offset, and only the serial's list takes a sort type.
 */
import type { CommentSortType } from '#/api/comment-records';
import { useCommentOperations } from '../state/useComment';
import { loadAllComments, loadEpisodeComments } from './comment-pages';

/** Loads one page of the comments of a serial. */
export function useGetAllComments() {
  const slice = useCommentOperations();
  return ({ offset, sortType }: { offset: number; sortType: CommentSortType }) => loadAllComments(slice, offset, sortType);
}

export function useGetEpisodeComments() {
  const slice = useCommentOperations();
  return ({ offset }: { offset: number }) => loadEpisodeComments(slice, offset);
}
