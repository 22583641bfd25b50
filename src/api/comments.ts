import { pathSegment } from '#/addresses/path-segment';
import { commentOn, inField, inSerialComment, pageOf, reply } from '#/api/comment-answers';
import { CommentSortType, MyCommentErrorCode, type ReportReason } from '#/api/comment-records';
import { id, list as listOf, number, orElse, record } from '#/api/readers';
import { acceptSuccessOnly, expectFailure, type Validation } from '#/api/response-validation';
import { ReadingDataApi } from '#/api/services';
import { StatusCode } from '#/api/status-code';

type Id = string | number;

interface CommentText {
  content: string;
  isSpoiler: boolean;
}

export const PAGE_SIZE = 50;

const bookUrl = (bookId: Id) => `/serial-comment/${pathSegment(bookId)}`;
const commentUrl = (bookId: Id, commentId: Id) => `${bookUrl(bookId)}/comments/${pathSegment(commentId)}`;

const getList = async (bookId: Id, list: string, params?: { offset: number; sort: CommentSortType }) =>
  ReadingDataApi.get({
    url: bookUrl(bookId) + list,
    params: params && { limit: PAGE_SIZE, ...params },
    read: inSerialComment(pageOf('comments', commentOn(bookId))),
  });

/** Comments of a whole serial. */
export const getAllComments = (bookId: Id, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getList(bookId, '/aggregate', { offset, sort });

export const getEpisodeComments = (bookId: Id, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getList(bookId, '', { offset, sort });

export const getBestComments = (bookId: Id) => getList(bookId, '/best');

const getCount = async (bookId: Id, place: string) =>
  ReadingDataApi.get({ url: `${bookUrl(bookId)}${place}/count`, read: record<{ count: number }>({ count: orElse(number, 0) }) });

export const getAllCommentsCount = (bookId: Id) => getCount(bookId, '/aggregate');
export const getEpisodeCommentsCount = (bookId: Id) => getCount(bookId, '');

const oneComment = (bookId: Id) => inSerialComment(inField('comment', commentOn(bookId)));

const hasNoComment = expectFailure(({ data }) => Object.values<unknown>(MyCommentErrorCode).includes(data?.code));

/** Fails with a `MyCommentErrorCode` in the response if the user has no comment on the episode. */
export const getMyComment = async (bookId: Id) =>
  ReadingDataApi.get({ url: `${bookUrl(bookId)}/my`, params: { bookId }, validation: hasNoComment, read: oneComment(bookId) });

/** The ids of the comments that the user has reported. */
export const getMyReports = async (bookId: Id): Promise<Id[]> => {
  const read = record<{ commentIds: Id[] }>({ commentIds: listOf(id) });
  return (await ReadingDataApi.get({ url: `${bookUrl(bookId)}/my/reports`, read }))?.commentIds ?? [];
};

const isDeleted = expectFailure(({ status }) => status === StatusCode.NOT_FOUND);

/** Fails with the status "not found" when the comment has been deleted. */
export const getComment = async (bookId: Id, commentId: Id) =>
  ReadingDataApi.get({
    url: commentUrl(bookId, commentId),
    params: { bookId, commentId },
    validation: isDeleted,
    read: oneComment(bookId),
  });

export const getCommentReplies = async (bookId: Id, commentId: Id, offset: number) =>
  ReadingDataApi.get({
    url: `${commentUrl(bookId, commentId)}/replies`,
    params: { bookId, commentId, limit: PAGE_SIZE, offset },
    validation: isDeleted,
    read: inSerialComment(pageOf('replies', reply)),
  });

// Writes must fail when the login has ended, even if the caller ignores the response.
const validation = acceptSuccessOnly;
/** Accepts "not found" for a deletion, since another phone or a request with a lost response may have deleted the item. */
const acceptDeleted: Validation = (status, response) => status === StatusCode.NOT_FOUND || acceptSuccessOnly(status, response);

export const registerComment = async (bookId: Id, params: CommentText) =>
  ReadingDataApi.post({ url: bookUrl(bookId), params, validation, read: oneComment(bookId) });

export const reviseComment = async (bookId: Id, commentId: Id, params: CommentText) =>
  ReadingDataApi.put({ url: commentUrl(bookId, commentId), params, validation });

export const deleteComment = async (bookId: Id, commentId: Id) =>
  ReadingDataApi.delete({ url: commentUrl(bookId, commentId), validation: acceptDeleted });

/** Any response that is not empty means that the reply was saved. */
export const registerReply = async (bookId: Id, commentId: Id, content: string) =>
  ReadingDataApi.post({
    url: `${commentUrl(bookId, commentId)}/replies`,
    params: { content },
    validation,
    read: (answer: unknown) => ({ reply: inSerialComment(inField('reply', reply))(answer) }),
  });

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
