/*
 * Checks the arithmetic behind section tops and the two flags, viewable and mounted. `page` makes
 * sections whose ids equal their positions, so a measured height for id 2 belongs to the third
 * section.
 */
import { expect, test } from 'vitest';
import type { GenreHomeSection } from '#/models/store-home/sections';
import { findViewableSections, getSectionTops } from './viewable-sections';

const page = (...layouts: string[]) => layouts.map((layout, id) => ({ id, layout }) as GenreHomeSection);

test("section tops add up measured heights, or else the layouts' default heights", () => {
  const sections = page('TopCarouselCover', 'TopCarouselCoverBump', 'Selection', 'Keyword', 'Footer');
  // The unmeasured third section adds 331, giving 508 + 331 = 839. The keyword section adds 0, so
  // the footer shares its top.
  expect(getSectionTops(sections, new Map(), true)).toEqual([0, 492, 508, 839, 839]);
  expect(getSectionTops(sections, new Map([[2, 100]]), true)).toEqual([0, 492, 508, 608, 608]);
});

test('finds the visible sections, and keeps those mounted that were once near', () => {
  const sections = page('Selection', 'Selection', 'Selection', 'Selection', 'Footer');
  const tops = [0, 331, 662, 3000, 3331];
  const mounted = new Set<number>();
  const at = (scrollOffset: number) =>
    findViewableSections(
      { mounted, sections, tops, viewport: { height: 600, lowerThreshold: 600, upperThreshold: 0 }, windowHeight: 900 },
      scrollOffset,
    ).map(({ isMounted, isViewable }) => (isViewable ? 'seen' : isMounted ? 'kept' : 'away'));
  // The band is 0 to 600, with a margin of 900 / 3 = 300. The top at 662 is outside the band but
  // within 900, so it is mounted; the footer is mounted at any distance.
  expect(at(0)).toEqual(['seen', 'seen', 'kept', 'away', 'kept']);
  expect(at(2900)).toEqual(['kept', 'kept', 'seen', 'seen', 'seen']);
  expect(at(4000)).toEqual(['kept', 'kept', 'kept', 'kept', 'seen']);
});

test('a top carousel is visible at scroll offset 0, even if the viewport starts below it', () => {
  const sections = page('TopCarouselBanner', 'Selection');
  const seen = (scrollOffset: number) =>
    findViewableSections(
      {
        mounted: new Set(),
        sections,
        tops: [0, 100],
        viewport: { height: 600, lowerThreshold: 700, upperThreshold: 143 },
        windowHeight: 900,
      },
      scrollOffset,
    )[0]!.isViewable;
  // At offset 1 the band starts at 144, past the carousel's end at 100.
  expect([seen(0), seen(1)]).toEqual([true, false]);
});
