/*
 * Follows a section through the life of its late items. The reply is held back, so the test can
 * first see the height reserved for the missing items, then release it and see the final height.
 * The section should keep its room if an event arrives, and vanish if none does.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { PlainSection } from '#/models/store-home/sections';
import { host } from '#host';
import { render } from '#host/testing/render';
import { Event } from './event/Event';

afterEach(() => host.store.reset());

const event = { contents: { title: 'late event' }, id: 1 };
const answerOf = (sectionItems: object[]) => ({ body: { data: { sectionItems }, success: true } });

// The last two cases have no item list to read, one because of the status and one because success
// is false. Both should end like an empty list.
test.each([
  ['load', answerOf([event]), 168],
  ['turn out to be none', answerOf([]), 0],
  ['fail', { status: 500 }, 0],
  ['are refused', { body: { success: false } }, 0],
])('a section reserves its height until late items %s', async (kind, reply, height) => {
  // Gives each case its own address, because useSectionItems uses the address as its query key and
  // would otherwise share answers between cases.
  const path = `/late/${kind.replaceAll(' ', '-')}`;
  const release = await host.store.hold({ path: `/api${path}` }, reply);
  const section = {
    id: 1,
    items: [],
    itemsAsyncResourceUrl: path,
    layout: 'EventHorizontal',
    title: 'events',
  } as unknown as PlainSection<'EventHorizontal'>;
  const onLayout = vi.fn();
  const scrollEventContext = { offsetMapRef: { current: new Map<number, number>() }, onScroll: vi.fn() };
  render(
    <Event
      logSwipeEvent={vi.fn()}
      scrollEventContext={scrollEventContext}
      section={section}
      onLayout={onLayout}
      onPress={vi.fn()}
      onPressHeader={vi.fn()}
    />,
    { width: 390 },
  );
  // The second argument of onLayout is the height, for the estimate as well as for a measured
  // layout.
  const toldHeight = () => onLayout.mock.lastCall?.[1];
  await expect.poll(toldHeight).toBe(168);
  await expect.element(page.getByText('events')).toBeVisible();
  // Places the section first on its page. No offset follows it, so followPage treats it as having
  // no height and mounts it.
  ScreenBridge.emitGenreHomeScrollOffsets(1, { 1: { 1: 0, scrollOffset: 0, viewableOffsets: [0] } });

  await release();
  const items = page.getByText('late event');
  // A height of 0 turns into display "none", which hides the title together with the content.
  if (height) await expect.element(items).toBeVisible();
  else await expect.element(page.getByText('events')).not.toBeVisible();
  await expect.poll(toldHeight).toBe(height);
});
