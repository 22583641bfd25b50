import { nameWriters } from '#/api/comment-writers';
import { getComment, getCommentReplies, PAGE_SIZE } from '#/api/comments';
import { followChanges } from '../state/changes';
import { repliesVisit } from '../state/replies-slice';
import type { ReplyOperations } from '../state/useCommentReplies';

/** The comment above the replies. Without it the replies can still be written to. */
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
  // See the pages of comments: a list without pages would wait for ever.
  if (!page) throw new Error('No page of replies');
  const more = toReplies(await nameWriters(page.items));
  if (!isWanted()) return;
  // The reader's new reply stands below those loaded before it, and keeps its place when its page comes.
  const { replies = [] } = slice.read();
  const known = new Set(replies.map(({ replyId }) => replyId));
  const added = more.filter(({ replyId }) => !known.has(replyId));
  slice.updateState({
    isLast: page.isLast || more.length === 0,
    offset: offset + PAGE_SIZE,
    replies: offset === 0 ? [...added, ...replies] : [...replies, ...added],
  });
}

/** What ends after another comment was opened says nothing about that one. A further page fails as one of comments does. */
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
