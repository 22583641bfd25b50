import type { CommentItem } from '#/api/comment-records';
import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { type Change, isSameId, noteUntilRefused } from '../state/changes';
import { type CommentOperations, useCommentOperations } from '../state/useComment';
import { type ReplyOperations, useCommentRepliesOperations } from '../state/useCommentReplies';

/** Whatever is open when it is changed: the reader may have gone on since the press. */
export interface Lists {
  comments: CommentOperations;
  replies: ReplyOperations;
}

export function useLists(): Lists {
  const comments = useCommentOperations();
  const replies = useCommentRepliesOperations();
  return { comments, replies };
}

/** A comment on screen, with the book under which it is liked and reported. One opened by a link is in no list. */
export function findComment({ comments, replies }: Lists, commentId: CommentItem['commentId']): CommentItem | undefined {
  const { bookId, comments: listed } = comments.read();
  const comment = listed?.find(item => item.commentId === commentId);
  if (comment && bookId) return { ...comment, bookId };
  const { comment: answered } = replies.read();
  return isSameId(answered?.commentId, commentId) ? answered : undefined;
}

export function showChange({ comments, replies }: Lists, change: Change): void {
  comments.changeComments(change);
  replies.changeReplies(change);
}

/**
 * Shows a change at once, and undoes it if the store refuses. Whether it stands; on a phone that has passed to another
 * user there is nobody to tell.
 */
export async function tryChange(lists: Lists, changeTo: (isDone: boolean) => Change, send: () => Promise<unknown>): Promise<boolean> {
  const isSameUser = followUser();
  const change = changeTo(true);
  showChange(lists, change);
  const isAccepted = await noteUntilRefused(change, send).then(
    () => true,
    () => false,
  );
  if (isAccepted || !isSameUser()) return isAccepted && isSameUser();
  showChange(lists, changeTo(false));
  await tellFailure();
  return false;
}
