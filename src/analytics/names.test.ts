/*
 * Inherited object keys such as 'toString' must not pass for routes.
 */
import { expect, test } from 'vitest';
import { routeNameEventScreenKeyGuard } from './names';

test('only routes with a screen name are logged', () => {
  expect(['Root', 'ContentsHomeStack', 'toString'].map(routeNameEventScreenKeyGuard)).toEqual([true, false, false]);
});
