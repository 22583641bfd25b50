/*
 * Sends requests through the API clients to a store server double and checks what goes out and how
 * failures come back. Each test sets the server's reply, makes a call, then reads the calls
 * recorded for the native modules or for Sentry. Most cases pin down two things at once: the
 * message of the thrown error and the fingerprint under which it is reported.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { fetcher } from './GraphQLApi';
import { SearchApi, VarazudedUrodudEru } from './services';

/**
 * Begins with a line break and indentation, yet the reports are expected to name it plainly 'query
 * Me'.
 */
const ME = '\n  query Me {\n    me { id }\n  }';
const fromReporter = (method: string) => host.vendors('sentry').filter(call => call.method === method);

beforeEach(async () => {
  // The failures provoked below would otherwise fill the test output.
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  host.reset();
  await host.user('reader');
  // Comes after the sign-in, so that calls recorded during it don't count in the tests.
  host.clear();
});

test("requests carry the app's user agent, and the host shows only the store server's environment", async () => {
  await host.store.answer({}, { body: {}, headers: { 'x-quvo-environment': 'canary' } });
  await SearchApi.get({ url: '/search' });
  await VarazudedUrodudEru.get({ url: '/v1/books/1' });
  const marks = host.calls('RNScreenManager').filter(({ method }) => method === 'updateEnvironmentMark');
  // Both replies carry the header, but just one mark may be set.
  expect(marks.map(({ args }) => args)).toEqual([['canary']]);
  const [request] = await host.store.requests();
  // The pattern is tied to the end only, because the platform's own user agent may stand before
  // the app's part.
  expect(request!.headers).toMatchObject({ accept: 'application/json', 'user-agent': expect.stringMatching(/Vadozizez\/\S+ \(.+\)$/) });
});

test('a request that gets no response ends after a while', async () => {
  // The original setter is kept because the spy replaces it. The spy still needs it to set a real
  // limit, a hundred times shorter than the one asked for.
  const setTimeLimit = Object.getOwnPropertyDescriptor(XMLHttpRequest.prototype, 'timeout')!.set!;
  vi.spyOn(XMLHttpRequest.prototype, 'timeout', 'set').mockImplementation(function (this: XMLHttpRequest, ms) {
    setTimeLimit.call(this, ms / 100);
  });
  const release = await host.store.hold({});
  // The code that axios gives to a request that ran out of time.
  await expect(SearchApi.get({ url: '/search' })).rejects.toMatchObject({ code: 'ECONNABORTED' });
  await release();
});

test("server and network errors fail the call and are reported with the request's name", async () => {
  // Gives the error's message followed by one fingerprint per Sentry report. A bare ['no failure']
  // therefore also proves that nothing was reported.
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
  // Accepts 404 alone, so the same call fails on 500 but ends quietly on 404.
  const get = () => VarazudedUrodudEru.get({ url: '/v1/books/1', validation: status => status === 404 });
  const url = '[API] https://api.quvo.com.localhost/v1/books/1';
  expect(await outcome({ status: 500 }, get)).toEqual([url, [url, 'ERR_BAD_RESPONSE']]);
  expect(await outcome({ drop: true }, get)).toEqual([url, [url, 'ERR_NETWORK']]);
  // A body starting with '<' counts as a web page. The next one starts with '{' but stays a text
  // because it can't be parsed, so it counts as cut off.
  expect(await outcome({ body: '<html>Sign in to this network</html>' }, get)).toEqual([url, [url, 'ERR_WEB_PAGE']]);
  expect(await outcome({ body: '{"success":true,"data":{"bo' }, get)).toEqual([url, [url, 'ERR_CUT_OFF']]);
  expect(await outcome({ status: 404 }, get)).toEqual(['no failure']);
  // An empty body is neither a web page nor cut off, so it passes.
  expect(await outcome({ status: 204 }, get)).toEqual(['no failure']);

  const graphQlUrl = '[API] https://api.quvo.com.localhost/graphql';
  expect(await outcome({ status: 500 }, fetcher(ME))).toEqual(['[GraphQL] query Me', ['[GraphQL] query Me', 'ERR_BAD_RESPONSE']]);
  // Without a response the failure is named by its URL; the cases with a response are named by
  // their query.
  expect(await outcome({ drop: true }, fetcher(ME))).toEqual([graphQlUrl, [graphQlUrl, 'ERR_NETWORK']]);
  expect(await outcome({ body: '{"data":{"me":' }, fetcher(ME))).toEqual(['[GraphQL] query Me', ['[GraphQL] query Me', 'ERR_CUT_OFF']]);
  // A success status without `data` is treated like a bad response.
  expect(await outcome({ body: {} }, fetcher(ME))).toEqual(['[GraphQL] query Me', ['[GraphQL] query Me', 'ERR_BAD_RESPONSE']]);
  // Errors told by GraphQL itself have a general message; only the fingerprint names the query,
  // and it has no error code.
  expect(await outcome({ body: { data: null, errors: [{ message: 'no' }] } }, fetcher(ME))).toEqual([
    '[GraphQL Request Error]',
    ['[GraphQL Request Error] query Me'],
  ]);
});
