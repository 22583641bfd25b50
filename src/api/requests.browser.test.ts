/*
 * Checks how the API clients renew a refused token, replay requests, report failures and keep
 * account data out of logs. Each test sets answers on the simulated `host`, calls the clients and
 * then inspects what the host recorded. An answer added later is used first, and one with `times:
 * 1` gives way to the earlier one after a single use. The record is shared, so it is cleared
 * before each test.
 */
import { host } from '#host';
import { beforeEach, expect, test, vi } from 'vitest';
import { fetcher } from './GraphQLApi';
import { AccountApi, DavoziradIda, ReadingDataApi, SearchApi, VarazudedUrodudEru } from './services';

/**
 * The text starts with a line break and indentation, yet the report titles expected below contain
 * just `query Me`.
 */
const ME = '\n  query Me {\n    me { id }\n  }';
const fromReporter = (method: string) => host.vendors('sentry').filter(call => call.method === method);
const renewals = () => host.calls('RNAccountManager').filter(call => call.method === 'refreshAccessToken');

/** Renewals take longer than the other refusals need to arrive. */
const renewLater = (renew: () => unknown) =>
  host.answer('RNAccountManager', 'refreshAccessToken', () => new Promise(resolve => setTimeout(resolve, 800)).then(renew));

/**
 * The spies are created once for the whole file; `beforeEach` empties them, so a test sees its own
 * output alone.
 */
const printed = (['log', 'warn', 'error'] as const).map(method => vi.spyOn(console, method));

// The order matters: `reset` drops the state of the previous test, `user` signs in, and `clear`
// then forgets whatever calls the sign-in recorded, so that `renewals()` counts from zero.
beforeEach(async () => {
  for (const spy of printed) spy.mockReset().mockImplementation(() => {});
  host.reset();
  await host.user('reader');
  host.clear();
});

test('services refused at once renew the token once and replay each request with its body', async () => {
  await host.store.answer({ service: 'reading' }, { body: { from_reading: 1 } });
  await host.store.answer({ service: 'web' }, { body: { from_web: 1 } });
  await host.store.answer({ service: 'search' }, { body: { from_search: [{ book_id: 1 }] } });
  await host.store.answer({ service: 'graphql' }, { body: { data: { snake_case: 1 } } });
  // Added after the lasting answers, these refusals are used first, so each service refuses once
  // and then answers the replay.
  for (const service of ['reading', 'web', 'search', 'graphql'] as const) {
    await host.store.answer({ service }, { status: 401, times: 1 });
  }
  // The four refusals arrive while this renewal is pending and have to share it, or the count
  // below would exceed 1.
  renewLater(() => null);

  const answers = await Promise.all([
    ReadingDataApi.post({ url: '/json', params: { bookId: '1', texts: ['가&나'] } }),
    DavoziradIda.put({ url: '/form', params: { bookId: '1', text: '가&나' } }),
    SearchApi.get({ url: '/search', params: { searchWord: '가&나' } }),
    fetcher(ME, { bookId: 1 })(),
  ]);

  // REST answers get camelCase keys, also inside lists, while GraphQL data keeps its keys as sent.
  expect(answers).toEqual([{ fromReading: 1 }, { fromWeb: 1 }, { fromSearch: [{ bookId: 1 }] }, { snake_case: 1 }]);
  expect(renewals()).toHaveLength(1);
  const requests = await host.store.requests();
  // Four services, each with a refused request and its replay, make 8.
  expect(requests).toHaveLength(8);
  for (const service of ['reading', 'web', 'search', 'graphql']) {
    const [first, replay] = requests.filter(request => request.service === service);
    expect(first!.headers.retrycount).toBeUndefined();
    expect(replay!.headers.retrycount).toBe('1');
    expect([replay!.method, replay!.path, replay!.query, replay!.body]).toEqual([first!.method, first!.path, first!.query, first!.body]);
  }
  // The calls run in parallel, so the bodies are compared without regard to order. The `&` in the
  // texts would split a form or query value if it were sent unescaped.
  expect(requests.map(({ body }) => body)).toEqual(
    expect.arrayContaining([
      { book_id: '1', texts: ['가&나'] },
      { book_id: '1', text: '가&나' },
      expect.objectContaining({ query: ME, variables: { bookId: 1 } }),
    ]),
  );
  expect(requests.find(({ service }) => service === 'search')!.query).toEqual({ search_word: '가&나' });
});

test('an expired session goes on unnoticed', async () => {
  await host.store.expireToken();
  expect(await fetcher(ME)()).toEqual({ me: { id: 'bookmark_ham' } });
  expect(renewals()).toHaveLength(1);
});

test('a second refusal is final, and a refused renewal fails every waiting call until the next one', async () => {
  // Without `times`, the 401 meets the replay too. `defaultValidation` accepts a 401, so the call
  // resolves with null instead of failing.
  await host.store.answer({ service: 'search' }, { status: 401 });
  expect(await SearchApi.get({ url: '/search' })).toBeNull();
  expect(renewals()).toHaveLength(1);

  renewLater(() => Promise.reject(new Error('signed out elsewhere')));
  // Search still answers 401 from the step above, so both calls now wait for the same failing
  // renewal.
  await host.store.answer({ service: 'graphql' }, { status: 401 });
  const results = await Promise.allSettled([SearchApi.get({ url: '/search' }), fetcher(ME)()]);
  expect(results.map(result => result.status === 'rejected' && result.reason.message)).toEqual([
    'signed out elsewhere',
    'signed out elsewhere',
  ]);
  // One renewal from the first step and one shared by the two calls.
  expect(renewals()).toHaveLength(2);
  expect(fromReporter('captureException')).toEqual([]);

  // A failed renewal isn't remembered: the next call starts a new one, the third.
  await expect(SearchApi.get({ url: '/search' })).rejects.toThrow('signed out elsewhere');
  expect(renewals()).toHaveLength(3);
});

test('trouble with the server fails the call and is reported under the request', async () => {
  // Returns the error message followed by the fingerprint of each report sent, so one comparison
  // covers both and an unexpected report shows up as an extra item.
  const outcome = async (reply: object, call: () => Promise<unknown>) => {
    await host.store.reset();
    host.clear();
    await host.store.answer({}, reply);
    const message = await call().then(
      () => 'no failure',
      (error: Error) => error.message,
    );
    return [message, ...fromReporter('send').map(({ args }) => (args[0] as { fingerprint: string[] }).fingerprint)];
  };
  const get = () => VarazudedUrodudEru.get({ url: '/v1/books/1', validation: status => status === 404 });
  const url = '[API] https://api.quvo.com.localhost/v1/books/1';
  expect(await outcome({ status: 500 }, get)).toEqual([url, [url, 'ERR_BAD_RESPONSE']]);
  expect(await outcome({ drop: true }, get)).toEqual([url, [url, 'ERR_NETWORK']]);
  // A web page in place of JSON fails the call even though the reply sets no error status.
  expect(await outcome({ body: '<html>Sign in to this network</html>' }, get)).toEqual([url, [url, 'ERR_WEB_PAGE']]);
  expect(await outcome({ status: 404 }, get)).toEqual(['no failure']);
  expect(await outcome({ status: 204 }, get)).toEqual(['no failure']);

  const graphQlUrl = '[API] https://api.quvo.com.localhost/graphql';
  // A server error is filed under the query, a dropped connection under the URL. Errors inside an
  // answer share one message, and the query appears in the fingerprint.
  expect(await outcome({ status: 500 }, fetcher(ME))).toEqual(['[GraphQL] query Me', ['[GraphQL] query Me', 'ERR_BAD_RESPONSE']]);
  expect(await outcome({ drop: true }, fetcher(ME))).toEqual([graphQlUrl, [graphQlUrl, 'ERR_NETWORK']]);
  expect(await outcome({ body: { data: null, errors: [{ message: 'no' }] } }, fetcher(ME))).toEqual([
    '[GraphQL Request Error]',
    ['[GraphQL Request Error] query Me'],
  ]);
});

test('bodies of account requests reach no log and no report', async () => {
  const link = () => AccountApi.post({ url: '/api/social/naver', params: { idToken: 'hunter2' } });
  // The 500 lasts and the success added next is used once, so the first `link()` succeeds and the
  // second fails. Both paths are thereby searched for the token.
  await host.store.answer({ service: 'account' }, { status: 500 });
  await host.store.answer({ service: 'account' }, { body: {}, times: 1 });
  await link();
  const error: unknown = await link().catch(failure => failure);
  expect((await host.store.requests()).map(({ body }) => body)).toEqual([{ id_token: 'hunter2' }, { id_token: 'hunter2' }]);

  expect(fromReporter('addBreadcrumb')).toHaveLength(1);
  expect(fromReporter('send')).toHaveLength(1);
  // If nothing had been printed, the search for the token below would prove nothing about the
  // console.
  expect(printed.flatMap(spy => spy.mock.calls)).not.toEqual([]);
  const everything = [error, host.vendors(), printed.map(spy => spy.mock.calls)];
  expect(JSON.stringify(everything)).not.toContain('hunter2');
});

test("requests name the app; only the store server's environment is shown by the host", async () => {
  await host.store.answer({}, { body: {}, headers: { 'x-quvo-environment': 'canary' } });
  await SearchApi.get({ url: '/search' });
  await VarazudedUrodudEru.get({ url: '/v1/books/1' });
  // Both answers carry the environment header, so a single mark shows that the search server's
  // header is ignored.
  const marks = host.calls('RNScreenManager').filter(({ method }) => method === 'updateEnvironmentMark');
  expect(marks.map(({ args }) => args)).toEqual([['canary']]);
  const [request] = await host.store.requests();
  expect(request!.headers).toMatchObject({ accept: 'application/json', 'user-agent': expect.stringMatching(/Vadozizez\/\S+ \(.+\)$/) });
});
