import { createRandom } from '../catalogue/random.ts';
import type { Shape, Subject } from './art.ts';
import { underWhite } from './colour.ts';
import { svg } from './covers.ts';
import { drawFigures } from './figures.ts';
import { drawIcon, iconFor } from './icons.ts';
import { drawBlock, drawLine, setBlock } from './lettering.ts';
import { circle, hills, rect, type Canvas } from './scenery.ts';

type Draw = (canvas: Canvas, subject: Subject, theme: string | undefined) => string;

const PEOPLED = new Set(['court', 'love', 'bond', 'drama', 'dungeon']);

const iconOf = ({ name, event }: Subject) => event?.icon ?? iconFor(name) ?? 'star';

function hero(canvas: Canvas, subject: Subject, x: number, y: number, size: number) {
  const { palette, random } = canvas;
  return subject.work && PEOPLED.has(subject.work.category.tone)
    ? drawFigures(palette, random, 1, x, y - size * 0.1, size / 240)
    : drawIcon(iconOf(subject), { ...palette, deep: palette.ground }, x, y, size);
}

const scene =
  (x: number, y: number, size: number): Draw =>
  (canvas, subject) => {
    const { width, height } = canvas;
    const ground = underWhite(canvas.palette);
    return (
      rect(0, 0, width, height, ground) +
      hills(canvas, 0.6, 3) +
      circle(width * x, height * y, height * size * 0.7, canvas.palette.deep) +
      hero(canvas, subject, width * x, height * y, height * size)
    );
  };

export const DRAWINGS: Record<Shape, { width: number; height: number; draw: Draw }> = {
  cover: { width: 1170, height: 1476, draw: scene(0.5, 0.42, 0.45) },
  banner: { width: 1074, height: 648, draw: scene(0.74, 0.45, 0.6) },
  'banner-wide': { width: 1236, height: 768, draw: scene(0.74, 0.45, 0.6) },
  'carousel-ground': {
    width: 1074,
    height: 300,
    draw: canvas => rect(0, 0, 1074, 300, underWhite(canvas.palette)) + hills(canvas, 0.4, 3),
  },
  'carousel-figure': { width: 750, height: 420, draw: (canvas, subject) => hero(canvas, subject, 375, 210, 380) },
  original: { width: 900, height: 1100, draw: scene(0.5, 0.35, 0.45) },
  title: {
    width: 540,
    height: 378,
    draw: (_, { name }) => {
      const block = setBlock(name, 'heavy', { width: 520, height: 350, largest: 130 });
      return drawBlock(block, 270, 189 - block.height / 2, { face: 'heavy', fill: '#fff', align: 'center' });
    },
  },
  menu: {
    width: 168,
    height: 168,
    draw: ({ palette }, subject, theme) =>
      rect(0, 0, 168, 168, theme === 'dark' ? '#2e2e2e' : '#f2f4f5', 'rx="60"') + drawIcon(iconOf(subject), palette, 84, 84, 96),
  },
  event: { width: 600, height: 270, draw: (canvas, subject) => drawIcon(iconOf(subject), canvas.palette, 440, 135, 220, -6) },
  gradient: {
    width: 1155,
    height: 132,
    draw: (canvas, subject) =>
      rect(0, 0, 1155, 132, underWhite(canvas.palette)) +
      drawIcon(iconOf(subject), canvas.palette, 110, 66, 100) +
      drawLine(subject.event?.title ?? subject.name, 190, 84, { face: 'sans', size: 46, fill: '#fff' }),
  },
};

export function drawArt(shape: Shape, subject: Subject, theme: string | undefined) {
  const { width, height, draw } = DRAWINGS[shape];
  const seed = subject.work?.code ?? [...subject.name].reduce((sum, letter) => sum * 7 + letter.charCodeAt(0), 0) % 100_000;
  return svg(width, height, draw({ width, height, palette: subject.palette, random: createRandom(seed * 41) }, subject, theme));
}
