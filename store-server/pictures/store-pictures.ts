import { createRandom } from '../catalogue/random.ts';
import type { Work } from '../catalogue/works.ts';
import { BADGES, type BadgeName } from '../graphql/books.ts';
import { drawActors, drawFan, isPeopled } from './actors.ts';
import { drawBackdrop } from './backdrops.ts';
import { blend, inkOn, nightOf, underWhite } from './colour.ts';
import { svg } from './covers.ts';
import { drawIcon } from './icons.ts';
import { drawBlock, drawLine, setBlock, widthOf, type Face } from './lettering.ts';
import { paletteOf, PALETTES, type Palette } from './palettes.ts';
import { circle, gradient, group, path, rect, type Canvas } from './shapes.ts';
import { drift } from './silhouettes.ts';
import { subjectOf, type Subject } from './stories.ts';

const [WIDTH, HEIGHT] = [1000, 500];

const write = ({ title, note }: Subject, face: Face, x: number, fill: string, align: 'left' | 'center' = 'left', width = 500) => {
  const block = setBlock(title, face, { width, height: 190, largest: 88 });
  const top = (HEIGHT - block.height - 60) / 2;
  return (
    drawBlock(block, x, top, { face, fill, align }) +
    drawLine(note, x, top + block.height + 48, { face: 'sans', size: 30, fill, align, opacity: 0.85 })
  );
};

type Design = (subject: Subject, canvas: Canvas) => string;

const BANNERS: Record<string, Design> = {
  scene: (subject, canvas) => {
    const night = nightOf(canvas.palette);
    return (
      drawBackdrop(subject.tone, canvas, 740, 210) +
      drawActors(subject, canvas, 740, 220, 210, 2) +
      drift(canvas.random, 'petals', '#ffffff', WIDTH, HEIGHT, 18) +
      gradient(
        'side',
        [
          [0, night, 0.92],
          [0.62, night, 0],
        ],
        0,
      ) +
      rect(0, 0, WIDTH, HEIGHT, 'url(#side)') +
      write(subject, 'serif', 60, '#ffffff')
    );
  },
  covers: (subject, { palette }) =>
    rect(0, 0, WIDTH, HEIGHT, palette.ground) +
    path('M560 0H1000V500H440z', palette.deep) +
    drawFan(subject.works(), 745, 258, 225) +
    write(subject, 'heavy', 56, inkOn(palette.ground, palette), 'left', 430),
  thing: (subject, { palette, random }) =>
    rect(0, 0, WIDTH, HEIGHT, palette.ground) +
    circle(790, 270, 270, palette.deep) +
    circle(930, 70, 60, palette.accent) +
    drawIcon(subject.icon, { ...palette, deep: palette.ground }, 780, 250, 330, random.int(-9, 9)) +
    write(subject, 'black', 60, inkOn(palette.ground, palette)),
  ticket: (subject, { palette }) => {
    const paper = '#fffdf6';
    const notches = Array.from({ length: 11 }, (_, index) => circle(680, 70 + index * 36, 7, palette.main));
    return (
      rect(0, 0, WIDTH, HEIGHT, palette.main) +
      rect(60, 60, 880, 380, paper, 'rx="26"') +
      notches.join('') +
      circle(680, 60, 26, palette.main) +
      circle(680, 440, 26, palette.main) +
      drawIcon(subject.icon, { ...palette, ground: paper, ink: nightOf(palette) }, 812, 250, 190, 8) +
      write(subject, 'heavy', 106, nightOf(palette), 'left', 530)
    );
  },
};

/** The wide picture of an event, with its title. */
export function drawBanner(name: string, theme: string | undefined) {
  const subject = subjectOf(name)!;
  const random = createRandom(subject.seed);
  const designs = isPeopled(subject) ? ['scene', 'covers'] : subject.works().length ? ['covers', 'thing', 'ticket'] : ['thing', 'ticket'];
  const palettes = PALETTES[subject.tone];
  const palette = theme === 'dark' ? darkOf(palettes) : subject.palette;
  return svg(WIDTH, HEIGHT, BANNERS[random.pick(designs)]!({ ...subject, palette }, { width: WIDTH, height: HEIGHT, palette, random }));
}

const darkOf = (palettes: readonly Palette[]): Palette => {
  const palette = palettes[0]!;
  const night = nightOf(palette);
  return { ...palette, ground: night, deep: underWhite(palette), ink: '#fffaf0' };
};

/** Draws white text on a transparent ground, since the app adds the badge's colour. */
export function drawBadge(name: string) {
  const badge = Object.hasOwn(BADGES, name) ? BADGES[name as BadgeName] : null;
  if (!badge) return null;
  const wide = Math.round(widthOf(badge.text, 'sans') * 36 + 24);
  return svg(wide, 69, drawLine(badge.text, wide / 2, 48, { face: 'sans', size: 36, fill: '#fff', align: 'center' }));
}

/** Drawings of goods, each with art from its story. */
const GOODS: Record<string, (subject: Subject, canvas: Canvas) => string> = {
  stand: (subject, canvas) =>
    `<ellipse cx="200" cy="338" rx="104" ry="20" fill="#ffffff" opacity=".92"/>` +
    `<clipPath id="cut"><path d="M70 0H330V338H70z"/></clipPath><g clip-path="url(#cut)">${drawActors(subject, canvas, 200, 136, 104, 1)}</g>`,
  card: subject =>
    group(rect(-104, -70, 208, 296, '#ffffff', 'rx="4"'), { x: 178, y: 118, turn: -11 }) + drawFan(subject.works(), 214, 200, 186),
  mug: ({ icon }, { palette }) =>
    `<path d="M272 150q84-6 80 54t-86 62" fill="none" stroke="#ffffff" stroke-width="24"/>` +
    `<path d="M92 104H282V286Q280 316 250 316H124Q94 316 92 286z" fill="#ffffff"/><ellipse cx="187" cy="104" rx="95" ry="15" fill="${palette.deep}"/>` +
    drawIcon(icon, { ...palette, ground: '#ffffff', ink: nightOf(palette) }, 187, 212, 120),
  tape: ({ icon }, { palette }) =>
    [
      [142, 190, palette.main],
      [262, 236, palette.accent],
    ]
      .map(
        ([x, y, colour]) =>
          `<circle cx="${x}" cy="${y}" r="62" fill="none" stroke="${colour}" stroke-width="40"/><circle cx="${x}" cy="${y}" r="42" fill="none" stroke="#ffffff" stroke-width="6"/>`,
      )
      .join('') + drawIcon(icon, { ...palette, ink: nightOf(palette) }, 142, 190, 46),
};

const drawShop = ({ palette }: Canvas) => drawIcon('house', { ...palette, main: palette.ground, deep: palette.accent }, 200, 196, 220);

/** Draws goods that belong to a work, or the sign of the shop that sells them. */
export function drawGoods(name: string, work: Work | undefined) {
  const palette = work ? paletteOf(work) : PALETTES.daily[0]!;
  const canvas: Canvas = { width: 400, height: 400, palette, random: createRandom(work?.code ?? 1) };
  const draw = Object.hasOwn(GOODS, name) ? GOODS[name] : null;
  const ground = underWhite(palette);
  return svg(
    400,
    400,
    rect(0, 0, 400, 400, blend(ground, '#ffffff', 0.72)) +
      rect(0, 300, 400, 100, blend(ground, '#ffffff', 0.55)) +
      (work && draw ? draw(subjectOf(work.code)!, canvas) : drawShop(canvas)),
  );
}
