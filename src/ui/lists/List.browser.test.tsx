import type { Ref } from 'react';
import { type FlatList, Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { finger } from '#host/testing/finger';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { List, type ListProps } from './List';

const onEndReached = vi.fn();
const handle: Ref<FlatList<number>> & { current: FlatList<number> | null } = { current: null };

beforeEach(async () => {
  onEndReached.mockReset();
  await page.viewport(390, 844);
});

const draw = (count: number, props: Partial<ListProps<number>> = {}) =>
  render(
    <List
      ref={handle}
      data={Array.from({ length: count }, (_, index) => index)}
      getItemLayout={(_, index) => ({ index, length: 100, offset: index * 100 })}
      keyPrefix="row"
      onEndReached={onEndReached}
      renderItem={({ item }) => <Text style={{ width: 100, height: 100 }}>줄 {item}</Text>}
      {...props}
    />,
  );

async function drag(byX: number, byY: number) {
  const start = { x: 200, y: byY > 0 ? 200 : 600 };
  await finger.drag(start, { x: byX, y: byY });
  await finger.up();
}

async function scrollToEnd() {
  handle.current?.scrollToEnd({ animated: false });
  await pause(100);
  await drag(0, -60);
  await drag(0, 60);
}

test('reaching the end requests each page once, retries a failed one, and starts over when the list is reloaded', async () => {
  draw(0);
  await pause(100);
  expect(onEndReached).not.toHaveBeenCalled();

  draw(50);
  await scrollToEnd();
  await scrollToEnd();
  await expect.poll(() => onEndReached).toHaveBeenCalledTimes(1);

  onEndReached.mockRejectedValueOnce(new Error('no page'));
  draw(100);
  // Only a scroll by the user requests the failed page again.
  await expect
    .poll(async () => {
      await scrollToEnd();
      return onEndReached.mock.calls.length;
    })
    .toBe(3);

  // With another sort order, the first page is as long as before.
  onEndReached.mockClear();
  draw(50);
  await scrollToEnd();
  await expect.poll(() => onEndReached).toHaveBeenCalledTimes(1);
});

test('a failed pull-to-refresh hides the spinner, and the next page can be requested again', async () => {
  const onRefresh = vi.fn().mockRejectedValue(new Error('offline'));
  draw(20, { onRefresh });
  await scrollToEnd();
  await expect.poll(() => onEndReached).toHaveBeenCalledTimes(1);
  handle.current?.scrollToOffset({ animated: false, offset: 0 });
  await pause(100);
  await drag(0, 300);
  await expect.poll(() => onRefresh.mock.calls.length).toBe(1);
  await expect.poll(() => page.getByRole('progressbar').elements().length).toBe(0);
  await scrollToEnd();
  await expect.poll(() => onEndReached).toHaveBeenCalledTimes(2);
});

test('a long sideways drag logs one swipe, a short one logs none', async () => {
  const logSwipeEvent = vi.fn();
  draw(50, { horizontal: true, logSwipeEvent });
  const far = (by: number) => drag(by, -1);
  await far(-45);
  await pause(300);
  expect(logSwipeEvent).not.toHaveBeenCalled();
  await far(-150);
  await pause(300);
  expect(logSwipeEvent.mock.calls).toEqual([[]]);
  await far(-150);
  await expect.poll(() => logSwipeEvent.mock.calls.length).toBe(2);
});
