/*
 * Checks the height reserved for a section before it renders, by layout, item count and window
 * width. The casts build sections with just the fields that the estimate reads.
 */
import { expect, test } from 'vitest';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { estimateSectionHeight, type SectionWindow } from './section-height';

const windowOf = (width: number): SectionWindow => ({
  width,
  isCompactLayout: width < 600,
  isRegularLayout: width >= 600 && width < 800,
});

// An undefined count builds a section without an items field. For events, 36 + 26 covers the title
// bar and the space below. A wide window has a single row of events, 36 + 26 + 90 + 16 = 168,
// whatever the count.
test.each([
  ['Group', undefined, 390, 371],
  ['Selection', 5, 390, 331],
  ['TopCarouselBanner', 5, 390, 216],
  ['TopCarouselBanner', 5, 700, 256],
  // A phone renders three events at most.
  ['EventVertical', 5, 390, 36 + 26 + 3 * 90 + 2 * 8 + 16],
  ['EventVertical', 2, 390, 36 + 26 + 2 * 90 + 8 + 16],
  ['EventVertical', 5, 700, 168],
  ['SelectionOriginal', 0, 390, 46],
  ['Keyword', 5, 390, 'auto'],
  // Neither a height nor rows are known for this layout.
  ['SelectionPreview', 5, 390, 'auto'],
])('%s with %s items in a window of %d points has the height %s', (layout, count, width, height) => {
  const items = count === undefined ? {} : { items: Array.from({ length: count }) };
  expect(estimateSectionHeight({ layout, ...items } as GenreHomeSection, windowOf(width))).toBe(height);
});

// With no items and no address a Selection is empty and gets 0, but the two banner layouts at the
// end keep their height. Nine assumed books make three rows at 390 points.
test.each([
  ['Selection', '', 0],
  ['Selection', '/late', 331],
  // Late items count as three events, or as three rows of three books.
  ['EventVertical', '/late', 364],
  ['SelectionMultiline', '/late', 849],
  ['ImageGradientBanner', '', 58],
  ['TopCarouselCover', '', 492],
])('%s without items, and with "%s" as the address for them, has the height %d', (layout, itemsAsyncResourceUrl, height) => {
  const section = { items: [], itemsAsyncResourceUrl, layout } as unknown as GenreHomeSection;
  expect(estimateSectionHeight(section, windowOf(390))).toBe(height);
});

test('a section without groups has no height', () => {
  expect(estimateSectionHeight({ groups: [], layout: 'Group' } as unknown as GenreHomeSection, windowOf(390))).toBe(0);
});

// The height doesn't depend on an address for the items here, only on the layout and
// isLazyMountRequired.
test('a row of late books has its height from the start', () => {
  const section = { isLazyMountRequired: true, items: [], layout: 'PreExclusive' } as unknown as GenreHomeSection;
  expect(estimateSectionHeight(section, windowOf(390))).toBe(331);
});
