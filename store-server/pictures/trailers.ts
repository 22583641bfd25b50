/*
 * Builds one tall SVG from a stack of panels that alternate between illustrated scenes and lines
 * of the story. Each panel is drawn in coordinates that start at its own top, then placed below
 * the previous one. The scenes fade into the same night colour that lies behind the whole picture,
 * so the panels read as one continuous strip.
 */
import { createRandom } from '../catalogue/random.ts';
import { storyLinesOf } from '../catalogue/texts.ts';
import type { Work } from '../catalogue/works.ts';
import { apart, drawActors, drawFan, drawThing } from './actors.ts';
import { drawBackdrop } from './backdrops.ts';
import { blend, nightOf } from './colour.ts';
import { svg } from './covers.ts';
import { drawBlock, drawLine, setBlock, type Face } from './lettering.ts';
import { gradient, rect, type Canvas } from './shapes.ts';
import { subjectOf } from './stories.ts';

const WIDTH = 720;

/** Draws a long picture that advertises a story with its people, a quote and a thing from the plot. */
export function drawTrailer(work: Work) {
  const subject = subjectOf(work.code)!;
  const { palette, tone } = subject;
  const night = nightOf(palette);
  const lines = storyLinesOf(work);
  // Takes the first quoted line without its quotation marks, or else the last line. The list must
  // not be empty, since `write` needs a text.
  const spoken = lines.find(line => line.startsWith('“'))?.replace(/[“”]/g, '') ?? lines.at(-1)!;
  const [opening, turn] = lines.filter(line => !line.startsWith('“'));

  // Fits the text into a box and centres it there. A block 120 high in the title's box, which
  // starts at 40 and is 220 high, begins at 40 + 50 = 90.
  const write = (text: string, face: Face, top: number, height: number, largest: number, fill = '#ffffff') => {
    const block = setBlock(text, face, { width: WIDTH - 120, height, largest }, 0, 1.4);
    return drawBlock(block, WIDTH / 2, top + (height - block.height) / 2, { face, fill, align: 'center' });
  };
  /** Draws a scene that fades into the dark at the top and the bottom. */
  const scene = (height: number, draw: (canvas: Canvas) => string) => {
    // The height is part of the seed, so the three scenes differ from each other, yet come out the
    // same on every call. Changing a scene's height also changes its random details.
    const canvas = { width: WIDTH, height, palette, random: createRandom(work.code * 7 + height) };
    const shade = [
      [0, night, 1],
      [0.3, night, 0],
      [0.7, night, 0],
      [1, night, 1],
    ] as const;
    return (
      drawBackdrop(tone, canvas) +
      draw(canvas) +
      gradient('shade', shade) +
      rect(0, 0, WIDTH, height + 4, 'url(#shade)') +
      rect(0, height - 2, WIDTH, 4, night)
    );
  };

  // The height in front is the room a panel takes up, and must match the one given to `scene`.
  // Together they make 4240.
  const panels: [height: number, drawing: string][] = [
    [960, scene(960, canvas => drawActors(subject, canvas, WIDTH / 2, 520, 230, 2)) + write(work.title, 'heavy', 40, 220, 84)],
    [300, write(opening ?? '', 'serif', 40, 200, 38)],
    [760, scene(760, canvas => drawThing(subject, canvas, WIDTH / 2, 390, 320))],
    [360, write(spoken, 'serif', 60, 220, 54, blend(palette.accent, '#ffffff', 0.6))],
    [840, scene(840, canvas => drawActors(subject, canvas, WIDTH / 2, 420, 330, 1))],
    [260, write(turn ?? '', 'serif', 20, 200, 38)],
    [
      760,
      drawFan([work], WIDTH / 2, 320, 330) +
        drawLine(`총 ${work.total}권`, WIDTH / 2, 690, { face: 'sans', size: 34, fill: '#ffffff', align: 'center' }),
    ],
  ];
  let top = 0;
  // The index gives each panel its own prefix, because ids are shared across an SVG document and
  // every scene defines a gradient called `shade`. `top` grows along the way and ends as the
  // height of the whole picture.
  const drawn = panels.map(([height, drawing], index) => {
    const panel = `<svg y="${top}" width="${WIDTH}" height="${height}">${apart(drawing, `t${index}`)}</svg>`;
    top += height;
    return panel;
  });
  return svg(WIDTH, top, rect(0, 0, WIDTH, top, night) + drawn.join(''));
}
