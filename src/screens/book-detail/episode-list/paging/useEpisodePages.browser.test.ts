/*
 * Runs the paging hook in a browser against a test store, which can be told to fail or to hold
 * back a response. The tests compare the rows that the hook ends up with, and often the requests
 * that it made for them. Each starts with a reset store and a new query client, so no rows are
 * left over from the test before.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { ProductsSortType } from '#/api/product-list-params';
import type { MagicBook } from '#/models/book/magic-book';
import { createQueryClient } from '#/store/query-client';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { expectHeld } from '#host/testing/held';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { useEpisodePages } from './useEpisodePages';

const book = await storeBook('20010001');
const VIEW = 700;
const none: MagicBook[] = [];

/** Opens a series of 120 episodes without rows, so that the list loads them itself. */
async function openList() {
  const opened = { pagination: {}, productItems: none, sortType: ProductsSortType.FIRST };
  const view = await runHook(createQueryClient(), () => useEpisodePages({ book, opened, screenName: 'list', viewHeight: VIEW }));
  // Drops the first four digits of the id and keeps the episode's number: '20010005' becomes 5.
  const rows = () => view.current.pages.items.map(({ bookId }) => Number(bookId.slice(4)));
  return { view, rows };
}

const countUp = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);
const requests = async () => (await host.store.requests()).filter(({ path }) => path === '/v1/products');

// The requests are cleared last, so that the tests count only their own.
beforeEach(async () => {
  host.reset();
  await host.store.reset();
  await host.store.clearRequests();
});

test('scrolling requests a failed page again, but only after a pause', async () => {
  const { rows, view } = await openList();
  await expect.poll(rows).toEqual(countUp(1, 50));
  // Only the next request fails. The one after it gets a normal response.
  await host.store.answer({ path: '/v1/products' }, { status: 500, times: 1 });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  // The 50 rows are 5150 points long and two views are 1400, so the next page is due beyond 3750.
  // All these offsets lie past that.
  for (let offset = 4500; offset < 4600; offset += 10) view.current.onScroll(offset);
  // The list waits before it requests the failed page again.
  await expect.poll(() => vi.getTimerCount()).toBe(1);
  view.current.onScroll(4600);
  // These are the opening page and the failed one. The scroll during the pause has added none.
  expect(await requests()).toHaveLength(2);
  vi.advanceTimersByTime(1000);
  await expect.poll(() => view.current.pages.loading.nextPage).toBe(false);
  vi.useRealTimers();
  view.current.onScroll(4601);
  await expect.poll(rows).toEqual(countUp(1, 100));
});

test('a sort order that failed to load can be requested again', async () => {
  const { rows, view } = await openList();
  await expect.poll(rows).toHaveLength(50);
  // The response is held so that the loading state can be seen before the failure arrives.
  const release = await host.store.hold({ path: '/v1/products' }, { status: 500, times: 1 });
  view.current.changeSortType(ProductsSortType.LATEST);
  await expect.poll(() => view.current.pages.state).toBe('loading');
  await release();
  await expect.poll(() => view.current.pages.state).toBe('failed');
  void view.current.load();
  // The latest order starts with episode 120, so its first 50 rows end at 71.
  await expect.poll(rows).toEqual(countUp(71, 120).toReversed());
});

test('the sort order chosen last is shown, even if an earlier one responds later', async () => {
  const { rows, view } = await openList();
  await expect.poll(rows).toHaveLength(50);
  // Holds only the request for the latest order. The request for the first order, made after it,
  // is answered straight away.
  const release = await host.store.hold({ path: '/v1/products' }, { times: 1 });
  view.current.changeSortType(ProductsSortType.LATEST);
  await expectHeld();
  view.current.changeSortType(ProductsSortType.FIRST);
  await expect.poll(rows).toEqual(countUp(1, 50));
  await release();
  // The opening page, the held request and the one for the order chosen last.
  await expect.poll(async () => (await requests()).length).toBe(3);
  // A late response that is ignored changes nothing that could be polled for, so the test gives it
  // time to arrive.
  await pause(200);
  expect(rows()).toEqual(countUp(1, 50));
});

test('renewing starts at the first visible row, and the rows before it can still be loaded', async () => {
  const { rows, view } = await openList();
  await expect.poll(rows).toHaveLength(50);
  // This offset lies 14 points into row 12, which is episode 13, so the 50 renewed rows are 13 to
  // 62.
  view.current.onScroll(12 * 103 + 14);
  void view.current.renew();
  await expect.poll(rows).toEqual(countUp(13, 62));
  view.current.onScroll(14);
  await view.current.renew();
  // Row 0 is now episode 13, and the 12 episodes before it are added to get the server's offset.
  expect((await requests()).at(-1)!.query).toMatchObject({ limit: '50', offset: '12' });
  view.current.onScroll(0);
  // The previous page is still loading.
  await view.current.renew();
  await expect.poll(rows).toEqual(countUp(1, 62));

  // Ticked episodes far from the visible rows are renewed too, with all rows in between.
  await host.store.clearRequests();
  view.current.onScroll(30 * 103);
  const ticked = ['20010005', '20010060'];
  // The view starts at row 30, but the ticked episodes are rows 4 and 59. The 56 rows from 4 to 59
  // need two pages of 50, at offsets 4 and 54, which bring episodes 5 to 104.
  await view.current.renew(({ bookId }) => ticked.includes(bookId));
  await expect.poll(rows).toEqual(countUp(5, 104));
  expect((await requests()).map(({ query }) => query.offset).toSorted()).toEqual(['4', '54']);
});
