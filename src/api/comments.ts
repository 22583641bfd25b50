import { type CommentRecord, CommentSortType } from '#/api/comment-records';
import { ReadingDataApi } from '#/api/services';

export interface CommentsAnswer {
  /** A limit above the number of comments tells the last page. */
  serialComment?: { limit?: number; comments?: CommentRecord[] };
}

const PAGE_SIZE = 50;

const commentsPath = (bookId: string | number, list = '') => `/serial-comment/${encodeURIComponent(bookId)}${list}`;

const getPage = (path: string, offset: number, sort: CommentSortType) =>
  ReadingDataApi.get<CommentsAnswer>({ url: path, params: { limit: PAGE_SIZE, offset, sort } });

/** Comments of a whole serial. */
export const getAllComments = (bookId: string | number, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getPage(commentsPath(bookId, '/aggregate'), offset, sort);

export const getEpisodeComments = (bookId: string | number, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getPage(commentsPath(bookId), offset, sort);

export const getBestComments = (bookId: string | number) => ReadingDataApi.get<CommentsAnswer>({ url: commentsPath(bookId, '/best') });
