/*
 * Runs the book grid in a browser and measures what comes out: where cards stand, which index a
 * press reports, how often a card renders and where the list stands after the window changes size.
 * The books are copies of one stored record with their own ids and with titles that begin with 책,
 * by which the cards are found.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { storeBook } from '#host/testing/books';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { VerticalBookList } from './VerticalBookList';

test("a grid fills its rows and reports a pressed book's index in the whole list", async () => {
  await page.viewport(390, 844);
  const serial = await storeBook('20020001');
  const onPress = vi.fn();
  const books = Array.from({ length: 10 }, (_, index) => ({ ...serial, bookId: `B${index}`, displayTitle: `책 ${index}` }));
  const loadMore = vi.fn();
  render(<VerticalBookList books={books} onEndReached={loadMore} onPressBook={onPress} />, { width: 375 });
  const titles = () => page.getByText(/^책/).elements();
  await expect.poll(() => titles().length).toBe(10);
  // The third title is skipped. The fourth must stand right below the first, which shows that a
  // row has three cards.
  const [first, second, , fourth] = titles().map(title => title.getBoundingClientRect());
  expect([second!.x - first!.x, fourth!.x - first!.x]).toEqual([117, 0]);
  // One row takes 109 * 1.45 = 158.05 points of cover, 81 of text and 16 more, 255.05 in all.
  expect(fourth!.y - first!.y).toBeCloseTo(109 * 1.45 + 81 + 16);
  titles()[9]!.scrollIntoView();
  await finger.tap(titles()[9]!);
  // The tenth book stands alone in the fourth row, yet its index is 9, counted over the whole list
  // and not within the row.
  await expect.poll(() => onPress.mock.lastCall).toEqual([books[9], 9]);
  expect(loadMore).toHaveBeenCalledTimes(1);
});

test('scrolling renders the cards near the view, and none of them twice', async () => {
  await page.viewport(390, 844);
  const book = await storeBook('20020001');
  // Number of title reads by book index. The array's length is the highest index drawn so far plus
  // 1.
  const draws: number[] = [];
  const books = Array.from({ length: 300 }, (_, index) => ({
    ...book,
    bookId: String(index),
    // Each render of a card reads the title, so this counts the renders.
    get displayTitle() {
      draws[index] = (draws[index] ?? 0) + 1;
      return `책 ${index}`;
    },
  }));
  render(<VerticalBookList books={books} onPressBook={() => {}} />);
  await expect.poll(() => draws.length).toBeGreaterThan(20);
  // The first card's count is the norm for the others, because one render may read the title more
  // than once.
  const [once] = draws;
  const list = [...document.querySelectorAll('*')].find(element => element.scrollHeight > element.clientHeight + 1000)!;
  // Scrolls 3000 points in steps of 150, with a frame after each so that the list can render in
  // between.
  for (let step = 0; step < 20; step += 1) {
    list.scrollTop += 150;
    await new Promise(requestAnimationFrame);
  }
  await expect.poll(() => draws.length).toBeGreaterThan(50);
  // A set built from an array turns a hole into `undefined`, so a card that was skipped fails here
  // just like one that rendered again.
  expect(new Set(draws)).toEqual(new Set([once]));
});

test('turning the window keeps the same books in view', async () => {
  const book = await storeBook('20020001');
  const books = Array.from({ length: 150 }, (_, index) => ({ ...book, bookId: String(index), displayTitle: `책 ${index}` }));
  const onPress = vi.fn();
  const turn = async (width: number, height: number) => {
    await page.viewport(width, height);
    render(<VerticalBookList books={books} onPressBook={onPress} />, { width, height });
  };
  // Returns -1 while the card is not in the document, which keeps the polls below waiting. With
  // five books in a row, book 122 is in row 24 of 30, counted from 0, so it is near the top at 0.8
  // of the scroll height.
  const place = () => page.getByText('책 122', { exact: true }).query()?.getBoundingClientRect().top ?? -1;
  await turn(820, 1180);
  await expect.poll(() => page.getByText(/^책/).elements().length).toBeGreaterThan(20);
  const list = page.getByTestId('cardGrid').element();
  // The grid has five books in a row, and seven after the window is turned, when it is too short for the old offset.
  list.scrollTop = list.scrollHeight * 0.8;
  await expect.poll(place).toBeGreaterThan(0);
  const before = place();
  // With seven books in a row, the same book moves to row 17 of 22, so an unchanged offset would
  // show other books.
  await turn(1180, 820);
  await expect.poll(() => place() > 0 && place() < 500).toBe(true);
  await turn(820, 1180);
  // After turning back, the card must be less than half a point from where it was.
  await expect.poll(place).toBeCloseTo(before, 0);
});
