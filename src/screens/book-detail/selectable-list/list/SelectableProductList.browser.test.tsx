/*
 * Runs the selectable list in a real browser against the host's store and checks what a reader
 * sees: where the list opens, which rows can be ticked, and which row a touch hits. Each test
 * starts from a reset host and goes through `openList`, which loads the products, renders the list
 * and waits until it has opened. The row helpers then read episode numbers and check states from
 * the page, while the last test also writes and reads the cached selection directly.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { ContentsLayoutStyle } from '#/api/book-styles';
import { ProductsSortType } from '#/api/product-list-params';
import type { Pagination } from '#/api/products';
import type { MagicBook } from '#/models/book/magic-book';
import { queryClient } from '#/store/query-client';
import { type SelectableProductState, SelectableProductType } from '#/store/selectable-product-state';
import { initialSlices } from '#/store/slices';
import { host } from '#host';
import { centre, finger } from '#host/testing/finger';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { loadProducts } from '../../data/products/load-products';
import { getSellingBooks } from '../../data/products/selling-books';
import { validateSelectableItem } from '../selection/selectable-item';
import { SelectableProductList } from './SelectableProductList';

const SERIES = '26490001';
const { LAST_READ } = ProductsSortType;

/**
 * Takes the digits before "화" in the row's text, so "1503화" gives 1503. A row without such a
 * number throws.
 */
const number = (row: Element) => Number(/(\d+)화/.exec(row.textContent!)![1]);
const rows = () => page.getByTestId('selectableProduct').elements();
/**
 * Finds only rows that are on the page at that moment, and the `!` hides a missing one. Poll for
 * the row first if the list is still loading.
 */
const row = (wanted: number) => rows().find(element => number(element) === wanted)!;
const top = (wanted: number) => row(wanted).getBoundingClientRect().top;
const ticked = () =>
  rows()
    .filter(element => element.getAttribute('aria-checked') === 'true')
    .map(number);

async function openList(productType: SelectableProductType, pagination?: Pagination) {
  const { data } = (await loadProducts({ bookId: SERIES, order: LAST_READ })).answer;
  const productItems: MagicBook[] = await getSellingBooks(data.sellingBooks);
  // Must be set before rendering, under the same `series` key that the list gets as `selectorKey`.
  queryClient.setQueryData(['LastReadContentsMap'], { series: { bookId: data.lastReadBook!.book.bookId } });
  render(
    <SelectableProductList
      isFirstTab
      needsAdultsOnlyBadge
      isActionButtonVisible={false}
      layout={ContentsLayoutStyle.WebtoonWebnovel}
      pagination={pagination ?? data.pagination!}
      productItems={productItems}
      productType={productType}
      screenName="selectable_list"
      selectorKey="series"
      serialId={SERIES}
      sortType={LAST_READ}
    />,
  );
  // The strip is rendered only after the opening slide, once the pages are ready. Touching or
  // measuring rows earlier would race with the slide.
  await expect.poll(() => page.getByTestId('dragStrip').elements()).toHaveLength(1);
  return productItems;
}

beforeEach(async () => {
  host.reset();
  await host.store.reset();
  await host.user('reader');
  await page.viewport(390, 844);
});

test('the list opens at the episode read last and shows which episodes can be selected', async () => {
  await openList(SelectableProductType.RENTAL);
  expect(top(1500)).toBe(50);
  // Episode 1500 is rented, 1506 is a sample, and 1503 is for sale.
  expect([1500, 1506, 1503].map(wanted => row(wanted).getAttribute('aria-disabled'))).toEqual(['true', 'true', null]);
  // One flag without select-all gives a count of 1, which the toolbar must show as well.
  await finger.tap(row(1503));
  await expect.poll(ticked).toEqual([1503]);
  await expect.element(page.getByText('전체 선택 (1)')).toBeVisible();

  // In the last-read order the list must be in place at once: the strip over the check marks relies on it.
  await finger.tap(page.getByText('최신순').element());
  // Episode 3000 proves that the newest-first rows have arrived, so the switch back below really
  // reloads the list.
  await expect.poll(() => row(3000)).toBeTruthy();
  await finger.tap(page.getByText('보던순').element());
  // Polls every 10 ms and then measures just once, so a list that first appears in the wrong place
  // and corrects itself later is more likely to be caught.
  await expect.poll(() => row(1500), { interval: 10 }).toBeTruthy();
  expect(top(1500)).toBe(50);
});

test('a tap on a check mark ticks its own row, both while the previous page loads and afterwards', async () => {
  await openList(SelectableProductType.PURCHASE);
  // Keeps the previous page pending, so the first touch happens while the progress bar is shown.
  const release = await host.store.hold({ path: '/v1/products' });
  const scroller = [...page.getByTestId('episodeRows').element().querySelectorAll('*')].find(
    element => getComputedStyle(element).overflowY === 'auto',
  )!;
  scroller.scrollTop = 0;
  await expect.poll(() => page.getByRole('progressbar').elements()).toHaveLength(1);
  // Aims at x 27, the middle of the 54 wide check column, where the strip lies over the rows. The
  // height is measured anew for each touch, because loading moves the rows.
  const touch = async (wanted: number) => {
    const { y } = centre(row(wanted));
    await finger.down({ x: 27, y });
    await finger.up();
  };
  await touch(1497);
  await expect.poll(ticked).toEqual([1497]);
  await release();
  await expect.poll(() => page.getByRole('progressbar').elements()).toHaveLength(0);
  expect(top(1495)).toBe(50);
  // The loaded page has put rows above this one, so a strip with outdated offsets would tick
  // another episode. The earlier tick must survive too.
  await touch(1498);
  await expect.poll(ticked).toEqual([1497, 1498]);
});

// Each case breaks one half of the list's `isWholeSeries` condition: the first has current rows
// but further pages, the second has no page addresses but a failed renewal. An empty object isn't
// nullish, so `openList` passes it on instead of the loaded pagination.
test.each([
  ['has more pages', undefined, 'current'],
  ['got no page addresses and failed to load its own', {}, 'failed'],
] as const)('as many ticks as episodes for sale do not select everything while the list %s', async (_, pagination, renewal) => {
  const items = await openList(SelectableProductType.PURCHASE, pagination);
  const choosable = items.filter(item => validateSelectableItem(SelectableProductType.PURCHASE, item));
  const last = choosable.find(({ bookId }) => bookId.endsWith('1503'))!;
  const tab = () => queryClient.getQueryData<SelectableProductState>(['SelectableProduct'])!.소장;
  // The store counts only the listed episodes, since others were bought on another phone.
  queryClient.setQueryData<SelectableProductState>(['SelectableProduct'], (state = initialSlices.SelectableProduct) => ({
    ...state,
    소장: {
      ...state.소장,
      checkout: { ...state.소장.checkout, isLoadedFromServer: true, selectableTotalCount: choosable.length },
      rows: renewal,
      selectedItems: Object.fromEntries(choosable.filter(item => item !== last).map(item => [item.bookId, { isSelected: true, item }])),
    },
  }));
  // All choosable episodes but this one are already flagged, so the tap makes the number of flags
  // equal the store's total.
  await finger.tap(row(1503));
  await expect.element(page.getByText(`전체 선택 (${choosable.length})`)).toBeVisible();
  // Something that must not happen can't be polled for, so a wrong switch to select-all gets time
  // to show up.
  await pause(200);
  // The label can't reveal that switch, since the total minus no exclusions is the same number.
  expect(tab().checkAll.isAtLeastOnce).toBe(false);
  expect(Object.keys(tab().selectedItems)).toHaveLength(choosable.length);
});
