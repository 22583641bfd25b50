/*
 * Draws selection sections and cards in a real browser and checks where they lie, what a press
 * reports and which picture they show. The poster tests share draw, which builds a section from
 * made-up items and sets the window's layout by its width. The last test takes a real carousel
 * section from the host's answer and changes only the fields that matter. Most checks poll, as
 * drawing and layout finish after render returns.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { getView } from '#/api/store-home-views';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { MagicBook } from '#/models/book/magic-book';
import type { ArtworkItem } from '#/models/store-home/section-items';
import { buildSections, type PlainSection } from '#/models/store-home/sections';
import { host } from '#host/host';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { SelectionCarouselItem } from './SelectionCarouselItem';
import { SelectionOriginal } from './SelectionOriginal';

/**
 * Shared by the tests, so beforeEach must clear their calls.
 */
const onLayout = vi.fn();
const press = vi.fn();

const posters = (count: number) =>
  Array.from({ length: count }, (_, index): ArtworkItem => ({
    book: { bookId: String(index), displayTitle: `book ${index}` } as MagicBook,
    copyrights: '',
    // The last poster has no pictures at all.
    setContents: index === count - 1 ? [] : ['left', 'right'].map(hookingSentence => ({ hookingSentence, mainImageUrl: '' })),
  }));

/**
 * Widths from 600 up count as regular, smaller ones as compact. The casts let the section and its
 * books carry only the fields given here. The scroll offsets then name section 1, the id used
 * above.
 */
const draw = (count: number, width: number) => {
  const section = { id: 1, items: posters(count), itemsAsyncResourceUrl: '', layout: 'SelectionOriginal' };
  render(<SelectionOriginal section={section as unknown as PlainSection<'SelectionOriginal'>} onLayout={onLayout} onPressCover={press} />, {
    isCompactLayout: width < 600,
    isRegularLayout: width >= 600,
    width,
  });
  ScreenBridge.emitGenreHomeScrollOffsets(1, { 1: { 1: 0, scrollOffset: 0, viewableOffsets: [0] } });
};

/**
 * Each card as x, y, width and height, rounded since layout can yield fractions.
 */
const boxes = () =>
  page
    .getByRole('button')
    .elements()
    .map(element => element.getBoundingClientRect())
    .map(({ height, width, x, y }) => [x, y, width, height].map(Math.round));

beforeEach(() => vi.clearAllMocks());

// Two columns share 700 with three spaces of 16: (700 - 48) / 2 = 326. The second column starts at
// 16 + 326 + 16 = 358, and the second row at 16 + 398 + 16 = 430.
test("posters form rows, and a press reports the poster's index in its row", async () => {
  await page.viewport(700, 1000);
  draw(3, 700);
  await expect.poll(boxes).toEqual([
    [16, 16, 326, 398],
    [358, 16, 326, 398],
    [16, 430, 326, 398],
  ]);
  // Checks the last call only, so earlier reports with other heights are allowed.
  await expect.poll(() => onLayout).toHaveBeenLastCalledWith(expect.objectContaining({ id: 1 }), 36 + 26 + 797 + 16);
  await finger.tap(page.getByRole('button', { name: 'book 1' }).element());
  await expect.poll(() => press.mock.calls).toEqual([[expect.objectContaining({ bookId: '1' }), 1, expect.objectContaining({ id: 1 })]]);
});

// With two pictures, 0.99 gives floor(1.98) = 1, the right one. Drawing again with 0 would give
// the left one if the card picked anew. Of the two posters only the first has pictures, so the
// text matches one element.
test('picks a random picture with its sentence once, when the card mounts', async () => {
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.99);
  await page.viewport(390, 1000);
  draw(2, 390);
  await expect.element(page.getByText('right')).toBeVisible();
  random.mockReturnValue(0);
  draw(2, 390);
  await expect.element(page.getByText('right')).toBeVisible();
  random.mockRestore();
});

test('a card whose picture is the cover of an adults-only book shows it to adults only', async () => {
  // Set before the view is fetched and the cards are drawn, as both may depend on the user.
  await host.user('unverified');
  const answer = await getView('/v2/views/webtoon?camel_case=true');
  const carousel = buildSections(answer!.data.view.resources).find(
    (section): section is PlainSection<'SelectionCarousel'> => section.layout === 'SelectionCarousel',
  )!;
  const { book, ...card } = carousel.items[0]!;
  const cover = book.coverUrls.xxlarge;
  const draw = (mainImageUrl: string | null) => {
    const item = { ...card, bgImageUrl: null, book: { ...book, isAdultsOnly: true }, mainImageUrl };
    render(<SelectionCarouselItem index={0} item={item} itemWidth={358} section={carousel} onPress={press} />);
  };
  // Compares the path only, so another host or query in the image's address doesn't matter.
  const isShown = () => [...document.querySelectorAll('img')].some(({ src }) => src.includes(new URL(cover).pathname));
  const isReplaced = () => [...document.querySelectorAll('img')].some(({ src }) => src.includes('adults_only_cover'));

  draw(null);
  // Waits for the replacement first. Before any image is drawn, the check that the cover is absent
  // would pass without proving anything.
  await expect.poll(isReplaced).toBe(true);
  expect(isShown()).toBe(false);
  // Pictures made for the card can be seen by everybody.
  draw(cover);
  await expect.poll(isShown).toBe(true);
  expect(isReplaced()).toBe(false);
});
