/*
 * Posts the same social login twice, once answered with success and once with a 500, then searches
 * the console output, the recorded vendor calls and the thrown error for the token.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { AccountApi } from './services';

const fromReporter = (method: string) => host.vendors('sentry').filter(call => call.method === method);

const printed = (['log', 'warn', 'error'] as const).map(method => vi.spyOn(console, method));

beforeEach(async () => {
  for (const spy of printed) spy.mockReset().mockImplementation(() => {});
  host.reset();
  await host.user('reader');
  host.clear();
});

test('bodies of account requests reach no log and no report', async () => {
  const link = () => AccountApi.post({ url: '/api/social/naver', params: { idToken: 'hunter2' } });
  await host.store.answer({ service: 'account' }, { status: 500 });
  // This answer serves one request, so the first `link()` succeeds and the second falls back to
  // the 500 above.
  await host.store.answer({ service: 'account' }, { body: {}, times: 1 });
  await link();
  const error: unknown = await link().catch(failure => failure);
  expect((await host.store.requests()).map(({ body }) => body)).toEqual([{ id_token: 'hunter2' }, { id_token: 'hunter2' }]);

  expect(fromReporter('addBreadcrumb')).toHaveLength(1);
  expect(fromReporter('send')).toHaveLength(1);
  // Without any console output, the search below would prove nothing about the logs.
  expect(printed.flatMap(spy => spy.mock.calls)).not.toEqual([]);
  const everything = [error, host.vendors(), printed.map(spy => spy.mock.calls)];
  expect(JSON.stringify(everything)).not.toContain('hunter2');
});
