import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { runHook } from '#host/testing/run-hook';
import { createQueryClient } from '#/store/query-client';
import { useDebounceValue } from './useDebounceValue';

const settle = (milliseconds = 80) => new Promise(resolve => setTimeout(resolve, milliseconds));

test('a delayed value follows only what stays', async () => {
  const view = await runHook(createQueryClient(), () => {
    const [text, setText] = useState('a');
    return { delayed: useDebounceValue(text, 100), setText };
  });
  view.current.setText('ab');
  await settle(50);
  view.current.setText('abc');
  await settle(70);
  expect(view.current.delayed).toBe('a');
  await vi.waitFor(() => expect(view.current.delayed).toBe('abc'));
});
