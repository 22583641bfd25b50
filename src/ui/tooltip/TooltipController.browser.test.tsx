import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from '#host/testing/render';
import { TooltipType } from './contents';
import { TooltipController } from './TooltipController';
import { TooltipHandler } from './TooltipHandler';

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
const text = () => page.getByText(/관심 작품/).query();
const opacity = () => {
  let seen = text() ? 1 : 0;
  for (let node = text()?.parentElement; node; node = node.parentElement) seen *= Number(getComputedStyle(node).opacity);
  return seen;
};

const placement = { containerStyle: { top: 100, right: 14 } };

afterEach(() => TooltipHandler.hideTooltip());

test('a tooltip stands where its caller wants it, its arrow under the control', async () => {
  render(<TooltipController />);
  TooltipHandler.showTooltip(TooltipType.InterestContentsOn, { ...placement, text: '무시되는 글' });
  await pause(350);
  expect(text()?.textContent).toBe('관심 작품으로 등록되었습니다.\n업데이트 알림을 드립니다.');
  const bubble = text()!.parentElement!.getBoundingClientRect();
  const arrow = document.querySelector('svg')!.getBoundingClientRect();
  expect([arrow.top, arrow.bottom, window.innerWidth - bubble.right]).toEqual([100, bubble.top, 14]);
  expect(bubble.right - arrow.right).toBe(80);
});

test('a second show starts anew, and the tooltip goes 2.9 seconds after it', async () => {
  render(<TooltipController />);
  TooltipHandler.showTooltip(TooltipType.InterestContentsOn, placement);
  await expect.poll(opacity).toBe(1);
  await pause(1000);
  TooltipHandler.showTooltip(TooltipType.InterestContentsOff, placement);
  const shownAt = performance.now();
  await expect.poll(opacity, { interval: 5 }).toBeLessThan(0.5);
  await expect.poll(() => text()?.textContent).toContain('해제');
  await expect.poll(opacity).toBe(1);
  await expect.poll(text, { timeout: 4000, interval: 10 }).toBeNull();
  expect(Math.abs(performance.now() - shownAt - 2900)).toBeLessThan(150);
});

test('hiding takes the tooltip away at once', async () => {
  render(<TooltipController />);
  TooltipHandler.showTooltip(TooltipType.InterestContentsOn, placement);
  await expect.poll(opacity).toBe(1);
  TooltipHandler.hideTooltip();
  await expect.poll(text, { timeout: 50, interval: 5 }).toBeNull();
});
