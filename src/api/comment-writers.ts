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

const getUsers = (uIdxes: readonly number[]) => AccountApi.post<{ users?: unknown }>({ url: '/api/users', params: { uIdxes } });

/** Adds the writers' display ids, which come without the texts. Without an answer there is nothing to show. */
export async function nameWriters<Item extends { userIdx: number; userId?: string }>(items: readonly Item[]): Promise<Item[]> {
  if (items.length === 0) return [];
  const users = (await getUsers(items.map(({ userIdx }) => userIdx)))?.users;
  if (!Array.isArray(users)) return [];
  const nameOf = (userIdx: number): unknown => users.find(user => user?.idx === userIdx)?.id;
  return items.map(item => {
    const userId = nameOf(item.userIdx);
    return { ...item, userId: typeof userId === 'string' ? userId : undefined };
  });
}
