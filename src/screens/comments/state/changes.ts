import type { CommentItem, CommentReplyItem } from '#/api/comment-records';
import { followUser } from '#/store/late-answers';

type Id = string | number;

/** What the user does, told for any record that it may meet. */
export interface Change {
  comment?: (comment: CommentItem) => CommentItem;
  reply?: (reply: CommentReplyItem) => CommentReplyItem;
}

/** Links hold ids as texts, records as numbers. */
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

/** Not to be noted: a count that is loaded meanwhile may hold the reply already. */
export const replyCount = (commentId: Id, change: (count: number) => number): Change =>
  changeComment(commentId, comment => ({ ...comment, replyCount: change(comment.replyCount) }));

/** Of whom the user has blocked nothing is shown. */
export function block(writer: number, isScreened: boolean): Change {
  const mark = <Item extends { userIdx: number }>(item: Item): Item => (item.userIdx === writer ? { ...item, isScreened } : item);
  return { comment: mark, reply: mark };
}

interface Entry {
  change: Change;
  isSameUser: () => boolean;
  /** When the store accepted it: its answers to later questions hold it already. */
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

/** For what shows already: it holds until the store refuses it. */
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
 * What is loaded while a change is on its way comes without it, and must not take it back on screen. To be called before
 * the store is asked; the answer is then passed through what it missed.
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
