/*
 * Passes two rejected promises through `fire` and collects where each one ends up: a console spy
 * for the log, a window listener for unhandled rejections.
 */
import { expect, test, vi } from 'vitest';
import { fire } from './host-module';

test('an ignored rejection is logged, but a bug in the code reaches the crash reporter', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const unhandled: unknown[] = [];
  // Runs before the test runner's own listener, which would fail the test.
  const listen = (event: PromiseRejectionEvent) => {
    event.stopImmediatePropagation();
    unhandled.push(event.reason);
  };
  window.addEventListener('unhandledrejection', listen, { capture: true });
  const [refusal, fault] = [new Error('No page: https://quvo.com/sso?token=secret'), new TypeError('not a function')];
  fire(Promise.reject(refusal));
  fire(Promise.reject(fault));
  // The browser reports an unhandled rejection only after pending microtasks have run, so the list
  // is polled.
  await expect.poll(() => unhandled).toEqual([fault]);
  // The pattern wants a line break right after the path, so a log that still has the URL's query
  // string fails.
  expect(warn.mock.calls).toEqual([[expect.stringMatching(/No page: https:\/\/quvo.com\/sso\n/)]]);
  window.removeEventListener('unhandledrejection', listen, { capture: true });
});
