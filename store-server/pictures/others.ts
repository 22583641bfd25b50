/*
 * Composes the pictures of the shop other than covers: episodes, page headers, banners, badges and
 * goods. Each function chooses a palette and fixed measurements, stacks markup from the scenery,
 * figure, icon and lettering modules from back to front, and wraps it with `svg`. Random choices
 * come from generators seeded with work codes, episode numbers or name lengths, and the order in
 * which the drawing functions use a generator affects the result.
 */
import { createRandom } from '../catalogue/random.ts';
import type { Book } from '../catalogue/books.ts';
import { signOf } from '../catalogue/signs.ts';
import type { Work } from '../catalogue/works.ts';
import { BADGES, type BadgeName } from '../graphql/books.ts';
import { drawFigures } from './figures.ts';
import { drawIcon, iconFor, ICONS } from './icons.ts';
import { drawBlock, drawLine, setBlock, widthOf } from './lettering.ts';
import { PALETTES } from './palettes.ts';
import { drawCover, paletteOf, svg } from './covers.ts';
import { circle, fade, garden, hills, rect, stars, towers } from './scenery.ts';

/**
 * A pill 28 from the left and bottom edges, with 28 of padding on each side of the text. At height
 * 900 it spans 778 to 872, and the baseline is at 844.
 */
const label = (text: string, height: number, ground: string, ink: string) => {
  const wide = widthOf(text, 'sans') * 54 + 56;
  return (
    rect(28, height - 122, wide, 94, ground, 'rx="47"') +
    drawLine(text, 28 + wide / 2, height - 56, { face: 'sans', size: 54, fill: ink, align: 'center' })
  );
};

/** The picture of one episode: a scene of its own; a volume wears the cover of its series with its number. */
export function drawPart({ work, number }: Book) {
  // Keeps the proportions of the cover at a width of 600: a cover of 400 by 600 gives 900.
  const height = Math.round((600 * work.coverSize.height) / work.coverSize.width);
  const palette = paletteOf(work);
  const mark = label(`${number}${work.unit ?? ''}`, height, palette.accent, palette.ground);
  // The label goes in just before the closing tag so that it lies over the cover.
  if (work.genre !== 'webtoon') return drawCover(work).replace('</svg>', `${mark}</svg>`);
  // Code 42 and number 7 give the seed 42007, so neighbouring episodes start from different seeds.
  const random = createRandom(work.code * 1000 + number);
  const canvas = { width: 600, height, palette, random };
  // The scenes are functions so that only the chosen one is drawn and uses up random numbers. The
  // icon gets `ground` as its `deep` colour, because it lies on a disc of `deep` and would partly
  // vanish in it.
  const scene = random.pick([
    () => circle(300, height * 0.42, 260, palette.deep) + drawFigures(palette, random, 1, 300, height * 0.44, 2.1),
    () => rect(0, 0, 600, height, palette.deep) + drawFigures(palette, random, 2, 300, height * 0.45, 1.7),
    () => hills(canvas, 0.45),
    () =>
      circle(300, height * 0.45, 230, palette.deep) +
      drawIcon(
        iconFor(work.title) ?? random.pick(Object.keys(ICONS)),
        { ...palette, deep: palette.ground },
        300,
        height * 0.45,
        330,
        random.int(-16, 16),
      ),
  ]);
  return svg(600, height, rect(0, 0, 600, height, palette.ground) + scene() + mark);
}

/** The artwork over a serial's page, in layers that the app moves against each other. */
export function drawHeader(work: Work, layer: string) {
  const random = createRandom(work.code * 17);
  const palette = paletteOf(work);
  const canvas = { width: 1000, height: 800, palette, random };
  const sky = `<defs>${fade('sky', palette.deep, palette.ground)}</defs>${rect(0, 0, 1000, 800, 'url(#sky)')}`;
  // Scenery and figures share one generator, so both are built for every request, in this order.
  // Skipping the scenery for `object` could give other figures than in `merged`.
  const scenery = work.category.tone === 'dungeon' ? towers(canvas) : stars(canvas, 40) + hills(canvas, 0.62, 3);
  const figures = drawFigures(palette, random, work.category.tone === 'daily' ? 1 : 2, 500, 330, 2);
  const title = setBlock(work.title, 'heavy', { width: 620, height: 190, largest: 96 });
  // The darkening gradient keeps the white title readable over any scenery. The title's top is
  // counted back from 716, so titles of one or more lines end at the same height.
  const lettering = `<defs><linearGradient id="foot" x2="0" y2="1"><stop stop-color="#000" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity=".6"/></linearGradient></defs>${rect(0, 400, 1000, 400, 'url(#foot)')}${drawBlock(title, 500, 716 - title.height, { face: 'heavy', fill: '#fff', align: 'center' })}`;
  const layers: Record<string, string> = {
    background: sky + scenery,
    object: figures,
    overlay: lettering,
    merged: sky + scenery + figures + lettering,
  };
  return layers[layer] === undefined ? null : svg(1000, 800, layers[layer]);
}

export { signOf as eventByName, type Sign as Event } from '../catalogue/signs.ts';

export function drawBanner(name: string, theme: string | undefined) {
  const { title, note, icon, tone } = signOf(name);
  // The first two palettes of a tone serve the light and the dark theme, so every list in
  // `PALETTES` needs at least two entries.
  const [first, second] = PALETTES[tone] as readonly [(typeof PALETTES.court)[number], (typeof PALETTES.court)[number]];
  const palette = theme === 'dark' ? second : first;
  // The block's height is needed below: the note's baseline lies 40 under the block, so a title 99
  // high puts it at 309.
  const block = setBlock(title, 'heavy', { width: 520, height: 130, largest: 84 });
  return svg(
    1000,
    500,
    rect(0, 0, 1000, 500, palette.ground) +
      circle(800, 270, 260, palette.deep) +
      drawIcon(icon, { ...palette, deep: palette.ground }, 780, 250, 300, -6) +
      drawBlock(block, 60, 170, { face: 'heavy', fill: palette.ink }) +
      drawLine(note, 62, 210 + block.height, { face: 'sans', size: 32, fill: palette.ink, opacity: 0.8 }),
  );
}

/** White lettering on nothing: the app lays it on the badge's own colour. */
export function drawBadge(name: string) {
  const badge = Object.hasOwn(BADGES, name) ? BADGES[name as BadgeName] : null;
  if (!badge) return null;
  // Leaves 12 on each side: a text 2 type sizes wide gives 2 * 36 + 24 = 96.
  const wide = Math.round(widthOf(badge.text, 'sans') * 36 + 24);
  return svg(wide, 69, drawLine(badge.text, wide / 2, 48, { face: 'sans', size: 36, fill: '#fff', align: 'center' }));
}

const GOODS: Record<string, string> = { stand: 'lighthouse', card: 'letter', mug: 'cup', tape: 'record', shop: 'house' };

export function drawGoods(name: string, work: Work | undefined) {
  const palette = work ? paletteOf(work) : PALETTES.daily[0]!;
  // Names of equal length, such as `card` and `tape`, share a seed.
  const canvas = { width: 400, height: 400, palette, random: createRandom(name.length) };
  return svg(
    400,
    400,
    rect(0, 0, 400, 400, palette.ground) +
      garden(canvas) +
      circle(200, 200, 130, palette.deep) +
      drawIcon(GOODS[name] ?? 'star', { ...palette, deep: palette.ground }, 200, 200, 190),
  );
}
