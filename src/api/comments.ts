import { pathSegment } from '#/addresses/path-segment';
import { type CommentItem, CommentSortType } from '#/api/comment-records';
import { ReadingDataApi } from '#/api/services';

export interface CommentsAnswer {
  /** A limit above the number of comments tells the last page. */
  serialComment?: { limit?: number; comments?: CommentItem[] };
}

const PAGE_SIZE = 50;

const getList = async (bookId: string | number, list: string, params?: { offset: number; sort: CommentSortType }) =>
  ReadingDataApi.get<CommentsAnswer>({
    url: `/serial-comment/${pathSegment(bookId)}${list}`,
    params: params && { limit: PAGE_SIZE, ...params },
  });

/** Comments of a whole serial. */
export const getAllComments = (bookId: string | number, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getList(bookId, '/aggregate', { offset, sort });

export const getEpisodeComments = (bookId: string | number, offset: number, sort: CommentSortType = CommentSortType.RecentFirst) =>
  getList(bookId, '', { offset, sort });

export const getBestComments = (bookId: string | number) => getList(bookId, '/best');
