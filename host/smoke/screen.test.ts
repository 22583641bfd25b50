import { afterAll, expect, test } from 'vitest';
import { createClock } from './clock';
import type { View } from './layout/view';
import { createScreen } from './screen';
import { isWaitingForStore, store } from './store';

afterAll(() => store.close());

let tags = 0;
const view = (name: string, props: object, ...children: View[]): View => ({ tag: (tags += 1), name, props, owner: null, children });

const clock = createClock(isWaitingForStore);

function show(root: View) {
  const screen = createScreen({ os: 'ios', window: { width: 390, height: 844 }, clock, isPictureThere: () => true });
  screen.renderer.registerEventHandler(() => {});
  screen.renderer.completeRoot(1, [root]);
  return screen;
}

test('a list with pull-to-refresh scrolls to its end', () => {
  const list = view('RCTScrollView', { height: 600 }, view('PullToRefreshView', {}), view('RCTScrollContentView', { height: 1000 }));
  const screen = show(list);
  screen.scroll(list.tag, { x: 0, y: 2000 });
  expect(screen.offsets.get(list.tag)).toEqual({ x: 0, y: 400 });
});

test('a picture that the store lacks is a fault', async () => {
  const uri = 'https://img.quvo.com.localhost/cover/none/large';
  const { faults } = show(view('RCTImageView', { source: [{ uri }] }));
  await clock.pass(100);
  expect([...faults]).toEqual([`The picture ${uri} is missing`]);
});
