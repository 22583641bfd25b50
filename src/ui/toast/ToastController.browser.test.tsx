import { Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Logger } from '#/base/Logger';
import { Pressable } from '#/ui/primitives/Pressable';
import { render } from '#host/testing/render';
import { ToastType } from './contents';
import { ToastController } from './ToastController';
import { INITIAL_TOAST_POSITION, ToastHandler } from './ToastHandler';

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
const toast = () => page.getByRole('alert').query();

function opacity() {
  let seen = toast() ? 1 : 0;
  for (let node: Element | null = toast(); node; node = node.parentElement) seen *= Number(getComputedStyle(node).opacity);
  return seen;
}

/** The toast's opacity at each of the moments, in milliseconds from now. */
async function opacitiesAt(...moments: number[]) {
  const start = performance.now();
  const seen = [];
  for (const moment of moments) {
    await pause(moment - (performance.now() - start));
    seen.push(opacity());
  }
  return seen;
}
const between = expect.toSatisfy((value: number) => value > 0 && value < 1, 'half transparent');

afterEach(() => {
  ToastHandler.hideToast();
  ToastHandler.setPosition(INITIAL_TOAST_POSITION);
});

test('a toast rises, rests for its time and fades out', async () => {
  render(<ToastController />);
  const times = [performance.now()];
  ToastHandler.showToast(ToastType.DisconnectNetwork, { text: '무시되는 글' });
  for (const isReached of [() => opacity() === 1, () => opacity() < 1, () => toast() === null]) {
    while (!isReached()) await new Promise(requestAnimationFrame);
    times.push(performance.now());
    if (toast()) expect(toast()).toHaveTextContent('네트워크 연결이 필요합니다.');
  }
  const [rise, hold, fade] = times.slice(1).map((time, index) => time - times[index]!);
  // A busy machine draws late, and the curve is all but flat near its end.
  const about = (ms: number) => expect.toSatisfy((value: number) => Math.abs(value - ms) < 150, `about ${ms} ms`);
  expect([rise, hold, fade]).toEqual([about(360), about(2000), about(360)]);
});

test('a second toast takes over the words at once, and the hold unless the first is still rising', async () => {
  render(<ToastController />);
  ToastHandler.showToast(ToastType.Cart, { text: '하나', hideTime: 300 });
  await pause(100);
  ToastHandler.showToast(ToastType.Cart, { text: '둘', hideTime: 5000 });
  await expect.poll(() => toast()?.textContent).toBe('둘');
  // The first toast's hold ends after 660 ms. A toast that is fading out comes back whole.
  await expect.poll(opacity, { interval: 10 }).toEqual(1);
  await expect.poll(opacity, { interval: 10 }).toEqual(between);
  ToastHandler.showToast(ToastType.Cart, { text: '셋', hideTime: 400 });
  expect(await opacitiesAt(50, 300)).toEqual([1, 1]);
  ToastHandler.showToast(ToastType.Cart, { text: '넷', hideTime: 400 });
  expect(await opacitiesAt(300, 900)).toEqual([1, 0]);
});

test('hiding takes the toast away at once, and the next one rises anew', async () => {
  render(<ToastController />);
  ToastHandler.showToast(ToastType.Cart, { text: '하나' });
  await pause(500);
  ToastHandler.hideToast();
  await expect.poll(toast, { timeout: 50, interval: 5 }).toBeNull();
  ToastHandler.showToast(ToastType.Cart, { text: '둘' });
  expect(await opacitiesAt(80, 450)).toEqual([between, 1]);
});

test('a press hides the toast, then acts; the button in it acts alone', async () => {
  render(<ToastController />);
  const onPressToast = vi.fn();
  const onPress = vi.fn();
  const icon = (
    <Pressable onPress={onPress}>
      <Text>보기</Text>
    </Pressable>
  );
  ToastHandler.showToast(ToastType.Cart, { text: '카트에 담았습니다.', icon, onPressToast });
  await userEvent.click(page.getByRole('button', { name: '보기' }));
  expect([onPress, onPressToast].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  await userEvent.click(page.getByText('카트에 담았습니다.'));
  expect(onPressToast).toHaveBeenCalledTimes(1);
  expect(toast()).toBeNull();
});

test.each([
  { width: 599, bottom: 90, left: 16, toastWidth: 567, above: 100 },
  { width: 600, bottom: 90, left: 128.5, toastWidth: 343, above: 100 },
  { width: 390, bottom: 0, left: 16, toastWidth: 358, above: 44 },
])('in a window $width wide a toast rests $above above the edge', async ({ width, bottom, left, toastWidth, above }) => {
  await page.viewport(width, 844);
  render(<ToastController />, { width, insets: { top: 44, bottom: 34, left: 0, right: 0 } });
  ToastHandler.setPosition({ bottom });
  ToastHandler.showToast(ToastType.AlreadyLoggedIn);
  await pause(450);
  const rect = toast()!.getBoundingClientRect();
  expect([rect.left, rect.width, 844 - rect.bottom]).toEqual([left, toastWidth, above]);
});

test('without a host a toast is dropped with a warning', () => {
  const warn = vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  ToastHandler.showToast(ToastType.Cart);
  ToastHandler.hideToast();
  expect(warn.mock.calls).toEqual([['등록된 핸들러가 없습니다.']]);
});
