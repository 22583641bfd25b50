/*
 * Builds the updates of the open comment and its replies on top of a `read` and `write` pair, so
 * they run on any store that offers both. It also holds the visit that loaders follow to learn
 * whether their answer is still wanted. Ids should change through these operations, since a direct
 * write would not end the visit.
 */
import type { CommentReplyItem } from '#/api/comment-records';
import { Visit } from '#/store/late-answers';
import { type CommentRepliesState, initialCommentRepliesState } from '#/store/slices';
import type { Change } from './changes';
import type { SliceAccess } from './comment-slice';

/** The visit ends when another comment's replies are shown. */
export const repliesVisit = new Visit();

/** All operations on the open comment and its replies. Each updates the latest value once. */
export function createReplyOperations({ read, write }: SliceAccess<'CommentReplies'>) {
  return {
    resetState() {
      repliesVisit.end();
      write(initialCommentRepliesState);
    },
    // Fields without ids, or with the same ids, keep the visit, so pending answers stay wanted.
    // The comparison is strict: changing the id 5 to the string `5` ends the visit.
    updateState(fields: Partial<CommentRepliesState>) {
      const before = read();
      const { bookId, commentId } = { ...before, ...fields };
      if (bookId !== before.bookId || commentId !== before.commentId) repliesVisit.end();
      write(state => ({ ...state, ...fields }));
    },
    // Appends to the replies and treats a missing list as empty. Ids are not compared, so callers
    // must pass only replies that are not in the list yet.
    updateReplies(more: readonly CommentReplyItem[]) {
      write(state => ({ ...state, replies: [...(state.replies ?? []), ...more] }));
    },
    // Applies whichever functions the change has. A comment or list that has not loaded stays
    // undefined.
    changeReplies({ comment, reply }: Change) {
      write(state => ({
        ...state,
        comment: comment && state.comment ? comment(state.comment) : state.comment,
        replies: reply ? state.replies?.map(reply) : state.replies,
      }));
    },
  };
}
