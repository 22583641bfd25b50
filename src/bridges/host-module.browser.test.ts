import { expect, test, vi } from 'vitest';
import { fire } from './host-module';

test('a dropped refusal is logged, a fault in the code goes on to the crash reporter', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const unhandled: unknown[] = [];
  // Ahead of the test runner, which fails for what it hears of.
  const listen = (event: PromiseRejectionEvent) => {
    event.stopImmediatePropagation();
    unhandled.push(event.reason);
  };
  window.addEventListener('unhandledrejection', listen, { capture: true });
  const [refusal, fault] = [new Error('No page: https://quvo.com/sso?token=secret'), new TypeError('not a function')];
  fire(Promise.reject(refusal));
  fire(Promise.reject(fault));
  await expect.poll(() => unhandled).toEqual([fault]);
  expect(warn.mock.calls).toEqual([[expect.stringMatching(/No page: https:\/\/quvo.com\/sso\n/)]]);
  window.removeEventListener('unhandledrejection', listen, { capture: true });
});
