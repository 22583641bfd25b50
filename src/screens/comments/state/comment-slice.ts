import type { CommentItem } from '#/api/comment-records';
import { Visit } from '#/store/late-answers';
import { type CommentState, initialCommentState, type Slices } from '#/store/slices';
import type { Change } from './changes';

export interface SliceAccess<Name extends keyof Slices> {
  read: () => Slices[Name];
  write: (update: Slices[Name] | ((current: Slices[Name]) => Slices[Name])) => void;
}

/** Lasts as long as the book is shown, and as its list is not begun anew. */
export const bookVisit = new Visit();
export const listVisit = new Visit();

/** Everything that changes the open list of comments. Each is one update of the latest value. */
export function createCommentOperations({ read, write }: SliceAccess<'Comment'>) {
  const endVisits = () => {
    bookVisit.end();
    listVisit.end();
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
    updateState(fields: Partial<CommentState>) {
      if ('bookId' in fields && fields.bookId !== read().bookId) endVisits();
      write(state => ({ ...state, ...fields }));
    },
    updateComments(more: readonly CommentItem[]) {
      write(state => ({ ...state, comments: [...(state.comments ?? []), ...more] }));
    },
    /** A new comment of the user's own stands below the best ones. */
    registerCommentItem(item: CommentItem) {
      write(state => {
        const { comments = [] } = state;
        const best = comments.filter(({ isBest }) => isBest);
        const others = comments.filter(({ commentId, isBest }) => !isBest && commentId !== item.commentId);
        return { ...state, comments: [...best, item, ...others], myComment: item };
      });
    },
    changeComments({ comment }: Change) {
      if (!comment) return;
      write(state => ({ ...state, comments: state.comments?.map(comment), myComment: state.myComment && comment(state.myComment) }));
    },
    /** Nothing to a number that has not come yet. */
    changeCount(by: number) {
      write(state => (state.commentsCount === undefined ? state : { ...state, commentsCount: state.commentsCount + by }));
    },
  };
}
