import { isAxiosError } from 'axios';
import type { ReportReason } from '#/api/comment-records';
import { reportComment } from '#/api/comments';
import { StatusCode } from '#/api/status-code';
import { Logger } from '#/base/Logger';
import { useSlice } from '#/store/useQuerySelector';
import { tellFailure } from '#/ui/network-error/check-network';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { bookVisit } from '../state/comment-slice';
import { type CommentOperations, useCommentOperations } from '../state/useComment';
import { type ReplyOperations, useCommentRepliesOperations } from '../state/useCommentReplies';
import { findComment } from './find-comment';

type Id = string | number;

async function report(comments: CommentOperations, replies: ReplyOperations, commentId: Id, reason: ReportReason) {
  const comment = findComment(comments, replies, commentId);
  if (!comment) return;
  if (comments.read().reportedIds?.includes(commentId)) return ToastHandler.showToast(ToastType.ReportAlready);
  const isWanted = bookVisit.follow();
  const confirm = (toast: ToastType) => {
    // Others may have been reported in the meantime. Without a list there is none to keep: the server knows.
    const { bookId, reportedIds = [] } = comments.read();
    if (bookId && isWanted()) comments.updateState({ reportedIds: [...reportedIds, commentId] });
    ToastHandler.showToast(toast);
  };
  await reportComment(comment.bookId, commentId, { reason }).then(
    () => confirm(ToastType.ReportComplete),
    (error: unknown) => {
      if (isAxiosError(error) && error.response?.status === StatusCode.CONFLICT) return confirm(ToastType.ReportAlready);
      Logger.error('Report comment error', error);
      return tellFailure();
    },
  );
}

export function useReportComment() {
  const comments = useCommentOperations();
  const replies = useCommentRepliesOperations();
  return (commentId: Id, reason: ReportReason) => report(comments, replies, commentId, reason);
}

/** Confirms the report of a reply, which only analytics hears of, and gives the user who made it. */
export function useReportUser() {
  const { read } = useSlice('Account');
  return () => {
    const { user } = read();
    if (!user) return undefined;
    ToastHandler.showToast(ToastType.ReportComplete);
    return user;
  };
}
