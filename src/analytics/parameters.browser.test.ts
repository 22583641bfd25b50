/*
 * Checks how event parameters are trimmed for Firebase and flattened for web pages. The host
 * double records native calls, so the tests can also count the non-fatal reports made on the way.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '#/base/Logger';
import { host } from '#host';
import { buildFirebaseEventParameter, convertLogParamsToFlat } from './parameters';

const nonFatals = () =>
  host
    .calls('RNAnalyticsManager')
    .filter(call => call.method === 'recordCrashlytics')
    .map(call => call.args);

beforeEach(() => {
  host.reset();
  vi.spyOn(Logger, 'error').mockImplementation(() => {});
});

test('event parameters are trimmed to what Firebase takes', () => {
  // The first text decodes to one letter. '100%' is no valid encoding and must stay as it is,
  // while the long text and the long key are cut.
  const params = { itemID: '%EA%B0%80', long: '가'.repeat(150), rate: '100%', ['k'.repeat(50)]: null, list: [{ aB: true }] };
  expect(buildFirebaseEventParameter(params)).toEqual({
    item_i_d: '가',
    long: '가'.repeat(100),
    rate: '100%',
    ['k'.repeat(40)]: null,
    list: [{ a_b: true }],
  });
  expect(buildFirebaseEventParameter({ '': 1, inner: { '': 2 } })).toEqual({ inner: {} });
  // One report for each empty key, the outer and the nested one.
  expect(nonFatals()).toHaveLength(2);
});

test('nested parameters of a web page’s event become JSON texts, and an empty record is reported', () => {
  expect(convertLogParamsToFlat({ a: 1, b: [1, 2], c: { d: 1 }, e: null }, 'cart')).toEqual({ a: 1, b: '[1,2]', c: '{"d":1}', e: null });
  expect(nonFatals()).toEqual([]);
  // The report does not stop the event: its parameters are still converted.
  expect(convertLogParamsToFlat({ a: {} }, 'cart')).toEqual({ a: '{}' });
  expect(nonFatals()).toEqual([[{ params: { a: {} } }, 'Invalid Params (cart.logEvent)']]);
});
