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
  // A comment that the user has written meanwhile stands below them.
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
  // Nothing is what a login that has ended leaves. The error page offers to try again; a list without pages would wait for ever.
  if (!page) throw new Error('No page of comments');
  const more = toComments(await nameWriters(page.items));
  if (!isWanted()) return;
  slice.updateState({ isLast: page.isLast || more.length === 0, offset: offset + PAGE_SIZE });
  // A comment written since has moved the others on: the last of the page before comes again.
  const known = new Set(slice.read().comments?.flatMap(({ commentId, isBest }) => (isBest ? [] : [commentId])));
  slice.updateComments(more.filter(({ commentId }) => !known.has(commentId)));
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

/** The best comments lead the first page. */
export const loadEpisodeComments = (slice: CommentOperations, offset: number) =>
  whileLoading(slice, offset, async (bookId, isWanted) => {
    if (offset === 0) await addBestComments(slice, bookId, isWanted);
    if (isWanted()) await addPage(slice, offset, () => getEpisodeComments(bookId, offset), isWanted);
  });
