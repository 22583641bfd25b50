import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useCommentOperations } from '../state/useComment';
import { useCommentRepliesOperations } from '../state/useCommentReplies';
import { addReply, removeReply } from './write-reply';

/** Answers the open comment. */
export function useRegisterReply() {
  const comments = useCommentOperations();
  const replies = useCommentRepliesOperations();
  const once = useOnceAtATime();
  return (content: string) => once('register', () => addReply(comments, replies, content));
}

export function useDeleteReply() {
  const comments = useCommentOperations();
  const replies = useCommentRepliesOperations();
  return (replyId: string | number) => removeReply(comments, replies, replyId);
}
