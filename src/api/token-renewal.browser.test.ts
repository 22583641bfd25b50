/*
 * Checks how refused requests share one token renewal and are then repeated, with real clients
 * against a simulated host and store server. Each test sets the answers of the server and of the
 * host's `refreshAccessToken`, sends requests, and then counts renewals and compares the recorded
 * requests. The renewal in progress is state shared by all clients, so the tests control when it
 * ends to decide which requests join it.
 */
import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { fetcher } from './GraphQLApi';
import { DavoziradIda, ReadingDataApi, SearchApi } from './services';

const ME = '\n  query Me {\n    me { id }\n  }';
const fromReporter = (method: string) => host.vendors('sentry').filter(call => call.method === method);
/**
 * Counts calls that reached the host, so requests that only waited for a running renewal add
 * nothing.
 */
const renewals = () => host.calls('RNAccountManager').filter(call => call.method === 'refreshAccessToken');

/** Delays the token renewal until the server has refused this many requests. */
const renewAfter = (refusals: number, renew: () => unknown) =>
  host.answer('RNAccountManager', 'refreshAccessToken', async () => {
    // Counts every 401 recorded since the last clearing, also those from earlier steps of the same
    // test.
    const refused = async () => (await host.store.requests()).filter(({ status }) => status === 401).length;
    await expect.poll(refused).toBeGreaterThanOrEqual(refusals);
    // The server records a refusal before the client has handled it. The pause lets the last
    // refused request join the renewal while it still runs.
    await pause(200);
    return renew();
  });

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  host.reset();
  await host.user('reader');
  // Signing in the reader also calls the host, and those calls must not count in the tests.
  host.clear();
});

test('requests refused at the same time renew the token once and are repeated with their bodies', async () => {
  await host.store.answer({ service: 'reading' }, { body: { from_reading: 1 } });
  await host.store.answer({ service: 'web' }, { body: { from_web: 1 } });
  await host.store.answer({ service: 'search' }, { body: { from_search: [{ book_id: 1 }] } });
  await host.store.answer({ service: 'graphql' }, { body: { data: { snake_case: 1 } } });
  for (const service of ['reading', 'web', 'search', 'graphql'] as const) {
    // Laid over the lasting answers above for one request: the first request to each service gets
    // 401, its repetition gets the body.
    await host.store.answer({ service }, { status: 401, times: 1 });
  }
  renewAfter(4, () => null);

  const answers = await Promise.all([
    ReadingDataApi.post({ url: '/json', params: { bookId: '1', texts: ['가&나'] } }),
    DavoziradIda.put({ url: '/form', params: { bookId: '1', text: '가&나' } }),
    SearchApi.get({ url: '/search', params: { searchWord: '가&나' } }),
    fetcher(ME, { bookId: 1 })(),
  ]);

  // The three REST clients turn the keys into camel case, while the GraphQL answer keeps
  // `snake_case` as it was sent.
  expect(answers).toEqual([{ fromReading: 1 }, { fromWeb: 1 }, { fromSearch: [{ bookId: 1 }] }, { snake_case: 1 }]);
  expect(renewals()).toHaveLength(1);
  const requests = await host.store.requests();
  // Four refused requests and one repetition of each make 8.
  expect(requests).toHaveLength(8);
  for (const service of ['reading', 'web', 'search', 'graphql']) {
    const [first, replay] = requests.filter(request => request.service === service);
    expect(first!.headers.retrycount).toBeUndefined();
    expect(replay!.headers.retrycount).toBe('1');
    // A body converted or serialised a second time on the way through the client would differ
    // here.
    expect([replay!.method, replay!.path, replay!.query, replay!.body]).toEqual([first!.method, first!.path, first!.query, first!.body]);
  }
  expect(requests.map(({ body }) => body)).toEqual(
    expect.arrayContaining([
      { book_id: '1', texts: ['가&나'] },
      { book_id: '1', text: '가&나' },
      expect.objectContaining({ query: ME, variables: { bookId: 1 } }),
    ]),
  );
  expect(requests.find(({ service }) => service === 'search')!.query).toEqual({ search_word: '가&나' });
});

test('a request with an expired token renews it and succeeds', async () => {
  await host.store.expireToken();
  expect(await fetcher(ME)()).toEqual({ me: { id: 'bookmark_ham' } });
  expect(renewals()).toHaveLength(1);
});

test('a request is repeated only once, and a failed renewal fails all waiting requests, but later ones renew again', async () => {
  // Without `times`, this refusal also meets the repetition. Its retry count of 1 makes the second
  // 401 final, so there is one renewal and the result is null.
  await host.store.answer({ service: 'search' }, { status: 401 });
  expect(await SearchApi.get({ url: '/search' })).toBeNull();
  expect(renewals()).toHaveLength(1);

  // The request above left two refusals on record, which would satisfy `renewAfter(2, …)` at once
  // and end the renewal before both new requests had joined it.
  await host.store.clearRequests();
  renewAfter(2, () => Promise.reject(new Error('signed out elsewhere')));
  await host.store.answer({ service: 'graphql' }, { status: 401 });
  const results = await Promise.allSettled([SearchApi.get({ url: '/search' }), fetcher(ME)()]);
  expect(results.map(result => result.status === 'rejected' && result.reason.message)).toEqual([
    'signed out elsewhere',
    'signed out elsewhere',
  ]);
  expect(renewals()).toHaveLength(2);
  expect(fromReporter('captureException')).toEqual([]);

  // The failed renewal was cleared when it ended, so this request starts a third one instead of
  // receiving the old rejection. The two refusals recorded before already meet the count that
  // `renewAfter` waits for.
  await expect(SearchApi.get({ url: '/search' })).rejects.toThrow('signed out elsewhere');
  expect(renewals()).toHaveLength(3);
});

// The two moments cover the two checks of the user: one before the renewal starts, the other after
// waiting for it.
test.each(['before the refusal', 'during the renewal'])('a refused request is not repeated if another user signed in %s', async moment => {
  host.answer('RNAccountManager', 'refreshAccessToken', () => host.user('newcomer'));
  // The adapter replaces the network and fails as axios does for a 401. A repetition would keep
  // the same config and so call this adapter again, which the last line would notice.
  const adapter = vi.fn(async (config: InternalAxiosRequestConfig) => {
    if (moment === 'before the refusal') await host.user('newcomer');
    const response = { config, data: '', headers: {}, status: 401, statusText: '' };
    throw new AxiosError('refused', AxiosError.ERR_BAD_REQUEST, config, {}, response);
  });
  expect(await ReadingDataApi.post({ url: '/like', config: { adapter } })).toBeNull();
  expect(adapter).toHaveBeenCalledOnce();
});
