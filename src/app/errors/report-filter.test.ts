import { AxiosError, AxiosHeaders, type AxiosResponse } from 'axios';
import { expect, test } from 'vitest';
import { ACCOUNT_API_URL } from '#/addresses/base-urls';
import { beforeSend } from './report-filter';

const event = { type: undefined, contexts: { device: { model: 'phone' } } };

function failure(request: string, status?: number, data: unknown = {}, baseURL = 'https://api') {
  const [method, url] = request.split(' ');
  const headers = new AxiosHeaders({ Accept: 'x', Cookie: 'secret', 'Proxy-Authorization': 'secret' });
  const config = { baseURL, method: method!.toLowerCase(), url, headers, data: 'body', params: { a: 1 } };
  const response = status ? ({ status, data, config } as AxiosResponse) : undefined;
  return new AxiosError('failed', 'CODE', config, {}, response);
}

const PROXY = 'upstream connect error or disconnect/reset before headers. reset reason: overflow';

test.each<[string, unknown, boolean]>([
  ['reports any other error', new Error('boundary'), true],
  ['drops a request without a response', failure('GET /v1/books'), false],
  ['drops the refusal of a full cart', failure('POST /v2/cart', 400), false],
  ["reports the cart's server error", failure('POST /v2/cart', 500), true],
  ["reports the cart's server error behind the proxy", failure('POST /v2/cart', 503, PROXY), true],
  ['drops the refusal of a second review', failure('POST /v1/reviews', 400), false],
  ['reports a failure to read reviews', failure('GET /v1/reviews', 400), true],
  ['drops a failure of the proxy', failure('GET /v1/books', 503, PROXY), false],
])('%s', (_, originalException, isSent) => {
  expect(beforeSend(event, { originalException }) !== null).toBe(isSent);
});

test('a report contains the failed request and its response, without secrets', () => {
  const { contexts } = beforeSend(event, { originalException: failure('POST /v1/x', 500, { no: 1 }) })!;
  expect(contexts).toEqual({
    device: { model: 'phone' },
    'API Request Detail': { data: 'body', headers: { Accept: 'x' }, method: 'post', params: { a: 1 }, url: '/v1/x' },
    'API Response Detail': { data: { no: 1 }, status: 500 },
  });
  for (const account of [failure('POST /api/social', 500, 'token', ACCOUNT_API_URL), failure(`POST ${ACCOUNT_API_URL}/x`, 500, 'token')]) {
    const { contexts: told } = beforeSend(event, { originalException: account })!;
    expect(told!['API Request Detail']).toMatchObject({ method: 'post', data: undefined, params: undefined });
    expect(told!['API Response Detail']).toEqual({ data: undefined, status: 500 });
  }
});

test('a report contains only the host and path of an address', () => {
  const url = 'https://quvo.com/sso?token=secret';
  const reported = {
    ...event,
    message: `No page: ${url}`,
    extra: { url },
    breadcrumbs: [{ data: { url } }],
    sdkProcessingMetadata: { url },
  };
  const { sdkProcessingMetadata, ...sent } = beforeSend(reported, { originalException: new Error(url) })!;
  expect(sdkProcessingMetadata).toBe(reported.sdkProcessingMetadata);
  expect(JSON.stringify(sent).match(/sso[^"]*/g)).toEqual(['sso', 'sso', 'sso']);
});
