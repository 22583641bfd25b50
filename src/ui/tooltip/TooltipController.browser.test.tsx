import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { until } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { TooltipType } from './contents';
import { TooltipController } from './TooltipController';
import { TooltipHandler } from './TooltipHandler';

const text = () => page.getByText(/관심 작품/).query();
const opacity = () => {
  let seen = text() ? 1 : 0;
  for (let node = text()?.parentElement; node; node = node.parentElement) seen *= Number(getComputedStyle(node).opacity);
  return seen;
};

const placement = { containerStyle: { top: 100, right: 14 } };

afterEach(() => {
  vi.useRealTimers();
  TooltipHandler.hideTooltip();
});

test('a tooltip appears where its caller places it, with its arrow under the control', async () => {
  render(<TooltipController />);
  TooltipHandler.showTooltip(TooltipType.InterestContentsOn, { ...placement, text: '무시되는 글' });
  await expect.poll(opacity).toBe(1);
  expect(text()?.textContent).toBe('관심 작품으로 등록되었습니다.\n업데이트 알림을 드립니다.');
  const bubble = text()!.parentElement!.getBoundingClientRect();
  const arrow = document.querySelector('svg')!.getBoundingClientRect();
  expect([arrow.top, arrow.bottom, window.innerWidth - bubble.right]).toEqual([100, bubble.top, 14]);
  expect(bubble.right - arrow.right).toBe(80);
});

/** Renders the controller with fake timers, since a busy machine would miss the moments. */
async function drawByClock() {
  vi.useFakeTimers({
    toFake: ['Date', 'performance', 'setTimeout', 'clearTimeout', 'requestAnimationFrame', 'cancelAnimationFrame'],
  });
  render(<TooltipController />);
  await vi.advanceTimersByTimeAsync(50);
}

test('showing a tooltip again restarts its animation, which ends 2.9 seconds later', async () => {
  await drawByClock();
  TooltipHandler.showTooltip(TooltipType.InterestContentsOn, placement);
  await vi.advanceTimersByTimeAsync(1300);
  expect(opacity()).toBe(1);
  TooltipHandler.showTooltip(TooltipType.InterestContentsOff, placement);
  await until(() => text()?.textContent?.includes('해제'));
  await vi.advanceTimersByTimeAsync(50);
  expect(opacity()).toBeLessThan(0.5);
  await vi.advanceTimersByTimeAsync(2200);
  expect(opacity()).toBe(1);
  await vi.advanceTimersByTimeAsync(500);
  expect(opacity()).toBeGreaterThan(0);
  await vi.advanceTimersByTimeAsync(200);
  await until(() => !text());
});

test('hiding removes the tooltip at once', async () => {
  await drawByClock();
  TooltipHandler.showTooltip(TooltipType.InterestContentsOn, placement);
  await vi.advanceTimersByTimeAsync(400);
  expect(opacity()).toBe(1);
  TooltipHandler.hideTooltip();
  // The fake clock stands still.
  await until(() => !text());
});
