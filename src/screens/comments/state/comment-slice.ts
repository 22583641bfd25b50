import type { CommentItem } from '#/api/comment-records';
import { calculator, CountType } from '#/base/lists-and-records';
import { type CommentState, initialCommentState, type Slices } from '#/store/slices';
import { Visit } from '#/store/late-answers';

type Id = string | number;

export interface SliceAccess<Name extends keyof Slices> {
  read: () => Slices[Name];
  write: (update: Slices[Name] | ((current: Slices[Name]) => Slices[Name])) => void;
}

/** A like or its end, as the comment shows it. */
export const withLike = <Item extends CommentItem>(comment: Item, type: CountType): Item => ({
  ...comment,
  isLikedComment: type === CountType.Increase,
  likeCount: calculator(comment.likeCount, type),
});

/** Of whom the user has blocked nothing is shown. */
export const markScreened = <Item extends { userIdx: number }>(item: Item, blockedIds: readonly number[]): Item => ({
  ...item,
  isScreened: blockedIds.includes(item.userIdx),
});

/** The list with the records that it has lost since, each where it stood. */
export function putBack<Item>(now: readonly Item[] = [], before: readonly Item[] = [], isLost: (item: Item) => boolean): Item[] {
  const items = [...now];
  before.forEach((item, place) => isLost(item) && items.splice(place, 0, item));
  return items;
}

/** Lasts as long as the book is shown, and as its list is not begun anew. */
export const bookVisit = new Visit();
export const listVisit = new Visit();

/** Everything that changes the open list of comments. Each is one update of the latest value. */
export function createCommentOperations({ read, write }: SliceAccess<'Comment'>) {
  const changeComments = (change: (comments: CommentItem[]) => CommentItem[]) =>
    write(state => (state.comments ? { ...state, comments: change(state.comments) } : state));
  const changeComment = (commentId: Id, change: (comment: CommentItem) => CommentItem) =>
    changeComments(comments => comments.map(comment => (comment.commentId === commentId ? change(comment) : comment)));
  const endVisits = () => {
    bookVisit.end();
    listVisit.end();
  };
  const noticeBook = (fields: Partial<CommentState>) => {
    if ('bookId' in fields && fields.bookId !== read().bookId) endVisits();
  };

  return {
    resetState() {
      endVisits();
      write(initialCommentState);
    },
    /** For a list that begins anew; what is known of the book and the user stays. */
    resetComments() {
      listVisit.end();
      write(state => ({ ...state, comments: undefined, isLast: false, isLoading: false, offset: 0 }));
    },
    updateFlag(fields: Partial<CommentState>) {
      noticeBook(fields);
      write(state => ({ ...state, ...fields }));
    },
    /** All but the list itself; a list of blocked writers marks the comments. */
    updateState(fields: Partial<CommentState>) {
      noticeBook(fields);
      const { blockedIds } = fields;
      write(state => ({
        ...state,
        ...fields,
        comments: blockedIds ? state.comments?.map(comment => markScreened(comment, blockedIds)) : state.comments,
      }));
    },
    updateComments(more: readonly CommentItem[]) {
      write(state => ({ ...state, comments: [...(state.comments ?? []), ...more] }));
    },
    updateCommentItem(item: Partial<CommentItem> & Pick<CommentItem, 'commentId'>) {
      changeComment(item.commentId, comment => ({ ...comment, ...item }));
    },
    /** A new comment of the user's own stands below the best ones. */
    registerCommentItem(item: CommentItem) {
      write(state => {
        const { comments = [], commentsCount = 0 } = state;
        const best = comments.filter(({ isBest }) => isBest);
        const others = comments.filter(({ isBest }) => !isBest);
        return { ...state, comments: [...best, item, ...others], commentsCount: commentsCount + 1, myComment: item };
      });
    },
    deleteCommentItem(commentId: Id) {
      write(state => {
        const { comments, commentsCount = 1, myComment } = state;
        if (!comments) return state;
        return {
          ...state,
          comments: comments.filter(comment => comment.commentId !== commentId),
          commentsCount: commentsCount - 1,
          myComment: myComment?.commentId === commentId ? undefined : myComment,
        };
      });
    },
    /** Undoes a deletion, given what was there before. A list that has begun anew since has the comment already. */
    restoreCommentItem(commentId: Id, before: CommentState, isSameList: boolean) {
      if (!before.comments) return;
      write(state => ({
        ...state,
        comments: isSameList ? putBack(state.comments, before.comments, comment => comment.commentId === commentId) : state.comments,
        commentsCount: (state.commentsCount ?? 0) + 1,
        myComment: state.myComment ?? (before.myComment?.commentId === commentId ? before.myComment : undefined),
      }));
    },
    updateRepliesCount(commentId: Id, type: CountType) {
      changeComment(commentId, comment => ({ ...comment, replyCount: calculator(comment.replyCount, type) }));
    },
    updateLikeCount(commentId: Id, type: CountType) {
      changeComment(commentId, comment => withLike(comment, type));
    },
  };
}
