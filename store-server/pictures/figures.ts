/*
 * Builds one or two people from the shoulders up as SVG markup. The drawing routine picks skin,
 * hair colour, cut and collar from the random source, while the colours of the clothes come from
 * the palette, and a group transform then puts each person in place. All shapes share one set of
 * coordinates centred on the head, so a cut or collar can be swapped without moving anything else.
 * One random object is passed all the way through, so the order of the picks decides who appears.
 */
import type { Random } from '../catalogue/random.ts';
import type { Palette } from './palettes.ts';

const SKINS = ['#f7d9c4', '#f3cdb2', '#e9b894', '#fbe3d3'];
const HAIRS = ['#2a2230', '#4a2c2a', '#7a4a2f', '#c98d52', '#d9d3e4', '#8e3b46', '#2f4858'];

const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;

/** Hair behind the head and before it; the head is an ellipse around (0, 0), 52 wide and 62 high. */
const CUTS: { back: string; front: string }[] = [
  {
    back: 'M-66 20C-78-60-40-88 0-88S78-60 66 20C72 90 84 150 70 190H-70C-84 150-72 90-66 20z',
    front: 'M-56-2C-60-62-28-80 4-80S60-58 56 0C44-18 34-38 22-52 6-30-26-14-56-2z',
  },
  {
    back: 'M-62 24C-76-56-42-86 0-86S76-56 62 24C66 52 58 74 44 78H-44C-58 74-66 52-62 24z',
    front: 'M-55 6C-62-58-30-80 0-80S62-58 55 6C48-8 44-24 42-36H-42C-44-24-48-8-55 6z',
  },
  {
    back: 'M-56 4C-66-56-36-84 0-84S66-56 56 4L46 30H-46z',
    front: 'M-54 0C-66-44-46-86-2-86 46-88 66-44 54 0 50-18 44-30 30-40 8-32-20-34-38-44-48-30-52-16-54 0z',
  },
  {
    back: 'M-58 10C-70-56-38-84 0-84S70-56 58 10L44 40H-44zM-30-84C-34-122 34-122 30-84z',
    front: 'M-55 2C-60-56-30-80 0-80S60-56 55 2C40-20 18-46-4-58-16-36-38-14-55 2z',
  },
  {
    back: 'M-60 8C-82-20-70-78-30-82-10-100 40-98 52-72 84-56 76-8 60 12L48 34H-48z',
    front: 'M-55 2C-70-30-52-66-30-62-22-84 10-82 18-66 44-78 66-36 55 2 46-14 40-22 28-30 14-20-2-22-10-32-26-18-44-16-55 2z',
  },
];

const COLLARS: ((colour: string) => string)[] = [
  colour => path('M-34 116L0 176 34 116 54 126 6 210H-6L-54 126z', colour),
  colour => path('M-30 88Q0 104 30 88L36 136Q0 156-36 136z', colour),
  colour =>
    path('M-32 114L0 150-30 190-62 132zM32 114L0 150 30 190 62 132z', colour) +
    [186, 222].map(y => `<circle cy="${y}" r="5" fill="${colour}"/>`).join(''),
  colour => path('M-58 122C-40 176 40 176 58 122L74 130C56 206-56 206-74 130z', colour),
];

/** A calm face with closed eyes, from the shoulders up, in flat colours. */
function drawFigure(random: Random, clothes: string, collar: string) {
  const skin = random.pick(SKINS);
  const hair = random.pick(HAIRS);
  const { back, front } = random.pick(CUTS);
  const line = (d: string, width: number) => `<path d="${d}" fill="none" stroke="#3a2630" stroke-width="${width}" stroke-linecap="round"/>`;
  // The pieces go from back to front, because later SVG shapes cover earlier ones: the head hides
  // the top of the neck, and the front hair has to come last to fall over the forehead.
  return (
    path(back, hair) +
    path('M-150 330C-152 180-96 132-30 120H30C96 132 152 180 150 330z', clothes) +
    path('M-20 40H20V118C20 142-20 142-20 118z', skin) +
    path('M-20 62Q0 84 20 62V80Q0 98-20 80z', 'rgba(90,30,40,.16)') +
    random.pick(COLLARS)(collar) +
    `<ellipse rx="52" ry="62" fill="${skin}"/>` +
    `<ellipse cx="-28" cy="24" rx="11" ry="7" fill="#e0605a" opacity=".28"/><ellipse cx="28" cy="24" rx="11" ry="7" fill="#e0605a" opacity=".28"/>` +
    line('M-34 6Q-24 15-14 6M14 6Q24 15 34 6', 3.4) +
    line('M-6 38Q0 42 6 38', 2.8) +
    path(front, hair)
  );
}

export function drawFigures(palette: Palette, random: Random, count: 1 | 2, x: number, y: number, scale: number) {
  // The offsets are multiplied by the scale, so a pair keeps its spacing at any size: at scale
  // 0.5, a dx of 78 moves the figure 39. Scaling and turning happen around the middle of the head,
  // before the move.
  const one = (dx: number, dy: number, turn: number, clothes: string, collar: string) =>
    `<g transform="translate(${x + dx * scale} ${y + dy * scale}) rotate(${turn}) scale(${scale})">${drawFigure(random, clothes, collar)}</g>`;
  if (count === 1) return one(0, 0, random.pick([-5, 0, 6]), palette.main, palette.accent);
  // The first figure stands higher and to the right, and the second is painted over it where they
  // overlap.
  return one(78, -34, 7, palette.main, palette.ground) + one(-74, 26, -6, palette.accent, palette.deep);
}
