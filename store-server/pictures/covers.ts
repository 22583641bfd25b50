/*
 * Chooses a design for a work and renders it as an SVG string. The tone of the work's category
 * gives a list of designs, the work's place picks one, and `drawCover` hands that design a canvas
 * with size, palette and a seeded random source. Because the seed comes from the work's code, the
 * same work repeats the same picture without anything being stored.
 */
import { createRandom } from '../catalogue/random.ts';
import type { Tone } from '../catalogue/words/titles.ts';
import type { Work } from '../catalogue/works.ts';
import { coverFor, type Design } from './cover.ts';
import { BOOK_DESIGNS } from './designs/books.ts';
import { DARK_DESIGNS } from './designs/dark.ts';
import { GROUP_DESIGNS } from './designs/groups.ts';
import { INK_DESIGNS } from './designs/ink.ts';
import { PEOPLE_DESIGNS } from './designs/people.ts';
import { PLACE_DESIGNS } from './designs/places.ts';
import { PLAY_DESIGNS } from './designs/play.ts';
import { TYPE_DESIGNS } from './designs/type.ts';
import { paletteOf, placeOf } from './palettes.ts';

/**
 * Spreading means a name used in two groups would silently take the later drawing, so names must
 * be unique across the design files.
 */
const DESIGNS = {
  ...PEOPLE_DESIGNS,
  ...GROUP_DESIGNS,
  ...PLACE_DESIGNS,
  ...INK_DESIGNS,
  ...DARK_DESIGNS,
  ...BOOK_DESIGNS,
  ...TYPE_DESIGNS,
  ...PLAY_DESIGNS,
};

type DesignName = keyof typeof DESIGNS;

/** Designs for each tone, in the order in which works use them. */
const BY_TONE: Record<Tone, DesignName[]> = {
  court: ['arch', 'hero', 'pair', 'standing', 'card', 'vista', 'split', 'behind', 'bloom', 'hero', 'company'],
  love: ['pair', 'hero', 'umbrella', 'print', 'standing', 'lights', 'close', 'behind', 'sticker', 'split', 'shore', 'arch'],
  bond: ['split', 'pair', 'print', 'standing', 'lights', 'hero', 'portrait', 'shore', 'close'],
  drama: ['tree', 'hero', 'portrait', 'behind', 'panels', 'wide', 'company', 'umbrella', 'standing', 'plate', 'pair'],
  dungeon: ['hero', 'portal', 'company', 'system', 'standing', 'vista', 'blade', 'panels', 'card', 'split', 'print', 'behind'],
  murim: ['ridge', 'master', 'stroke', 'plum', 'standing', 'enso', 'moonlit', 'hero', 'bamboo'],
  thriller: ['noir', 'torn', 'door', 'board', 'windows', 'close', 'wood', 'gateway', 'bars'],
  daily: ['sticker', 'big', 'kitchen', 'parade', 'panels', 'comic', 'standing', 'night', 'hero', 'company'],
  children: ['big', 'night', 'parade', 'kitchen', 'sticker', 'comic'],
  novel: [
    'plate',
    'profile',
    'shore',
    'portrait',
    'wide',
    'bloom',
    'sunlight',
    'tree',
    'painted',
    'giant',
    'lines',
    'umbrella',
    'cutouts',
    'label',
  ],
  essay: ['sunlight', 'table', 'plate', 'giant', 'cutouts', 'shore', 'label', 'wide', 'painted', 'lines', 'sticker'],
  travel: ['stamp', 'train', 'shore', 'plate', 'contours', 'lights'],
  humanities: ['specimen', 'swatch', 'poster', 'painted', 'blocks', 'giant', 'lines', 'label', 'contours', 'profile'],
  business: ['poster', 'steps', 'chart', 'marker', 'rings', 'numeral', 'blocks', 'swatch'],
  growth: ['marker', 'steps', 'poster', 'sunlight', 'numeral', 'rings', 'table'],
  science: ['orbit', 'contours', 'swatch', 'rings', 'giant', 'specimen', 'painted', 'blocks'],
};

/**
 * The height is rounded in both places so that they agree. With `preserveAspectRatio="none"` the
 * picture stretches to fill its box, without bars at the sides.
 */
export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${Math.round(height)}" width="${width}" height="${Math.round(height)}" preserveAspectRatio="none">${content}</svg>`;

const WIDTH = 600;
const PAIRS = new Set(Object.keys(GROUP_DESIGNS));
/**
 * 'master' is an ink design but draws a person, so it is added by hand.
 */
const FACES = new Set([...Object.keys(PEOPLE_DESIGNS), ...PAIRS, 'master']);

/** Works with a header picture get a cover with people, since the header shows the same ones. */
export function designOf(work: Work) {
  // A tone whose works have header pictures needs at least one name in `FACES`. An empty list
  // would make the remainder below NaN and the name undefined.
  const designs = BY_TONE[work.category.tone].filter(name => !work.hasHeaderImage || FACES.has(name));
  // Place 12 in the unfiltered 'court' list of 11 gives index 1, 'hero'. A name listed twice comes
  // up twice as often, and adding or removing names moves works to other designs.
  const name = designs[placeOf(work) % designs.length]!;
  return { name, people: PAIRS.has(name) ? 2 : 1 };
}

/**
 * A 2 by 3 cover size gives 900, the height used in the worked numbers of the design files.
 */
export const coverHeight = ({ coverSize: { width, height } }: Work) => Math.round((WIDTH * height) / width);

/** Draws the cover of a work or, with `mark`, of one of its volumes. A work's cover is always the same. */
export function drawCover(work: Work, { name = designOf(work).name, mark }: { name?: DesignName; mark?: string } = {}) {
  const design: Design = DESIGNS[name];
  // Neither `name` nor `mark` enters the seed, so volumes start from the same random sequence as
  // the main cover. Designs draw from it in order: one extra draw in a design shifts each later
  // choice in it.
  const canvas = { width: WIDTH, height: coverHeight(work), palette: paletteOf(work), random: createRandom(work.code * 37) };
  return svg(canvas.width, canvas.height, design(coverFor(work, canvas, mark)));
}
