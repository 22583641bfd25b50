import { expect, onTestFinished, test, vi } from 'vitest';
import { generateOnelinkUrl } from './invite-links';

test('an invite link is requested again if AppsFlyer loses the first callback', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const generate = vi.fn().mockImplementationOnce(() => {});
  generate.mockImplementation((_params, onSuccess) => onSuccess('https://onelink.example/1'));
  const link = generateOnelinkUrl(generate, 'reader', {});
  await vi.advanceTimersByTimeAsync(3000);
  expect(await link).toBe('https://onelink.example/1');
});
