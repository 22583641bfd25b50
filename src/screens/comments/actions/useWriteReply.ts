/*
 * Binds writing and deleting replies to the open lists. New replies are keyed by their text, not
 * by one fixed key as comments are.
 */
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { useLists } from './lists';
import { addReply, removeReply } from './write-reply';

/** Replies to the open comment. */
export function useRegisterReply() {
  const lists = useLists();
  const once = useOnceAtATime();
  return (content: string) => once(content, () => addReply(lists, content));
}

export function useDeleteReply() {
  const lists = useLists();
  return (replyId: string | number) => removeReply(lists, replyId);
}
