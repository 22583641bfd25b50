import { expect, test } from 'vitest';
import { parseParams } from './free-charging';

test.each([
  ['/romance/weekly', { tabSlug: 'romance', tagSlug: 'weekly' }],
  ['/romance/5678', { tabSlug: 'romance', adId: 5678 }],
  ['/5678', { adId: 5678 }],
  ['', {}],
  ['/', { adId: 0 }],
])('reads the free charging station path "%s"', (path, expected) => {
  expect(parseParams(path.split('/').slice(1))).toEqual(expected);
});
