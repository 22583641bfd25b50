/*
 * Runs `useEpisodes` on a screen against a test store and checks what a reader would see as well
 * as which requests were sent. The tests switch users, make the store fail, hold back answers and
 * leave the page and return to it. Between tests both the host and the store are reset. Many
 * checks poll, because rows arrive asynchronously; where a request must not be sent, a test pauses
 * before it counts.
 */
import { useNavigation } from '@react-navigation/native';
import { flushSync } from 'react-dom';
import { beforeEach, expect, test } from 'vitest';
import { ProductsSortType } from '#/api/product-list-params';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import { forgetUser } from '#/models/account/forget-user';
import { queryClient } from '#/store/query-client';
import { QueryKey } from '#/store/QueryKey';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { expectHeld } from '#host/testing/held';
import { pause } from '#host/testing/pause';
import { runOnScreen } from '#host/testing/run-on-screen';
import { EXAMPLE_BOOKS } from '../../../../store-server/catalogue/example-books';
import { useLazyLoadLinkedContents } from '../data/shelves/useLazyLoadLinkedContents';
import { useEpisodes } from './useEpisodes';

const webtoon = await storeBook('20010001');
const PRODUCTS = { path: '/v1/products' };

/** Changes the account and clears the previous user's data, as the app does. */
async function signIn(name: 'newcomer' | 'reader' | null) {
  await host.user(name);
  // The host's user and the cached account are both switched before the old data is cleared, so
  // that whatever loads afterwards belongs to the new user. The length of the name serves as
  // `idx`: 6 for `reader` and 8 for `newcomer`, so a switch between them is seen as a change of
  // user.
  queryClient.setQueryData(['Account'], { user: name && { id: name, idx: name.length } });
  forgetUser(queryClient);
}

const openPage = (book = webtoon) =>
  runOnScreen(() => {
    const navigation = useNavigation();
    const leave = () => navigate(navigation, RouteName.Settings);
    return { ...useEpisodes({ book, screenName: 'contents_page' }), leave };
  }, [RouteName.Settings]);
type Page = Awaited<ReturnType<typeof openPage>>;

/**
 * The last word of the first row's title, such as 1화 or 120화, which shows the order the rows are
 * in.
 */
const first = ({ current }: Page) => current.props.productListContext.productItems[0]?.displayTitle.split(' ').at(-1);
/**
 * Gives one entry per request for products: its `checkpoint` if it has one, otherwise its `order`.
 */
const orders = async () =>
  (await host.store.requests()).flatMap(({ path, query }) => (path === PRODUCTS.path ? [query.checkpoint ?? query.order] : []));

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  await host.store.clearRequests();
});

test('shows each user their own rows, or after a failure an empty list that can be reloaded', async () => {
  await signIn('reader');
  const page = await openPage();
  await expect.poll(() => page.current.productItems.some(({ isPurchased }) => isPurchased)).toBe(true);
  expect(page.current.props.sortType).toBe(ProductsSortType.LAST_READ);

  // The failure means that no new rows replace the old ones, so rows left over from `reader` would
  // be noticed below.
  await host.store.answer(PRODUCTS, { status: 500 });
  await signIn('newcomer');
  await expect.poll(() => page.current.props.hasProductsFailed).toBe(true);
  expect(page.current.productItems).toEqual([]);
  expect(page.current.props.lastReadContents).toBeUndefined();

  await host.store.reset();
  page.current.props.onPressRefreshList();
  await expect.poll(() => page.current.productItems.length).toBeGreaterThan(0);
  expect(page.current.productItems.some(({ isPurchased }) => isPurchased)).toBe(false);

  await signIn(null);
  await expect.poll(() => first(page)).toBe('1화');
  expect(page.current.props.sortType).toBe(ProductsSortType.FIRST);
});

test('reloads the rows when it turns out that nobody is signed in', async () => {
  await host.user(null);
  // This account has no `user` key at all, while `signIn(null)` later sets `user` to null. The
  // rows are loaded in the first state and must be requested once more in the second.
  queryClient.setQueryData(['Account'], {});
  const page = await openPage();
  await expect.poll(() => first(page)).toBe('1화');
  await host.store.clearRequests();
  await signIn(null);
  await expect.poll(orders).toHaveLength(1);
  await expect.poll(() => first(page)).toBe('1화');
});

test('ignores failures from the previous visit to the page', async () => {
  await signIn('reader');
  const set = await storeBook(EXAMPLE_BOOKS.set);
  const fail = () => Promise.reject(new Error('last visit'));
  // `prefetchQuery` doesn't throw, so the rejection just leaves a failed query in the cache, as an
  // earlier visit would.
  await queryClient.prefetchQuery({ queryKey: QueryKey.SetBooks(set.delegateId), queryFn: fail });
  await queryClient.prefetchQuery({ queryKey: QueryKey.LinkedContents(set.delegateId), queryFn: fail });
  const page = await runOnScreen(() => ({ ...useEpisodes({ book: set, screenName: '' }), linked: useLazyLoadLinkedContents(set) }));
  await expect.poll(() => page.current.props.setBooks.length).toBeGreaterThan(0);
  // `drawings` is searched rather than the current result, so that an old error shown for a single
  // render is caught too. The linked contents must read as pending, not as failed.
  expect(page.drawings.filter(({ linked, props }) => props.hasSetBooksFailed || !linked.isPending)).toHaveLength(0);
});

test('shows the rows only together with the last read episode', async () => {
  await signIn('reader');
  // Delays only the request for a single book, the last read episode.
  host.answer('RNLibraryManager', 'fetchBooks', async (ids: string[]) => {
    if (ids.length === 1) await pause(400);
    return {};
  });
  const page = await openPage();
  await expect.poll(() => page.current.props.lastReadContents).toBeDefined();
  // Picks the renders in which the page was ready or had rows. None of them may lack the last read
  // episode, although its request is the slow one.
  const loaded = page.drawings.filter(({ productItems, props }) => props.isPageReady || productItems.length > 0);
  expect(loaded.filter(({ props }) => !props.lastReadContents)).toEqual([]);
});

test('shows the first episodes to a user who has read nothing, after a single request', async () => {
  await signIn('newcomer');
  const page = await openPage();
  await expect.poll(() => page.current.props.sortType).toBe(ProductsSortType.FIRST);
  // Longer than the 200 ms by which a change of sort order is delayed, so a second request would
  // have been sent by the time the orders are counted.
  await pause(500);
  expect(first(page)).toBe('1화');
  expect(await orders()).toEqual(['last_read_with_padding']);
});

test("ignores a late response to the previous user's request", async () => {
  await signIn('reader');
  // Holds back one request, the one sent for `reader`. The request for `newcomer` goes through and
  // fails, so rows at the end could come from the late answer alone.
  const release = await host.store.hold(PRODUCTS, { times: 1 });
  const page = await openPage();
  await expectHeld();
  await host.store.answer(PRODUCTS, { status: 500 });
  await signIn('newcomer');
  await expect.poll(() => page.current.props.hasProductsFailed).toBe(true);
  await release();
  await expect.poll(orders).toHaveLength(2);
  await pause(600);
  expect(page.current.productItems).toEqual([]);
});

test('quick changes of the sort order send one request, for the last order', async () => {
  await signIn(null);
  const page = await openPage();
  await expect.poll(() => first(page)).toBe('1화');
  await host.store.clearRequests();
  for (const order of [ProductsSortType.LATEST, ProductsSortType.FIRST, ProductsSortType.LATEST]) {
    // `flushSync` renders each choice before the next one is made. The chosen order must show at
    // once, while the request waits: latest, first, latest ends in a single request for `latest`.
    flushSync(() => page.current.props.productListContext.onChangeSortType(order));
    expect(page.current.props.sortType).toBe(order);
  }
  await expect.poll(() => first(page)).toBe('120화');
  expect(await orders()).toEqual(['latest']);

  // A sort order that was loaded before can be chosen again.
  page.current.props.productListContext.onChangeSortType(ProductsSortType.FIRST);
  await expect.poll(() => first(page)).toBe('1화');
});

// Each case lists the paths a return must request: the products and the book for both, then the
// reading record for the webtoon or the volumes for the set.
test.each<[string, id: string, paths: string[]]>([
  ['a webtoon', EXAMPLE_BOOKS.webtoon, [PRODUCTS.path, '/v1/books/:id', '/v1/books/serials/current']],
  ['a set', EXAMPLE_BOOKS.set, [PRODUCTS.path, '/v1/books/:id', '/v1/books/sets/:id']],
])('a return to the page of %s reloads once what a purchase may have changed', async (_, id, paths) => {
  await signIn('newcomer');
  const page = await openPage(await storeBook(id));
  await expect.poll(() => page.current.productItems.length).toBeGreaterThan(0);
  // Gives the requests of the first visit time to finish, so that they aren't counted with those
  // of the return.
  await pause(300);
  await host.store.clearRequests();
  page.current.leave();
  await expect.poll(() => page.route.name).toBe(RouteName.Settings);
  page.goBack();
  // The paths are sorted on both sides, because the order in which requests arrive doesn't matter
  // here.
  const asked = async () => (await host.store.requests()).map(({ path }) => path.replace(id, ':id')).toSorted();
  await expect.poll(asked).toEqual(paths.toSorted());
  // The poll above ends at the first match, so a second count is needed to find requests that come
  // later.
  await pause(300);
  expect(await asked()).toHaveLength(paths.length);
});
