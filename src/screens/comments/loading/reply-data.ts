import { nameWriters } from '#/api/comment-writers';
import { getComment, getCommentReplies, PAGE_SIZE } from '#/api/comments';
import { followChanges } from '../state/changes';
import { repliesVisit } from '../state/replies-slice';
import type { ReplyOperations } from '../state/useCommentReplies';

export async function loadComment(slice: ReplyOperations) {
  const { bookId, commentId } = slice.read();
  if (!bookId || !commentId) return;
  const [isWanted, { toComments }] = [repliesVisit.follow(), followChanges()];
  const found = await getComment(bookId, commentId);
  const [comment] = found ? toComments(await nameWriters([found])) : [];
  if (comment && isWanted()) slice.updateState({ comment });
}

async function addPage(slice: ReplyOperations, offset: number, isWanted: () => boolean) {
  const { bookId, commentId } = slice.read();
  const { toReplies } = followChanges();
  const page = await getCommentReplies(bookId!, commentId!, offset);
  // A list without pages would load for ever.
  if (!page) throw new Error('No page of replies');
  const more = toReplies(await nameWriters(page.items));
  if (!isWanted()) return;
  // The user's new reply stays below the first page, and keeps its place when its own page loads.
  const { replies = [] } = slice.read();
  const known = new Set(replies.map(({ replyId }) => replyId));
  const added = more.filter(({ replyId }) => !known.has(replyId));
  slice.updateState({
    isLast: page.isLast || more.length === 0,
    offset: offset + PAGE_SIZE,
    replies: offset === 0 ? [...added, ...replies] : [...replies, ...added],
  });
}

/**
 * Responses for a comment that is no longer open are ignored. A later page that fails rejects the promise, so that the
 * list retries.
 */
export async function loadReplies(slice: ReplyOperations, offset: number) {
  const { bookId, commentId } = slice.read();
  if (!bookId || !commentId) return;
  const isWanted = repliesVisit.follow();
  slice.updateState({ isError: false, isLoading: true });
  const isError = await addPage(slice, offset, isWanted).then(
    () => false,
    () => true,
  );
  if (!isWanted()) return;
  slice.updateState({ isError: isError && offset === 0, isLoading: false });
  if (isError && offset > 0) throw new Error('No further page of replies');
}
