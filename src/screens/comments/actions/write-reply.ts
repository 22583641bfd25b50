import type { CommentReplyItem } from '#/api/comment-records';
import { nameWriters } from '#/api/comment-writers';
import { deleteReply, getComment, getCommentReplies, PAGE_SIZE, registerReply } from '#/api/comments';
import { AccountBridge } from '#/bridges/AccountBridge';
import { followUser, isSignedInAs } from '#/store/late-answers';
import type { CommentRepliesState } from '#/store/slices';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { isSameId, replyCount, replyDeletion } from '../state/changes';
import { followSentText } from '../state/refused-texts';
import { type Lists, showChange, tryChange } from './lists';

type Id = string | number;

/** Reloads the reply count, since replies opened after the press may or may not include the change. */
async function countAnew(lists: Lists, bookId: Id, commentId: Id): Promise<void> {
  const comment = await getComment(bookId, commentId).catch(() => undefined);
  if (comment)
    showChange(
      lists,
      replyCount(commentId, () => comment.replyCount),
    );
}

/** Requests the last page of replies, which may not be on screen yet. */
async function getLastReplies(bookId: Id, commentId: Id): Promise<readonly CommentReplyItem[]> {
  const comment = await getComment(bookId, commentId);
  const page = await getCommentReplies(bookId, commentId, Math.max(0, (comment?.replyCount ?? 0) - PAGE_SIZE));
  return page?.items ?? [];
}

/** Replies that the store may have saved although the response was lost, each with the ids of the replies before it. */
const uncertain = new Map<string, ReadonlySet<Id>>();

/** Sends a reply, unless an earlier try saved it and lost the response. Returns `null` on failure. */
async function sendReply(bookId: Id, commentId: Id, content: string, { isLast, replies = [] }: CommentRepliesState) {
  const key = JSON.stringify([AccountBridge.userIdx, String(commentId), content.trim()]);
  const isSameUser = followUser();
  try {
    const known = uncertain.get(key) ?? new Set((isLast ? replies : await getLastReplies(bookId, commentId)).map(({ replyId }) => replyId));
    const find = async () => {
      const isSent = (reply: CommentReplyItem) =>
        isSignedInAs(reply.userIdx) && !known.has(reply.replyId) && reply.content.trim() === content.trim();
      const reply = (await getLastReplies(bookId, commentId)).findLast(isSent);
      return reply ? { reply } : null;
    };
    const found = uncertain.has(key) ? await find() : null;
    if (!isSameUser()) return null;
    uncertain.set(key, known);
    const answer = found ?? (await registerReply(bookId, commentId, content).catch(() => null)) ?? (await find());
    if (answer) uncertain.delete(key);
    return answer;
  } catch {
    return null;
  }
}

/** Returns the comment's id if the reply was saved. */
export async function addReply(lists: Lists, content: string): Promise<Id | undefined> {
  const { replies } = lists;
  const open = replies.read();
  const { bookId, commentId } = open;
  if (!bookId || !commentId) return undefined;
  const isSameUser = followUser();
  const keepText = followSentText({ bookId, commentId }, content);
  const answer = await sendReply(bookId, commentId, content, open);
  if (!answer) keepText();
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
  const now = replies.read();
  const isMissing = isSameId(now.commentId, commentId) && !now.replies?.some(({ replyId }) => replyId === named?.replyId);
  if (named && isMissing && isSameUser()) replies.updateReplies([named]);
  return commentId;
}

/** Returns the comment's id if the reply was deleted. */
export async function removeReply(lists: Lists, replyId: Id): Promise<Id | undefined> {
  const { bookId, commentId } = lists.replies.read();
  if (!bookId || !commentId) return undefined;
  showChange(
    lists,
    replyCount(commentId, count => count - 1),
  );
  const isDeleted = await tryChange(lists, {
    name: `reply/${replyId}`,
    before: false,
    after: true,
    changeTo: isDone => replyDeletion(replyId, isDone),
    send: () => deleteReply(bookId, commentId, replyId),
  });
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
