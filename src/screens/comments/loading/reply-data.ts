import { convertCommentItem, convertCommentReplyItem } from '#/api/comment-writers';
import { getComment, getCommentReplies, PAGE_SIZE } from '#/api/comments';
import { repliesVisit } from '../state/replies-slice';
import type { ReplyOperations } from '../state/useCommentReplies';

/** The comment above the replies. Without it the replies can still be written to. */
export async function loadComment(slice: ReplyOperations) {
  const { bookId, commentId } = slice.read();
  if (!bookId || !commentId) return;
  const isWanted = repliesVisit.follow();
  const answer = await getComment(bookId, commentId);
  const found = answer?.serialComment?.comment;
  const [comment] = found ? await convertCommentItem([found], [found.userIdx]) : [];
  if (comment && isWanted()) slice.updateState({ comment });
}

async function addPage(slice: ReplyOperations, offset: number, isWanted: () => boolean) {
  const { bookId, commentId } = slice.read();
  const page = (await getCommentReplies(bookId!, commentId!, offset))?.serialComment;
  // See the pages of comments: a list without pages would wait for ever.
  if (!page) throw new Error('No page of replies');
  const { limit = 0, replies = [] } = page;
  const more = await convertCommentReplyItem(
    replies,
    replies.map(({ userIdx }) => userIdx),
  );
  if (!isWanted()) return;
  slice.updateFlag({ isLast: limit > more.length });
  slice.updateState({ offset: offset + PAGE_SIZE });
  // The reader's new reply stands below those loaded before it, and keeps its place when its page comes.
  const known = new Set(slice.read().replies?.map(({ replyId }) => replyId));
  slice.updateReplies(more.filter(({ replyId }) => !known.has(replyId)));
}

/** What ends after another comment was opened says nothing about that one. A further page fails as one of comments does. */
export async function loadReplies(slice: ReplyOperations, offset: number) {
  const { bookId, commentId } = slice.read();
  if (!bookId || !commentId) return;
  const isWanted = repliesVisit.follow();
  slice.updateFlag({ isError: false, isLoading: true });
  const isError = await addPage(slice, offset, isWanted).then(
    () => false,
    () => true,
  );
  if (!isWanted()) return;
  slice.updateFlag({ isError: isError && offset === 0, isLoading: false });
  if (isError && offset > 0) throw new Error('No further page of replies');
}
