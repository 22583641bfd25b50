import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { OnePickItem } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { OnePick } from './OnePick';

const offsets = new Map<number, number>();
const handlers = {
  logSwipeEvent: vi.fn(),
  onLayout: vi.fn(),
  onPressEvent: vi.fn(),
  onPressItem: vi.fn(),
  onPressNavigate: vi.fn(),
  scrollEventContext: { offsetMapRef: { current: offsets }, onScroll: (id: number, offset: number) => void offsets.set(id, offset) },
};

const items = Array.from({ length: 3 }, (_, id): OnePickItem => ({
  id,
  contents: {
    author: { name: 'author' },
    bookId: `${id}`,
    cover: { xxlarge: '' },
    description: 'A long description. '.repeat(30),
    event: id === 0 ? { landingUrl: '/event/1', title: 'event' } : null,
    isAdultOnly: false,
    ratingCount: 3,
    ratingScore: 4.5,
    tags: ['short', 'some more letters', 'many more letters', 'so many that none fits'],
    title: `title ${id}`,
  },
}));
const section = { id: 5, items, itemsAsyncResourceUrl: '', layout: 'OnePick', title: 'picks' } as unknown as PlainSection<'OnePick'>;

const leftOf = (title: string) => Math.round(page.getByText(title, { exact: true }).element().getBoundingClientRect().left) - 16;

beforeEach(async () => {
  vi.clearAllMocks();
  await page.viewport(375, 844);
  render(<OnePick {...handlers} section={section} />, { width: 375, isCompactLayout: true });
  ScreenBridge.emitGenreHomeScrollOffsets(7, { 7: { 5: 0, scrollOffset: 0, viewableOffsets: [0] } });
  await expect.element(page.getByText('title 0')).toBeVisible();
});

test('a press on a card opens its book, a press on its banner the event', async () => {
  const banner = page.getByText('event', { exact: true });
  const keyword = page.getByText('#short').first();
  expect(banner.element().getBoundingClientRect().top).toBeGreaterThan(keyword.element().getBoundingClientRect().bottom);
  await finger.tap(banner.element());
  await expect.poll(() => handlers.onPressEvent.mock.calls).toEqual([[items[0], 0, section]]);
  expect(handlers.onPressItem).not.toHaveBeenCalled();
  await finger.tap(page.getByText('title 0').element());
  await expect.poll(() => handlers.onPressItem.mock.calls).toEqual([[items[0], 0, section]]);
  expect(handlers.onPressEvent).toHaveBeenCalledTimes(1);
});

test('on a narrow card a long author leaves room for the rating', async () => {
  const author = { name: '긴 이름의 작가 '.repeat(5).trim() };
  const picks = items.map(item => ({ ...item, contents: { ...item.contents, author } }));
  render(<OnePick {...handlers} section={{ ...section, items: picks }} />, { width: 320, isCompactLayout: true });
  const name = page.getByText(author.name).first();
  await expect.element(name).toBeVisible();
  const line = name.element().parentElement!;
  const ends = [...line.querySelectorAll('*')].map(part => part.getBoundingClientRect().right);
  expect(Math.max(...ends)).toBeLessThanOrEqual(line.getBoundingClientRect().right);
});

test('cards snap to the middle, the last one to the margin, and report their scroll offset', async () => {
  const swipe = async () => {
    await finger.drag({ x: 300, y: 300 }, { x: -120 });
    await finger.up();
  };
  expect(leftOf('title 0')).toBe(16);
  await swipe();
  await expect.poll(() => leftOf('title 1')).toBe(28);
  await swipe();
  await expect.poll(() => leftOf('title 2')).toBe(40);
  expect(handlers.logSwipeEvent).toHaveBeenCalledTimes(2);
  await expect.poll(() => offsets.get(5)).toBe(626);
});
