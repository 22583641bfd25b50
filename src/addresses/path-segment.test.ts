/*
 * Checks that an id can neither add path levels or a query to an address nor lead to another path.
 */
import { expect, test } from 'vitest';
import { pathSegment } from './path-segment';

test('an id becomes a single path segment, and dot segments are refused', () => {
  // Three dots pass, because URLs give a meaning to one or two dots alone.
  expect([12, '1/../2?a=b', '...'].map(pathSegment)).toEqual(['12', '1%2F..%2F2%3Fa%3Db', '...']);
  for (const id of ['.', '..', '%2e%2E', '.%2e']) expect(() => pathSegment(id)).toThrow('No id');
});
