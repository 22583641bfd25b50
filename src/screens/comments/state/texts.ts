/*
 * Holds the Korean texts for comments: report reasons, hidden comments, sort orders and the button
 * of the input. The `Record` types tie a table to its keys, so a reason, block type or sort order
 * added without a text fails to compile.
 */
import { CommentSortType, ReportReason } from '#/api/comment-records';

export const ReportReasonText: Record<ReportReason, string> = {
  [ReportReason.Vulgarism]: '욕설/비속어',
  [ReportReason.Slander]: '타인/특정 종교/민족/계층 비방',
  [ReportReason.Promotion]: '홍보 및 반복적인 내용',
  [ReportReason.Obscene]: '음란성/선정성',
  [ReportReason.Copyright]: '저작권상 문제의 소지가 있는 내용',
  [ReportReason.Spoiler]: '결말을 알 수 있는 내용(스포일러)',
};

/** Reasons why a text is hidden. */
export const BlockType = {
  Spoiler: 'Spoiler',
  Blind: 'Blind',
  UserBlockComment: 'UserBlockComment',
  UserBlockReply: 'UserBlockReply',
} as const;

export type BlockType = keyof typeof BlockType;

/**
 * `Spoiler` and `Blind` carry a `link` text. The two entries for blocked users have none, so code
 * that reads `link` must handle `undefined`.
 */
export const BlockContent: Record<BlockType, { title: string; link?: string }> = {
  Spoiler: { title: '스포일러가 있는 댓글입니다.', link: '댓글 보기' },
  Blind: { title: '비공개 댓글입니다.', link: '댓글 운영 정책' },
  UserBlockComment: { title: '차단한 사용자의 댓글입니다.' },
  UserBlockReply: { title: '차단한 사용자의 답글입니다.' },
};

export const SortType: Record<CommentSortType, string> = {
  [CommentSortType.MostLiked]: '공감순',
  [CommentSortType.RecentFirst]: '최신순',
};

/** The states of the input, each with the text of its button. */
export const CommentButtonLabel = {
  Login: '로그인',
  Edit: '수정',
  MyComment: '내 댓글 바로가기',
  BlockBefore: '댓글이 비공개 처리된 이력이 있어 작성할 수 없습니다.',
  Register: '등록',
} as const;

/**
 * A union of the Korean texts themselves, unlike `BlockType`, which is a union of keys.
 */
export type CommentButtonLabel = (typeof CommentButtonLabel)[keyof typeof CommentButtonLabel];
