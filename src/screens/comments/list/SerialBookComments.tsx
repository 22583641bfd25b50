/*
 * Connects the loaders for a whole serial to the common list and body: pages follow the chosen
 * sort order, and isSerial makes the count cover all episodes.
 */
import { useRouteParams } from '#/context/route';
import { useGetCommentsCount } from '../loading/useBookData';
import { useGetAllComments } from '../loading/useCommentPages';
import { useCommentOperations } from '../state/useComment';
import { CommentsBody } from './CommentsBody';
import { useCommentList } from './useCommentList';

/** The comments on all episodes of a serial. */
export function SerialBookComments() {
  const { bookId } = useRouteParams('SerialBookComments');
  const { read } = useCommentOperations();
  const loadPage = useGetAllComments();
  const loadCount = useGetCommentsCount();
  const list = useCommentList({
    bookId,
    isSerial: true,
    // Reads the order when the request is made, not when the screen renders, so a restart right
    // after a choice already uses the new order.
    loadPage: offset => loadPage({ offset, sortType: read().sortType }),
    loadDetails: () => void loadCount(),
  });
  return <CommentsBody title="전체 댓글" hasSortTypes isShowInput={false} list={list} />;
}
