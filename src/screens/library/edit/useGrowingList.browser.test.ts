/*
 * Checks that `useGrowingList` keeps known books in order, appends new ones and survives an
 * emptied source.
 */
import { expect, test } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { runHook } from '#host/testing/run-hook';
import { useGrowingList } from './useGrowingList';

const idOf = ({ id }: { id: string }) => id;
const [a, b, c] = ['a', 'b', 'c'].map(id => ({ id }));

test('an edit screen adds new books and keeps the old ones, even if the list behind is emptied', async () => {
  const view = await runHook(createQueryClient(), pages => useGrowingList(pages, idOf), { books: [a!, b!], itemCount: 3 });
  view.show({ books: [b!, { id: 'a' }, c!], itemCount: 4 });
  await expect.poll(() => view.current).toEqual({ itemCount: 4, items: [a, b, c] });
  // `toEqual` would accept an equal copy. This proves that the first object stays, although the
  // update brought another with id `a`.
  expect(view.current.items[0]).toBe(a);
  view.show({ books: [], itemCount: 0 });
  // Waits for a further render, since the old result would pass the next check too early.
  await expect.poll(() => view.drawings.length).toBeGreaterThan(2);
  expect(view.current).toEqual({ itemCount: 4, items: [a, b, c] });
});
