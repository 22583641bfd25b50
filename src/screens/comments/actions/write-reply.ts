import { convertCommentReplyItem } from '#/api/comment-writers';
import { deleteReply, registerReply } from '#/api/comments';
import { CountType } from '#/base/lists-and-records';
import type { CommentRepliesState } from '#/store/slices';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { repliesVisit } from '../state/replies-slice';
import type { CommentOperations } from '../state/useComment';
import type { ReplyOperations } from '../state/useCommentReplies';

type Id = string | number;

/** The list of comments knows them by the ids in their records; one out of a link is a text. */
function countReply(comments: CommentOperations, { comment, commentId }: CommentRepliesState, type: CountType) {
  const id = comment?.commentId ?? commentId;
  if (id) comments.updateRepliesCount(id, type);
}

/** Gives the comment's id once the reply stands. */
export async function addReply(comments: CommentOperations, replies: ReplyOperations, content: string): Promise<Id | undefined> {
  const before = replies.read();
  const { bookId, commentId } = before;
  if (!bookId || !commentId) return undefined;
  const isWanted = repliesVisit.follow();
  const answer = await registerReply(bookId, commentId, content).catch(() => null);
  if (!answer) {
    await tellFailure();
    return undefined;
  }
  countReply(comments, before, CountType.Increase);
  ToastHandler.showToast(ToastType.AddReply);

  const reply = answer.serialComment?.reply;
  const [named = reply] = reply ? await convertCommentReplyItem([reply], [reply.userIdx]).catch(() => []) : [];
  const { comment } = replies.read();
  if (!isWanted() || !comment) return commentId;
  if (named) replies.registerReplyItem(named);
  else replies.updateState({ comment: { ...comment, replyCount: comment.replyCount + 1 } });
  return commentId;
}

/** Gives the comment's id once the reply is gone. */
export async function removeReply(comments: CommentOperations, replies: ReplyOperations, replyId: Id): Promise<Id | undefined> {
  const before = replies.read();
  const { bookId, commentId } = before;
  if (!bookId || !commentId) return undefined;
  const isWanted = repliesVisit.follow();
  replies.deleteReplyItem(replyId);
  countReply(comments, before, CountType.Decrease);
  return deleteReply(bookId, commentId, replyId).then(
    () => {
      ToastHandler.showToast(ToastType.RemoveReply);
      return commentId;
    },
    async () => {
      countReply(comments, before, CountType.Increase);
      if (isWanted()) replies.restoreReplyItem(replyId, before);
      await tellFailure();
      return undefined;
    },
  );
}
