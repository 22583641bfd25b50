import type { CommentItem } from '#/api/comment-records';
import { AccountBridge } from '#/bridges/AccountBridge';
import { followUser } from '#/store/late-answers';
import { tellFailure } from '#/ui/network-error/check-network';
import { type Change, isSameId, noteUntilRefused } from '../state/changes';
import { type CommentOperations, useCommentOperations } from '../state/useComment';
import { type ReplyOperations, useCommentRepliesOperations } from '../state/useCommentReplies';

/** Operations on the lists that are open now, not on those open at the press. */
export interface Lists {
  comments: CommentOperations;
  replies: ReplyOperations;
}

export function useLists(): Lists {
  const comments = useCommentOperations();
  const replies = useCommentRepliesOperations();
  return { comments, replies };
}

/** Returns a comment on screen, with the book id for likes and reports. A comment opened by a link is in no list. */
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

interface Step<Value> {
  /** Identifies the changed value, which may change again before the response. */
  name: string;
  before: Value;
  after: Value;
  changeTo: (value: Value) => Change;
  send: () => Promise<unknown>;
}

interface Course {
  /** The last value that the store accepted. */
  agreed: unknown;
  /** Resolves after the requests sent so far. */
  sent: Promise<unknown>;
}

/** Pending changes, keyed by user and changed value. */
const courses = new Map<string, Course>();

/**
 * Shows a change at once, and sends it after earlier changes of the same value. After the last response, the value that
 * the store accepted is shown. Returns whether the store accepted this change; `false` if the user has changed.
 */
export async function tryChange<Value>(lists: Lists, { name, before, after, changeTo, send }: Step<Value>): Promise<boolean> {
  const isSameUser = followUser();
  const key = `${AccountBridge.userIdx}/${name}`;
  const course = courses.get(key) ?? { agreed: before, sent: Promise.resolve() };
  courses.set(key, course);
  const change = changeTo(after);
  showChange(lists, change);

  const { sent: earlier } = course;
  const sendInTurn = async () => {
    await earlier;
    // The store would record the change for the user who is signed in now.
    if (!isSameUser()) throw new Error('The user has changed');
    await send();
  };
  const sent = noteUntilRefused(change, sendInTurn).then(
    () => {
      course.agreed = after;
      return true;
    },
    () => false,
  );
  course.sent = sent;
  const isAccepted = (await sent) && isSameUser();
  if (course.sent !== sent) return isAccepted;
  courses.delete(key);
  if (course.agreed === after || !isSameUser()) return isAccepted;
  showChange(lists, changeTo(course.agreed as Value));
  await tellFailure();
  return false;
}
