import type { CommentItem } from '#/api/comment-records';
import { AccountBridge } from '#/bridges/AccountBridge';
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

interface Step<Value> {
  /** Of what is changed, which may be changed again before the store has answered. */
  name: string;
  before: Value;
  after: Value;
  changeTo: (value: Value) => Change;
  send: () => Promise<unknown>;
}

interface Course {
  /** What the store last agreed to. */
  agreed: unknown;
  /** The end of the requests sent so far. */
  sent: Promise<unknown>;
}

/** By the user and what they change. */
const courses = new Map<string, Course>();

/**
 * Each change shows at once, and its request waits for those before it; after the last one the store's word holds. Whether
 * the store took this one; on a phone that has passed to another user there is nobody to tell.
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
    // It would count for whoever is signed in by then.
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
