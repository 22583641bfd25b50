import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { PlainSection } from '#/models/store-home/sections';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { Event } from './event/Event';
import { QuickMenu } from './quick-menu/QuickMenu';

const WIDTH = 390;

const sectionOf = <Layout extends 'EventHorizontal' | 'QuickMenu'>(layout: Layout) =>
  ({
    id: 1,
    items: Array.from({ length: 12 }, (_, id) => ({ id, mainImageUrl: layout === 'QuickMenu' ? { light: '' } : '', title: `title ${id}` })),
    itemsAsyncResourceUrl: '',
    layout,
    title: 'section',
  }) as unknown as PlainSection<Layout>;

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

const leftOf = (name: string) => Math.round(page.getByRole('button', { exact: true, name }).element().getBoundingClientRect().left);

test.each(Object.entries(SECTIONS))('%s restore their scroll offset when mounted again', async (_, draw) => {
  offsets.clear();
  await page.viewport(WIDTH, 844);
  const show = async () => {
    render(draw(), { width: WIDTH });
    ScreenBridge.emitGenreHomeScrollOffsets(1, { 1: { 1: 0, scrollOffset: 0, viewableOffsets: [0] } });
    await expect.element(page.getByRole('button', { exact: true, name: 'title 1' })).toBeInTheDocument();
  };
  await show();
  const start = leftOf('title 1');
  await finger.drag({ x: 300, y: 60 }, { x: -200 }, 100);
  await finger.up();
  await expect.poll(() => offsets.get(1) ?? 0).toBeGreaterThan(100);
  await expect.poll(() => start - leftOf('title 1')).toBe(Math.round(offsets.get(1)!));
  const place = leftOf('title 1');

  render(null);
  await show();
  await expect.poll(() => leftOf('title 1')).toBe(place);
});
