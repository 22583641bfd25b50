/*
 * Renders the ranked list in a real browser and checks it by measured positions, since columns,
 * row heights and scrolling depend on actual layout. The books are copies of one stored book with
 * numbered titles, so a title tells the index. The last cases call `getSubtitle` directly and need
 * no rendering.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { storeBook } from '#host/testing/books';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { getSubtitle } from './ranked-books';
import { VerticalRankingBookSection } from './VerticalRankingBookSection';

/**
 * Loaded once, before the tests are registered, because the table at the end needs it as well as
 * `list`.
 */
const book = await storeBook('20020001');
const list = (count: number, recommended: number[] = []) =>
  Array.from({ length: count }, (_, index) => ({
    ...book,
    bookId: String(index),
    displayTitle: `책 ${index}`,
    isRecommended: recommended.includes(index),
  }));
/**
 * Without `exact`, 책 2 would also match 책 20, and the rank 2 would match titles that contain the
 * digit.
 */
const place = (text: string) => page.getByText(text, { exact: true }).element().getBoundingClientRect();

test('recommended books have no rank and leave the other ranks unchanged', async () => {
  await page.viewport(390, 844);
  const onPress = vi.fn();
  const loadMore = vi.fn();
  const books = list(7, [0, 3]);
  render(<VerticalRankingBookSection books={books} isLoading={false} onEndReached={loadMore} onPress={onPress} />, { width: 390 });
  await expect.element(page.getByText('책 6')).toBeInTheDocument();
  // The pattern accepts only texts that are a single digit, so titles don't count. Seven books
  // less two recommended ones leave the ranks 1 to 5.
  const ranks = page.getByText(/^\d$/).elements();
  expect(ranks.map(rank => rank.textContent)).toEqual(['1', '2', '3', '4', '5']);
  const middle = ({ top, height }: DOMRect) => top + height / 2;
  // Books 1, 2 and 4 get the ranks 1, 2 and 3, so rank 3 must be on the line of 책 4. Middles are
  // compared because the two texts differ in height and needn't share a top edge.
  expect(middle(place('3')) - middle(place('책 4'))).toBeLessThan(40);
  // The recommended 책 3 still takes up a row of 134, so the books around it are two rows apart.
  expect(place('책 4').top - place('책 2').top).toBe(2 * 134);
  await finger.tap(page.getByText('책 4').element());
  // The handler gets the index 4, not the rank 3.
  await expect.poll(() => onPress.mock.lastCall).toEqual([books[4], 4]);
  expect(loadMore).toHaveBeenCalledOnce();
});

test('a wide window shows ranked books in two columns, row by row', async () => {
  await page.viewport(820, 1180);
  render(<VerticalRankingBookSection books={list(7)} isLoading={false} onEndReached={vi.fn()} onPress={vi.fn()} />, { width: 820 });
  await expect.element(page.getByText('책 6')).toBeInTheDocument();
  expect(place('2').top).toBe(place('1').top);
  // Two columns split the width of 820 into 410 each. Index 6 is even, so 책 6 is back in the left
  // column.
  expect(place('책 1').left - place('책 0').left).toBe(410);
  expect(place('책 6').left).toBe(place('책 0').left);
});

test('rotating the window keeps the same books visible', async () => {
  const section = <VerticalRankingBookSection books={list(60)} isLoading={false} onEndReached={vi.fn()} onPress={vi.fn()} />;
  await page.viewport(390, 844);
  render(section, { width: 390 });
  await expect.element(page.getByText('책 0', { exact: true })).toBeInTheDocument();
  // Finds the scrolling element by its overflow: 60 rows of 134 make 8040, far more than the
  // window's height.
  const scroller = [...document.querySelectorAll('*')].find(element => element.scrollHeight > element.clientHeight + 1000)!;
  // In one column 책 20 starts after 20 rows, at 2680. In two columns it is in row 10, at about
  // 1340, so the list has to move its offset to keep the book in view.
  scroller.scrollTop = 20 * 134;
  const top = () => page.getByText('책 20', { exact: true }).query()?.getBoundingClientRect().top;
  await expect.poll(top).toBeLessThan(134);
  await page.viewport(820, 844);
  render(section, { width: 820 });
  // An odd index belongs in the right column, so this waits until the two-column layout is in
  // place before the position of 책 20 is checked again.
  await expect.poll(() => page.getByText('책 21', { exact: true }).query()?.getBoundingClientRect().left).toBeGreaterThan(410);
  await expect.poll(top).toBeLessThan(134);
  expect(top()).toBeGreaterThan(0);
});

test('loading another page does not re-render the earlier books', async () => {
  await page.viewport(390, 844);
  const draws: number[] = [];
  const books = list(6).map((each, index) => ({
    ...each,
    // Counts renders, since each render reads the title.
    get displayTitle() {
      draws[index] = (draws[index] ?? 0) + 1;
      return `책 ${index}`;
    },
  }));
  // Shared by both draws, because a new handler would be a changed prop and would render each book
  // again. `onEndReached` does differ between them and must not have that effect.
  const onPress = vi.fn();
  const draw = (count: number) =>
    render(<VerticalRankingBookSection books={books.slice(0, count)} isLoading={false} onEndReached={vi.fn()} onPress={onPress} />);
  draw(3);
  await expect.element(page.getByText('책 2')).toBeInTheDocument();
  // One render may read the title more than once, so the count after the first draw serves as the
  // measure. If the second draw rendered the first three books again, their counts would exceed
  // it.
  const [once] = draws;
  draw(6);
  await expect.element(page.getByText('책 5')).toBeInTheDocument();
  expect(draws).toEqual(Array(6).fill(once));
});

// With publishers hidden, the chapters win over the volumes, and the publisher appears only if
// both are missing. With publishers visible, the name wins even over 120 chapters.
test.each([
  [{ serial: { total: 120, unit: '화' }, set: { total: 3 } }, false, '총 120화'],
  [{ serial: undefined, set: { total: 3 } }, false, '총 3권'],
  [{ serial: undefined, set: undefined }, false, '누리'],
  [{ serial: { total: 120, unit: '화' } }, true, '누리'],
  [{ publisherName: undefined }, true, ''],
])('the subtitle of %o with publishers visible: %s is "%s"', (traits, isPublisherNameVisible, subtitle) => {
  // `traits` is spread last so that its `undefined` publisher replaces the default name.
  expect(getSubtitle({ ...book, publisherName: '누리', ...traits } as typeof book, isPublisherNameVisible)).toBe(subtitle);
});
