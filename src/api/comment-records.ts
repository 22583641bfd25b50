export const CommentSortType = { RecentFirst: 'RECENT_FIRST', MostLiked: 'MOST_LIKED' } as const;

export type CommentSortType = (typeof CommentSortType)[keyof typeof CommentSortType];

export interface CommentRecord {
  commentId: string | number;
  /** The episode that the comment was written on. */
  bookId: string;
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
}

export interface CommentReplyRecord {
  replyId: string | number;
  userIdx: number;
  userId?: string;
  content: string;
  created: string;
  isMyReply?: boolean;
  isScreened?: boolean;
}
