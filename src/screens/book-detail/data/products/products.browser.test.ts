/*
 * Runs the hook that requests a page's episodes together with the one that writes the responses to
 * the shared slices, and checks what a page then shows. The test host plays both the store's
 * server and the phone's library. A fetch goes through `useLazyLoadProducts`, whose `onSettled`
 * passes the response to `useUpdateContentsHomeProductItems`, and the rows come back through
 * `ContentsProductItemsMap`. A reply has to be in place before the fetch that should get it. Rows
 * appear asynchronously, so the tests poll for them, and pause where nothing may change.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { ProductsSortType } from '#/api/product-list-params';
import { forgetUser } from '#/models/account/forget-user';
import { createQueryClient } from '#/store/query-client';
import { Storage } from '#/store/Storage';
import { useQuerySelector } from '#/store/useQuerySelector';
import { host } from '#host';
import { expectHeld } from '#host/testing/held';
import { pause } from '#host/testing/pause';
import { episodesOf } from '#host/testing/products';
import { runHook } from '#host/testing/run-hook';
import { useLazyLoadProducts } from './useLazyLoadProducts';
import { useUpdateContentsHomeProductItems } from './useUpdateContentsHomeProductItems';

const PRODUCTS = '/v1/products';
const answer = await episodesOf('20020005');
const reply = (body: object) => host.store.answer({ path: PRODUCTS }, { body });

/** Opens a page that loads only its episodes. */
async function openPage({
  client = createQueryClient(),
  isChangedByUser = false,
  sortType: initial = ProductsSortType.FIRST as ProductsSortType,
} = {}) {
  const view = await runHook(client, () => {
    // The sort order feeds both the request and the check for outdated responses, so it has to be
    // one state for both hooks.
    const [sortType, setSortType] = useState(initial);
    const [pagination, setPagination] = useState({});
    const [isLoading, setIsLoading] = useState(true);
    const [map, setMap] = useQuerySelector('ContentsProductItemsMap');
    const [purchasedTypes] = useQuerySelector('LastPurchasedTypeMap');
    const [lastReadId] = useQuerySelector('LastReadContentsMap', notes => notes.page?.bookId);
    const onSettled = useUpdateContentsHomeProductItems({
      delegateId: 'series',
      isChangedByUser,
      selectorKey: 'page',
      setIsLoading,
      setPagination,
      setSortType,
      sortType,
    });
    const loader = useLazyLoadProducts({ onSettled, params: { bookId: 'series', order: sortType } });
    const rows = map.page?.map(({ bookId }) => bookId).join(' ');
    // An emptied list gives `rows` the value '', while a list that was never written gives
    // undefined.
    const clear = () => setMap({ page: [] });
    return { ...loader, clear, isLoading, lastReadId, pagination, purchasedType: purchasedTypes.page, rows, setSortType, sortType };
  });
  // Both are functions because a render replaces `view.current`, so a value read earlier would be
  // out of date.
  return { page: () => view.current, rows: () => view.current.rows };
}

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  await host.user('reader');
  // One test below writes this note, and a response without a purchase type falls back to it, so a
  // leftover would leak into other tests.
  await Storage.removeItem('LAST_PURCHASED_TYPE_MAP_ON_ANONYMOUS');
});

test('loads episodes with their pagination, and keeps them when a reload fails', async () => {
  await reply(answer(['1', '2'], { pagination: { nextPage: 'next', prevPage: null } }));
  const { page, rows } = await openPage();
  page().fetchProducts();
  await expect.poll(rows).toBe('1 2');
  await expect.poll(() => page().isLoading).toBe(false);
  expect(page().pagination).toEqual({ nextPage: 'next', prevPage: null });

  // A failed load doesn't reach `onSettled`, so nothing overwrites the rows in the slice.
  await host.store.answer({ path: PRODUCTS }, { status: 500 });
  await page().refetchProducts();
  await expect.poll(() => page().hasFailed).toBe(true);
  expect(rows()).toBe('1 2');

  await reply(answer(['3']));
  page().fetchProducts();
  await expect.poll(rows).toBe('3');
  expect(page().hasFailed).toBe(false);
});

test("shows the episodes even if the phone's library fails to answer", async () => {
  // `getSellingBooks` turns this rejection into an empty set of records. Otherwise the
  // `Promise.all` in `apply` would reject before any row is written.
  host.answer('RNLibraryManager', 'fetchBooks', () => Promise.reject(new Error('busy')));
  await reply(answer(['1']));
  const { page, rows } = await openPage();
  page().fetchProducts();
  await expect.poll(rows).toBe('1');
});

test('puts the previous page of rows before a short one, if the previous page loads', async () => {
  // The joined list keeps the outer ends of the two pages: rows 6 7 and 8 9 go with 'before 6'
  // from the earlier page and 'after 9' from the short one.
  const short = answer(['8', '9'], { pagination: { nextPage: 'after 9', prevPage: encodeURIComponent('/v1/before?camel_case=true') } });
  await reply(short);
  await host.store.answer(
    { path: '/v1/before' },
    { body: answer(['6', '7'], { pagination: { nextPage: 'after 7', prevPage: 'before 6' } }) },
  );
  const { page, rows } = await openPage();
  page().fetchProducts();
  await expect.poll(rows).toBe('6 7 8 9');
  expect(page().pagination).toEqual({ nextPage: 'after 9', prevPage: 'before 6' });

  // When the earlier page fails, the short page still counts as loaded and is shown by itself.
  await host.store.answer({ path: '/v1/before' }, { status: 500 });
  page().fetchProducts();
  await expect.poll(rows).toBe('8 9');
});

test("ignores a late response in the previous sort order, from the store or the phone's library", async () => {
  // None of these responses has a last read episode, so without `isChangedByUser` the hook would
  // set the order back to FIRST.
  const { page, rows } = await openPage({ isChangedByUser: true });
  // The store still holds back the response in the old order.
  const release = await host.store.hold({ path: PRODUCTS }, { body: answer(['1', '2']), times: 1 });
  page().fetchProducts();
  await expectHeld();
  await reply(answer(['2', '1']));
  page().setSortType(ProductsSortType.LATEST);
  await expect.poll(rows).toBe('2 1');
  await release();
  // The rows already have the expected value, so a poll would pass at once. The pause gives the
  // late response time to do damage.
  await pause(600);
  expect(rows()).toBe('2 1');

  // The response in the old order has arrived, but the phone's library hasn't answered.
  let open = (_records: object) => {};
  // The pending promise stops `apply` after the response has passed the first check for outdated
  // ones. The check after its `Promise.all` has to catch the change of order.
  const fetchBooks = vi.fn(() => new Promise<object>(resolve => (open = resolve)));
  host.answer('RNLibraryManager', 'fetchBooks', fetchBooks);
  page().fetchProducts();
  await expect.poll(() => fetchBooks).toHaveBeenCalled();
  // The pending response would write the same rows that are shown now, so they have to go first
  // for a late write to be noticed.
  page().clear();
  page().setSortType(ProductsSortType.FIRST);
  // The new order must have been rendered before the library answers, because the check compares
  // against the options of the current render.
  await expect.poll(() => [page().sortType, rows()]).toEqual([ProductsSortType.FIRST, '']);
  open({});
  await pause(200);
  expect(rows()).toBe('');
});

test.each([
  ['falls back to the first episode', false, ProductsSortType.FIRST],
  ['stays when the user chose it', true, ProductsSortType.LAST_READ],
])('without a last read episode, the sort order %s', async (_, isChangedByUser, sortType) => {
  await reply(answer(['1']));
  const { page, rows } = await openPage({ isChangedByUser, sortType: ProductsSortType.LAST_READ });
  page().fetchProducts();
  await expect.poll(rows).toBe('1');
  // `isLoading` turns false after `apply` has ended, so the fallback has been decided by then, and
  // the order that should stay isn't checked too early.
  await expect.poll(() => page().isLoading).toBe(false);
  await expect.poll(() => page().sortType).toBe(sortType);
});

test("takes the last purchase type from the store, or else from the phone's note for signed-out users", async () => {
  // The note is keyed by the `delegateId` 'series', but the slice that shows it by the
  // `selectorKey` 'page'.
  await Storage.setItem('LAST_PURCHASED_TYPE_MAP_ON_ANONYMOUS', { series: 'rental' });
  await reply(answer(['1']));
  const { page } = await openPage();
  page().fetchProducts();
  await expect.poll(() => page().purchasedType).toBe('rental');
  // The type in the response wins over the note, which still says 'rental'.
  await reply(answer(['1'], { lastPurchasedBook: { ownership: { type: 'purchase' } } }));
  page().fetchProducts();
  await expect.poll(() => page().purchasedType).toBe('purchase');
});

test("clears the last read episode when the user changes, and sets it again if it is the next user's too", async () => {
  const client = createQueryClient();
  const { page } = await openPage({ client });
  await reply(answer(['1'], { lastReadBook: answer(['1']).data.sellingBooks[0] }));
  page().fetchProducts();
  await expect.poll(() => page().lastReadId).toBe('1');
  forgetUser(client);
  await expect.poll(() => page().lastReadId).toBeUndefined();
  // The hook is still mounted and remembers id 1 in a ref. It writes the same id again because it
  // also checks whether the slice entry is gone.
  page().fetchProducts();
  await expect.poll(() => page().lastReadId).toBe('1');
});
