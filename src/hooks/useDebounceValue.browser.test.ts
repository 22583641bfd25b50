/*
 * Changes a value twice within the delay and checks that the debounced one skips the value in
 * between.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { createQueryClient } from '#/store/query-client';
import { until } from '#host/testing/pause';
import { runHook } from '#host/testing/run-hook';
import { useDebounceValue } from './useDebounceValue';

afterEach(() => void vi.useRealTimers());

test('a debounced value changes only after its source has stayed the same for the delay', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const view = await runHook(createQueryClient(), () => {
    const [text, setText] = useState('a');
    return { delayed: useDebounceValue(text, 100), setText, text };
  });
  for (const text of ['ab', 'abc']) {
    view.current.setText(text);
    await until(() => view.current.text === text);
    vi.advanceTimersByTime(70);
  }
  // 140 ms have passed in all, but 'abc' restarted the 100 ms timer and has had just 70. The next
  // 30 complete its delay.
  expect(view.current.delayed).toBe('a');
  vi.advanceTimersByTime(30);
  await until(() => view.current.delayed === 'abc');
});
