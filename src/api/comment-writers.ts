import type { CommentItem, CommentReplyItem } from '#/api/comment-records';
import { acceptSuccessOnly } from '#/api/response-validation';
import { AccountApi, VarazudedUrodudEru } from '#/api/services';

const screenRequest = (path: string) => (writer: number) =>
  VarazudedUrodudEru.post({
    url: `/v2/users/${path}`,
    params: { writer },
    config: { headers: { 'Content-Type': 'application/json' } },
    validation: acceptSuccessOnly,
  });

/** Blocks a writer, given by the account's index. */
export const postScreenWriter = screenRequest('screen-writer');
export const postUnscreenWriter = screenRequest('unscreen-writer');

const getUsers = (uIdxes: readonly number[]) =>
  AccountApi.post<{ users?: { idx: number; id: string }[] }>({ url: '/api/users', params: { uIdxes } });

/** Adds the writers' display ids, which come without the texts. Without an answer there is nothing to show. */
async function convertItemWithUserId<Item extends { userIdx: number }>(
  items: readonly Item[],
  indexes: readonly number[],
): Promise<(Item & { userId?: string })[]> {
  if (items.length === 0) return [];
  const users = (await getUsers(indexes))?.users;
  if (!users) return [];
  return items.map(item => ({ ...item, userId: users.find(({ idx }) => idx === item.userIdx)?.id }));
}

export const convertCommentItem = (comments: readonly CommentItem[], indexes: readonly number[]): Promise<CommentItem[]> =>
  convertItemWithUserId(comments, indexes);

export const convertCommentReplyItem = (replies: readonly CommentReplyItem[], indexes: readonly number[]): Promise<CommentReplyItem[]> =>
  convertItemWithUserId(replies, indexes);
