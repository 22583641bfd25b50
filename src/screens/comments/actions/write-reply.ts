import { nameWriters } from '#/api/comment-writers';
import { deleteReply, registerReply } from '#/api/comments';
import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { isSameId, moreReplies, noteAccepted, replyDeletion } from '../state/changes';
import { type Lists, tryChange } from './lists';

type Id = string | number;

/** Gives the comment's id once the reply stands. */
export async function addReply(lists: Lists, content: string): Promise<Id | undefined> {
  const { comments, replies } = lists;
  const { bookId, commentId } = replies.read();
  if (!bookId || !commentId) return undefined;
  const isSameUser = followUser();
  const answer = await registerReply(bookId, commentId, content).catch(() => null);
  if (!isSameUser()) return undefined;
  if (!answer) {
    await tellFailure();
    return undefined;
  }
  ToastHandler.showToast(ToastType.AddReply);
  const { reply } = answer;
  const isOpen = () => isSameId(replies.read().commentId, commentId);
  const isListed = () => replies.read().replies?.some(({ replyId }) => replyId === reply?.replyId);
  const counted = moreReplies(commentId, 1);
  noteAccepted(counted);
  comments.changeComments(counted);
  // Replies that were opened since the press may have come with it.
  if (!isListed()) replies.changeReplies(counted);

  const [named = reply] = reply ? await nameWriters([reply]).catch(() => []) : [];
  if (named && isOpen() && !isListed() && isSameUser()) replies.updateReplies([named]);
  return commentId;
}

/** Gives the comment's id once the reply is gone. */
export async function removeReply(lists: Lists, replyId: Id): Promise<Id | undefined> {
  const { bookId, commentId } = lists.replies.read();
  if (!bookId || !commentId) return undefined;
  const changeTo = (isDeleted: boolean) => replyDeletion(commentId, replyId, isDeleted);
  if (!(await tryChange(lists, changeTo, () => deleteReply(bookId, commentId, replyId)))) return undefined;
  ToastHandler.showToast(ToastType.RemoveReply);
  return commentId;
}
