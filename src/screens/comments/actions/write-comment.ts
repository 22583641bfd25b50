import type { CommentItem } from '#/api/comment-records';
import { convertCommentItem } from '#/api/comment-writers';
import { deleteComment, registerComment, reviseComment } from '#/api/comments';
import { Logger } from '#/base/Logger';
import { isSignedInAs } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { bookVisit, listVisit } from '../state/comment-slice';
import type { CommentOperations } from '../state/useComment';
import type { ReplyOperations } from '../state/useCommentReplies';

type Id = string | number;

/** Whether the user has come back to the comments on the episode while this one was on its way, and they came without it. */
function isMissing(comments: CommentOperations, bookId: Id, { commentId, userIdx }: CommentItem): boolean {
  if (!isSignedInAs(userIdx)) return false;
  const now = comments.read();
  return now.bookId === bookId && !now.comments?.some(comment => comment.commentId === commentId);
}

export async function addComment(comments: CommentOperations, content: string, isSpoiler: boolean) {
  const { bookId } = comments.read();
  if (!bookId) return;
  const isWanted = bookVisit.follow();
  const answer = await registerComment(bookId, { content, isSpoiler });
  const comment = answer?.serialComment?.comment;
  if (!comment) return;
  // It stands on the server by now, with or without its writer's name.
  const [named = comment] = await convertCommentItem([comment], [comment.userIdx]).catch(() => []);
  if (isWanted() || isMissing(comments, bookId, named)) comments.registerCommentItem(named);
}

function showText(comments: CommentOperations, replies: ReplyOperations, commentId: Id, text: Pick<CommentItem, 'content' | 'isSpoiler'>) {
  comments.updateCommentItem({ commentId, ...text });
  const { comment } = replies.read();
  if (comment?.commentId === commentId) replies.updateState({ comment: { ...comment, ...text } });
}

/** Whether the server took the new text. */
export async function changeComment(
  comments: CommentOperations,
  replies: ReplyOperations,
  { bookId, commentId, content: oldContent, isSpoiler: wasSpoiler }: CommentItem,
  content: string,
  isSpoiler: boolean,
): Promise<boolean> {
  showText(comments, replies, commentId, { content, isSpoiler });
  return reviseComment(bookId, commentId, { content, isSpoiler }).then(
    () => true,
    async (error: unknown) => {
      Logger.error('Revise comment error', error);
      showText(comments, replies, commentId, { content: oldContent, isSpoiler: wasSpoiler });
      await tellFailure();
      return false;
    },
  );
}

export async function removeComment(comments: CommentOperations, commentId: Id) {
  const before = comments.read();
  if (!before.bookId) return;
  const [isSameBook, isSameList] = [bookVisit.follow(), listVisit.follow()];
  comments.deleteCommentItem(commentId);
  await deleteComment(before.bookId, commentId).then(
    () => ToastHandler.showToast(ToastType.RemoveComment),
    () => {
      if (isSameBook()) comments.restoreCommentItem(commentId, before, isSameList());
      return tellFailure();
    },
  );
}
