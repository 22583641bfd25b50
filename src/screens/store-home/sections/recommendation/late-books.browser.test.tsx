/*
 * Runs a section with late books in a browser and watches its buttons and the heights it reports.
 * `draw` mounts the section and returns a function that reads those heights, while the host's
 * store answers, holds back or fails the request for the books. The tests cover replaced books,
 * the space reserved during loading, and a section that needs an account.
 */
import { NavigationContext } from '@react-navigation/native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { PlainSection } from '#/models/store-home/sections';
import { host } from '#host';
import { FRONT_SCREEN } from '#host/testing/front-screen';
import { render } from '#host/testing/render';
import { AsyncSection } from './AsyncSection';

// The returned function is what Vitest runs after each test, so replies set up in one test don't
// reach the next.
beforeEach(() => () => host.store.reset());

function draw(section: Partial<PlainSection>) {
  const onLayout = vi.fn();
  const common = { id: 1, isLazyMountRequired: true, items: [], layout: 'PreExclusive', title: 'exclusive' };
  ScreenBridge.emitGenreHomeScrollOffsets(1, { 1: { 1: 0, scrollOffset: 0, viewableOffsets: [0, 331] } });
  render(
    <NavigationContext value={FRONT_SCREEN}>
      <AsyncSection
        logSwipeEvent={vi.fn()}
        scrollEventContext={{ offsetMapRef: { current: new Map<number, number>() }, onScroll: vi.fn() }}
        section={{ ...common, ...section } as unknown as PlainSection<'PreExclusive'>}
        onLayout={onLayout}
        onPressBook={vi.fn()}
      />
    </NavigationContext>,
    { width: 390 },
  );
  // Reads the recorded calls anew each time, so that a poll also sees heights reported after the
  // render.
  return () => onLayout.mock.calls.map(([, height]) => height as number);
}

/**
 * The limit decides how many books come back, and so how many buttons the tests wait for.
 */
const books = (limit: number) => `/v2/book-list?exclusive=1&limit=${limit}&camel_case=true`;

test('renders late books, and others that replace them, without a scroll of the page', async () => {
  const shown = () => page.getByRole('button').elements().length;
  draw({ itemsAsyncResourceUrl: books(3) });
  await expect.poll(shown).toBe(3);
  draw({ itemsAsyncResourceUrl: books(2) });
  await expect.poll(shown).toBe(2);
});

// Each row holds the url, the held reply and the expected sequence of heights. 331 is the reserved
// height. Loaded books keep it, so it stays the only entry, while an empty or failed answer goes
// on to 0.
test.each([
  ['load', books(3), {}, [331]],
  ['turn out to be none', '/v2/none', { body: { data: { items: [] }, success: true } }, [331, 0]],
  ['fail', '/v2/failure', { status: 500 }, [331, 0]],
])('a section reserves its height until late books %s', async (_, url, reply, heights) => {
  // Must be held before the render, or the answer could arrive before the reserved height has been
  // seen.
  const release = await host.store.hold({ path: url.split('?')[0]! }, reply);
  const told = draw({ itemsAsyncResourceUrl: url });
  // Drops a height that equals the one before it, so 331, 331, 0 counts as 331, 0 and repeated
  // layouts don't matter.
  const changes = () => told().filter((height, index, all) => height !== all[index - 1]);
  await expect.poll(changes).toEqual([331]);
  await release();
  // With a single expected height, the last check would already pass before the books arrive, so
  // their buttons are awaited first.
  if (heights.length === 1) await expect.poll(() => page.getByRole('button').elements().length).toBe(3);
  await expect.poll(changes).toEqual(heights);
});

test('a section that needs an account takes up no space for a signed-out user', async () => {
  // Compares the raw reports: a height reserved at first would stay in the list, which could then
  // never equal [0].
  const told = draw({ itemsAsyncResourceUrl: books(3), needLoginForItemsAsync: true });
  await expect.poll(told).toEqual([0]);
});
