/*
 * Carries out writing, revising and deleting a comment. A new comment is listed once the server's
 * answer is known, while revisions and deletions go through `tryChange`, which shows them at once
 * and undoes them if refused. The user or the open list may change during a request, so both are
 * checked again before anything is shown.
 */
import type { CommentItem } from '#/api/comment-records';
import { nameWriters } from '#/api/comment-writers';
import { deleteComment, registerComment, reviseComment } from '#/api/comments';
import { Logger } from '#/base/Logger';
import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { findMyComment, loadCount, type MyComment } from '../loading/book-data';
import { deletion, isSameId, isShown, revision, type Text } from '../state/changes';
import { bookVisit } from '../state/comment-slice';
import { followSentText } from '../state/refused-texts';
import type { CommentOperations } from '../state/useComment';
import { type Lists, tryChange } from './lists';

type Id = string | number;

/** Reloads the comment count, since a list opened after the press may or may not include the change. */
const countAnew = (comments: CommentOperations) => void loadCount(comments, () => {});

export async function addComment({ comments }: Lists, content: string, isSpoiler: boolean): Promise<void> {
  const { bookId } = comments.read();
  if (!bookId) return;
  const isSameUser = followUser();
  const keepText = followSentText({ bookId }, content);
  // A failure becomes `undefined` instead of an exception, so the lookup below can still find the
  // comment saved.
  const written = await registerComment(bookId, { content, isSpoiler }).catch(() => undefined);
  // The server has saved the comment, even if its writer's name can't be loaded.
  let [own = written] = written ? await nameWriters([written]).catch(() => []) : [];
  let found: MyComment = {};
  if (!written && isSameUser()) {
    // The store accepts one comment per episode: it may have saved this one although the response was lost, or have one
    // from another phone.
    found = await findMyComment(bookId).catch(() => found);
    // Texts are compared trimmed: "hi " as sent matches "hi" as stored. A comment with another
    // text is an older one, so the writing counts as failed.
    const { myComment } = found;
    if (myComment && isShown(myComment) && myComment.content.trim() === content.trim()) own = myComment;
  }
  // Comes before the user check, so the text is kept even if its writer has signed out meanwhile.
  if (!own) keepText();
  if (!isSameUser()) return;
  // Read again, as the list may have been closed, or opened for another episode, during the
  // request.
  const open = comments.read();
  const isOpen = isSameId(open.bookId, bookId) && !open.isSerial;
  if (isOpen && own) {
    comments.registerCommentItem(own);
    comments.changeCount(1);
  } else if (isOpen) comments.updateState(found);
  countAnew(comments);
  if (!own) await tellFailure();
}

/** Returns whether the server accepted the new text. */
export function changeComment(lists: Lists, comment: CommentItem, content: string, isSpoiler: boolean): Promise<boolean> {
  const { bookId, commentId } = comment;
  const text = { content, isSpoiler };
  const send = () =>
    reviseComment(bookId, commentId, text).catch((error: unknown) => {
      // Logged here and thrown on, because `tryChange` learns of the refusal from the rejection.
      Logger.error('Revise comment error', error);
      throw error;
    });
  return tryChange(lists, {
    name: `text/${commentId}`,
    before: comment as Text,
    after: text,
    changeTo: value => revision(commentId, value),
    send,
  });
}

export async function removeComment(lists: Lists, commentId: Id): Promise<void> {
  const { comments } = lists;
  const { bookId } = comments.read();
  if (!bookId) return;
  const isSameVisit = bookVisit.follow();
  // The count drops with the comment, before the answer: 60 becomes 59, and 60 again if refused.
  // After a new visit the old correction would falsify a freshly loaded count, so it is skipped.
  comments.changeCount(-1);
  const isDeleted = await tryChange(lists, {
    name: `comment/${commentId}`,
    before: false,
    after: true,
    changeTo: isDone => deletion(commentId, isDone),
    send: () => deleteComment(bookId, commentId),
  });
  if (!isDeleted && isSameVisit()) comments.changeCount(1);
  countAnew(comments);
  if (isDeleted) ToastHandler.showToast(ToastType.RemoveComment);
}
