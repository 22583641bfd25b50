/*
 * Draws the main figures of a picture as SVG text: a fan of covers, one or two people, or a single
 * icon on a glow. `isPeopled` tells callers whether a subject's tone calls for people, and they
 * choose the drawing by it. Positions and sizes are in the caller's canvas units, and random
 * choices come from the canvas's own generator, so the order of drawing calls affects the result.
 */
import type { Tone } from '../catalogue/words/titles.ts';
import type { Work } from '../catalogue/works.ts';
import { nightOf } from './colour.ts';
import { coverHeight, drawCover } from './covers.ts';
import { drawIcon } from './icons.ts';
import { castOf } from './people/cast.ts';
import { drawPerson } from './people/figure.ts';
import { circle, glow, group, rect, type Canvas } from './shapes.ts';
import { drift, FLAKES } from './silhouettes.ts';
import type { Subject } from './stories.ts';

/** Tones whose pictures show people. Pictures of other tones show books and things. */
const PEOPLED = new Set<Tone>(['court', 'love', 'bond', 'drama', 'dungeon', 'murim', 'thriller', 'daily']);

/**
 * A `daily` subject that has a note counts as a thing, although its tone is in the set.
 */
export const isPeopled = ({ tone, note }: Subject) => PEOPLED.has(tone) && !(note && tone === 'daily');

/** Prefixes the ids in a nested picture, so that gradients and clip paths don't clash. */
export const apart = (drawing: string, mark: string) => drawing.replace(/ id="/g, ` id="${mark}`).replace(/url\(#/g, `url(#${mark}`);

/** Covers held like a hand of cards; the middle one is `wide` across. */
export function drawFan(works: readonly Work[], x: number, y: number, wide: number) {
  const shown = works.slice(0, 3);
  // Later elements cover earlier ones in SVG, so the middle card, index 0, comes last. With a
  // single work, just that card remains.
  return [1, 2, 0]
    .filter(index => index < shown.length)
    .map(index => {
      const work = shown[index]!;
      const side = [0, -1, 1][index]!;
      // Covers are drawn 600 units wide. For `wide` 300 the middle card is scaled by 0.5, and the
      // side cards by 0.44 with their centres 186 to the left and right.
      const size = wide / 600;
      const high = coverHeight(work);
      const card =
        rect(-292, -high / 2 + 22, 600, high, '#000000', 'rx="14" opacity=".3"') +
        `<g transform="translate(-300 ${-high / 2})">${apart(drawCover(work), `c${index}`)}</g>`;
      return group(card, {
        x: x + side * wide * 0.62,
        y: y + Math.abs(side) * wide * 0.08,
        turn: shown.length > 1 ? side * 9 : 5,
        scale: side ? size * 0.88 : size,
      });
    })
    .join('');
}

/** One or two people whose heads are about `size` high. */
export function drawActors(subject: Subject, canvas: Canvas, x: number, y: number, size: number, count: 1 | 2) {
  const [hero, other] = castOf(subject);
  const scale = size / 165;
  if (count === 1) return drawPerson(hero, { x, y, scale, lean: canvas.random.int(-6, 6) });
  // The second person is drawn first so that the hero overlaps them. The opposite turns and leans
  // are fixed, so a pair takes no random number here, unlike a single person.
  return (
    drawPerson({ ...other, turn: -0.6 }, { x: x + size * 0.62, y: y - size * 0.2, scale, lean: 5 }) +
    drawPerson({ ...hero, turn: 0.6 }, { x: x - size * 0.5, y: y + size * 0.12, scale, lean: -5 })
  );
}

export function drawThing({ icon, palette }: Subject, canvas: Canvas, x: number, y: number, size: number) {
  return (
    glow('thing', '#ffffff', 0.75) +
    circle(x, y, size * 0.95, 'url(#thing)') +
    drawIcon(icon, { ...palette, deep: palette.ground, ink: nightOf(palette) }, x, y, size, canvas.random.int(-9, 9)) +
    drift(canvas.random, canvas.random.pick(FLAKES), palette.accent, canvas.width, canvas.height, 16)
  );
}
