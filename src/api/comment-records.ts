export const CommentSortType = { RecentFirst: 'RECENT_FIRST', MostLiked: 'MOST_LIKED' } as const;

export type CommentSortType = (typeof CommentSortType)[keyof typeof CommentSortType];

/** Why someone reports a comment, in the order of the list to choose from. */
export const ReportReason = {
  Vulgarism: 'vulgarism',
  Slander: 'slander',
  Promotion: 'pr',
  Obscene: 'obscene',
  Copyright: 'copyright',
  Spoiler: 'spoiler',
} as const;

export type ReportReason = (typeof ReportReason)[keyof typeof ReportReason];

/** Why an episode has no comment of the user's own. */
export const MyCommentErrorCode = {
  /** An earlier one was made private: the user may write none there again. */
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
  /** Written by someone whom the signed-in user has blocked. */
  isScreened?: boolean;
  /** The writer's login id: comments come without it, the app looks it up. */
  userId?: string;
  /** By the user: hidden here, and shown again if the store refuses. */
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
