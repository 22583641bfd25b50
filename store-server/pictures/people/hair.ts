/*
 * Draws hair in two layers: a back shape that lies behind head and neck, and a front layer with
 * fringe, loose side locks, strands and shine. The back shapes are fixed outlines, but the fringe
 * is built from a list of lock ends that are moved a little at random. The front layer needs the
 * id of the clip path that the face has already defined, because the shadow of the fringe may fall
 * only on the face.
 */
import type { Random } from '../../catalogue/random.ts';
import { blend } from '../colour.ts';
import { line, path } from '../shapes.ts';
import type { Back, Fringe, Person } from './person.ts';

type Point = readonly [x: number, y: number];

/** Ends of the locks over the forehead, from the right ear to the left. `notch` is the height of the gaps between them. */
const FRINGES: Record<Fringe, { tips: readonly Point[]; notch: number }> = {
  full: {
    tips: [
      [56, 40],
      [36, -2],
      [12, -6],
      [-13, -2],
      [-37, -4],
      [-56, 40],
    ],
    notch: 17,
  },
  messy: {
    tips: [
      [60, 14],
      [44, 2],
      [24, -10],
      [4, 8],
      [-20, -8],
      [-40, 6],
      [-60, 20],
    ],
    notch: 24,
  },
  curtain: {
    tips: [
      [55, 56],
      [45, 6],
      [2, -60],
      [-45, 6],
      [-55, 56],
    ],
    notch: -6,
  },
  side: {
    tips: [
      [57, 34],
      [44, 2],
      [20, -8],
      [-22, -57],
      [-46, -4],
      [-57, 34],
    ],
    notch: 4,
  },
  swept: {
    tips: [
      [56, 8],
      [48, -22],
      [22, -18],
      [-14, -34],
      [-36, -52],
      [-56, 4],
    ],
    notch: 12,
  },
  up: {
    tips: [
      [54, 2],
      [47, -36],
      [22, -56],
      [-10, -58],
      [-46, -38],
      [-54, 2],
    ],
    notch: 2,
  },
  none: {
    tips: [
      [53, 6],
      [47, -40],
      [0, -60],
      [-47, -40],
      [-53, 6],
    ],
    notch: 0,
  },
};

/** Outlines of short hair that stands away from the head. */
const TUFTS: Partial<Record<Fringe, string>> = {
  messy:
    'M-56-20Q-70-22-76-34-66-36-60-44-72-58-72-74-58-70-50-76-50-94-40-106-32-96-20-98-8-112 12-112 10-104 18-99 36-108 52-100 46-92 50-82 68-78 76-62 64-60 60-48 70-40 72-24 62-22 56-16z',
  swept: 'M-56-40C-62-84-30-112 6-110 40-112 66-92 66-70L56-30z',
  up: 'M-55-30Q-64-56-54-78-44-98-26-104-24-98-18-97-6-112 16-114 16-106 22-101 40-106 54-92 50-88 54-78 62-56 55-30z',
};

/** Outline of the fringe, whose locks end in points. */
function fringePath({ fringe, back }: Person, random: Random) {
  // The first and last tips are the edges of the hairline and stay exact, so that the closing
  // curve over the head fits them. Those between move by up to 4.
  const { tips, notch } = FRINGES[fringe];
  const last = tips.length - 1;
  const [edgeX, edgeY] = tips[0]!;
  let d = `M${edgeX} ${edgeY}`;
  let [fromX, fromY] = tips[0]!;
  for (const [index, [tipX, tipY]] of tips.entries()) {
    if (!index) continue;
    const [x, y] = index === last ? [tipX, tipY] : [tipX + random.int(-4, 4), tipY + random.int(-4, 4)];
    // Styles with a low notch get one soft curve per lock, bent 9 sideways and 7 up, in place of a
    // pointed gap.
    if (notch < 3) d += `Q${(fromX + x) / 2 + (y < fromY ? 9 : -9)} ${(fromY + y) / 2 - 7} ${x} ${y}`;
    else {
      // Smaller y is higher, so the gap lies notch above the higher of the two tips. In the full
      // fringe, the lock from (56, 40) to (36, -2) has its gap at x = 46 and y = -2 - 17 = -19,
      // before the random shifts.
      const [middle, top] = [(fromX + x) / 2 + random.int(-3, 3), Math.min(fromY, y) - notch];
      d += `Q${middle + 1} ${fromY - (fromY - top) * 0.42} ${middle} ${top}Q${middle - 1} ${y - (y - top) * 0.38} ${x} ${y}`;
    }
    // The next lock starts at the moved tip and not at the listed one, which keeps the outline
    // unbroken.
    [fromX, fromY] = [x, y];
  }
  // Without back hair the crown is 7 lower, as no outline behind it has to be covered.
  const high = back === 'none' ? 90 : 97;
  // Runs from the last tip over the crown back to the first. It uses -edgeX for the left side, so
  // a fringe must begin and end at the same distance from the middle, as all in the table do.
  return `${d}C${-edgeX - 7} -46-52 ${-high} 0 ${-high}C52 ${-high} ${edgeX + 7}-46 ${edgeX} ${edgeY}z`;
}

/**
 * The shapes fill the area behind the face too, since the head is painted over them. Those with a
 * tail or twin tails hold several closed outlines in one path.
 */
const BACKS: Record<Back, string> = {
  none: '',
  short: 'M-56 6C-64-60-36-96 0-96S64-60 56 6Q48 24 26 40H-26Q-48 24-56 6z',
  bob: 'M-58 0C-72-66-40-99 0-99S72-66 58 0C66 34 64 62 56 84 34 96-34 96-56 84-64 62-66 34-58 0z',
  long: 'M-57 0C-70-66-40-98 0-98S70-66 57 0C70 60 72 150 92 236 40 262-40 262-92 236-72 150-70 60-57 0z',
  waves:
    'M-57 0C-72-66-42-99 0-99S72-66 57 0C88 30 60 64 82 96 106 128 72 156 94 190 108 222 72 246 52 250H-52C-72 246-108 222-94 190-72 156-106 128-82 96-60 64-88 30-57 0z',
  pony: 'M-56 6C-64-60-36-98 0-98S64-60 56 6L46 46H-46zM30-84C84-112 118-60 104 0 98 60 112 110 86 158 92 90 66 40 62-20z',
  bun: 'M-56 6C-64-60-36-98 0-98S64-60 56 6L46 40H-46zM-30-92C-40-140 40-140 30-92 20-78-20-78-30-92z',
  twins:
    'M-56 6C-64-60-36-98 0-98S64-60 56 6L46 40H-46zM50-60C100-80 120-10 108 50 104 90 112 130 92 168 84 110 66 40 52-10zM-50-60C-100-80-120-10-108 50-104 90-112 130-92 168-84 110-66 40-52-10z',
  braid:
    'M-57 0C-68-62-38-98 0-98S68-62 57 0C62 30 58 60 50 72H-50C-58 60-62 30-57 0zM34 52C74 62 78 92 62 112 84 130 82 152 64 168 80 186 76 208 58 226 40 212 34 190 46 170 26 152 28 130 44 114 26 96 22 72 34 52z',
  topknot: 'M-55 4C-62-58-34-96 0-96S62-58 55 4L50 60C66 120 70 160 78 210H-78C-70 160-66 120-50 60zM-17-92C-32-134 32-134 17-92z',
};

/** Draws the hair behind the head and neck. */
export const drawBackHair = ({ back, hair }: Person, shade = 0.32) => path(BACKS[back], blend(hair, '#140c1c', shade));

/** Draws the hair in front, with its shadow on the forehead. */
export function drawHair(person: Person, random: Random, face: string) {
  const { hair, back, fringe, turn } = person;
  // Made once and used for both shadow and hair: a second call would draw new random numbers and
  // the two would not match.
  const d = fringePath(person, random);
  const [shade, light] = [blend(hair, '#140c1c', 0.34), blend(hair, '#fff4e6', 0.36)];
  // The upper ends move by up to 8 with the turn while the lower ends stay, so the parting follows
  // the face.
  const strands = [-38, -14, 12, 36].map(x => `M${x * 0.3 + turn * 8}-92Q${x * 0.9}-78 ${x} -42`).join('');
  // Long styles also get a lock on both sides, down to y = 136. It lies over the clothes because
  // the head is the last part of the figure.
  const falls = ['long', 'waves', 'twins', 'braid', 'topknot'].includes(back) && fringe !== 'none';
  const side = 'M56-8C62 30 50 76 64 136 46 108 42 60 44 12zM-56-8C-62 30-50 76-64 136-46 108-42 60-44 12z';
  const shine = 'M-46-46Q0-82 46-46L40-38 33-50 26-42 17-58 8-50 0-60-9-50-18-58-27-42-34-50-40-38z';
  // Tufts stand out from the skull and are meant for short hair only. Fringes without an entry
  // give undefined and add nothing.
  const tufts = ['short', 'none'].includes(back) ? TUFTS[fringe] : undefined;
  // The shadow is the fringe itself moved 9 down and cut to the face. Tufts and side locks come
  // before the fringe, which hides where they join.
  return (
    `<g clip-path="url(#${face})">${path(d, '#8a3f3a', 'opacity=".2" transform="translate(0 9)"')}</g>` +
    (tufts ? path(tufts, hair) : '') +
    (falls ? path(side, hair) : '') +
    path(d, hair) +
    line(strands, shade, 1.8, 'opacity=".6"') +
    path(shine, light, 'opacity=".34"')
  );
}
