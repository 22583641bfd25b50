import type { CommentSortType } from '#/api/comment-records';
import { convertCommentItem } from '#/api/comment-writers';
import { type CommentsAnswer, getAllComments, getBestComments, getEpisodeComments, PAGE_SIZE } from '#/api/comments';
import { listVisit } from '../state/comment-slice';
import type { CommentOperations } from '../state/useComment';

type Id = string | number;

const toComments = ({ comments = [] }: NonNullable<CommentsAnswer['serialComment']>) =>
  convertCommentItem(
    comments,
    comments.map(({ userIdx }) => userIdx),
  );

async function addBestComments(slice: CommentOperations, bookId: Id, isWanted: () => boolean) {
  const answer = await getBestComments(bookId);
  const best = answer?.serialComment && (await toComments(answer.serialComment));
  if (best && isWanted()) slice.updateComments(best);
}

async function addPage(slice: CommentOperations, offset: number, answer: CommentsAnswer | null, isWanted: () => boolean) {
  // Nothing is what a login that has ended leaves. The error page offers to try again; a list without pages would wait for ever.
  if (!answer?.serialComment) throw new Error('No page of comments');
  const comments = await toComments(answer.serialComment);
  if (!isWanted()) return;
  slice.updateFlag({ isLast: (answer.serialComment.limit ?? 0) > comments.length });
  slice.updateState({ offset: offset + PAGE_SIZE });
  // A comment written since has moved the others on: the last of the page before comes again.
  const known = new Set(slice.read().comments?.flatMap(({ commentId, isBest }) => (isBest ? [] : [commentId])));
  slice.updateComments(comments.filter(({ commentId }) => !known.has(commentId)));
}

/**
 * Marks the list as loading, and as failed; a further page that fails leaves the list as it is and rejects, for the list to
 * ask again. What ends after the list has begun anew says nothing about the new one. */
async function whileLoading(slice: CommentOperations, offset: number, load: (bookId: Id, isWanted: () => boolean) => Promise<void>) {
  const { bookId } = slice.read();
  if (!bookId) return;
  // Best comments whose page failed, and a comment written before the first page, come again with it.
  if (offset === 0 && slice.read().comments) slice.resetComments();
  const isWanted = listVisit.follow();
  slice.updateFlag({ isLoading: true });
  const hasFailed = await load(bookId, isWanted).then(
    () => false,
    () => true,
  );
  if (!isWanted()) return;
  slice.updateFlag(hasFailed && offset === 0 ? { isLoading: false, isServiceError: true } : { isLoading: false });
  if (hasFailed && offset > 0) throw new Error('No further page of comments');
}

export const loadAllComments = (slice: CommentOperations, offset: number, sortType: CommentSortType) =>
  whileLoading(slice, offset, async (bookId, isWanted) => addPage(slice, offset, await getAllComments(bookId, offset, sortType), isWanted));

/** The best comments lead the first page. */
export const loadEpisodeComments = (slice: CommentOperations, offset: number) =>
  whileLoading(slice, offset, async (bookId, isWanted) => {
    if (offset === 0) await addBestComments(slice, bookId, isWanted);
    if (isWanted()) await addPage(slice, offset, await getEpisodeComments(bookId, offset), isWanted);
  });
