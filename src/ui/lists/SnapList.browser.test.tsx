import { Text, View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { SnapList, type SnapListProps } from './SnapList';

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

const carousel = (props: Partial<SnapListProps<string>> = {}) => (
  <View style={{ height: 200 }}>
    <SnapList
      data={items.slice(0, 10)}
      containerWidth={300}
      viewableColumnCount={1}
      initialNumToRender={2}
      snapToOffsets={Array.from({ length: 10 }, (_, index) => (index + 1) * 300)}
      renderItem={item => <Text>{item}</Text>}
      {...{ logSwipeEvent, onScroll }}
      {...props}
    />
  </View>
);

test('a carousel follows the finger, turns one page per drag and reports the offset where it stops', async () => {
  render(carousel({ initialScrollOffset: 600 }), { width: 390 });
  expect(left('item 2')).toBe(0);
  expect(shown()).toEqual(items.slice(1, 5));

  await drag(-120);
  await expect.poll(() => left('item 2')).toBe(-120);
  await finger.up();
  await expect.poll(() => left('item 3')).toBe(0);
  await expect.poll(shown).toEqual(items.slice(2, 6));
  await drag(20);
  await finger.up();
  await expect.poll(() => onScroll.mock.calls).toEqual([[900], [900]]);
  expect(logSwipeEvent).toHaveBeenCalledTimes(1);

  // A carousel keeps its page when its width changes.
  render(carousel({ containerWidth: 200, snapToOffsets: Array.from({ length: 10 }, (_, index) => (index + 1) * 200) }), { width: 390 });
  await expect.poll(() => left('item 3')).toBe(0);
  expect(onScroll).toHaveBeenCalledTimes(2);
});

test('a carousel whose items all fit does not move, and an empty one shows its `EmptyComponent`', async () => {
  render(carousel({ data: items.slice(0, 1), snapToOffsets: [200] }), { width: 390 });
  await drag(-100);
  expect(left('item 0')).toBe(0);
  await finger.up();
  render(carousel({ data: [], EmptyComponent: <Text>nothing</Text> }), { width: 390 });
  await expect.element(page.getByText('nothing')).toBeVisible();
});

test('the last page can be dragged by the empty space beside its last item', async () => {
  const pages = { containerWidth: 150, data: items.slice(0, 3), snapToOffsets: [300, 600, 900], viewableColumnCount: 2 };
  render(carousel({ ...pages, initialScrollOffset: 300 }), { width: 390 });
  expect(left('item 2')).toBe(0);
  await drag(150);
  await finger.up();
  await expect.poll(() => left('item 0')).toBe(0);
});
