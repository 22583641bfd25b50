/*
 * Draws the background that lies behind a picture's figures. The tone decides between two kinds:
 * cheerful tones get beams in two palette colours, and the others get a ground and a light picked
 * from the tone's lists in `PLACES`. The result is SVG text that callers put before everything
 * else.
 */
import type { Tone } from '../catalogue/words/titles.ts';
import { drawSomeGround, type GroundName, type LightName } from './grounds.ts';
import { path, rect, type Canvas } from './shapes.ts';

/** Grounds and lights that suit each tone. */
const PLACES: Record<Tone, readonly [grounds: readonly GroundName[], lights: readonly LightName[]]> = {
  court: [
    ['sky', 'mountains'],
    ['rose', 'dusk', 'violet', 'dawn', 'night'],
  ],
  love: [
    ['lights', 'sky', 'paint'],
    ['rose', 'dawn', 'noon', 'violet', 'dusk'],
  ],
  bond: [
    ['lights', 'rain', 'sky'],
    ['noon', 'violet', 'dusk', 'teal'],
  ],
  drama: [
    ['dunes', 'sea', 'mountains'],
    ['dawn', 'sand', 'noon', 'dusk'],
  ],
  dungeon: [
    ['smoke', 'space', 'mountains'],
    ['violet', 'teal', 'ember', 'night'],
  ],
  murim: [
    ['mountains', 'forest', 'sky'],
    ['fog', 'ember', 'teal', 'sand'],
  ],
  thriller: [
    ['rain', 'lights', 'forest'],
    ['grey', 'night', 'ember', 'teal'],
  ],
  daily: [['paint'], ['noon', 'sand']],
  children: [['sky'], ['noon', 'dawn']],
  novel: [
    ['sea', 'window', 'mountains'],
    ['dawn', 'rose', 'sea', 'dusk'],
  ],
  essay: [
    ['window', 'paint', 'dunes'],
    ['sand', 'rose', 'noon', 'fog'],
  ],
  travel: [
    ['sea', 'dunes', 'mountains'],
    ['noon', 'sea', 'dawn'],
  ],
  humanities: [
    ['paint', 'smoke', 'window'],
    ['sand', 'fog', 'sea'],
  ],
  business: [
    ['window', 'sky'],
    ['noon', 'teal', 'sand'],
  ],
  growth: [
    ['window', 'sky'],
    ['dawn', 'noon', 'rose'],
  ],
  science: [
    ['space', 'smoke'],
    ['night', 'teal', 'violet'],
  ],
};

const CHEERFUL = new Set<Tone>(['daily', 'children', 'business', 'growth']);

/** Draws beams that lead the eye to (x, y). */
function drawBeams({ width, height, palette }: Canvas, x: number, y: number) {
  // No point of the canvas is farther from another than its diagonal, so beams of this length
  // reach every edge wherever inside they start. A canvas of 600 by 800 gives 1000.
  const far = Math.hypot(width, height);
  // Sixteen beams at steps of 22.5 degrees fill the circle. Each is about 11.4 degrees wide, so
  // beams and gaps look equally broad.
  const beams = Array.from({ length: 16 }, (_, index) =>
    path(
      `M0 0L${-far * 0.1} ${-far}H${far * 0.1}z`,
      palette.deep,
      `opacity=".65" transform="translate(${x} ${y}) rotate(${index * 22.5})"`,
    ),
  );
  return rect(0, 0, width, height, palette.ground) + beams.join('');
}

/**
 * The point matters just for the beams, which should meet behind the figure. Without one they meet
 * in the middle, 40% down.
 */
export function drawBackdrop(tone: Tone, canvas: Canvas, x = canvas.width / 2, y = canvas.height * 0.4) {
  if (CHEERFUL.has(tone)) return drawBeams(canvas, x, y);
  const [grounds, lights] = PLACES[tone];
  return drawSomeGround(canvas, grounds, lights);
}
