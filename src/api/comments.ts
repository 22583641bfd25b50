import { pathSegment } from '#/addresses/path-segment';
import { isId, readComment, readPage, readReply } from '#/api/comment-answers';
import { CommentSortType, MyCommentErrorCode, type ReportReason } from '#/api/comment-records';
import { acceptSuccessOnly, expectFailure, type Validation } from '#/api/response-validation';
import { ReadingDataApi } from '#/api/services';
import { StatusCode } from '#/api/status-code';

type Id = string | number;

type Answer<Field extends string> = { serialComment?: { [Name in Field]?: unknown } | null } | null;

interface CommentText {
  content: string;
  isSpoiler: boolean;
}

export const PAGE_SIZE = 50;

const bookUrl = (bookId: Id) => `/serial-comment/${pathSegment(bookId)}`;
const commentUrl = (bookId: Id, commentId: Id) => `${bookUrl(bookId)}/comments/${pathSegment(commentId)}`;

const getList = async (bookId: Id, list: string, params?: { offset: number; sort: CommentSortType }) => {
  const answer = await ReadingDataApi.get<Answer<'comments'>>({
    url: bookUrl(bookId) + list,
    params: params && { limit: PAGE_SIZE, ...params },
  });
  return readPage(answer?.serialComment, 'comments', record => readComment(record, bookId));
};

/** Comments of a whole serial. */
export const getAllComments = (bookId: Id, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getList(bookId, '/aggregate', { offset, sort });

export const getEpisodeComments = (bookId: Id, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getList(bookId, '', { offset, sort });

export const getBestComments = (bookId: Id) => getList(bookId, '/best');

const getCount = async (bookId: Id, place: string) => {
  const answer = await ReadingDataApi.get<{ count: number }>({ url: `${bookUrl(bookId)}${place}/count` });
  return typeof answer?.count === 'number' ? answer : null;
};

export const getAllCommentsCount = (bookId: Id) => getCount(bookId, '/aggregate');
export const getEpisodeCommentsCount = (bookId: Id) => getCount(bookId, '');

const commentIn = (answer: Answer<'comment'>, bookId: Id) => readComment(answer?.serialComment?.comment, bookId)[0];

const hasNoComment = expectFailure(({ data }) => Object.values<unknown>(MyCommentErrorCode).includes(data?.code));

/** Fails with a `MyCommentErrorCode` in the answer when the user has none there. */
export const getMyComment = async (bookId: Id) =>
  commentIn(await ReadingDataApi.get({ url: `${bookUrl(bookId)}/my`, params: { bookId }, validation: hasNoComment }), bookId);

/** The ids of the comments that the user has reported. */
export const getMyReports = async (bookId: Id): Promise<Id[]> => {
  const answer = await ReadingDataApi.get<{ commentIds?: unknown }>({ url: `${bookUrl(bookId)}/my/reports` });
  return Array.isArray(answer?.commentIds) ? answer.commentIds.filter(isId) : [];
};

const isDeleted = expectFailure(({ status }) => status === StatusCode.NOT_FOUND);

/** Fails with the status "not found" when the comment has been deleted. */
export const getComment = async (bookId: Id, commentId: Id) =>
  commentIn(await ReadingDataApi.get({ url: commentUrl(bookId, commentId), params: { bookId, commentId }, validation: isDeleted }), bookId);

export const getCommentReplies = async (bookId: Id, commentId: Id, offset: number) => {
  const answer = await ReadingDataApi.get<Answer<'replies'>>({
    url: `${commentUrl(bookId, commentId)}/replies`,
    params: { bookId, commentId, limit: PAGE_SIZE, offset },
    validation: isDeleted,
  });
  return readPage(answer?.serialComment, 'replies', readReply);
};

// A write whose answer nobody reads must not pass for done when the login has ended.
const validation = acceptSuccessOnly;
/** What is to be deleted, and is not there, has been deleted: by a request whose answer was lost, or on another phone. */
const acceptDeleted: Validation = (status, response) => status === StatusCode.NOT_FOUND || acceptSuccessOnly(status, response);

export const registerComment = async (bookId: Id, params: CommentText) =>
  commentIn(await ReadingDataApi.post({ url: bookUrl(bookId), params, validation }), bookId);

export const reviseComment = async (bookId: Id, commentId: Id, params: CommentText) =>
  ReadingDataApi.put({ url: commentUrl(bookId, commentId), params, validation });

export const deleteComment = async (bookId: Id, commentId: Id) =>
  ReadingDataApi.delete({ url: commentUrl(bookId, commentId), validation: acceptDeleted });

/** Any answer that is not empty means that the reply stands. */
export const registerReply = async (bookId: Id, commentId: Id, content: string) => {
  const answer = await ReadingDataApi.post<Answer<'reply'>>({
    url: `${commentUrl(bookId, commentId)}/replies`,
    params: { content },
    validation,
  });
  return answer && { reply: readReply(answer.serialComment?.reply)[0] };
};

export const deleteReply = async (bookId: Id, commentId: Id, replyId: Id) =>
  ReadingDataApi.delete({ url: `${commentUrl(bookId, commentId)}/replies/${pathSegment(replyId)}`, validation: acceptDeleted });

export const likeComment = async (bookId: Id, commentId: Id) =>
  ReadingDataApi.post({ url: `${commentUrl(bookId, commentId)}/like`, validation });

export const deleteLikeComment = async (bookId: Id, commentId: Id) =>
  ReadingDataApi.delete({ url: `${commentUrl(bookId, commentId)}/like`, validation });

const isReportedAlready = expectFailure(({ status }) => status === StatusCode.CONFLICT, acceptSuccessOnly);

/** Fails with the status "conflict" when the user has reported the comment before. */
export const reportComment = async (bookId: Id, commentId: Id, params: { reason: ReportReason }) =>
  ReadingDataApi.post({ url: `${commentUrl(bookId, commentId)}/report`, params, validation: isReportedAlready });
