/*
 * Two checks run over drawn covers from the catalogue. The first reads the lettering back out of
 * the SVG text, turns each line into a box and lists the works whose boxes break a limit. The
 * second compares repeated drawings and counts the designs along a shelf.
 */
import { expect, test } from 'vitest';
import { WORKS } from '../catalogue/works.ts';
import { coverHeight, designOf, drawCover } from './covers.ts';
import { EM } from './faces.ts';

/**
 * Captures type size, x, baseline y and the letter paths of a line; the lazy body stops at the
 * first closing group tag.
 */
const LETTERING = /<g data-type="(\d+)" transform="translate\((\S+) (\S+)\) scale\(\S+\)"[^>]*>(.*?)<\/g>/g;

/** Right end of the last letter in a line, read from its outline. */
function endOf(letters: string) {
  // The pattern is anchored at the end, so it finds the last letter; a line without one ends at 0.
  const [, shift = '0', outline = ''] = /<path(?: transform="translate\((\d+)\)")? d="([^"]*)"\/>$/.exec(letters) ?? [];
  const points = [...outline.matchAll(/(-?\d+) (-?\d+)/g)].map(([, x]) => Number(x));
  return Number(shift) + Math.max(0, ...points);
}

test('lettering on covers is readable and stays clear of badges, marks and edges', () => {
  const works = WORKS.filter(({ title }, index) => title.length > 30 || index % 4 === 0);
  const faults = works.flatMap(work => {
    const lines = [...drawCover(work).matchAll(LETTERING)].map(([, size, x, y, letters]) => ({
      size: Number(size),
      left: Number(x),
      right: Number(x) + (endOf(letters!) * Number(size)) / EM,
      base: Number(y),
    }));
    // Covers are 600 wide, so 605 forgives a slight overhang.
    const isOut = lines.some(({ left, right, base }) => left < 0 || right > 605 || base > (coverHeight(work) * 5) / 6);
    const isMarked = work.isAdult || work.isExclusive;
    const isUnderMark = isMarked && lines.some(({ size, base }) => base - size * 0.8 < coverHeight(work) * 0.14);
    // With no lettering found, `Math.max()` is -Infinity, so a cover without a title fails too.
    const isTiny = Math.max(...lines.map(({ size }) => size)) < 30;
    return isOut || isUnderMark || isTiny ? [`${work.title} (${designOf(work).name})`] : [];
  });
  expect(faults).toEqual([]);
});

test('a work always gets the same cover, and neighbours on a shelf have different designs', () => {
  // A different cover is drawn in between, which would expose state carried from one drawing to
  // the next.
  const [first, second] = [WORKS[0]!, WORKS[40]!];
  const again = [first, second, first].map(work => drawCover(work));
  expect(again[0] === again[2]).toBe(true);
  const shelf = WORKS.filter(({ category }) => category.tone === 'court').slice(0, 8);
  expect(new Set(shelf.map(work => designOf(work).name)).size).toBeGreaterThan(5);
});
