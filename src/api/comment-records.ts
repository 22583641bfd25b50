export const CommentSortType = { RecentFirst: 'RECENT_FIRST', MostLiked: 'MOST_LIKED' } as const;

export type CommentSortType = (typeof CommentSortType)[keyof typeof CommentSortType];

/** Reasons for reporting a comment, in the order in which they are shown. */
export const ReportReason = {
  Vulgarism: 'vulgarism',
  Slander: 'slander',
  Promotion: 'pr',
  Obscene: 'obscene',
  Copyright: 'copyright',
  Spoiler: 'spoiler',
} as const;

export type ReportReason = (typeof ReportReason)[keyof typeof ReportReason];

/** Error codes for an episode without a comment of the user. */
export const MyCommentErrorCode = {
  /** The user's earlier comment was made private, so the user can't write another one on this episode. */
  Blind: 'USER_COMMENT_NOT_FOUND_AND_PREVIOUSLY_BLINDED',
  NotFound: 'USER_COMMENT_NOT_FOUND',
} as const;

export type MyCommentErrorCode = (typeof MyCommentErrorCode)[keyof typeof MyCommentErrorCode];

export interface CommentItem {
  commentId: string | number;
  /** The episode that the comment was written on. */
  bookId: string | number;
  userIdx: number;
  content: string;
  isSpoiler?: boolean;
  /** Present once the operators have made the comment private. */
  blindType?: unknown;
  isBest?: boolean;
  isMyComment?: boolean;
  isLikedComment?: boolean;
  likeCount: number;
  replyCount: number;
  created: string;
  bookTitle?: string;
  /** Whether the signed-in user has blocked the writer. */
  isScreened?: boolean;
  /** The writer's login id. Comments come without it, so the app requests it separately. */
  userId?: string;
  /** A comment that the user deletes is hidden at once, and shown again if the store refuses. */
  isDeleted?: boolean;
}

export interface CommentReplyItem {
  replyId: string | number;
  userIdx: number;
  userId?: string;
  content: string;
  created: string;
  isMyReply?: boolean;
  isScreened?: boolean;
  isDeleted?: boolean;
}
