import { beforeEach, expect, test } from 'vitest';
import { host } from '#host';
import { getCustomSchemes, getDeeplinkSchemes, isCustomScheme, isDeeplink, resolveDeeplink } from './deeplinks';

beforeEach(() => host.reset());

test.each([
  ['quvo://', true],
  ['quvo://?a=1', true],
  ['quvo://ContentsHome/1', true],
  ['quvo://ContentsHomes', false],
  ['quvo://contentshome', false],
  ['quvoplaystore://CashCharge', true],
  ['quvoappstore://CashCharge', false],
  ['vorpa://anything', true],
  ['intent://x', false],
])('%s is a deep link: %s', (url, expected) => {
  expect(isDeeplink(url)).toBe(expected);
});

test("a deep link gets this build's own scheme before the system opens it", () => {
  expect(resolveDeeplink('quvo://ContentsHome/1')).toBe('quvoplaystore://ContentsHome/1');
  expect(resolveDeeplink('https://a.b/?next=quvo://x')).toBe('https://a.b/?next=quvo://x');
  expect(isCustomScheme('INTENT://x')).toBe(true);
  host.device({ channel: 'one' });
  expect(resolveDeeplink('quvo://ContentsHome/1')).toBe('quvoonestore://ContentsHome/1');
  expect(getCustomSchemes()).toEqual(['quvo://', 'quvoonestore://', 'vorpa://', 'intent://']);
  expect(getDeeplinkSchemes(true)).toEqual(['quvo://', 'quvoonestore://']);
});
