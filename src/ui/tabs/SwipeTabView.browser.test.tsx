/*
 * Draws the tab view in a browser, moves it with finger, mouse and tab presses, and reads back
 * where the pages and the underline stand. Reports of page changes land in one mock, cleared
 * before each test, so an assertion can list the whole sequence from the first report after
 * mounting. Pages record themselves in a shared set for as long as they are mounted. Positions are
 * mostly polled because they go on changing after a gesture ends, while fixed pauses let the view
 * settle before the next step.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { finger } from '#host/testing/finger';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { BottomSheetGestureDirection } from '../bottom-sheet/sheet-gestures';
import { SwipeTabView } from './SwipeTabView';

const reports = vi.fn();
/**
 * Titles of the pages mounted right now. A page adds its title in an effect and deletes it in the
 * cleanup, so the set shrinks when the view drops a page.
 */
const mounted = new Set<string>();

function Contents({ tabTitle }: { tabTitle: string }) {
  useEffect(() => {
    mounted.add(tabTitle);
    return () => void mounted.delete(tabTitle);
  }, [tabTitle]);
  // The content is 3000 high in a window of 844, which leaves a vertical drag something to scroll.
  return (
    <ScrollView testID={`page ${tabTitle}`}>
      <View style={{ height: 3000 }}>
        <Text>{`page ${tabTitle}`}</Text>
      </View>
    </ScrollView>
  );
}

const tabs = (count: number) => Array.from({ length: count }, (_, index) => ({ component: Contents, tabTitle: `T${index}` }));
const left = (name: string) => page.getByTestId(`page ${name}`).element().getBoundingClientRect().left;
const bar = () => page.getByTestId('swipeTabIndicator').element().getBoundingClientRect();

/**
 * `x` and `y` are distances from the starting point. The finger stays down afterwards, so a test
 * can look at the view in mid-drag.
 */
const drag = (x: number, y = 0, from = { x: 200, y: 400 }) => finger.drag(from, { x, y });

async function swipe(...args: Parameters<typeof drag>) {
  await drag(...args);
  await finger.up();
  await pause(600);
}

/**
 * `others` is spread last, so a test can replace the page list or the callback. The render runs
 * before the first await, so a caller that hasn't awaited yet can already see the first frame.
 */
async function draw(props: Partial<Parameters<typeof SwipeTabView>[0]> = {}) {
  const { ref: _, ...others } = props;
  render(<SwipeTabView contentsViewPropsList={tabs(3)} onTabViewChanged={reports} {...others} />, { width: 390, height: 844 });
  await pause(600);
}

beforeEach(async () => {
  reports.mockClear();
  await page.viewport(390, 844);
});

test('pages and underline follow the finger, and a swipe turns one page', async () => {
  await draw();
  expect(reports.mock.calls).toEqual([[0]]);
  await expect.poll(bar).toMatchObject({ left: 0, width: 130 });

  // Half of the 390 width: T1 comes from 390 to 195, and the underline covers half of a 130 wide
  // tab, to 65.
  await drag(-195);
  await expect.poll(() => left('T1')).toBeCloseTo(195, 0);
  await expect.poll(() => bar().left).toBeCloseTo(65, 0);
  await finger.up();
  await expect.poll(() => left('T1')).toBe(0);
  await expect.poll(() => bar().left).toBe(130);
  expect(reports.mock.calls).toEqual([[0], [1, 'swipe']]);

  // Neither 30 to the left nor 150 to the right is enough to turn the page, but 300 to the right
  // is. The rightward swipes start near the left edge to have room for their distance.
  await swipe(-30);
  await expect.poll(() => left('T1')).toBe(0);
  await swipe(150, 0, { x: 30, y: 400 });
  await expect.poll(() => left('T1')).toBe(0);
  await swipe(300, 0, { x: 60, y: 400 });
  await expect.poll(() => left('T0')).toBe(0);
  // No page comes before T0, so this drag must neither move it nor add a report.
  await drag(100);
  expect(left('T0')).toBe(0);
  await finger.up();
  await expect.poll(() => reports.mock.calls.slice(2)).toEqual([[0, 'swipe']]);
});

test('a vertical drag scrolls the page without turning it, and a mouse can turn pages too', async () => {
  await draw();
  await swipe(-20, -200);
  expect(page.getByTestId('page T0').element().scrollTop).toBeGreaterThan(100);
  expect(left('T0')).toBe(0);

  await userEvent.dragAndDrop(page.getByTestId('page T0'), page.getByTestId('page T0'), {
    sourcePosition: { x: 300, y: 300 },
    targetPosition: { x: 100, y: 300 },
    steps: 5,
  });
  await expect.poll(() => left('T1')).toBe(0);
});

test('pressing a tab opens it at once, and pressing the current one reports nothing', async () => {
  // Awaited only after the next check, which wants the underline in place from the first frame: 2
  // × 130 = 260.
  const drawn = draw({ initialTabIndex: 2, isMoveToTabWithAnimation: false });
  expect(bar().left).toBe(260);
  await drawn;
  const tab = (name: string) => page.getByRole('tab', { name });
  await userEvent.click(tab('T2'));
  await userEvent.click(tab('T0'));
  // Read without polling, since the page must already be there when the animation is off.
  expect(left('T0')).toBe(0);
  await userEvent.click(tab('T1'));
  expect(reports.mock.calls).toEqual([[2], [0, 'tab'], [1, 'tab']]);
  await expect.poll(() => bar().left).toBe(130);
  await expect.element(page.getByRole('tablist').getByRole('tab', { selected: true })).toHaveAccessibleName('T1');
});

test('only pages near the current one are mounted, and another width keeps the current page', async () => {
  const pages = tabs(10);
  await draw({ contentsViewPropsList: pages, initialTabIndex: 5 });
  // Page 5 and three pages on either side of it.
  expect([...mounted].sort()).toEqual(['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'T8']);
  await swipe(-100);
  await expect.poll(() => [...mounted].sort()).toEqual(['T3', 'T4', 'T5', 'T6', 'T7', 'T8', 'T9']);
  // `initialTabIndex` is still 5 here, but the view must stay on page 6, and lining up again for
  // the new width must not be reported.
  render(<SwipeTabView contentsViewPropsList={pages} initialTabIndex={5} onTabViewChanged={reports} />, { width: 300 });
  await expect.poll(() => left('T6')).toBe(0);
  expect(reports.mock.calls).toEqual([[5], [6, 'swipe']]);
});

test('the underline stretches between tabs as wide as their titles', async () => {
  const contentsViewPropsList = [
    { component: Contents, tabTitle: '웹툰' },
    { component: Contents, tabTitle: '일반 단행본과 잡지' },
  ];
  await draw({ contentsViewPropsList, isAnimatedIndicatorStyle: true });
  const [short, long] = contentsViewPropsList.map(({ tabTitle }) =>
    page.getByRole('tab', { name: tabTitle }).element().getBoundingClientRect(),
  );
  // Tab widths are rounded, so the underline may differ slightly.
  const expectWidth = (width: number) => expect.poll(() => Math.abs(bar().width - width)).toBeLessThan(2);
  await expectWidth(short!.width);
  // Half a page, so the underline should be as wide as the mean of both tabs.
  await drag(-195);
  await expectWidth((short!.width + long!.width) / 2);
  await finger.up();
  await expect.poll(() => Math.abs(bar().left - long!.left)).toBeLessThan(2);
  await expectWidth(long!.width);
});

test('a drag that moves the sheet around the view turns no page', async () => {
  function Sheet() {
    const direction = useRef<BottomSheetGestureDirection>(BottomSheetGestureDirection.VERTICAL);
    return <SwipeTabView contentsViewPropsList={tabs(3)} gestureDirection={direction} onTabViewChanged={reports} />;
  }
  render(<Sheet />, { width: 390, height: 844 });
  await pause(600);
  await userEvent.click(page.getByRole('tab', { name: 'T1' }));
  await pause(400);
  // The same distance turns a page in the test with ten tabs, so here only the sheet's direction
  // can hold the page back.
  await swipe(-100);
  await expect.poll(() => left('T1')).toBe(0);
  expect(reports.mock.calls).toEqual([[0], [1, 'tab']]);
});
