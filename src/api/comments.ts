import { pathSegment } from '#/addresses/path-segment';
import { type CommentItem, type CommentReplyItem, CommentSortType, MyCommentErrorCode, type ReportReason } from '#/api/comment-records';
import { acceptSuccessOnly, expectFailure } from '#/api/response-validation';
import { ReadingDataApi } from '#/api/services';
import { StatusCode } from '#/api/status-code';

type Id = string | number;

export interface CommentsAnswer {
  /** A limit above the number of comments tells the last page. */
  serialComment?: { limit?: number; comments?: CommentItem[] };
}

interface CommentAnswer {
  serialComment?: { comment?: CommentItem };
}

interface RepliesAnswer {
  serialComment?: { limit?: number; replies?: CommentReplyItem[] };
}

interface CommentText {
  content: string;
  isSpoiler: boolean;
}

export const PAGE_SIZE = 50;

const bookUrl = (bookId: Id) => `/serial-comment/${pathSegment(bookId)}`;
const commentUrl = (bookId: Id, commentId: Id) => `${bookUrl(bookId)}/comments/${pathSegment(commentId)}`;

const getList = async (bookId: Id, list: string, params?: { offset: number; sort: CommentSortType }) =>
  ReadingDataApi.get<CommentsAnswer>({ url: bookUrl(bookId) + list, params: params && { limit: PAGE_SIZE, ...params } });

/** Comments of a whole serial. */
export const getAllComments = (bookId: Id, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getList(bookId, '/aggregate', { offset, sort });

export const getEpisodeComments = (bookId: Id, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getList(bookId, '', { offset, sort });

export const getBestComments = (bookId: Id) => getList(bookId, '/best');

export const getAllCommentsCount = async (bookId: Id) =>
  ReadingDataApi.get<{ count: number }>({ url: `${bookUrl(bookId)}/aggregate/count` });

export const getEpisodeCommentsCount = async (bookId: Id) => ReadingDataApi.get<{ count: number }>({ url: `${bookUrl(bookId)}/count` });

const hasNoComment = expectFailure(({ data }) => Object.values<unknown>(MyCommentErrorCode).includes(data?.code));

/** Fails with a `MyCommentErrorCode` in the answer when the user has none there. */
export const getMyComment = async (bookId: Id) =>
  ReadingDataApi.get<CommentAnswer>({ url: `${bookUrl(bookId)}/my`, params: { bookId }, validation: hasNoComment });

export const getMyReports = async (bookId: Id) => ReadingDataApi.get<{ commentIds?: Id[] }>({ url: `${bookUrl(bookId)}/my/reports` });

const isDeleted = expectFailure(({ status }) => status === StatusCode.NOT_FOUND);

/** Fails with the status "not found" when the comment has been deleted. */
export const getComment = async (bookId: Id, commentId: Id) =>
  ReadingDataApi.get<CommentAnswer>({ url: commentUrl(bookId, commentId), params: { bookId, commentId }, validation: isDeleted });

export const getCommentReplies = async (bookId: Id, commentId: Id, offset: number) =>
  ReadingDataApi.get<RepliesAnswer>({
    url: `${commentUrl(bookId, commentId)}/replies`,
    params: { bookId, commentId, limit: PAGE_SIZE, offset },
    validation: isDeleted,
  });

// A write whose answer nobody reads must not pass for done when the login has ended.
const validation = acceptSuccessOnly;

export const registerComment = async (bookId: Id, params: CommentText) =>
  ReadingDataApi.post<CommentAnswer>({ url: bookUrl(bookId), params, validation });

export const reviseComment = async (bookId: Id, commentId: Id, params: CommentText) =>
  ReadingDataApi.put({ url: commentUrl(bookId, commentId), params, validation });

export const deleteComment = async (bookId: Id, commentId: Id) => ReadingDataApi.delete({ url: commentUrl(bookId, commentId), validation });

/** Any answer that is not empty means that the reply stands. */
export const registerReply = async (bookId: Id, commentId: Id, content: string) =>
  ReadingDataApi.post<{ serialComment?: { reply?: CommentReplyItem } }>({
    url: `${commentUrl(bookId, commentId)}/replies`,
    params: { content },
    validation,
  });

export const deleteReply = async (bookId: Id, commentId: Id, replyId: Id) =>
  ReadingDataApi.delete({ url: `${commentUrl(bookId, commentId)}/replies/${pathSegment(replyId)}`, validation });

export const likeComment = async (bookId: Id, commentId: Id) =>
  ReadingDataApi.post({ url: `${commentUrl(bookId, commentId)}/like`, validation });

export const deleteLikeComment = async (bookId: Id, commentId: Id) =>
  ReadingDataApi.delete({ url: `${commentUrl(bookId, commentId)}/like`, validation });

const isReportedAlready = expectFailure(({ status }) => status === StatusCode.CONFLICT, acceptSuccessOnly);

/** Fails with the status "conflict" when the user has reported the comment before. */
export const reportComment = async (bookId: Id, commentId: Id, params: { reason: ReportReason }) =>
  ReadingDataApi.post({ url: `${commentUrl(bookId, commentId)}/report`, params, validation: isReportedAlready });
