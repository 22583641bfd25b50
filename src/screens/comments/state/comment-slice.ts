import type { CommentItem } from '#/api/comment-records';
import { Visit } from '#/store/late-answers';
import { type CommentState, initialCommentState, type Slices } from '#/store/slices';
import type { Change } from './changes';

export interface SliceAccess<Name extends keyof Slices> {
  read: () => Slices[Name];
  write: (update: Slices[Name] | ((current: Slices[Name]) => Slices[Name])) => void;
}

/** `bookVisit` ends when another book is shown, `listVisit` also when the list restarts. */
export const bookVisit = new Visit();
export const listVisit = new Visit();

/** All operations on the open comment list. Each updates the latest value once. */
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
    /** Clears the list for a restart, but keeps the data about the book and the user. */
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
    /** Inserts the user's new comment below the best ones. */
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
    /** Changes the comment count, unless it has not loaded yet. */
    changeCount(by: number) {
      write(state => (state.commentsCount === undefined ? state : { ...state, commentsCount: state.commentsCount + by }));
    },
  };
}
