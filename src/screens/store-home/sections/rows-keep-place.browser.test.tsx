/*
 * Checks that horizontal rows come back where the user left them. Both sections write their scroll
 * offset to one shared map by section id, and a row that is mounted again has to start from it.
 * Each run drags the row, unmounts it, mounts it again and compares how far a title has moved on
 * screen with the stored offset.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { PlainSection } from '#/models/store-home/sections';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { Event } from './event/Event';
import { QuickMenu } from './quick-menu/QuickMenu';

const WIDTH = 390;

/**
 * The layouts differ in the form of the picture: a quick menu item holds urls by colour scheme, an
 * event item a plain string.
 */
const sectionOf = <Layout extends 'EventHorizontal' | 'QuickMenu'>(layout: Layout) =>
  ({
    id: 1,
    items: Array.from({ length: 12 }, (_, id) => ({ id, mainImageUrl: layout === 'QuickMenu' ? { light: '' } : '', title: `title ${id}` })),
    itemsAsyncResourceUrl: '',
    layout,
    title: 'section',
  }) as unknown as PlainSection<Layout>;

/**
 * Lives outside the components, so it outlasts an unmount. Both sections use id 1, so each run has
 * to clear it first.
 */
const offsets = new Map<number, number>();
const shared = {
  logSwipeEvent: vi.fn(),
  onLayout: vi.fn(),
  onPress: vi.fn(),
  scrollEventContext: { offsetMapRef: { current: offsets }, onScroll: (id: number, offset: number) => void offsets.set(id, offset) },
};

const SECTIONS = {
  events: () => <Event {...shared} section={sectionOf('EventHorizontal')} onPressHeader={vi.fn()} />,
  'quick menus': () => <QuickMenu {...shared} section={sectionOf('QuickMenu')} />,
};

const title = page.getByRole('button', { exact: true, name: 'title 1' });
/**
 * Rounded like the offset, so that fractions of a pixel don't break the exact comparisons.
 */
const getLeft = () => Math.round(title.element().getBoundingClientRect().left);
const getOffset = () => Math.round(offsets.get(1) ?? 0);

test.each(Object.entries(SECTIONS))('%s restore their scroll offset when mounted again', async (_, draw) => {
  offsets.clear();
  await page.viewport(WIDTH, 844);
  const show = async () => {
    render(draw(), { width: WIDTH });
    ScreenBridge.emitGenreHomeScrollOffsets(1, { 1: { 1: 0, scrollOffset: 0, viewableOffsets: [0] } });
    await expect.element(title).toBeInTheDocument();
  };
  await show();
  // The unscrolled position. If the row scrolls by 120, the title moves 120 to the left, so `start
  // - getLeft()` equals the offset.
  const start = getLeft();
  await finger.drag({ x: 300, y: 60 }, { x: -200 }, 100);
  await finger.up();
  // Makes sure that the row has scrolled at all. Otherwise the next check would pass with 0 - 0.
  await expect.poll(getOffset).toBeGreaterThan(100);
  // The row may still move, so both are read at once.
  await expect.poll(() => start - getLeft() - getOffset()).toBe(0);

  render(null);
  await expect.element(title).not.toBeInTheDocument();
  // Read once the row is gone, so that it includes movement after the finger was lifted.
  const offset = getOffset();
  await show();
  await expect.poll(() => start - getLeft()).toBe(offset);
});
