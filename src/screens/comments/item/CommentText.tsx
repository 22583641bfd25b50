/*
 * Offers the actions that suit the user's relation to a comment: delete and edit for their own,
 * report and block or unblock for another's. Each action except edit first opens a dialog, and the
 * hook's function runs only from its confirming button.
 */
import { memo } from 'react';
import type { CommentItem } from '#/api/comment-records';
import { ModalType } from '#/ui/dialog/contents';
import { useReportComment } from '../actions/useReports';
import { useUserBlock } from '../actions/useUserBlock';
import { useDeleteComment } from '../actions/useWriteComment';
import { ActionTexts, type TextAction } from './ActionTexts';
import { askReportReason, confirmBlock, confirmOnline, confirmUnblock } from './dialogs';

interface Props extends Pick<CommentItem, 'commentId' | 'userId' | 'userIdx' | 'isScreened'> {
  isMyComment: boolean;
  /**
   * Matters for the user's own comments only.
   */
  canRemove: boolean;
  /** Whether the operators made the comment private. */
  hasBlind: boolean;
  selectEditComment: () => void;
}

/** The user's actions on a comment. */
export const CommentText = memo(function CommentText(props: Props) {
  // Two components, because each side calls different hooks; a sign-in that changes the owner
  // swaps the component instead of the hook order.
  return props.isMyComment ? <OwnCommentActions {...props} /> : <OthersCommentActions {...props} />;
});

function OwnCommentActions({ canRemove, commentId, hasBlind, selectEditComment }: Props) {
  const deleteComment = useDeleteComment();
  const remove = () => {
    // Put before the question for a private comment only: after deleting it, the user cannot
    // comment on this episode again.
    const loss = '비공개 처리된 댓글을 삭제하면 이 회차에 다시 댓글을 작성할 수 없습니다.\n';
    void confirmOnline({
      type: ModalType.RemoveComment,
      content: `${hasBlind ? loss : ''}댓글을 삭제하시겠습니까?`,
      answer: '삭제',
      onConfirm: () => deleteComment(commentId),
    });
  };
  // May stay empty, as for a private comment with canRemove false; ActionTexts then draws nothing.
  const actions: TextAction[] = [];
  if (canRemove) actions.push({ text: '삭제', onPress: remove });
  if (!hasBlind) actions.push({ text: '수정', onPress: selectEditComment });
  return <ActionTexts actions={actions} />;
}

/**
 * Reporting and blocking ask for a sign-in first, while unblocking only checks the connection.
 */
function OthersCommentActions({ commentId, isScreened, userId, userIdx }: Props) {
  const reportComment = useReportComment();
  const setBlocked = useUserBlock();
  const writer = { userId, userIdx };
  return (
    <ActionTexts
      actions={[
        { text: '신고', onPress: () => void askReportReason(ModalType.ReportComment, writer, reason => reportComment(commentId, reason)) },
        isScreened
          ? { text: '차단 해제', onPress: () => void confirmUnblock(writer, setBlocked) }
          : { text: '차단', onPress: () => void confirmBlock(writer, setBlocked) },
      ]}
    />
  );
}
