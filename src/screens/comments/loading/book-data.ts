import { isAxiosError } from 'axios';
import { MyCommentErrorCode } from '#/api/comment-records';
import { convertCommentItem } from '#/api/comment-writers';
import { getMyComment, getMyReports } from '#/api/comments';
import { bookVisit } from '../state/comment-slice';
import type { CommentOperations } from '../state/useComment';

type Id = string | number;

const codeOf = (error: unknown) => (isAxiosError<{ code?: string } | null>(error) ? error.response?.data?.code : undefined);

/** Asks about the slice's book; `take` and `fail` hear of the end only while that book is shown. */
async function askAboutBook<Answer>(
  slice: CommentOperations,
  ask: (bookId: Id) => Promise<Answer>,
  take: (answer: Answer) => void,
  fail: (error: unknown) => void = () => slice.updateFlag({ isServiceError: true }),
) {
  const { bookId } = slice.read();
  if (!bookId) return;
  const isWanted = bookVisit.follow();
  await ask(bookId).then(
    answer => isWanted() && take(answer),
    (error: unknown) => isWanted() && fail(error),
  );
}

export const loadCount = (slice: CommentOperations, getCount: (bookId: Id) => Promise<{ count: number } | null>) =>
  askAboutBook(slice, getCount, answer => answer && slice.updateState({ commentsCount: answer.count }));

async function findMyComment(bookId: Id) {
  const comment = (await getMyComment(bookId))?.serialComment?.comment;
  return comment && { myComment: (await convertCommentItem([comment], [comment.userIdx]))[0] };
}

/** The user's own comment, or that the user may write none. */
export const loadMyComment = (slice: CommentOperations) =>
  askAboutBook(
    slice,
    findMyComment,
    found => found && slice.updateState(found),
    error => {
      const code = codeOf(error);
      if (!code) slice.updateFlag({ isServiceError: true });
      else if (code === MyCommentErrorCode.Blind) slice.updateState({ myCommentErrorCode: code });
    },
  );

export const loadMyReports = (slice: CommentOperations) =>
  askAboutBook(
    slice,
    getMyReports,
    answer => answer?.commentIds && slice.updateState({ reportedIds: answer.commentIds }),
    () => {},
  );
