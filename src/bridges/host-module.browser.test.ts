import { expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { fire } from './host-module';

test('a dropped refusal is logged, a fault in the code goes on to the crash reporter', async () => {
  const warn = vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  const unhandled: unknown[] = [];
  // Ahead of the test runner, which fails for what it hears of.
  const listen = (event: PromiseRejectionEvent) => {
    event.stopImmediatePropagation();
    unhandled.push(event.reason);
  };
  window.addEventListener('unhandledrejection', listen, { capture: true });
  const [refusal, fault] = [new Error('Nothing was chosen'), new TypeError('not a function')];
  fire(Promise.reject(refusal));
  fire(Promise.reject(fault));
  await expect.poll(() => unhandled).toEqual([fault]);
  expect(warn.mock.calls).toEqual([[refusal]]);
  window.removeEventListener('unhandledrejection', listen, { capture: true });
});
