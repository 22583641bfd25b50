/*
 * Renders the reason list in a browser and checks which reasons reach the callback, and in what
 * order.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from '#host/testing/render';
import { Report } from './Report';

test('a report starts with the first reason, and each new choice is passed on, by radio or by text', async () => {
  const onSelectReason = vi.fn();
  render(<Report onSelectReason={onSelectReason} />);
  await userEvent.click(page.getByText('결말을 알 수 있는 내용(스포일러)'));
  await userEvent.click(page.getByRole('radio', { name: '홍보 및 반복적인 내용' }));
  // Choosing the selected reason again changes no state, so three calls are expected: one on mount
  // and two for new choices.
  await userEvent.click(page.getByRole('radio', { name: '홍보 및 반복적인 내용' }));
  expect(onSelectReason.mock.calls).toEqual([['vulgarism'], ['spoiler'], ['pr']]);
  expect(page.getByRole('radio', { checked: true }).elements()).toHaveLength(1);
});
