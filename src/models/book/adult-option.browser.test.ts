/*
 * Runs both adult option functions in a chain, from platform, flags and verification status to the
 * final option.
 */
import { afterEach, expect, test } from 'vitest';
import { host } from '#host';
import { getAdultExclude, getAdultOption } from './adult-option';

afterEach(() => host.answer('RNConstants', 'isOneStore'));

// The first and sixth rows differ only in `isOneStore`: a verified account gives `undefined` and
// so `APP_ALL` without it, but true and so `EXCLUDE_ADULT` with it.
test.each([
  [false, false, false, 'VERIFIED', 'APP_ALL'],
  [false, false, false, 'EXPIRED', 'APP_ALL'],
  [false, true, false, 'NOT_VERIFIED', 'EXCLUDE_ADULT'],
  [false, false, false, undefined, 'EXCLUDE_ADULT'],
  [false, false, true, undefined, 'NONE'],
  [true, false, false, 'VERIFIED', 'EXCLUDE_ADULT'],
  [true, true, false, undefined, 'NONE'],
  [true, false, true, undefined, 'NONE'],
] as const)('isOneStore %s, isZelkan %s, isAdultsOnly %s, %s gives %s', (isOneStore, isZelkan, isAdultsOnly, status, option) => {
  host.answer('RNConstants', 'isOneStore', isOneStore);
  expect(getAdultOption(getAdultExclude(isZelkan, isAdultsOnly, status))).toBe(option);
});
