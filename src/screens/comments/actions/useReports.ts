/*
 * Sends reports of comments and confirms them with a toast, remembering the reported ids in the
 * open list so that a repeated report needs no request. For replies there is no request at all,
 * just the toast and the user.
 */
import { isAxiosError } from 'axios';
import type { ReportReason } from '#/api/comment-records';
import { reportComment } from '#/api/comments';
import { StatusCode } from '#/api/status-code';
import { Logger } from '#/base/Logger';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { tellFailure } from '#/ui/network-error/check-network';
import { type FixedToastType, ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { findComment, type Lists, useLists } from './lists';

type Id = string | number;

/**
 * A comment found in neither the list nor the replies' state is ignored silently.
 */
async function report(lists: Lists, commentId: Id, reason: ReportReason) {
  const { comments } = lists;
  const comment = findComment(lists, commentId);
  if (!comment) return;
  if (comments.read().reportedIds?.includes(commentId)) return ToastHandler.showToast(ToastType.ReportAlready);
  // Taken before the request. If another user has signed in by the time of the answer, neither a
  // toast nor an id reaches that user's screen.
  const isSameUser = followUser();
  const confirm = (toast: FixedToastType) => {
    if (!isSameUser()) return;
    // Other comments may have been reported meanwhile. Without an open list, only the server keeps the report.
    const { bookId, reportedIds = [] } = comments.read();
    if (bookId) comments.updateState({ reportedIds: [...reportedIds, commentId] });
    ToastHandler.showToast(toast);
  };
  await reportComment(comment.bookId, commentId, { reason }).then(
    () => confirm(ToastType.ReportComplete),
    async (error: unknown) => {
      // A conflict means the server already has this report, so the id is noted as after a
      // success, and the next press is answered locally.
      if (isAxiosError(error) && error.response?.status === StatusCode.CONFLICT) return confirm(ToastType.ReportAlready);
      Logger.error('Report comment error', error);
      if (isSameUser()) await tellFailure();
    },
  );
}

export function useReportComment() {
  const lists = useLists();
  return (commentId: Id, reason: ReportReason) => report(lists, commentId, reason);
}

/** Confirms the report of a reply, which only analytics receives, and returns the reporting user. */
export function useReportUser() {
  // The account is read at the press, so the handler doesn't depend on the user at the last
  // render.
  const { read } = useSlice('Account');
  return () => {
    const { user } = read();
    if (!user) return undefined;
    ToastHandler.showToast(ToastType.ReportComplete);
    return user;
  };
}
