import type { CommentItem } from '#/api/comment-records';
import { nameWriters } from '#/api/comment-writers';
import { deleteComment, registerComment, reviseComment } from '#/api/comments';
import { Logger } from '#/base/Logger';
import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { findMyComment } from '../loading/book-data';
import { deletion, isSameId, isShown, noteAccepted, revision } from '../state/changes';
import { bookVisit } from '../state/comment-slice';
import type { CommentOperations } from '../state/useComment';
import { type Lists, tryChange } from './lists';

type Id = string | number;

function showNewComment(comments: CommentOperations, bookId: Id, comment: CommentItem, isSameVisit: boolean) {
  noteAccepted({ count: { bookId, by: 1 } });
  const isListed = comments.read().comments?.some(({ commentId }) => commentId === comment.commentId);
  // A list that was opened since the press may have come with it.
  if (isListed && !isSameVisit) comments.updateState({ myComment: comment });
  else comments.registerCommentItem(comment);
}

export async function addComment({ comments }: Lists, content: string, isSpoiler: boolean): Promise<void> {
  const { bookId } = comments.read();
  if (!bookId) return;
  const [isSameUser, isSameVisit] = [followUser(), bookVisit.follow()];
  const isOpen = () => isSameUser() && isSameId(comments.read().bookId, bookId);
  const written = await registerComment(bookId, { content, isSpoiler }).catch(() => undefined);
  if (written) {
    // It stands on the server by now, with or without its writer's name.
    const [named = written] = await nameWriters([written]).catch(() => []);
    if (isOpen()) showNewComment(comments, bookId, named, isSameVisit());
    return;
  }
  // The store takes one comment: this one may have arrived though its answer was lost, or there is one from another phone.
  const found = isSameUser() ? await findMyComment(bookId).catch(() => undefined) : undefined;
  if (!isSameUser()) return;
  const own = found?.myComment;
  const hasArrived = own && isShown(own) && own.content.trim() === content.trim();
  if (!hasArrived) await tellFailure();
  if (!isOpen()) return;
  if (hasArrived) showNewComment(comments, bookId, own, isSameVisit());
  else if (found) comments.updateState(found);
}

/** Whether the server took the new text. */
export function changeComment(lists: Lists, comment: CommentItem, content: string, isSpoiler: boolean): Promise<boolean> {
  const { bookId, commentId } = comment;
  const text = { content, isSpoiler };
  const send = () =>
    reviseComment(bookId, commentId, text).catch((error: unknown) => {
      Logger.error('Revise comment error', error);
      throw error;
    });
  return tryChange(lists, isRevised => (isRevised ? revision(commentId, text) : revision(commentId, comment, text)), send);
}

export async function removeComment(lists: Lists, commentId: Id): Promise<void> {
  const { bookId } = lists.comments.read();
  if (!bookId) return;
  const changeTo = (isDeleted: boolean) => deletion(bookId, commentId, isDeleted);
  if (await tryChange(lists, changeTo, () => deleteComment(bookId, commentId))) ToastHandler.showToast(ToastType.RemoveComment);
}
