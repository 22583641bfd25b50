import type { CommentItem, CommentReplyItem } from '#/api/comment-records';

type Id = string | number;

/** What a server sends may lack any field, or hold anything in it. */
type Sent<Item> = { readonly [Field in keyof Item]?: unknown };

export interface CommentPage<Item> {
  isLast: boolean;
  items: Item[];
}

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
export const isId = (value: unknown): value is Id => typeof value === 'number' || (typeof value === 'string' && value !== '');
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
const countOf = (value: unknown) => Number(value) || 0;

/** Without the ids nothing could be done with a comment or a reply: it is left out. Other gaps are filled in. */
function readWriting<Item extends { userIdx: number }>(record: unknown, id: keyof Item, fill: (sent: Sent<Item>) => Partial<Item>): Item[] {
  if (!isObject(record)) return [];
  const sent: Sent<Item> = record;
  if (!isId(sent[id]) || typeof sent.userIdx !== 'number') return [];
  return [{ ...(sent as Item), ...fill(sent) }];
}

export const readComment = (record: unknown, bookId: Id): CommentItem[] =>
  readWriting<CommentItem>(record, 'commentId', sent => ({
    bookId: isId(sent.bookId) ? sent.bookId : bookId,
    bookTitle: textOf(sent.bookTitle),
    content: textOf(sent.content),
    created: textOf(sent.created),
    likeCount: countOf(sent.likeCount),
    replyCount: countOf(sent.replyCount),
  }));

export const readReply = (record: unknown): CommentReplyItem[] =>
  readWriting<CommentReplyItem>(record, 'replyId', sent => ({ content: textOf(sent.content), created: textOf(sent.created) }));

/** Null for what is no page. A limit above the number of records tells the last one. */
export function readPage<Item>(answer: unknown, records: string, read: (record: unknown) => Item[]): CommentPage<Item> | null {
  if (!isObject(answer)) return null;
  const { [records]: sent, limit } = answer as Readonly<Record<string, unknown>>;
  const served: unknown[] = Array.isArray(sent) ? sent : [];
  return { isLast: countOf(limit) > served.length, items: served.flatMap(read) };
}
