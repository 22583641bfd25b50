/*
 * Mounts a small page in a real navigation container and checks the list that `useProductList`
 * gives it: the preview, the change of sort order and the two ways to the whole lists. The page
 * loads its episodes on mount and after a change of order, and the rows reach the hook through the
 * shared slice. An effect copies the page's current values into one object, which the tests read
 * and whose handlers they call. The slices live in the app's own `queryClient`, so it is cleared
 * before each test.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { Analytics } from '#/analytics/Analytics';
import { ProductsSortType } from '#/api/product-list-params';
import type { Pagination } from '#/api/products';
import type { MagicBook } from '#/models/book/magic-book';
import { queryClient } from '#/store/query-client';
import { useQuerySelector } from '#/store/useQuerySelector';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { render } from '#host/testing/render';
import type { ProductListContext } from '../../page-props';
import { useLazyLoadProducts } from './useLazyLoadProducts';
import { useProductList } from './useProductList';
import { useUpdateContentsHomeProductItems } from './useUpdateContentsHomeProductItems';

const webtoon = await storeBook('20010001');
const Stack = createStackNavigator<Record<string, object | undefined>>();
const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
const logEvent = vi.spyOn(Analytics, 'logEvent');
/**
 * A shared array keeps the default for `items` the same object from render to render.
 */
const nothing: MagicBook[] = [];

interface Shown {
  list: ProductListContext;
  items: MagicBook[];
  isChangedByUser: boolean;
}

/** Opens a page that loads a series' episodes from the stand-in store, like the book page. */
async function openPage(book: MagicBook, initial: ProductsSortType) {
  const { delegateId, selectorKey } = book;
  // The effect below overwrites the fields of this one object after each render. Read them again
  // after a change, since a field taken out earlier keeps its old value.
  const shown: Partial<Shown> = {};
  function Page() {
    const [sortType, setSortType] = useState(initial);
    const [isChangedByUser, setIsChangedByUser] = useState(false);
    const [pagination, setPagination] = useState<Pagination>({});
    const [items = nothing] = useQuerySelector('ContentsProductItemsMap', map => map[selectorKey]);
    const onSettled = useUpdateContentsHomeProductItems({ delegateId, isChangedByUser, selectorKey, setPagination, setSortType, sortType });
    const { refetchProducts } = useLazyLoadProducts({ onSettled, params: { bookId: delegateId, order: sortType } });
    const sorting = { setIsChangedByUser, setSortType, sortType };
    const list = useProductList({ book, pagination, productItems: items, screenName: 'contents_page', ...sorting });
    // Stands in for the page's own loading: a new order brings a new request, without which an
    // emptied list would stay empty.
    useEffect(() => void refetchProducts(), [refetchProducts, sortType]);
    useEffect(() => void Object.assign(shown, { isChangedByUser, items, list }));
    return null;
  }
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Page" component={Page} />
        {['ContentsHomeProductList', 'ContentsHomeSelectableProductList'].map(name => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The preview shows at most five rows, so it takes more than five to prove that the list is cut.
  await expect.poll(() => shown.items?.length).toBeGreaterThan(5);
  return shown as Shown;
}

/**
 * Shortens an id to its last digits: '20010001' becomes '0001'.
 */
const rows = ({ list }: Shown) => list.productItems.map(({ bookId }) => bookId.slice(4)).join(' ');

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  logEvent.mockClear();
  queryClient.clear();
  await host.user(null);
});

test('a new sort order empties the list until the episodes arrive, and the same order changes nothing', async () => {
  const shown = await openPage(webtoon, ProductsSortType.FIRST);
  expect(rows(shown)).toBe('0001 0002 0003 0004 0005');
  // Keeps the rows from before the press for the comparison below.
  const { items } = shown;
  shown.list.onChangeSortType(ProductsSortType.FIRST);
  // The press is logged even though the order stays the same, because logging comes before the
  // comparison in `changeSorting`.
  expect(logEvent).toHaveBeenLastCalledWith('contents_page', 'select', 'sort', { value: 'sequential' });
  expect([shown.items, shown.isChangedByUser]).toEqual([items, false]);

  // Holding the response back makes the time with an empty list long enough to be seen.
  const release = await host.store.hold({ path: '/v1/products' });
  shown.list.onChangeSortType(ProductsSortType.LATEST);
  await expect.poll(() => rows(shown)).toBe('');
  await release();
  await expect.poll(() => rows(shown)).toBe('0120 0119 0118 0117 0116');
  expect(shown.isChangedByUser).toBe(true);
});

test('the list starts at the last read episode', async () => {
  await host.user('reader');
  // `isShowLastReadType` needs a logged-in user as well as a last read episode.
  queryClient.setQueryData(['Account'], { user: { id: 'x', idx: 1 } });
  const shown = await openPage(webtoon, ProductsSortType.LAST_READ);
  await expect.poll(() => shown.list.isShowLastReadType).toBe(true);
  const lastRead = queryClient.getQueryData<Record<string, { bookId: string }>>(['LastReadContentsMap'])![webtoon.selectorKey]!;
  // The loaded rows start before the last read episode, so it is the preview that moves the start
  // and not the server.
  expect(shown.items[0]!.bookId).not.toBe(lastRead.bookId);
  expect(shown.list.productItems[0]!.bookId).toBe(lastRead.bookId);
});

test('the whole list opens without a login, the list for selecting episodes only after one', async () => {
  const shown = await openPage(webtoon, ProductsSortType.FIRST);
  // An order other than the initial one shows that the current order is passed on to the lists
  // below.
  shown.list.onChangeSortType(ProductsSortType.LATEST);
  await expect.poll(() => rows(shown)).toMatch(/^0120/);
  host.answer('RNAccountManager', 'tryLogin', false);
  shown.list.onPressSelectableProductList();
  // Waits until the login was really asked for. Without that, still being on the page would prove
  // nothing.
  await expect.poll(() => host.calls('RNAccountManager').map(({ method }) => method)).toContain('tryLogin');
  expect(navigation.getCurrentRoute()?.name).toBe('Page');
  // Both tabs got the order although the login was refused.
  expect(queryClient.getQueryData(['SelectableProduct'])).toMatchObject({ 대여: { sortType: 'latest' }, 소장: { sortType: 'latest' } });

  shown.list.onPressMoreProducts();
  await expect.poll(() => navigation.getCurrentRoute()?.name).toBe('ContentsHomeProductList');
  // The route gets all loaded rows, not the five of the preview, and the pagination to continue
  // from.
  expect(navigation.getCurrentRoute()!.params).toMatchObject({
    pagination: { nextPage: expect.any(String), prevPage: null },
    productItems: shown.items,
    sortType: 'latest',
  });
  navigation.goBack();

  // The login switches the host's user before it reports success, so the press goes on as a
  // signed-in reader.
  host.answer('RNAccountManager', 'tryLogin', async () => {
    await host.user('reader');
    return true;
  });
  shown.list.onPressSelectableProductList();
  await expect.poll(() => navigation.getCurrentRoute()?.name).toBe('ContentsHomeSelectableProductList');
});
