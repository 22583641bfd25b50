import { getAllCommentsCount, getEpisodeCommentsCount } from '#/api/comments';
import { useCommentOperations } from '../state/useComment';
import { loadCount, loadMyComment, loadMyReports } from './book-data';

export function useGetAllCommentsCount() {
  const slice = useCommentOperations();
  return () => loadCount(slice, getAllCommentsCount);
}

export function useGetEpisodeCommentsCount() {
  const slice = useCommentOperations();
  return () => loadCount(slice, getEpisodeCommentsCount);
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
