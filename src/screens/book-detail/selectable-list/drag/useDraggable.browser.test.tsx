/*
 * Drives the drag strip with a simulated finger in a real browser and compares the ticked rows in
 * the query cache. The first test covers ticking, restoring and the tolerance for taps; the second
 * covers scrolling at the end of the list. `List` renders only the strip, and `offset` stands for
 * the position of the list that would scroll beneath it.
 */
import { useRef } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { queryClient } from '#/store/query-client';
import { type SelectableProductState, SelectableProductType } from '#/store/selectable-product-state';
import { initialSlices } from '#/store/slices';
import { storeBook } from '#host/testing/books';
import { centre, finger } from '#host/testing/finger';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { useDraggable } from './useDraggable';

const ROW = 103;
const book = await storeBook('20010030');
/**
 * Each row's id is its index, so `ticked` can report row numbers.
 */
const rows = Array.from({ length: 30 }, (_, index) => ({ ...book, bookId: `${index}` }));
let offset = 0;

function List() {
  const scrollOffset = useRef(0);
  // The callback also updates `scrollOffset`, as the hook requires; otherwise each scroll step
  // would start from the same position.
  const { DraggableComponent } = useDraggable(SelectableProductType.RENTAL, rows, ROW, scrollOffset, next => {
    scrollOffset.current = next;
    offset = next;
  });
  return DraggableComponent;
}

const ticked = () => {
  const state = queryClient.getQueryData<SelectableProductState>(['SelectableProduct']) ?? initialSlices.SelectableProduct;
  // Keys that look like integers are enumerated in ascending order. That is why row 0 comes first
  // below although it was ticked after row 1.
  const entries = Object.entries(state.대여.selectedItems);
  return entries.flatMap(([id, { isSelected }]) => (isSelected ? [Number(id)] : []));
};

function openList() {
  offset = 0;
  render(<List />, { width: 390, height: 844, insets: { top: 0, bottom: 0, left: 0, right: 0 } });
  const strip = page.getByTestId('dragStrip').element();
  const { x } = centre(strip);
  // Measured before anything is ticked. The strip gets shorter once a selection brings up the bar,
  // but `bottom` keeps the original end.
  const { top, bottom } = strip.getBoundingClientRect();
  return { row: (number: number) => ({ x, y: top + (number + 0.5) * ROW }), x, bottom };
}

test('a drag ticks the rows that it passes and restores those that it leaves, even beside the strip', async () => {
  const { row, x } = openList();
  // From the middle of row 1, three row heights lead to the middle of row 4, so rows 1 to 4 are
  // ticked.
  await finger.drag(row(1), { y: 3 * ROW });
  await expect.poll(ticked).toEqual([1, 2, 3, 4]);
  await finger.move({ x: x + 200, y: row(2).y });
  await expect.poll(ticked).toEqual([1, 2]);
  // The drag still starts at row 1, so moving above it ticks 0 and 1 and restores row 2.
  await finger.move(row(0));
  await expect.poll(ticked).toEqual([0, 1]);
  await finger.up();

  // A tap that slips slightly over the edge of its row.
  const edge = { x, y: row(3).y + ROW / 2 - 2 };
  await finger.down(edge);
  // The finger starts 2 px above the border of row 4 and ends 3 px below it. A move of 5 px is
  // under the slop of 10, so only row 3 is ticked.
  await finger.move({ x, y: edge.y + 5 });
  await finger.up();
  await expect.poll(ticked).toEqual([0, 1, 3]);
});

test('the list scrolls while a finger is held at its end, until the gesture ends or the list unmounts', async () => {
  // 350 ms spans at least three scroll intervals of 100 ms, enough for a timer that is still
  // running to show itself.
  const rest = () => pause(350);
  const expectStill = async () => {
    const before = [offset, ticked()];
    await rest();
    expect([offset, ticked()]).toEqual(before);
  };
  for (const end of [finger.up, finger.cancel, () => render(null)]) {
    const { row, x, bottom } = openList();
    await finger.drag(row(3), { y: bottom - 70 - row(3).y });
    await finger.move({ x, y: bottom - 65 });
    // A step is at least a quarter row, 25.75 px, so nine steps are enough to pass 206 px.
    await expect.poll(() => offset).toBeGreaterThan(2 * ROW);
    expect(ticked().length).toBeGreaterThan(5);
    await end();
    // The first pause lets updates already under way settle; `expectStill` then compares the state
    // across a second one.
    await rest();
    await expectStill();
    // After a cancel or an unmount the finger may still be down. After `finger.up` it is not, so a
    // failure here is ignored.
    await finger.up().catch(() => {});
    queryClient.clear();
    render(null);
  }
});
