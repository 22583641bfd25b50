/*
 * Runs the book grid in a browser with sections from the host's store. A marker below the grid
 * shows how much room it really takes, which is compared with the height told to the page. The
 * tests cover the moving window of rendered rows, books that load late, and books picked for the
 * reader.
 */
import { NavigationContext } from '@react-navigation/native';
import { View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { getView } from '#/api/store-home-views';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { buildSections, type PlainSection } from '#/models/store-home/sections';
import { host } from '#host/host';
import { finger } from '#host/testing/finger';
import { FRONT_SCREEN } from '#host/testing/front-screen';
import { render } from '#host/testing/render';
import { SelectionMultiline } from './SelectionMultiline';
import { SelectionMultilineWithAi } from './SelectionMultilineWithAi';

type Grid = PlainSection<'SelectionMultiline'>;

/**
 * The viewport takes ceil(600 / 262.3) = 3 rows, so at the top rows 0 to 5 render: three visible
 * rows and two rows of margin, counted from row 0.
 */
const VIEWPORT = { height: 600, lowerThreshold: 600, upperThreshold: 0 };
const onLayout = vi.fn();
const press = vi.fn();
const handlers = { onLayout, onPressCover: press, viewport: VIEWPORT };

/**
 * Builds the sections from a store answer with the app's own functions, so the grids have the
 * shape that the component gets on a page.
 */
const gridsOfStore = async () => {
  const answer = await getView('/v2/views/webtoon?camel_case=true');
  if (!answer?.success) throw new Error('no view');
  return buildSections(answer.data.view.resources).filter((section): section is Grid => section.layout === 'SelectionMultiline');
};

/** Sends the scroll offsets of a page whose second section is the grid, 300 points down. */
const scrollTo = (scrollOffset: number, { id }: Grid) =>
  ScreenBridge.emitGenreHomeScrollOffsets(7, { 7: { [id]: 1, scrollOffset, viewableOffsets: [0, 300] } });

const Next = () => <View testID="next" style={{ height: 10 }} />;
/**
 * The marker directly follows the grid, so its top is the grid's actual height.
 */
const topOfNext = () => page.getByTestId('next').element().getBoundingClientRect().top;
const toldHeight = () => onLayout.mock.lastCall?.[1] as number | undefined;
const books = () => page.getByRole('button').elements();

// The mocks are shared by the tests, so an old call could otherwise pass for the last told height.
// A width of 390 gives three books per row.
beforeEach(async () => {
  vi.clearAllMocks();
  await page.viewport(390, 844);
});

test('a long grid renders books only near the visible area, and keeps its height', async () => {
  const [grid] = await gridsOfStore();
  // Repeats the store's books up to 61, which makes 20 full rows and one with a single book. The
  // numbered titles tell which ones are rendered.
  const items = Array.from({ length: 61 }, (_, index) => {
    const { book } = grid!.items[index % grid!.items.length]!;
    return { book: { ...book, displayTitle: `book ${index}` } };
  });
  render(
    <>
      <SelectionMultiline {...handlers} section={{ ...grid!, items }} />
      <Next />
    </>,
    { width: 390 },
  );
  // Returns the first and last row that show books, and the number of books. Dividing by 3 turns a
  // book's number into its row.
  const rows = () => {
    const shown = page
      .getByText(/^book \d+$/)
      .elements()
      .map(({ textContent }) => Math.floor(Number(textContent.slice(5)) / 3));
    return [Math.min(...shown), Math.max(...shown), shown.length];
  };
  scrollTo(0, grid!);
  await expect.poll(rows).toEqual([0, 5, 18]);
  // Measured with skeletons in the lower rows, and compared again after scrolling down and back,
  // so a skeleton of a different height would show up.
  const height = topOfNext();
  await expect.poll(toldHeight).toBe(Math.round(height));
  // A row is 262.3 points high.
  scrollTo(300 + 2700, grid!);
  // 2700 / 262.3 puts row 10 at the top, so rows 8 to 15 render, 8 * 3 = 24 books.
  await expect.poll(rows).toEqual([8, 15, 24]);
  scrollTo(300 + 5000, grid!);
  // Row 19 is at the top, so the window starts at 17 and runs past the end. Three full rows and
  // the single last book make 10.
  await expect.poll(rows).toEqual([17, 20, 10]);
  scrollTo(0, grid!);
  await expect.poll(rows).toEqual([0, 5, 18]);
  await expect.poll(topOfNext).toBe(height);

  // Book 5 is in row 1 at column 2, and the handler gets the column.
  await finger.tap(page.getByText('book 5', { exact: true }).element());
  await expect
    .poll(() => press.mock.calls)
    .toEqual([[expect.objectContaining({ displayTitle: 'book 5' }), 2, expect.objectContaining({ id: grid!.id })]]);
});

test('late books move the next section down', async () => {
  const [grid] = await gridsOfStore();
  // Without items but with an address, the section counts as late, and useSectionItems requests
  // the books.
  const late = { ...grid!, items: [], itemsAsyncResourceUrl: `/section-items/webtoon/${grid!.id}?camel_case=true` };
  render(
    <>
      <SelectionMultiline {...handlers} section={late} />
      <Next />
    </>,
    { width: 390 },
  );
  scrollTo(0, grid!);
  await expect.poll(() => books().length).toBe(9);
  // The marker must lie below the last book, so the books don't spill over the next section.
  await expect.poll(() => topOfNext() - books().at(-1)!.getBoundingClientRect().bottom).toBeGreaterThan(0);
  await expect.poll(toldHeight).toBe(Math.round(topOfNext()));
});

test('books picked for the reader appear with their own title, and leave the height unchanged', async () => {
  await host.user('reader');
  const picked = (await gridsOfStore()).find(({ isLazyMountRequired }) => isLazyMountRequired)!;
  // The page sends its scroll offset before the books have loaded.
  scrollTo(0, picked);
  render(
    <NavigationContext value={FRONT_SCREEN}>
      <SelectionMultilineWithAi {...handlers} section={{ ...picked, needLoginForItemsAsync: false }} />
      <Next />
    </NavigationContext>,
    { width: 390 },
  );
  // Read right after rendering, so it is the height before the books arrive. The last check
  // expects the same one afterwards.
  const height = toldHeight()!;
  // The told height is rounded but the layout may have fractions, so they need only agree to
  // within half a point.
  expect(topOfNext()).toBeCloseTo(height, 0);
  await expect.element(page.getByText('bookmark_ham님의 다음 작품')).toBeVisible();
  await expect.poll(() => books().length).toBe(9);
  await expect.poll(() => [toldHeight(), Math.round(topOfNext())]).toEqual([height, height]);
});
