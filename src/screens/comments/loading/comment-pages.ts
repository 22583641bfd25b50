import type { CommentPage } from '#/api/comment-answers';
import type { CommentItem, CommentSortType } from '#/api/comment-records';
import { nameWriters } from '#/api/comment-writers';
import { getAllComments, getBestComments, getEpisodeComments, PAGE_SIZE } from '#/api/comments';
import { followChanges } from '../state/changes';
import { listVisit } from '../state/comment-slice';
import type { CommentOperations } from '../state/useComment';

type Id = string | number;

async function addBestComments(slice: CommentOperations, bookId: Id, isWanted: () => boolean) {
  const { toComments } = followChanges();
  const best = toComments(await nameWriters((await getBestComments(bookId))?.items ?? []));
  // A comment that the user wrote meanwhile stands below the best ones.
  if (best.length && isWanted()) slice.updateState({ comments: [...best, ...(slice.read().comments ?? [])] });
}

async function addPage(
  slice: CommentOperations,
  offset: number,
  ask: () => Promise<CommentPage<CommentItem> | null>,
  isWanted: () => boolean,
) {
  const { toComments } = followChanges();
  const page = await ask();
  // An expired login gives an empty response. The error page offers a retry; a list without pages would load for ever.
  if (!page) throw new Error('No page of comments');
  const more = toComments(await nameWriters(page.items));
  if (!isWanted()) return;
  slice.updateState({ isLast: page.isLast || more.length === 0, offset: offset + PAGE_SIZE });
  // A comment written since shifts the others, so that this page repeats the last one of the page before.
  const known = new Set(slice.read().comments?.flatMap(({ commentId, isBest }) => (isBest ? [] : [commentId])));
  slice.updateComments(more.filter(({ commentId }) => !known.has(commentId)));
}

/**
 * Marks the list as loading, and as failed if its first page fails. A later page that fails rejects the promise, so
 * that the list retries. Responses from before a restart of the list are ignored.
 */
async function whileLoading(slice: CommentOperations, offset: number, load: (bookId: Id, isWanted: () => boolean) => Promise<void>) {
  const { bookId } = slice.read();
  if (!bookId) return;
  // The first page would repeat the best comments of a failed try, or a comment written before it.
  if (offset === 0 && slice.read().comments) slice.resetComments();
  const isWanted = listVisit.follow();
  slice.updateState({ isLoading: true });
  const hasFailed = await load(bookId, isWanted).then(
    () => false,
    () => true,
  );
  if (!isWanted()) return;
  slice.updateState(hasFailed && offset === 0 ? { isLoading: false, isServiceError: true } : { isLoading: false });
  if (hasFailed && offset > 0) throw new Error('No further page of comments');
}

export const loadAllComments = (slice: CommentOperations, offset: number, sortType: CommentSortType) =>
  whileLoading(slice, offset, async (bookId, isWanted) => addPage(slice, offset, () => getAllComments(bookId, offset, sortType), isWanted));

/** The best comments come before the first page. */
export const loadEpisodeComments = (slice: CommentOperations, offset: number) =>
  whileLoading(slice, offset, async (bookId, isWanted) => {
    if (offset === 0) await addBestComments(slice, bookId, isWanted);
    if (isWanted()) await addPage(slice, offset, () => getEpisodeComments(bookId, offset), isWanted);
  });
