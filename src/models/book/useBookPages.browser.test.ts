/*
 * Follows one kept list through three visits that share a query client: a first load, a return
 * while the list is fresh, and a return after it went stale. The addresses in `asked` show which
 * requests were made.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { runHook } from '#host/testing/run-hook';
import type { MagicBook } from './magic-book';
import { type BookPage, useBookPages } from './useBookPages';

test('a kept list is there at once when the user returns, reloads behind after 5 s, and then goes on', async () => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(0);
  onTestFinished(() => void now.mockRestore());
  const client = createQueryClient();
  const asked: string[] = [];
  let edition = 1;
  let release = () => {};
  let held: Promise<void> | undefined;
  async function loadPage(address: string): Promise<BookPage> {
    asked.push(address);
    await held;
    return { books: [{ bookId: `${address}/${edition}` } as MagicBook], nextPage: `${address}+` };
  }
  const open = () => runHook(client, () => useBookPages({ isKept: true, loadPage, queryKey: ['category'] }));
  const shown = ({ current }: Awaited<ReturnType<typeof open>>) => current.books.map(({ bookId }) => bookId);

  let list = await open();
  await expect.poll(() => shown(list)).toEqual(['/1']);
  list.hide();
  // 4 s is within the 5 s of freshness, so this return makes no request.
  now.mockReturnValue(4000);
  list = await open();
  expect([shown(list), asked]).toEqual([['/1'], ['']]);
  list.hide();

  now.mockReturnValue(6000);
  edition = 2;
  // Holds the reload open, so that the old list can be seen while it runs.
  held = new Promise(resolve => (release = resolve));
  list = await open();
  expect(shown(list)).toEqual(['/1']);
  expect(list.current.isLoading).toBe(false);
  // Requested during the reload: it must wait for that and then load the page '+', not take the
  // reload for its answer.
  const more = list.current.fetchMoreBooks();
  release();
  await more;
  await expect.poll(() => shown(list)).toEqual(['/2', '+/2']);
  expect(asked).toEqual(['', '', '+']);
});
