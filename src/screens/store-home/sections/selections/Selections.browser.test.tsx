import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { MagicBook } from '#/models/book/magic-book';
import type { ArtworkItem } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { SelectionOriginal } from './SelectionOriginal';

const onLayout = vi.fn();
const press = vi.fn();

const posters = (count: number) =>
  Array.from({ length: count }, (_, index): ArtworkItem => ({
    book: { bookId: String(index), displayTitle: `book ${index}` } as MagicBook,
    copyrights: '',
    // The last one has no pictures at all.
    setContents: index === count - 1 ? [] : ['left', 'right'].map(hookingSentence => ({ hookingSentence, mainImageUrl: '' })),
  }));

const draw = (count: number, width: number) => {
  const section = { id: 1, items: posters(count), itemsAsyncResourceUrl: '', layout: 'SelectionOriginal' };
  render(<SelectionOriginal section={section as unknown as PlainSection<'SelectionOriginal'>} onLayout={onLayout} onPressCover={press} />, {
    isCompactLayout: width < 600,
    isRegularLayout: width >= 600,
    width,
  });
  ScreenBridge.emitGenreHomeScrollOffsets(1, { 1: { 1: 0, scrollOffset: 0, viewableOffsets: [0] } });
};

const boxes = () =>
  page
    .getByRole('button')
    .elements()
    .map(element => element.getBoundingClientRect())
    .map(({ height, width, x, y }) => [x, y, width, height].map(Math.round));

beforeEach(() => vi.clearAllMocks());

test('posters stand in rows, and tell their place in their own', async () => {
  await page.viewport(700, 1000);
  draw(3, 700);
  await expect.poll(boxes).toEqual([
    [16, 16, 326, 398],
    [358, 16, 326, 398],
    [16, 430, 326, 398],
  ]);
  expect(onLayout).toHaveBeenLastCalledWith(expect.objectContaining({ id: 1 }), 36 + 26 + 797 + 16);
  await finger.tap(page.getByRole('button', { name: 'book 1' }).element());
  await expect.poll(() => press.mock.calls).toEqual([[expect.objectContaining({ bookId: '1' }), 1, expect.objectContaining({ id: 1 })]]);
});

test('chance decides on a picture and its line, when the card is mounted', async () => {
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.99);
  await page.viewport(390, 1000);
  draw(2, 390);
  await expect.element(page.getByText('right')).toBeVisible();
  random.mockReturnValue(0);
  draw(2, 390);
  await expect.element(page.getByText('right')).toBeVisible();
  random.mockRestore();
});
