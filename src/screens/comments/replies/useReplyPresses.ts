/*
 * Turns presses on a reply into dialogs, and passes each dialog the action to run once the user
 * has answered. Deleting and reporting end with an analytics event, while blocking and unblocking
 * hand the same setter to two different dialogs.
 */
import { Analytics } from '#/analytics/Analytics';
import { ModalType } from '#/ui/dialog/contents';
import { useReportUser } from '../actions/useReports';
import { useUserBlock } from '../actions/useUserBlock';
import { useDeleteReply } from '../actions/useWriteReply';
import { askReportReason, confirmBlock, confirmOnline, confirmUnblock } from '../item/dialogs';
import type { ReplyPresses } from './SerialBookReply';

export function useReplyPresses(screenName: string): ReplyPresses {
  const deleteReply = useDeleteReply();
  const confirmReport = useReportUser();
  const setBlocked = useUserBlock();

  return {
    onPressDelete(replyId) {
      const remove = async () => {
        const commentId = await deleteReply(replyId);
        // Logged only if the deletion returned the comment's id, so an attempt without that result
        // leaves no event.
        if (commentId) Analytics.logEvent(screenName, 'remove', 'reply', { commentId, replyId });
      };
      void confirmOnline({ type: ModalType.RemoveReply, answer: '삭제', onConfirm: remove });
    },
    onPressReport(replyId, userIdx, commentBookId) {
      void askReportReason(ModalType.ReportReply, { userIdx }, reason => {
        // Supplies the user who reports. Without one, nothing is logged. In the record,
        // `reportUserId` is that user and `targetUserId` the writer of the reply.
        const reporter = confirmReport();
        if (!reporter) return;
        const report = { bookId: commentBookId, reason, replyId, reportUserId: reporter.idx, targetUserId: userIdx };
        Analytics.logSerialCommentReplyUserReport(report);
      });
    },
    onPressUserBlock: (userId, userIdx) => void confirmBlock({ userId, userIdx }, setBlocked),
    onPressUserUnblock: (userId, userIdx) => void confirmUnblock({ userId, userIdx }, setBlocked),
  };
}
