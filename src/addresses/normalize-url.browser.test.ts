import { beforeEach, expect, test } from 'vitest';
import '#/analytics/Crashlytics';
import { host } from '#host';
import { normalizeKeywordFinderUrl, normalizeShareUrl, normalizeUrl } from './normalize-url';

const STORE = 'https://quvo.com.localhost';

const nonFatals = () => host.calls('RNAnalyticsManager').flatMap(({ method, args }) => (method === 'recordCrashlytics' ? [args[1]] : []));

beforeEach(() => {
  host.reset();
  host.answer('RNConstants', 'binaryVersion', '9.1');
  host.answer('RNConstants', 'utmMedium', 'app');
});

test("adds the app's details and the given query to a store page's address", () => {
  const inApp = (type: string, more = '') =>
    `in_app_os=android&in_app_theme=light&in_app_type=${type}&in_app_version=9.1&is_zelkan=false${more}`;
  const rows: [actual: string, expected: string][] = [
    [normalizeUrl(`${STORE}/`, { forInApp: true }), `${STORE}?${inApp('mobile')}`],
    [normalizeUrl(`${STORE}/a?in_app_os=x&b=1#c`, { forInApp: { isCompactLayout: false } }), `${STORE}/a?b=1&${inApp('tablet')}`],
    [normalizeUrl(`${STORE}/a?in_app_os=x&is_zelkan=true&b=%20`), `${STORE}/a?b=+`],
    // A campaign parameter with a value is replaced, an empty one stays, and other keys are repeated.
    [
      normalizeUrl(`${STORE}?utm_source=x&utm_term=&a=1`, { query: { utmSource: 'y', utmTerm: 'z', a: [2, 3], b: undefined } }),
      `${STORE}?utm_term=&a=1&utm_source=y&utm_term=z&a=2%2C3`,
    ],
    [
      normalizeShareUrl(`${STORE}/event/1?in_app_os=x`),
      `${STORE}/event/1?utm_campaign=select_share_event&utm_medium=app&utm_source=dirazeruz_odo&utm_term=9.1`,
    ],
    [normalizeShareUrl(''), ''],
    [
      normalizeKeywordFinderUrl({ resourceUrl: '/keyword-finder/bl', params: {} }),
      `${STORE}/keyword-finder/bl?adult_exclude=y&${inApp('mobile')}`,
    ],
    [normalizeKeywordFinderUrl({ resourceUrl: '/k?adult_exclude=n', params: {} }), `${STORE}/k?adult_exclude=n&${inApp('mobile')}`],
  ];
  expect(rows.map(([actual]) => actual)).toEqual(rows.map(([, expected]) => expected));
  expect(nonFatals()).toEqual([]);
  expect(normalizeUrl('/cart', { forInApp: true })).toBe('/cart');
  expect(nonFatals()).toEqual(['Normalized Url']);
});
