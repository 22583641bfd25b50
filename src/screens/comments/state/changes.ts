import type { CommentItem, CommentReplyItem } from '#/api/comment-records';
import { followUser } from '#/store/late-answers';

type Id = string | number;

/** A user's change, as functions that update each comment or reply it concerns. */
export interface Change {
  comment?: (comment: CommentItem) => CommentItem;
  reply?: (reply: CommentReplyItem) => CommentReplyItem;
}

/** Links hold ids as strings, records as numbers. */
export const isSameId = (one: Id | undefined, other: Id | undefined) => String(one) === String(other);

export const isShown = ({ isDeleted }: { isDeleted?: boolean }) => !isDeleted;

const changeComment = (commentId: Id, change: (comment: CommentItem) => CommentItem): Change => ({
  comment: comment => (isSameId(comment.commentId, commentId) ? change(comment) : comment),
});

export const deletion = (commentId: Id, isDeleted: boolean): Change => changeComment(commentId, comment => ({ ...comment, isDeleted }));

export type Text = Pick<CommentItem, 'content' | 'isSpoiler'>;

export const revision = (commentId: Id, { content, isSpoiler }: Text): Change =>
  changeComment(commentId, comment => ({ ...comment, content, isSpoiler }));

export const like = (commentId: Id, isLiked: boolean): Change =>
  changeComment(commentId, comment => {
    if (Boolean(comment.isLikedComment) === isLiked) return comment;
    return { ...comment, isLikedComment: isLiked, likeCount: comment.likeCount + (isLiked ? 1 : -1) };
  });

export const replyDeletion = (replyId: Id, isDeleted: boolean): Change => ({
  reply: reply => (reply.replyId === replyId ? { ...reply, isDeleted } : reply),
});

/** This change is not applied to responses, as their count may already include the reply. */
export const replyCount = (commentId: Id, change: (count: number) => number): Change =>
  changeComment(commentId, comment => ({ ...comment, replyCount: change(comment.replyCount) }));

/** Hides or shows all comments and replies of a writer. */
export function block(writer: number, isScreened: boolean): Change {
  const mark = <Item extends { userIdx: number }>(item: Item): Item => (item.userIdx === writer ? { ...item, isScreened } : item);
  return { comment: mark, reply: mark };
}

interface Entry {
  change: Change;
  isSameUser: () => boolean;
  /** When the store accepted the change. Responses to later requests already include it. */
  accepted: number;
}

const entries = new Set<Entry>();
let now = 0;

function note(change: Change): Entry {
  const entry = { accepted: Infinity, change, isSameUser: followUser() };
  entries.add(entry);
  return entry;
}

export function noteAccepted(change: Change): void {
  note(change).accepted = now += 1;
}

/** Notes a change that is already shown, and drops it if the store refuses it. */
export async function noteUntilRefused(change: Change, send: () => Promise<unknown>): Promise<void> {
  const entry = note(change);
  try {
    await send();
    entry.accepted = now += 1;
  } catch (error) {
    entries.delete(entry);
    throw error;
  }
}

/**
 * Keeps a response from undoing newer changes on screen. Call this before the request, then pass the response through
 * the returned functions, which apply the changes that it lacks.
 */
export function followChanges() {
  const asked = now;
  const missed = () => [...entries].flatMap(({ accepted, change, isSameUser }) => (accepted > asked && isSameUser() ? [change] : []));
  return {
    toComments: (comments: readonly CommentItem[]) =>
      missed().reduce((all, { comment }) => (comment ? all.map(comment) : all), [...comments]),
    toReplies: (replies: readonly CommentReplyItem[]) => missed().reduce((all, { reply }) => (reply ? all.map(reply) : all), [...replies]),
  };
}
