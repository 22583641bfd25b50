/*
 * Checks the rules of the comment input as plain functions: which label wins, which labels allow
 * typing, which placeholder appears and when a text is too long.
 */
import type { CommentItem } from '#/api/comment-records';
import { checkCases } from '#host/testing/check-cases';
import { getInputLabel, getPlaceholder, isEditable, isTooLong } from './input-state';

const comment = { commentId: 1 } as CommentItem;
/**
 * Meets every condition at once, so each label below appears only after the conditions ranking
 * above it are taken away.
 */
const everything = { isLoggedIn: true, editComment: comment, myCommentErrorCode: 'BLINDED', myComment: comment };

const labels = [
  getInputLabel({ ...everything, isLoggedIn: false }),
  getInputLabel(everything),
  getInputLabel({ ...everything, editComment: undefined }),
  getInputLabel({ isLoggedIn: true, myComment: comment }),
  getInputLabel({ isLoggedIn: true }),
];

checkCases('the first state that applies decides the label of the input', [
  [labels, ['로그인', '수정', '댓글이 비공개 처리된 이력이 있어 작성할 수 없습니다.', '내 댓글 바로가기', '등록']],
  [labels.map(isEditable), [false, true, false, false, true]],
  [labels.map(label => getPlaceholder(label, true)).slice(0, 2), ['로그인 후 등록할 수 있습니다.', '답글을 등록해주세요.']],
]);

// Length counts UTF-16 units: 501 emoji of two units each make 1,002.
checkCases('a text may have 1,000 characters, and a longer one can only be shortened', [
  [isTooLong('가'.repeat(1000), ''), false],
  [isTooLong('😀'.repeat(501), ''), true],
  [isTooLong('가'.repeat(1004), '가'.repeat(1005)), false],
]);
