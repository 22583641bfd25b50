import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { episodesOf } from '#host/testing/products';
import { pause } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { beforeEach, expect, test, vi } from 'vitest';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { ProductsSortType } from '#/api/product-list-params';
import type { MagicBook } from '#/models/book/magic-book';
import { PurchaseHandler } from '#/purchase/PurchaseHandler';
import { createQueryClient } from '#/store/query-client';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useRefetchContentsHomeOnPurchase } from './useRefetchContentsHomeOnPurchase';
import { useRefetchProductListOnBookClose } from './useRefetchProductListOnBookClose';
import { useUpdateLastReadContentsOnBookOpen } from './useUpdateLastReadContentsOnBookOpen';

const webtoon = await storeBook('20020001');
const answer = await episodesOf('20020001');
const BOOK = `/v1/books/${webtoon.bookId}`;
const PRODUCTS = '/v1/products';
const RECORD = '/v1/books/serials/current';
const SET = `/v1/books/sets/${webtoon.delegateId}`;

const order = { bookIds: ['1'], from: '', isPointback: false, isSerialBook: true, needsOpenBook: false, screenName: '' };

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  PurchaseHandler.resetEventHandlers();
  await host.store.answer({ path: PRODUCTS }, { body: answer(['1', '2']) });
  for (const path of [RECORD, SET]) await host.store.answer({ path }, { body: { success: false } });
});

const openPage = (traits: Partial<MagicBook> = {}) => {
  const book = { ...webtoon, ...traits };
  const onSettled = vi.fn();
  const updateProductItem = vi.fn();
  return runHook(createQueryClient(), () => {
    const page = { book, onSettled, sortType: ProductsSortType.FIRST };
    const register = useRefetchContentsHomeOnPurchase({ ...page, updateProductItem });
    useRefetchProductListOnBookClose(page);
    useUpdateLastReadContentsOnBookOpen(book);
    const [items, setItems] = useQuerySelector('ContentsProductItemsMap');
    const [lastRead] = useQuerySelector('LastReadContentsMap');
    return {
      items: items[book.selectorKey],
      lastRead: lastRead[book.selectorKey],
      onSettled,
      register,
      setItems,
      updateProductItem,
    };
  });
};

const asked = async () => (await host.store.requests()).map(({ path }) => path).toSorted();

/** Since the last look the store was asked for these, and for nothing more. */
async function expectReloads(...paths: string[]) {
  await expect.poll(asked).toEqual(paths.toSorted());
  await pause(300);
  expect(await asked()).toEqual(paths.toSorted());
  await host.store.clearRequests();
}

function end(isComplete: boolean, isWaitFree = false) {
  PurchaseHandler.setRequestData({ ...order, orderItemType: 'book' });
  PurchaseHandler.complete(isComplete, isWaitFree);
}

test.each<[string, Partial<MagicBook>, isWaitFree: boolean, flag: boolean | undefined, paths: string[]]>([
  ['a webtoon had for waiting', {}, true, undefined, [BOOK, PRODUCTS, RECORD]],
  ['a webtoon', {}, false, undefined, [PRODUCTS, RECORD]],
  ['a webtoon in a list that renews itself', {}, false, false, [RECORD]],
  ['a volume had for waiting', { layout: ContentsLayoutStyle.EBookGenre }, true, undefined, [BOOK, PRODUCTS]],
  ['a set', { isSetBook: true, layout: ContentsLayoutStyle.EBook }, false, undefined, [PRODUCTS, SET]],
])('after the purchase of %s', async (_, traits, isWaitFree, flag, paths) => {
  const view = await openPage(traits);
  await expectReloads();
  // The press and the page in front both ask.
  view.current.register(flag);
  view.current.register(flag);
  PurchaseHandler.close();
  await expectReloads();
  end(true, isWaitFree);
  await expectReloads(...paths);
  expect(view.current.updateProductItem).toHaveBeenCalledTimes(1);
});

test('after a refusal, as of a book that was bought already', async () => {
  const view = await openPage();
  await expectReloads();
  view.current.register();
  end(false);
  await expectReloads(PRODUCTS, RECORD);
});

test('the reader closes a book: its own page is renewed, if the book is on sale', async () => {
  await openPage();
  await expectReloads();
  host.emit('RNLibraryManager', 'bookClosed', { id: '1', isUseSeries: true, seriesId: 'another' });
  await expectReloads();
  host.emit('RNLibraryManager', 'bookClosed', { id: '1', isUseSeries: true, seriesId: webtoon.delegateId });
  await expectReloads(BOOK, PRODUCTS, RECORD);
});

test('an e-book of a series is renewed after itself, not after the first volume', async () => {
  await openPage({ bookId: '3', delegateId: '1', layout: ContentsLayoutStyle.EBook });
  await expectReloads();
  host.emit('RNLibraryManager', 'bookClosed', { id: '1', isUseSeries: true, seriesId: '1' });
  await expectReloads();
  host.emit('RNLibraryManager', 'bookClosed', { id: '3', isUseSeries: true, seriesId: '1' });
  await expectReloads('/v1/books/3', PRODUCTS);
});

test('a page of a book no longer on sale stays as it is', async () => {
  await openPage({ isOpened: false });
  await expectReloads();
  host.emit('RNLibraryManager', 'bookClosed', { id: '1', isUseSeries: true, seriesId: webtoon.delegateId });
  await expectReloads();
});

test('the reader opens a book: it is the last read one, and its row shows what is owned now', async () => {
  const view = await openPage();
  const downloadedItem = { id: '2', isDownloaded: true, isStreamingAvailable: false };
  const rows = [
    { ...webtoon, bookId: '1' },
    { ...webtoon, bookId: '2', downloadedItem },
  ];
  view.current.setItems({ [webtoon.selectorKey]: rows });
  const opened = { id: '2', isAdultsOnly: false, isLocal: false, isTrial: false, title: '2화' };
  const ownership = { expirationDate: '2999-06-01T00:00:00+09:00', type: 'rental' };
  host.emit('RNLibraryManager', 'bookOpened', { ...opened, ownership, seriesId: 'another' });
  expect(view.current.lastRead).toBeUndefined();

  host.emit('RNLibraryManager', 'bookOpened', { ...opened, ownership, seriesId: webtoon.delegateId });
  await expect.poll(() => view.current.lastRead).toMatchObject({ bookId: '2', displayTitle: '2화', ownership });
  expect(view.current.items![0]).toMatchObject({ bookId: '1', isPurchased: false });
  expect(view.current.items![1]).toMatchObject({ downloadedItem: { isDownloaded: true }, isMarkedAsNewFromServer: true, isRented: true });
});
