/*
 * Ties the loaders in book-data to the shared comment state: each hook returns a function that
 * asks about whichever book the state holds when it is called.
 */
import { useCommentOperations } from '../state/useComment';
import { loadCount, loadMyComment, loadMyReports } from './book-data';

export function useGetCommentsCount() {
  const slice = useCommentOperations();
  return () => loadCount(slice);
}

/** Requires a signed-in user. */
export function useGetMyComment() {
  const slice = useCommentOperations();
  return () => loadMyComment(slice);
}

/** Requires a signed-in user. */
export function useGetMyReports() {
  const slice = useCommentOperations();
  return () => loadMyReports(slice);
}
