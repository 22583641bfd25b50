import { useCommentOperations } from '../state/useComment';
import { loadCount, loadMyComment, loadMyReports } from './book-data';

export function useGetCommentsCount() {
  const slice = useCommentOperations();
  return () => loadCount(slice);
}

/** For a signed-in user. */
export function useGetMyComment() {
  const slice = useCommentOperations();
  return () => loadMyComment(slice);
}

/** What a signed-in user has reported. */
export function useGetMyReports() {
  const slice = useCommentOperations();
  return () => loadMyReports(slice);
}
