/*
 * Shows toasts through the global `ToastHandler` and checks what a mounted `ToastController` makes
 * of them: text, opacity over time, presses and place. Tests of timing run on a fake clock that
 * moves only when told to, so opacity can be sampled at exact moments of the rise, the rest and
 * the fade. The handler outlives each test, so its toast and position are reset afterwards.
 */
import { AccessibilityInfo, Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Logger } from '#/base/Logger';
import { Pressable } from '#/ui/primitives/Pressable';
import { until } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { ToastType } from './contents';
import { ToastController } from './ToastController';
import { INITIAL_TOAST_POSITION, ToastHandler } from './ToastHandler';

/**
 * Null while no toast is on the page, which lets tests wait for it to vanish.
 */
const toast = () => page.getByRole('alert').query();

/**
 * Multiplies the opacities of the toast and its ancestors, since the fade may be applied to any
 * element around it. Without a toast the result is 0.
 */
function opacity() {
  let seen = toast() ? 1 : 0;
  for (let node: Element | null = toast(); node; node = node.parentElement) seen *= Number(getComputedStyle(node).opacity);
  return seen;
}

/** The toast's opacity at each of the moments, in milliseconds from now. */
async function opacitiesAt(...moments: number[]) {
  const seen = [];
  for (const [index, moment] of moments.entries()) {
    // Moments count from the call and must ascend, as the clock advances by the differences: 100
    // and 450 become steps of 100 and 350.
    await vi.advanceTimersByTimeAsync(moment - (moments[index - 1] ?? 0));
    seen.push(opacity());
  }
  return seen;
}
const between = expect.toSatisfy((value: number) => value > 0 && value < 1, 'half transparent');

/** Renders the controller with fake timers, since a busy machine would miss the moments. */
async function drawByClock() {
  vi.useFakeTimers({
    toFake: ['Date', 'performance', 'setTimeout', 'clearTimeout', 'requestAnimationFrame', 'cancelAnimationFrame'],
  });
  render(<ToastController />);
  await vi.advanceTimersByTimeAsync(50);
}

afterEach(() => {
  vi.useRealTimers();
  ToastHandler.hideToast();
  ToastHandler.setPosition(INITIAL_TOAST_POSITION);
});

// The rest ends at 360 + 2000 = 2360 and the fade at 2720, so the sample at 2460 falls within the
// fade and the one at 2900 after it.
test('a toast is spoken, rises, rests for its time and fades out', async () => {
  const speak = vi.spyOn(AccessibilityInfo, 'announceForAccessibility');
  await drawByClock();
  ToastHandler.showToast(ToastType.DisconnectNetwork);
  await until(() => toast()?.textContent === '네트워크 연결이 필요합니다.');
  expect(speak.mock.calls).toEqual([['네트워크 연결이 필요합니다.']]);
  // The toast rises in 360 ms, stays for 2000 and fades out in 360.
  expect(await opacitiesAt(100, 450, 2300, 2460, 2900)).toEqual([between, 1, 1, between, 0]);
  await until(() => !toast());
});

test('a second toast replaces the text at once, and the display time unless the first is still rising', async () => {
  await drawByClock();
  ToastHandler.showToast(ToastType.Cart, { text: '하나', hideTime: 300 });
  expect(await opacitiesAt(100)).toEqual([between]);
  // Arrives at 100 ms, during the rise, so only its text counts and its 5000 ms are ignored. The
  // next samples fall at 500 and 750, and the second is already in the first toast's fade.
  ToastHandler.showToast(ToastType.Cart, { text: '둘', hideTime: 5000 });
  await until(() => toast()?.textContent === '둘');
  // The first toast starts to fade after 660 ms. The next one restores the full opacity.
  expect(await opacitiesAt(400, 650)).toEqual([1, between]);
  // Arrives in mid-fade, at 750. The old fade would be over by 1020, so full opacity at 1050 shows
  // that it was stopped.
  ToastHandler.showToast(ToastType.Cart, { text: '셋', hideTime: 400 });
  expect(await opacitiesAt(50, 300)).toEqual([1, 1]);
  // Restarts the time once more. Its fade ends 400 + 360 = 760 ms later, before the sample at 900.
  ToastHandler.showToast(ToastType.Cart, { text: '넷', hideTime: 400 });
  expect(await opacitiesAt(300, 900)).toEqual([1, 0]);
});

test('hiding removes the toast at once, and the next one rises again', async () => {
  await drawByClock();
  ToastHandler.showToast(ToastType.Cart, { text: '하나' });
  expect(await opacitiesAt(500)).toEqual([1]);
  ToastHandler.hideToast();
  // The fake clock stands still.
  await until(() => !toast());
  ToastHandler.showToast(ToastType.Cart, { text: '둘' });
  await until(toast);
  // Half transparent at 80 ms, so the toast starts from the beginning instead of appearing at full
  // opacity.
  expect(await opacitiesAt(80, 450)).toEqual([between, 1]);
});

test('a press on a toast hides it and calls its callback, but a press on its button does neither', async () => {
  render(<ToastController />);
  const onPressToast = vi.fn();
  const onPress = vi.fn();
  const icon = (
    <Pressable onPress={onPress}>
      <Text>보기</Text>
    </Pressable>
  );
  ToastHandler.showToast(ToastType.Cart, { text: '카트에 담았습니다.', icon, onPressToast });
  // The button lies inside the toast's own pressable area, yet its press must not reach the toast.
  await userEvent.click(page.getByRole('button', { name: '보기' }));
  expect([onPress, onPressToast].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  await userEvent.click(page.getByText('카트에 담았습니다.'));
  expect(onPressToast).toHaveBeenCalledTimes(1);
  await expect.poll(toast).toBeNull();
});

// Below 600 the toast fills the window but for 16 on each side: 599 − 32 = 567. From 600 on it is
// 343 wide and centred: (600 − 343) / 2 = 128.5. A `bottom` of 90 rests 100 above the edge without
// the inset being added, while 0 gives 44, the inset of 34 plus 10.
test.each([
  { width: 599, bottom: 90, left: 16, toastWidth: 567, above: 100 },
  { width: 600, bottom: 90, left: 128.5, toastWidth: 343, above: 100 },
  { width: 390, bottom: 0, left: 16, toastWidth: 358, above: 44 },
])('in a window $width wide a toast rests $above above the edge', async ({ width, bottom, left, toastWidth, above }) => {
  await page.viewport(width, 844);
  render(<ToastController />, { width, insets: { top: 44, bottom: 34, left: 0, right: 0 } });
  ToastHandler.setPosition({ bottom });
  ToastHandler.showToast(ToastType.AlreadyLoggedIn);
  const place = () => {
    const rect = toast()!.getBoundingClientRect();
    return [rect.left, rect.width, 844 - rect.bottom];
  };
  await expect.poll(place).toEqual([left, toastWidth, above]);
});

test('without a controller a toast is dropped with a warning', () => {
  const warn = vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  ToastHandler.showToast(ToastType.PleaseInput);
  ToastHandler.hideToast();
  // One warning for the two calls.
  expect(warn.mock.calls).toEqual([['등록된 핸들러가 없습니다.']]);
});
