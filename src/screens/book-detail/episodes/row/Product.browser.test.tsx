/*
 * Renders `Product` rows in a real browser against a simulated host, which emits download events
 * and answers library requests. Most tests build a single row with `row` and check what it shows
 * or which handler a press reaches. `Rows` instead keeps several items in state, so that a test
 * can see which rows render again after an event. The mocks and the list of drawn rows are shared
 * by the whole file.
 */
import { type ComponentProps, useEffect, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { ProductsSortType } from '#/api/product-list-params';
import type { DownloadedItem, DownloadState } from '#/bridges/host-contract';
import type { MagicBook } from '#/models/book/magic-book';
import { buildUpdatedProductItem, getOwnershipData } from '#/models/book/ownership';
import { host } from '#host';
import { storeBook } from '#host/testing/books';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { Product } from './Product';

/**
 * Long past, so it serves as a registration date that earns no badge for new episodes and as an
 * expiry date that is over.
 */
const OLD = '2024-03-05T00:00:00+09:00';
const episode = await storeBook('20010001', { isFree: false, isWaitFree: false, registrationDate: OLD });
const handleClickBook = vi.fn<ComponentProps<typeof Product>['handleClickBook']>();
const onPressCover = vi.fn<(item: MagicBook) => void>();

/**
 * The given traits come last and override these defaults of a book that is neither downloaded nor
 * streamable.
 */
const record = (traits: Partial<DownloadedItem> = {}): DownloadedItem => ({
  id: '1',
  isDownloaded: false,
  isStreamingAvailable: false,
  ...traits,
});

const rowProps = { handleClickBook, needsAdultsOnlyBadge: true, onPressCover, sortType: ProductsSortType.FIRST };
/**
 * Later spreads win: `traits` override the stored episode, and `props` override the shared row
 * props.
 */
const row = (traits: Partial<MagicBook> = {}, props: Partial<ComponentProps<typeof Product>> = {}) => (
  <Product key={traits.bookId} productItem={{ ...episode, bookId: '1', displayTitle: '1화', ...traits }} {...rowProps} {...props} />
);

const drawn: string[] = [];
/** Called after a render, once React has also compared the rows, which reads their titles. */
const onSettled = vi.fn<() => void>();

/** Keeps the items in state, as a page does. Rendering a row reads its title, which adds the row to `drawn`. */
function Rows({ ids }: { ids: string[] }) {
  // The initializer runs once per mount. It defines the getter on a copy of the episode, so the
  // other tests keep a plain title.
  const [items, setItems] = useState(() =>
    ids.map(bookId =>
      Object.defineProperty({ ...episode, bookId }, 'displayTitle', {
        enumerable: true,
        // The getter has to be enumerable, otherwise a spread of the item would lose the title.
        get: () => {
          drawn.push(bookId);
          return `${bookId}화`;
        },
      }),
    ),
  );
  // Kept in state for a constant identity. A new function on each render would change a prop of
  // every row and make all of them render again.
  const [update] = useState(() => (known: DownloadedItem) => setItems(list => buildUpdatedProductItem(list, known)));
  useEffect(onSettled, [items]);
  return items.map(item => <Product key={item.bookId} productItem={item} updateProductItem={update} {...rowProps} />);
}

/**
 * A locator searches anew on each use, so one constant serves all tests.
 */
const ring = page.getByTestId('downloadProgress');

// `drawn` and `onSettled` aren't reset here. The download test relies on starting with no calls,
// and it is the only one that renders `Rows`.
beforeEach(() => {
  handleClickBook.mockClear();
  onPressCover.mockClear();
});

test('a title longer than two lines ends in an ellipsis', async () => {
  const displayTitle = '아주 긴 제목 '.repeat(100).trim();
  render(row({ displayTitle }));
  await expect.element(page.getByText('아주 긴 제목')).toBeVisible();
  const title = page.getByText('아주 긴 제목').element();
  // The stand-in phone cuts a text after its first layout, if the browser doesn't add the ellipsis itself.
  await pause(200);
  expect(title.clientHeight).toBe(2 * 19);
  // Either the full text is still there and the browser draws the ellipsis itself, or the text was
  // cut and contains one.
  expect(title.textContent).toMatch(new RegExp(`^${displayTitle}$|…`));
});

test('a download renders only its own row again, and its progress only the end of that row', async () => {
  render(<Rows ids={['1', '2', '3']} />);
  await expect.element(page.getByText('3화')).toBeVisible();
  // Sends the event that the host would send for episode 2. `isStateChanged` is passed separately,
  // so a test can report progress within the same state.
  const tell = (state: DownloadState, progress: number, isStateChanged: boolean) => {
    const book = record({ id: '2', isDownloaded: state === 'completed', downloadTask: { progress, state } });
    host.emit('RNLibraryManager', 'bookDownload', { book, isStateChanged });
  };
  // The second circle of the ring is the one whose dash pattern follows the progress.
  const arc = () => ring.element().querySelectorAll('circle')[1]!.getAttribute('stroke-dasharray');
  // Sets are compared because one render may read a title more than once.
  expect(new Set(drawn)).toEqual(new Set(['1', '2', '3']));
  // Waiting comes before clearing `drawn`. Otherwise late reads from the first render would be
  // taken for new renders of rows 1 and 3.
  await expect.poll(() => onSettled.mock.calls.length).toBe(1);
  drawn.length = 0;

  tell('pending', 0, false);
  tell('downloading', 10, true);
  await expect.element(ring).toBeVisible();
  // The second call means that the items have changed and React has finished with them, so `drawn`
  // is complete for the next check.
  await expect.poll(() => onSettled.mock.calls.length).toBe(2);
  expect(new Set(drawn)).toEqual(new Set(['2']));
  drawn.length = 0;
  // Starts with the arc at 10 percent. Each further step must produce an arc not seen before,
  // which proves that the ring moved although no title was read.
  const arcs = new Set([arc()]);
  for (const progress of [40, 70, 95]) {
    tell('downloading', progress, false);
    await expect.poll(() => arcs.has(arc())).toBe(false);
    arcs.add(arc());
  }
  expect(drawn).toEqual([]);

  tell('completed', 100, true);
  await expect.element(page.getByRole('button', { name: '열기' })).toBeInTheDocument();
  await expect.element(ring).not.toBeInTheDocument();
  expect(drawn).toEqual([]);
});

test('a row that is mounted again notices that its download has ended', async () => {
  // The row still believes in a download at 30 percent, while the library reports episode 9 as
  // complete. No event is emitted, so the row has to ask by itself.
  host.answer('RNLibraryManager', 'fetchBooks', () => ({ 9: record({ id: '9', isDownloaded: true }) }));
  const updateProductItem = vi.fn<(known: DownloadedItem) => void>();
  const downloadedItem = record({ id: '9', downloadTask: { progress: 30, state: 'downloading' } });
  // The user owns another edition of the episode, and that one is on the phone.
  render(row({ downloadedItem, ownership: { bookId: '9', type: 'purchase' } }, { updateProductItem }));
  // Exactly one update is expected, with the library's record, which no longer contains a download
  // task.
  await expect.poll(() => updateProductItem.mock.calls).toEqual([[record({ id: '9', isDownloaded: true })]]);
});

test('the row, its cover and its download button can be pressed separately, even if the button is empty', async () => {
  const owned = getOwnershipData({ ownership: { type: 'purchase' } });
  render(row({ ...owned, downloadedItem: record({ isDownloaded: true }) }));
  await page.getByText('1화').click();
  await page.getByRole('button', { name: '열기' }).click();
  await page.getByRole('button', { name: '표지 크게 보기' }).click();
  // Three presses lead to two calls: the row sends false, the download button true, and the cover
  // calls only `onPressCover`.
  expect(handleClickBook.mock.calls.map(([press]) => press.isClickDownloadButton)).toEqual([false, true]);
  expect(onPressCover).toHaveBeenCalledOnce();
  // Screen readers don't find a button inside another button.
  expect(document.querySelector('[role="button"] [role="button"]')).toBeNull();

  // The placeholder of a cover can't be enlarged.
  render(row({ bookId: '2', isAdultsOnly: true }));
  // The position lies on the cover at the left of the row. With the placeholder there, the press
  // counts as one on the row: the third call, and still a single enlarged cover.
  await page.getByTestId('product').click({ position: { x: 40, y: 50 } });
  await expect.poll(() => handleClickBook.mock.calls.length).toBe(3);
  expect(onPressCover).toHaveBeenCalledOnce();
});

/**
 * The badges come in document order, so the tests check their sequence too.
 */
const badges = () => [...document.querySelectorAll('[data-testid$="Badge"]')].map(badge => badge.getAttribute('data-testid'));

test('badges, prices and the buy button depend on the book', async () => {
  const fresh = new Date().toISOString();
  // The purchase is reduced and shows both prices. The rental costs the same either way and shows
  // 900 once, which `exact` verifies below.
  const price = { purchase: { fullPrice: 3000, salePrice: 2700 }, rental: { fullPrice: 900, salePrice: 900 } };
  const volume = { ...price, layout: ContentsLayoutStyle.EBookGenre };
  // An expired subscription counts as not owned, so the buy button and the prices have to appear.
  const over = { ownership: { type: 'davavezizi', expirationDate: OLD } };

  // The book is free as well, but only the badges for new and wait-free episodes are expected.
  render(row({ isFree: true, isWaitFree: true, registrationDate: fresh }));
  await expect.poll(badges).toEqual(['newerBadge', 'waitfreeBadge']);

  render(row({ ...volume, ...getOwnershipData(over) }));
  await expect.element(page.getByRole('button', { name: '구매' })).toBeVisible();
  await expect.element(page.getByText('소장 3,000원 2,700원')).toBeVisible();
  await expect.element(page.getByText('대여 900원', { exact: true })).toBeVisible();

  // Withdrawal hides the buy button and suppresses badges that a free, new book would otherwise
  // have. The row itself still passes on its press.
  render(row({ ...volume, ...getOwnershipData({ isOpened: false }), isFree: true, registrationDate: fresh }));
  await expect.element(page.getByRole('button', { name: '구매' })).not.toBeInTheDocument();
  expect(badges()).toEqual([]);
  await page.getByText('1화').click();
  expect(handleClickBook).toHaveBeenCalledOnce();
});

// The first row meets both conditions. The second lacks `lastOpenDate`, and the third was opened
// but isn't the episode in `lastReadContents`.
test('marks only the episode read last, and only if the phone has opened it', async () => {
  const lastReadContents = { bookId: '1' };
  const opened = record({ lastOpenDate: OLD });
  const fold = page.getByTestId('lastReadFold');
  render(row({ downloadedItem: opened }, { lastReadContents }));
  await expect.element(fold).toBeVisible();
  render(row({ downloadedItem: record() }, { lastReadContents }));
  await expect.element(fold).not.toBeInTheDocument();
  render(row({ bookId: '2', downloadedItem: opened }, { lastReadContents }));
  await expect.element(fold).not.toBeInTheDocument();
});
