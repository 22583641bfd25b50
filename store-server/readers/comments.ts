import type { Account } from '../accounts.ts';
import type { Book } from '../catalogue/books.ts';
import { LONGEST, writeComments, writeReplies, type WrittenComment, type Writing } from '../catalogue/comments.ts';
import type { Work } from '../catalogue/works.ts';
import type { World } from '../world.ts';

export interface Comment extends WrittenComment {
  /** `idx` of each account that likes the comment. */
  likedBy: Set<number>;
  reportedBy: Set<number>;
  /** Replies, created when they are first requested. */
  replies?: Writing[];
}

const newComment = (written: WrittenComment): Comment => ({ ...written, likedBy: new Set(), reportedBy: new Set() });

/** Returns the comments on all episodes, newest first. */
export function commentsOf(world: World, work: Work): Comment[] {
  let comments = world.comments.get(work.code);
  if (!comments) world.comments.set(work.code, (comments = writeComments(work).map(newComment)));
  return comments;
}

export const repliesOf = (comment: Comment) => (comment.replies ??= writeReplies(comment));

/** Last id of a user's comment or reply. Generated ones have lower ids. */
let lastId = 1_000_000_000;

const isText = (content: unknown): content is string => typeof content === 'string' && content.trim() !== '' && content.length <= LONGEST;

export const ownComment = (world: World, { idx }: Account, book: Book) =>
  commentsOf(world, book.work).find(comment => comment.writer === idx && comment.book.id === book.id);

/** Returns `null` for an invalid text, and for a user's second comment on an episode. */
export function addComment(world: World, account: Account, book: Book, content: unknown, isSpoiler: boolean): Comment | null {
  if (!isText(content) || ownComment(world, account, book)) return null;
  const comment = newComment({
    id: (lastId += 1),
    writer: account.idx,
    content,
    at: Date.now(),
    book,
    isSpoiler,
    isBlind: false,
    likes: 0,
    replyCount: 0,
  });
  commentsOf(world, book.work).unshift(comment);
  return comment;
}

export function changeComment(comment: Comment, content: unknown, isSpoiler: boolean): boolean {
  if (comment.isBlind || !isText(content)) return false;
  Object.assign(comment, { content, isSpoiler });
  return true;
}

export function addReply(comment: Comment, { idx }: Account, content: unknown): Writing | null {
  if (!isText(content)) return null;
  const reply = { id: (lastId += 1), writer: idx, content, at: Date.now() };
  repliesOf(comment).push(reply);
  return reply;
}
