/*
 * Binds the loaders of a comment and of its replies to the operations of the reply slice.
 */
import { isAxiosError } from 'axios';
import { StatusCode } from '#/api/status-code';
import { useCommentRepliesOperations } from '../state/useCommentReplies';
import { loadComment, loadReplies } from './reply-data';

/** Loads the comment above the replies. Returns whether it has been deleted. */
export function useGetComment() {
  const slice = useCommentRepliesOperations();
  // A 404 gives true. Other failures give false, just as success does, so the caller must look for
  // the comment in the slice to tell those two apart.
  return () =>
    loadComment(slice).then(
      () => false,
      (error: unknown) => isAxiosError(error) && error.response?.status === StatusCode.NOT_FOUND,
    );
}

export function useGetCommentReplies() {
  const slice = useCommentRepliesOperations();
  return ({ offset }: { offset: number }) => loadReplies(slice, offset);
}
