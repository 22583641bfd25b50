import type { CommentReplyItem } from '#/api/comment-records';
import { calculator, CountType } from '#/base/lists-and-records';
import { type CommentRepliesState, initialCommentRepliesState } from '#/store/slices';
import { markScreened, putBack, type SliceAccess, withLike } from './comment-slice';
import { Visit } from '#/store/late-answers';

/** Lasts as long as the replies of one comment are shown. */
export const repliesVisit = new Visit();

/** Everything that changes the comment whose replies are shown, and them. Each is one update of the latest value. */
export function createReplyOperations({ read, write }: SliceAccess<'CommentReplies'>) {
  const noticeComment = (fields: Partial<CommentRepliesState>) => {
    const { bookId, commentId } = read();
    if (('bookId' in fields && fields.bookId !== bookId) || ('commentId' in fields && fields.commentId !== commentId)) repliesVisit.end();
  };

  return {
    resetState() {
      repliesVisit.end();
      write(initialCommentRepliesState);
    },
    updateFlag(fields: Partial<CommentRepliesState>) {
      noticeComment(fields);
      write(state => ({ ...state, ...fields }));
    },
    /** All but the list itself; a list of blocked writers marks the comment and the replies. */
    updateState(fields: Partial<CommentRepliesState>) {
      noticeComment(fields);
      const { blockedIds } = fields;
      write(state => {
        const comment = fields.comment ?? state.comment;
        return {
          ...state,
          ...fields,
          comment: blockedIds && comment ? markScreened(comment, blockedIds) : comment,
          replies: blockedIds ? state.replies?.map(reply => markScreened(reply, blockedIds)) : state.replies,
        };
      });
    },
    updateReplies(more: readonly CommentReplyItem[]) {
      write(state => ({ ...state, replies: [...(state.replies ?? []), ...more] }));
    },
    updateCommentLikeCount(type: CountType) {
      write(state => (state.comment ? { ...state, comment: withLike(state.comment, type) } : state));
    },
    registerReplyItem(reply: CommentReplyItem) {
      write(state => {
        const { comment, replies = [] } = state;
        if (!comment) return state;
        const replyCount = calculator(comment.replyCount, CountType.Increase);
        return { ...state, comment: { ...comment, replyCount }, replies: [...replies, reply] };
      });
    },
    deleteReplyItem(replyId: string | number) {
      write(state => {
        const { comment, replies } = state;
        if (!comment || !replies) return state;
        const replyCount = calculator(comment.replyCount, CountType.Decrease);
        return { ...state, comment: { ...comment, replyCount }, replies: replies.filter(reply => reply.replyId !== replyId) };
      });
    },
    /** Undoes a deletion, given what was there before. */
    restoreReplyItem(replyId: string | number, before: CommentRepliesState) {
      write(state => {
        const { comment, replies } = state;
        if (!before.comment || !before.replies || !comment) return state;
        const replyCount = calculator(comment.replyCount, CountType.Increase);
        return {
          ...state,
          comment: { ...comment, replyCount },
          replies: putBack(replies, before.replies, reply => reply.replyId === replyId),
        };
      });
    },
  };
}
