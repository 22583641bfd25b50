import { useEffect } from 'react';
import { getAllCommentsCount, getEpisodeCommentsCount } from '#/api/comments';
import { useQuerySelector } from '#/store/useQuerySelector';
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

/** Loads by itself what the user has reported, for each book that is shown. */
export function useGetMyReports() {
  const slice = useCommentOperations();
  const [bookId] = useQuerySelector('Comment', state => state.bookId);
  useEffect(() => void loadMyReports(slice), [bookId, slice]);
}
