import { nameWriters } from '#/api/comment-writers';
import { deleteReply, getComment, registerReply } from '#/api/comments';
import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { isSameId, replyCount, replyDeletion } from '../state/changes';
import { type Lists, showChange, tryChange } from './lists';

type Id = string | number;

/** The replies may have been counted with or without the change, if they were opened after the press. */
async function countAnew(lists: Lists, bookId: Id, commentId: Id): Promise<void> {
  const comment = await getComment(bookId, commentId).catch(() => undefined);
  if (comment)
    showChange(
      lists,
      replyCount(commentId, () => comment.replyCount),
    );
}

/** Gives the comment's id once the reply stands. */
export async function addReply(lists: Lists, content: string): Promise<Id | undefined> {
  const { replies } = lists;
  const { bookId, commentId } = replies.read();
  if (!bookId || !commentId) return undefined;
  const isSameUser = followUser();
  const answer = await registerReply(bookId, commentId, content).catch(() => null);
  if (!isSameUser()) return undefined;
  if (!answer) {
    await tellFailure();
    return undefined;
  }
  showChange(
    lists,
    replyCount(commentId, count => count + 1),
  );
  void countAnew(lists, bookId, commentId);
  ToastHandler.showToast(ToastType.AddReply);

  const { reply } = answer;
  const [named = reply] = reply ? await nameWriters([reply]).catch(() => []) : [];
  const open = replies.read();
  const isMissing = isSameId(open.commentId, commentId) && !open.replies?.some(({ replyId }) => replyId === named?.replyId);
  if (named && isMissing && isSameUser()) replies.updateReplies([named]);
  return commentId;
}

/** Gives the comment's id once the reply is gone. */
export async function removeReply(lists: Lists, replyId: Id): Promise<Id | undefined> {
  const { bookId, commentId } = lists.replies.read();
  if (!bookId || !commentId) return undefined;
  showChange(
    lists,
    replyCount(commentId, count => count - 1),
  );
  const isDeleted = await tryChange(
    lists,
    isDone => replyDeletion(replyId, isDone),
    () => deleteReply(bookId, commentId, replyId),
  );
  if (!isDeleted)
    showChange(
      lists,
      replyCount(commentId, count => count + 1),
    );
  void countAnew(lists, bookId, commentId);
  if (!isDeleted) return undefined;
  ToastHandler.showToast(ToastType.RemoveReply);
  return commentId;
}
