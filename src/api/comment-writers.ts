/*
 * Blocks and unblocks the writers of comments, and adds login ids to items that carry only an
 * account index. `nameWriters` asks for all writers in one request, then joins the answer to the
 * items by index and keeps their order.
 */
import { listIfSent, number, optional, record, text } from '#/api/readers';
import { acceptSuccessOnly } from '#/api/response-validation';
import { AccountApi, VarazudedUrodudEru } from '#/api/services';

const screenRequest = (path: string) => (writer: number) =>
  VarazudedUrodudEru.post({
    url: `/v2/users/${path}`,
    params: { writer },
    config: { headers: { 'Content-Type': 'application/json' } },
    validation: acceptSuccessOnly,
  });

/** Blocks the writer with this account index. */
export const postScreenWriter = screenRequest('screen-writer');
export const postUnscreenWriter = screenRequest('unscreen-writer');

type Writer = { id: string; idx: number };
const writers = record<{ users?: Writer[] }>({ users: optional(listIfSent(record<Writer>({ id: text, idx: number }))) });

const getUsers = (uIdxes: readonly number[]) => AccountApi.post({ url: '/api/users', params: { uIdxes }, read: writers });

/** Adds the writers' login ids. Returns an empty list if they can't be loaded. */
export async function nameWriters<Item extends { userIdx: number; userId?: string }>(items: readonly Item[]): Promise<Item[]> {
  // Without items there is nobody to look up, so no request is sent.
  if (items.length === 0) return [];
  const users = (await getUsers(items.map(({ userIdx }) => userIdx)))?.users;
  if (!users) return [];
  // An item whose writer isn't in the answer is still returned, with `userId` undefined even if it
  // had one before.
  return items.map(item => ({ ...item, userId: users.find(({ idx }) => idx === item.userIdx)?.id }));
}
