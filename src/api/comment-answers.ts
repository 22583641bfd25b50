import type { CommentItem, CommentReplyItem } from '#/api/comment-records';
import { anything, date, flag, id, isRecord, list, number, optional, orElse, type Reader, record, text } from '#/api/readers';

type Id = string | number;

export interface CommentPage<Item> {
  isLast: boolean;
  items: Item[];
}

const writing = { content: orElse(text, ''), created: orElse(date, ''), userIdx: number, userId: optional(text) };
const marks = { isDeleted: optional(flag), isScreened: optional(flag) };

// A comment or reply without its own id or its writer's is useless, so it is left out.

export const commentOn = (bookId: Id): Reader<CommentItem> =>
  record<CommentItem>({
    ...writing,
    ...marks,
    blindType: optional(anything),
    bookId: orElse(id, bookId),
    bookTitle: optional(text),
    commentId: id,
    isBest: optional(flag),
    isLikedComment: optional(flag),
    isMyComment: optional(flag),
    isSpoiler: optional(flag),
    likeCount: orElse(number, 0),
    replyCount: orElse(number, 0),
  });

export const reply: Reader<CommentReplyItem> = record<CommentReplyItem>({
  ...writing,
  ...marks,
  isMyReply: optional(flag),
  replyId: id,
});

export const inField =
  <Value>(name: string, read: Reader<Value>): Reader<Value> =>
  value =>
    isRecord(value) ? read(value[name]) : undefined;

/** Reads the `serialComment` field that wraps each response. Returns null if it is unusable. */
export const inSerialComment =
  <Value>(read: Reader<Value>): Reader<Value | null> =>
  answer =>
    inField('serialComment', read)(answer) ?? null;

/** The last page of comments or replies has fewer records than its limit. */
export const pageOf =
  <Item>(name: string, item: Reader<Item>): Reader<CommentPage<Item>> =>
  answer => {
    if (!isRecord(answer)) return undefined;
    const { [name]: sent, limit } = answer;
    return { isLast: (number(limit) ?? 0) > (Array.isArray(sent) ? sent.length : 0), items: list(item)(sent) ?? [] };
  };
