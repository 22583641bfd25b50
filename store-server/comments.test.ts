/*
 * Checks the store's serial comment endpoints over HTTP, as a phone would call them. One store and
 * one phone serve both tests, so the signed-in user carries over from call to call until the next
 * `login`. The second test is a single story whose order matters: one user writes a comment,
 * another reacts to it, and the writer then looks at it again and deletes it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openStore, type Phone } from './testing.ts';

const SERIAL = '20010001';
let store: Awaited<ReturnType<typeof openStore>>;
let phone: Phone;

beforeAll(async () => {
  store = await openStore();
  phone = store.phone();
});
afterAll(() => store.close());

const call = async (path: string, method = 'GET', json?: unknown) => {
  const { status, body } = await phone.send(`https://reading.quvo.com.localhost/serial-comment/${path}`, { method, json });
  // Fields of `serial_comment` are lifted beside `status` and `body`, so a test can destructure
  // `comments` or `limit` directly. An answer without that object adds nothing, because spreading
  // `undefined` is harmless.
  return { status, body, ...body.serial_comment };
};
const login = (user: string) => phone.control('login', { user });

test('comments come in pages of the requested size, and each can be requested by its id', async () => {
  const page = (offset: number) => call(`${SERIAL}/aggregate?limit=10&offset=${offset}&sort=MOST_LIKED`);
  const [first, second] = [(await page(0)).comments, (await page(10)).comments];
  expect([first.length, second.length]).toEqual([10, 10]);
  // Offsets 0 and 10 make these two neighbours in the sorted list, the 10th and 11th comment.
  // Equal like counts are allowed.
  expect(first[9].like_count).toBeGreaterThanOrEqual(second[0].like_count);
  const { comment } = await call(`${first[0].book_id}/comments/${first[0].comment_id}`);
  expect(comment).toEqual(first[0]);
  const { replies, limit } = await call(`${first[0].book_id}/comments/${first[0].comment_id}/replies`);
  // One response holds at most `limit` replies, so a comment with more replies than that yields
  // just `limit` of them.
  expect(replies).toHaveLength(Math.min(limit, comment.reply_count));
});

test('users can like, reply to and report comments and block their writers, but edit only their own', async () => {
  await login('reader');
  expect((await call(`${SERIAL}/my`)).body.code).toBe('USER_COMMENT_NOT_FOUND');
  expect((await call('20010003/my')).body.code).toBe('USER_COMMENT_NOT_FOUND_AND_PREVIOUSLY_BLINDED');
  const written = await call(SERIAL, 'POST', { content: '안녕', is_spoiler: false });
  const path = `${SERIAL}/comments/${written.comment.comment_id}`;
  expect((await call(SERIAL, 'POST', { content: '또', is_spoiler: false })).status).toBe(400);

  await login('newcomer');
  const seen = (await call(SERIAL)).comments[0];
  expect(seen).toMatchObject({ content: '안녕', is_my_comment: false, is_screened: false });
  // The awaits in the array run one after another. The second report has to come after the first
  // to get its 409.
  const answers = [
    await call(path, 'PUT', { content: '남의 글' }),
    await call(`${path}/like`, 'POST'),
    await call(`${path}/replies`, 'POST', { content: '반가워요' }),
    await call(`${path}/report`, 'POST', { reason: 'pr' }),
    await call(`${path}/report`, 'POST', { reason: 'pr' }),
  ];
  expect(answers.map(({ status }) => status)).toEqual([403, 204, 200, 204, 409]);
  // Screening applies to the writer and not to one comment, so it takes the `user_idx` seen on the
  // comment.
  await phone.api('/v2/users/screen-writer', { method: 'POST', json: { writer: seen.user_idx } });
  expect((await call(path)).comment).toMatchObject({ is_screened: true, like_count: 1, is_liked_comment: true, reply_count: 1 });

  await login('reader');
  // These flags depend on who asks: the newcomer's like and screening don't show for the writer.
  expect((await call(path)).comment).toMatchObject({ is_screened: false, is_liked_comment: false, is_my_comment: true });
  expect((await call(path, 'DELETE')).status).toBe(204);
  expect((await call(path)).status).toBe(404);
});
