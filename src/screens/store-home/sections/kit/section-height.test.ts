import { expect, test } from 'vitest';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { estimateSectionHeight, type SectionWindow } from './section-height';

const windowOf = (width: number): SectionWindow => ({
  width,
  isCompactLayout: width < 600,
  isRegularLayout: width >= 600 && width < 800,
});

test.each([
  ['Group', undefined, 390, 371],
  ['Selection', 5, 390, 331],
  ['TopCarouselBanner', 5, 390, 216],
  ['TopCarouselBanner', 5, 700, 256],
  // Events that a phone doesn't draw take no place.
  ['EventVertical', 5, 390, 36 + 26 + 3 * 90 + 2 * 8 + 16],
  ['EventVertical', 2, 390, 36 + 26 + 2 * 90 + 8 + 16],
  ['EventVertical', 5, 700, 168],
  ['SelectionOriginal', 0, 390, 46],
  ['Keyword', 5, 390, 'auto'],
])('%s with %s items on a window of %d points: %s', (layout, count, width, height) => {
  const items = count === undefined ? {} : { items: Array.from({ length: count }) };
  expect(estimateSectionHeight({ layout, ...items } as GenreHomeSection, windowOf(width))).toBe(height);
});

test.each([
  ['Selection', '', 0],
  ['Selection', '/late', 331],
  // Three events and three rows of three books are to be expected.
  ['EventVertical', '/late', 364],
  ['SelectionMultiline', '/late', 849],
  ['ImageGradientBanner', '', 58],
  ['TopCarouselCover', '', 492],
])('%s without items, which are to come from "%s": %d', (layout, itemsAsyncResourceUrl, height) => {
  const section = { items: [], itemsAsyncResourceUrl, layout } as unknown as GenreHomeSection;
  expect(estimateSectionHeight(section, windowOf(390))).toBe(height);
});

test('a section without groups takes no place', () => {
  expect(estimateSectionHeight({ groups: [], layout: 'Group' } as unknown as GenreHomeSection, windowOf(390))).toBe(0);
});

test('rows that come late have the height of a row from the start', () => {
  const section = { isLazyMountRequired: true, items: [], layout: 'PreExclusive' } as unknown as GenreHomeSection;
  expect(estimateSectionHeight(section, windowOf(390))).toBe(331);
});
