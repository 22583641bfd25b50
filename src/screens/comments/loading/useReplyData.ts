import { useCommentRepliesOperations } from '../state/useCommentReplies';
import { loadComment, loadReplies } from './reply-data';

/** Loads the comment whose replies are shown. */
export function useGetComment() {
  const slice = useCommentRepliesOperations();
  return () => loadComment(slice).catch(() => {});
}

/** Loads one page of replies. */
export function useGetCommentReplies() {
  const slice = useCommentRepliesOperations();
  return ({ offset }: { offset: number }) => loadReplies(slice, offset);
}
