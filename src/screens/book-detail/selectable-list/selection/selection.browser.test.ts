/*
 * Checks the selection of the purchase tab from press to order. The first test plays random
 * actions on the real state functions and on a plain `Set` of ticked ids. After each step it
 * compares three views of the state with that set: the rows shown as selected, the episodes the
 * store would sell, and the count and prices. The state is threaded through the functions by hand,
 * without the store. The later tests pin down single rules: when everything counts as selected,
 * what an order lists, and which episodes a tab sells.
 */
import { expect, test } from 'vitest';
import type { MagicBook } from '#/models/book/magic-book';
import { initialSelectableState, SelectableProductType, type SelectableState } from '#/store/selectable-product-state';
import { getCartSelection, getOrder } from '../checkout/selection-requests';
import { beginDrag, moveDrag } from '../drag/drag';
import { validateSelectableItem } from './selectable-item';
import {
  changeRange,
  changeSortType,
  endRenewal,
  getSelectedInfo,
  isItemSelected,
  recogniseEverything,
  setTotals,
  toggleAll,
  toggleItem,
} from './selection-state';

const TAB = SelectableProductType.PURCHASE;

/**
 * Sale prices differ by episode, so a wrong pick also shows in the sum: episodes 1 and 2 cost 101
 * + 102 = 203, but 1 and 3 cost 204. The traits come last and can replace the purchase prices.
 */
const episode = (number: number, traits: Partial<MagicBook> = {}) =>
  ({ bookId: `${number}`, purchase: { fullPrice: 200, salePrice: 100 + number }, ...traits }) as MagicBook;

const totalsOf = (items: readonly MagicBook[]) => ({
  isLoadedFromServer: true,
  selectedType: TAB,
  totalCount: items.length,
  totalDiscountPrice: 1,
  totalDiscountRate: 0,
  totalFullPrice: 200 * items.length,
  totalSalePrice: items.reduce((sum, { purchase }) => sum + purchase!.salePrice!, 0),
});

/** Returns the same random numbers for the same seed. */
function createDice(seed: number) {
  // The product stays exact for the seeds used here, and `Math.imul` later cuts it to 32 bits.
  let state = seed * 2654435761;
  return (sides: number) => {
    // `>>> 0` keeps the state an unsigned 32-bit number. The same step before the remainder below
    // keeps a throw from being negative, so it lies between 0 and `sides - 1`.
    state = (Math.imul(state ^ (state >>> 15), 0x2c1b3c6d) + 0x9e3779b9) >>> 0;
    return ((state ^ (state >>> 13)) >>> 0) % sides;
  };
}

const sliceOf = (state: SelectableState) => ({ selectedType: TAB, 대여: initialSelectableState, 소장: state });

/** Returns what the store would sell. An order without episode ids buys all but the excluded ones. */
function episodesOrdered(state: SelectableState, sold: readonly MagicBook[]): MagicBook[] {
  // With nothing selected there is no order at all. An order with an empty `episodeIds` means the
  // opposite, everything but the excluded ones, so the two cases must not be mixed up.
  const order = getOrder(sliceOf(state), 'series', 'list');
  if (!order) return [];
  const { episodeIds, excludedEpisodeIds } = order;
  return sold.filter(({ bookId }) => (episodeIds.length ? episodeIds.includes(bookId) : !excludedEpisodeIds.includes(bookId)));
}

test('exactly the ticked episodes are ordered, after any mix of presses, drags, sort orders, totals and purchases elsewhere', () => {
  for (let seed = 1; seed <= 4000; seed += 1) {
    const dice = createDice(seed);
    const owned = { ownership: { type: 'purchase' } } as Partial<MagicBook>;
    // One to seven rows, of which about a quarter are already owned and can't be ticked.
    let rows = Array.from({ length: 1 + dice(7) }, (_, index) => episode(index, dice(4) ? {} : owned));
    // Up to two episodes that the server counts but the list has not loaded. They can't be
    // pressed, yet selecting everything must order them too.
    const unseen = Array.from({ length: dice(3) }, (_, index) => episode(100 + index));
    // Reads `rows` anew at each call, because purchases replace rows. Membership is checked by
    // object identity, so `choosable` must be rebuilt after such a replacement; reversing keeps
    // the same objects and needs no rebuild.
    const getChoosable = () => [...rows, ...unseen].filter(row => validateSelectableItem(TAB, row));
    let choosable = getChoosable();
    let state = initialSelectableState;
    let ticked = new Set<string>();
    const log: string[] = [];

    for (let step = 0; step < 12; step += 1) {
      const action = dice(10);
      const row = dice(rows.length);
      if (action === 0 && !state.checkout.isLoadedFromServer) {
        log.push('totals');
        state = setTotals(state, totalsOf(choosable));
      } else if (action === 1 && state.checkout.selectableTotalCount) {
        log.push('all');
        // The model has to look at `isOn` before `toggleAll` flips it.
        ticked = new Set(state.checkAll.isOn ? [] : choosable.map(({ bookId }) => bookId));
        state = toggleAll(state);
      } else if (action === 2 && dice(3) === 0) {
        log.push('order');
        rows = rows.toReversed();
        state = changeSortType(state, 'latest');
        // A new sort order drops all ticks, so the model starts again with none.
        ticked = new Set();
      } else if (action === 3 && state.checkout.isLoadedFromServer) {
        log.push(`bought ${row}`);
        const { bookId } = rows[row]!;
        ticked.delete(bookId);
        // The bought episode keeps its place and id but becomes a new, owned object.
        rows = rows.with(row, episode(Number(bookId), owned));
        choosable = getChoosable();
        // New totals and new rows come from separate requests, so they are applied in either order
        // and must lead to the same selection. Each step reads `state` when it runs and therefore
        // builds on the other's result.
        const steps = [() => (state = setTotals(state, totalsOf(choosable))), () => (state = endRenewal(TAB, state, rows))];
        for (const renew of dice(2) ? steps : steps.toReversed()) renew();
      } else if (choosable.includes(rows[row]!)) {
        const item = rows[row]!;
        // Actions below 6 are plain presses, the others drags through one to five positions. A
        // position may lie one beyond either end: with three rows it runs from -1 to 3.
        const path = action < 6 ? [] : Array.from({ length: 1 + dice(5) }, () => dice(rows.length + 2) - 1);
        log.push(`${row}→${path.join('→')}`);
        // The drag is given the state from before the press, while the changes below are applied
        // to the state after it.
        const drag = beginDrag(state, item);
        const before = ticked;
        const isTicking = !before.has(item.bookId);
        state = toggleItem(state, item);
        for (const reached of path) {
          for (const change of moveDrag(drag, TAB, rows, reached)) state = changeRange(state, change);
        }
        // Only the last position counts for the model. A drag from row 1 to row 4 and back to row
        // 2 changes rows 1 and 2, and rows 3 and 4 regain what they had before.
        const last = path.at(-1) ?? row;
        ticked = new Set(before);
        for (const passed of rows.slice(Math.max(0, Math.min(row, last)), Math.max(row, last) + 1)) {
          if (choosable.includes(passed)) ticked[isTicking ? 'add' : 'delete'](passed.bookId);
        }
      }
      // The rows can prove that everything is selected only when no episode is missing from them.
      if (!unseen.length) state = recogniseEverything(TAB, state, rows);
      const chosen = choosable.filter(({ bookId }) => ticked.has(bookId));
      const shown = choosable.filter(({ bookId }) => isItemSelected(state, bookId));
      const { totalFullPrice: fullPrice, totalSalePrice: salePrice } = totalsOf(chosen);
      // The message holds the seed and the steps so far, enough to replay a failure.
      expect([shown, episodesOrdered(state, choosable), getSelectedInfo(TAB, state)], `${seed}: ${log.join(' | ')}`).toEqual([
        chosen,
        chosen,
        { count: chosen.length, fullPrice, salePrice },
      ]);
    }
  }
});

const rows = [1, 2, 3].map(number => episode(number));
const loaded = setTotals(initialSelectableState, totalsOf(rows));
/**
 * Toggles the items in turn, then compares the result with all three rows.
 */
const press = (state: SelectableState, ...items: MagicBook[]) => recogniseEverything(TAB, items.reduce(toggleItem, state), rows);
const ALL = { isAtLeastOnce: true, isOn: true };
const NONE = { isAtLeastOnce: false, isOn: false };

test('everything counts as selected only if no row is left out', () => {
  // Ticking every row by hand ends in the same state as selecting all, with no single items left
  // over; line by line unticking after that ends in the empty state.
  expect(press(loaded, ...rows)).toMatchObject({ checkAll: ALL, selectedItems: {} });
  expect(press(toggleAll(loaded), ...rows)).toMatchObject({ checkAll: NONE, selectedItems: {} });

  // One of the three rows was bought on another phone, so the store counts two.
  const stale = setTotals(initialSelectableState, totalsOf(rows.slice(1)));
  // Two ticks equal the store's count of two, but the third row is not ticked, so the count alone
  // must not decide.
  expect(press(stale, rows[0]!, rows[1]!).checkAll).toEqual(NONE);
  // All rows were bought on another phone, so unticking the last one selects nothing.
  const empty = setTotals(initialSelectableState, totalsOf([]));
  expect(press(empty, rows[0]!, rows[0]!).checkAll).toEqual(NONE);
  expect(toggleAll(empty).checkAll).toEqual(NONE);
});

test('an order lists the selected episodes or, if everything is selected, the excluded ones', () => {
  const some = sliceOf(press(loaded, rows[1]!));
  expect(getOrder(some, 'series', 'list')).toMatchObject({ episodeIds: ['2'], excludedEpisodeIds: [], orderType: 'purchase' });
  expect(getCartSelection(some, 'series')).toEqual({ bookIds: ['2'], excludedBookIds: [], seriesIds: [], type: 'purchase' });
  // `seriesIds` is filled only when everything is selected, since the excluded ids mean nothing
  // without the series they are taken from.
  const allButOne = sliceOf(press(toggleAll(loaded), rows[1]!));
  expect(getOrder(allButOne, 'series', 'list')).toMatchObject({ episodeIds: [], excludedEpisodeIds: ['2'], isSelectedAll: true });
  expect(getCartSelection(allButOne, 'series')).toEqual({ bookIds: [], excludedBookIds: ['2'], seriesIds: ['series'], type: 'purchase' });
  expect(getOrder(sliceOf(loaded), 'series', 'list')).toBeUndefined();
});

test('an episode can only be selected on a tab that sells it, and not if the user owns it', () => {
  // A price of zero is still a price: the second case below can be rented for it.
  const rental = { salePrice: 0 };
  const held = (type: string, isExpired = false) => ({ rental, ownership: { type }, isExpired }) as Partial<MagicBook>;
  const cases: [traits: Partial<MagicBook>, rentable: boolean, buyable: boolean][] = [
    [{}, false, true],
    [{ rental, purchase: undefined } as Partial<MagicBook>, true, false],
    [held('purchase'), false, false],
    [held('rental'), false, true],
    [held('davavezizi'), false, true],
    [held('rental', true), true, true],
    [{ rental, isTrial: true } as Partial<MagicBook>, false, false],
    [{ rental, isNotForSale: true } as Partial<MagicBook>, false, false],
  ];
  // The tabs are asked in the order of the tuple's two booleans, rental first and purchase second.
  expect(cases.map(([traits]) => [SelectableProductType.RENTAL, TAB].map(tab => validateSelectableItem(tab, episode(1, traits))))).toEqual(
    cases.map(([, ...expected]) => expected),
  );
});
