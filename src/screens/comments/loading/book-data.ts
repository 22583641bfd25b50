import { isAxiosError } from 'axios';
import { MyCommentErrorCode } from '#/api/comment-records';
import { nameWriters } from '#/api/comment-writers';
import { getAllCommentsCount, getEpisodeCommentsCount, getMyComment, getMyReports } from '#/api/comments';
import type { CommentState } from '#/store/slices';
import { followChanges } from '../state/changes';
import { bookVisit } from '../state/comment-slice';
import type { CommentOperations } from '../state/useComment';

type Id = string | number;

const codeOf = (error: unknown) => (isAxiosError<{ code?: string } | null>(error) ? error.response?.data?.code : undefined);

/** Sends a request about the slice's book. `take` and `fail` are called only while that book is shown. */
async function askAboutBook<Answer>(
  slice: CommentOperations,
  ask: (bookId: Id) => Promise<Answer>,
  take: (answer: Answer) => void,
  fail: (error: unknown) => void = () => slice.updateState({ isServiceError: true }),
) {
  const { bookId } = slice.read();
  if (!bookId) return;
  const isWanted = bookVisit.follow();
  await ask(bookId).then(
    answer => isWanted() && take(answer),
    (error: unknown) => isWanted() && fail(error),
  );
}

export const loadCount = (slice: CommentOperations, fail?: () => void) =>
  askAboutBook(
    slice,
    slice.read().isSerial ? getAllCommentsCount : getEpisodeCommentsCount,
    answer => answer && slice.updateState({ commentsCount: answer.count }),
    fail,
  );

export type MyComment = Pick<CommentState, 'myComment' | 'myCommentErrorCode'>;

/** Returns the user's comment, the error code that forbids one, or neither if the user can write one. */
export async function findMyComment(bookId: Id): Promise<MyComment> {
  const { toComments } = followChanges();
  try {
    const comment = await getMyComment(bookId);
    return comment ? { myComment: toComments(await nameWriters([comment]))[0] } : {};
  } catch (error) {
    const code = codeOf(error);
    if (!code) throw error;
    return code === MyCommentErrorCode.Blind ? { myCommentErrorCode: code } : {};
  }
}

export const loadMyComment = (slice: CommentOperations) => askAboutBook(slice, findMyComment, slice.updateState);

export const loadMyReports = (slice: CommentOperations) =>
  askAboutBook(
    slice,
    getMyReports,
    // A comment may have been reported since the request.
    ids => slice.updateState({ reportedIds: [...new Set([...ids, ...(slice.read().reportedIds ?? [])])] }),
    () => {},
  );
