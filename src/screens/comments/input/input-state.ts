/*
 * Decides what the comment input is for and derives the rest from it. The label from getInputLabel
 * feeds getPlaceholder and isEditable, so button, hint and field cannot disagree.
 */
import type { CommentItem } from '#/api/comment-records';
import { CommentButtonLabel } from '../state/texts';

interface Situation {
  isLoggedIn: boolean;
  editComment?: CommentItem;
  myComment?: CommentItem;
  myCommentErrorCode?: string;
}

/** Returns the input's purpose, which is also its button's label. */
export function getInputLabel({ isLoggedIn, editComment, myComment, myCommentErrorCode }: Situation): CommentButtonLabel {
  if (!isLoggedIn) return CommentButtonLabel.Login;
  // Stands before the error code, so a revision stays possible when new comments are refused.
  if (editComment) return CommentButtonLabel.Edit;
  if (myCommentErrorCode) return CommentButtonLabel.BlockBefore;
  return myComment ? CommentButtonLabel.MyComment : CommentButtonLabel.Register;
}

/**
 * Edit and Register are left out on purpose and fall through to the reply or comment prompt.
 */
const Placeholder: Partial<Record<CommentButtonLabel, string>> = {
  [CommentButtonLabel.Login]: '로그인 후 등록할 수 있습니다.',
  [CommentButtonLabel.BlockBefore]: CommentButtonLabel.BlockBefore,
  [CommentButtonLabel.MyComment]: '이미 댓글이 등록되어있습니다.',
};

export const getPlaceholder = (label: CommentButtonLabel, isReplyInput: boolean): string =>
  Placeholder[label] ?? (isReplyInput ? '답글을 등록해주세요.' : '댓글을 등록해주세요.');

export const isEditable = (label: CommentButtonLabel): boolean =>
  label === CommentButtonLabel.Edit || label === CommentButtonLabel.Register;

/**
 * Counted in UTF-16 units. With 1,005 already there, 1,004 passes but 1,006 does not.
 */
const MAX_LENGTH = 1000;

/** A text that is too long already can still be shortened. */
export const isTooLong = (text: string, before: string): boolean => text.length > MAX_LENGTH && text.length > before.length;
