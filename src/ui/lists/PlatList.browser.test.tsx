import { Text, View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { PlatList } from './PlatList';

const logSwipeEvent = vi.fn();
const onScroll = vi.fn();
const items = Array.from({ length: 1000 }, (_, index) => `item ${index}`);

const shown = () =>
  page
    .getByText(/^item/)
    .elements()
    .map(element => element.textContent);

const left = (name: string) => page.getByText(name, { exact: true }).element().getBoundingClientRect().left;
const drag = (x: number, y = 0, restMs = 0) => finger.drag({ x: 200, y: 100 }, { x, y }, restMs);

beforeEach(async () => {
  vi.clearAllMocks();
  await page.viewport(390, 844);
});

test('a long list mounts only the items near the view, on both sides, and logs one swipe per drag', async () => {
  const list = (initialNumToRender: number) => (
    <View style={{ height: 200 }}>
      <PlatList
        horizontal
        data={items}
        itemSize={100}
        initialNumToRender={initialNumToRender}
        keyExtractor={item => item}
        renderItem={item => <Text>{item}</Text>}
        ItemSeparatorComponent={() => <Text>|</Text>}
        {...{ logSwipeEvent, onScroll }}
      />
    </View>
  );
  render(list(4), { width: 390 });
  expect(shown()).toEqual(items.slice(0, 4));
  // A wider window mounts more items from the start.
  render(list(8), { width: 390 });
  expect(shown()).toEqual(items.slice(0, 8));

  const scroller = [...document.querySelectorAll('*')].find(
    element => element.scrollWidth >= 100_000 && getComputedStyle(element).overflowX === 'auto',
  )!;
  await drag(-150, 0, 100);
  await expect.poll(() => logSwipeEvent.mock.calls).toEqual([[]]);
  await finger.up();
  scroller.scrollLeft = 50_020;
  await expect.poll(shown).toEqual(items.slice(497, 508));
  await expect.poll(() => onScroll).toHaveBeenLastCalledWith(50_020);
  expect(left('item 500')).toBe(-20);
  scroller.scrollLeft = 100_000;
  await expect.poll(() => shown().at(-1)).toBe('item 999');
  expect(page.getByText('|').elements()).toHaveLength(shown().length - 1);
  expect(logSwipeEvent).toHaveBeenCalledTimes(1);
});

test('a steady list opens at its initial offset, and adding or removing items does not move the visible ones', async () => {
  const list = (from: number, to: number) => (
    <View style={{ height: 400 }}>
      <PlatList
        isSteady
        data={items.slice(from, to)}
        initialNumToRender={4}
        initialScrollOffset={1000}
        itemSize={100}
        keyExtractor={item => item}
        renderItem={item => <Text>{item}</Text>}
        onScroll={onScroll}
      />
    </View>
  );
  const top = (name: string) => page.getByText(name, { exact: true }).element().getBoundingClientRect().top;
  render(list(100, 150));
  expect(top('item 110')).toBe(0);
  render(list(100, 200));
  expect(top('item 110')).toBe(0);
  render(list(50, 200));
  await expect.poll(() => top('item 110')).toBe(0);
  const scroller = [...document.querySelectorAll('*')].find(element => element.scrollHeight > 4000 && element.clientHeight === 400)!;
  render(list(107, 157));
  // Phones shorten the content before they follow the items, which would then lie beyond its end.
  expect(scroller.scrollHeight).toBe(5000 + 5700);
  await expect.poll(() => top('item 110')).toBe(0);
  await expect.poll(() => scroller.scrollHeight).toBe(5000);
  expect(top('item 110')).toBe(0);

  // The visible items also stay in place at the very top of the list.
  scroller.scrollTop = 0;
  await expect.poll(() => top('item 107')).toBe(0);
  await new Promise(requestAnimationFrame);
  render(list(57, 157));
  expect(top('item 107')).toBe(0);
  await expect.poll(() => onScroll).toHaveBeenLastCalledWith(5000);

  // Phones scroll by as much as the steady mark moves, so neither scrolling far nor a longer list may move the mark.
  const mark = () => page.getByTestId('steadyMark').element() as HTMLElement;
  const { offsetTop } = mark();
  scroller.scrollTop = 9000;
  await expect.poll(() => top('item 147')).toBe(0);
  render(list(57, 257));
  expect(mark().offsetTop).toBe(offsetTop);
  render(list(27, 257));
  expect(mark().offsetTop).toBe(offsetTop + 3000);
});
