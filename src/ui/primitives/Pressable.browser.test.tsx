import { useState } from 'react';
import { Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { finger } from '#host/testing/finger';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { Pressable, PRESS_THROTTLE_MS } from './Pressable';
import { expectRepeatedPress } from './repeated-press';

function draw(props: Parameters<typeof Pressable>[0]) {
  render(
    <View style={{ padding: 100 }}>
      <Pressable {...props}>
        <Text>사기</Text>
      </Pressable>
    </View>,
  );
  return page.getByRole('button', { name: '사기' }).element() as HTMLElement;
}

/** Sends the touch events of a slightly moving finger, which phones report but browsers don't. */
function tapWithMove(target: Element, distance: number) {
  const touch = (type: string, pageX: number) =>
    target.dispatchEvent(
      new TouchEvent(type, { bubbles: true, changedTouches: [new Touch({ identifier: 0, target, pageX, pageY: 120 })] }),
    );
  touch('touchstart', 120);
  touch('touchmove', 120 + distance);
  touch('touchend', 120 + distance);
  target.dispatchEvent(new PointerEvent('click', { bubbles: true, pointerType: 'touch' }));
}

test('repeated taps within the throttle count once', async () => {
  const onPress = vi.fn();
  const button = draw({ onPress });
  // Both clicks are sent at once: on a busy machine, two taps may be further apart than the throttle.
  button.click();
  button.click();
  expect(onPress).toHaveBeenCalledTimes(1);
  await pause(550);
  await finger.tap(button);
  await expect.poll(() => onPress).toHaveBeenCalledTimes(2);
});

test('a repeated press does not press another button that appeared at the same place, however late', async () => {
  const onPress = vi.fn();
  function Step({ number }: { number: number }) {
    const [isDone, setIsDone] = useState(false);
    if (isDone) return <Step number={number + 1} />;
    return (
      <Pressable
        onPress={() => {
          onPress(number);
          setIsDone(true);
        }}
      >
        <Text>{`${number}단계`}</Text>
      </Pressable>
    );
  }
  render(
    <View style={{ padding: 100 }}>
      <Step number={1} />
    </View>,
  );
  const press = (step: number) => finger.tap(page.getByText(`${step}단계`).element());
  // Both taps are sent at once: on a busy machine, two taps may be further apart than the throttle.
  await Promise.all([press(1), press(1)]);
  await expect.element(page.getByText('2단계')).toBeVisible();
  await pause(PRESS_THROTTLE_MS);
  expect(onPress.mock.calls).toEqual([[1]]);
  // Simulates that the second button appeared just before the tap, however long the tap takes to arrive.
  window.addEventListener('click', expectRepeatedPress, { capture: true, once: true });
  await press(2);
  await pause(PRESS_THROTTLE_MS);
  expect(onPress.mock.calls).toEqual([[1]]);
  await press(2);
  await expect.poll(() => onPress.mock.calls).toEqual([[1], [2]]);
});

test('a touch that moves 10 points presses nothing and blocks neither keyboard, screen reader nor the next tap', async () => {
  const onPress = vi.fn();
  const button = draw({ onPress, pressEventThrottle: 0 });
  const presses = async (act: () => unknown) => {
    onPress.mockClear();
    await pause(20);
    await act();
    return onPress.mock.calls.length;
  };
  expect(await presses(() => tapWithMove(button, 10))).toBe(0);
  expect(await presses(() => button.click())).toBe(1);
  button.focus();
  expect(await presses(() => userEvent.keyboard('{Enter}'))).toBe(1);
  expect(await presses(() => tapWithMove(button, 9.9))).toBe(1);
});

test('a handled press event blocks the element’s other press events', async () => {
  const onPressIn = vi.fn();
  const onPress = vi.fn();
  const button = draw({ onPressIn, onPress });
  await finger.tap(button);
  await expect.poll(() => onPressIn).toHaveBeenCalledTimes(1);
  await pause(100);
  expect(onPress).not.toHaveBeenCalled();
});

test('pressing a button inside a pressable card does not press the card', async () => {
  const complain = vi.spyOn(console, 'error');
  const onPressCard = vi.fn();
  const onPress = vi.fn();
  render(
    <Pressable aria-label="책" onPress={onPressCard}>
      <Text>제목</Text>
      <Pressable onPress={onPress}>
        <Text>카트</Text>
      </Pressable>
    </Pressable>,
  );
  await userEvent.click(page.getByRole('button', { name: '카트' }));
  expect([onPress, onPressCard].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  expect(complain).not.toHaveBeenCalled();
});
