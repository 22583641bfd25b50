import { createRandom } from '../catalogue/random.ts';
import type { Tone } from '../catalogue/words/titles.ts';
import type { Work } from '../catalogue/works.ts';
import { drawFigures } from './figures.ts';
import { drawIcon, iconFor } from './icons.ts';
import { drawBlock, drawColumns, drawLine, setBlock, type Face } from './lettering.ts';
import { PALETTES } from './palettes.ts';
import { circle, doorway, fade, garden, hills, peaks, rect, stars, tiles, towers, windows, type Canvas } from './scenery.ts';

interface Cover extends Canvas {
  title: string;
  by: string;
}

type Style = (cover: Cover) => string;

const MARGIN = 40;

/** A title with its author below, in the box that begins at `top`. */
function titled({ title, by, palette, width }: Cover, face: Face, top: number, high: number, align: 'left' | 'center' = 'left', fill = palette.ink, largest = 104) {
  const x = align === 'left' ? MARGIN : width / 2;
  const block = setBlock(title, face, { width: width - MARGIN * 2, height: high - 46, largest }, face === 'serif' ? -0.02 : 0);
  return drawBlock(block, x, top, { face, fill, align }) + drawLine(by, x, top + block.height + 30, { face: 'sans', size: 21, fill, align, opacity: 0.75 });
}

/** The same, standing on the bottom edge over a shade that keeps it legible. */
function footed(cover: Cover, face: Face, high: number, fill: string, shade: string, align: 'left' | 'center' = 'center') {
  const { title, width, height } = cover;
  const block = setBlock(title, face, { width: width - MARGIN * 2, height: high - 46, largest: 108 });
  const top = height - MARGIN - 36 - block.height;
  return (
    `<defs><linearGradient id="shade" x2="0" y2="1"><stop stop-color="${shade}" stop-opacity="0"/><stop offset=".42" stop-color="${shade}" stop-opacity=".92"/><stop offset="1" stop-color="${shade}"/></linearGradient></defs>` +
    rect(0, top - 130, width, height - top + 130, 'url(#shade)') +
    titled(cover, face, top, high, align, fill, 108)
  );
}

/** A title from top to bottom at the right edge. */
const scrollTitle = ({ title, width, height, palette }: Cover) =>
  drawColumns(title, width - MARGIN, MARGIN + 6, height * 0.6, { face: 'serif', size: columnSize(title), fill: palette.ink });

const columnSize = (title: string) => [96, 96, 96, 76][title.split(' ').length] ?? 58;

/** The author's seal and name. */
const sealed = ({ by, palette }: Cover, y: number, fill: string, x = MARGIN) =>
  rect(x, y, 48, 48, palette.accent, 'rx="5"') +
  drawLine(by[0]!, x + 24, y + 35, { face: 'serif', size: 31, fill: palette.ground, align: 'center' }) +
  (x === MARGIN ? drawLine(by, x + 64, y + 32, { face: 'sans', size: 21, fill }) : '');

const STYLES = {
  portrait: cover => {
    const { width, height, palette, random } = cover;
    const halo = circle(width / 2, height * 0.34, width * 0.42, palette.deep);
    const sky = random.chance(0.5) ? stars(cover, 36) : garden(cover);
    return sky + halo + drawFigures(palette, random, 1, width / 2, height * 0.33, 1.62) + footed(cover, random.pick(['heavy', 'serif']), 250, palette.ink, palette.ground);
  },
  pair: cover => {
    const { width, height, palette, random } = cover;
    return rect(0, 0, width, height * 0.5, palette.deep) + circle(width * 0.5, height * 0.36, width * 0.4, palette.ground, 'opacity=".55"') + drawFigures(palette, random, 2, width / 2, height * 0.31, 1.34) + footed(cover, random.pick(['heavy', 'serif', 'hand']), 250, palette.ink, palette.ground);
  },
  bouquet: cover => {
    const { width, height, palette } = cover;
    const icon = iconFor(cover.title);
    const frame = `<ellipse cx="${width / 2}" cy="${height / 2}" rx="${width * 0.4}" ry="${height * 0.36}" fill="${palette.ground}"/><ellipse cx="${width / 2}" cy="${height / 2}" rx="${width * 0.375}" ry="${height * 0.34}" fill="none" stroke="${palette.ink}" stroke-width="2"/>`;
    const block = setBlock(cover.title, 'serif', { width: width * 0.6, height: height * 0.3, largest: 78 });
    const top = height * 0.5 - block.height / 2 + (icon ? height * 0.06 : 0);
    return (
      garden(cover) + frame +
      (icon ? drawIcon(icon, palette, width / 2, top - 92, 128) : '') +
      drawBlock(block, width / 2, top, { face: 'serif', fill: palette.ink, align: 'center' }) +
      drawLine(cover.by, width / 2, top + block.height + 32, { face: 'sans', size: 21, fill: palette.ink, align: 'center', opacity: 0.75 })
    );
  },
  castle: cover => `<defs>${fade('sky', cover.palette.deep, cover.palette.ground)}</defs>${rect(0, 0, cover.width, cover.height, 'url(#sky)')}${towers(cover)}${footed(cover, 'heavy', 260, cover.palette.ink, cover.palette.ground)}`,
  ink: cover => {
    const { height, palette } = cover;
    return peaks(cover) + scrollTitle(cover) + sealed(cover, height - 116, palette.ground);
  },
  brushed: cover => {
    const { width, height, palette, random } = cover;
    const icon = iconFor(cover.title) ?? random.pick(['sword', 'cup', 'moon', 'leaf']);
    const [x, y] = [width * 0.42, height * 0.64];
    const ring = [0, 1, 2].map(stroke => `<circle cx="${x + stroke * 3}" cy="${y - stroke * 4}" r="${width * 0.3 - stroke * 6}" fill="none" stroke="${palette.main}" stroke-width="${15 - stroke * 4}" stroke-dasharray="${1080 - stroke * 60} 400" stroke-linecap="round" opacity="${0.95 - stroke * 0.25}"/>`);
    return ring.join('') + drawIcon(icon, { ...palette, deep: palette.accent }, x, y, width * 0.34, -8) + scrollTitle(cover) + sealed(cover, MARGIN, palette.ink);
  },
  bamboo: cover => {
    const { width, height, palette, random } = cover;
    const stalks = Array.from({ length: 5 }, (_, index) => {
      const x = width * (0.06 + index * 0.13) + random.int(-12, 12);
      const wide = 16 + random.int(0, 16);
      const joints = Array.from({ length: 8 }, (_, joint) => rect(x, joint * 124 - random.int(0, 40), wide, 116, palette.main, `rx="4" opacity="${(0.25 + index * 0.16).toFixed(2)}"`));
      return joints.join('');
    });
    const panel = MARGIN * 1.6 + cover.title.split(' ').length * columnSize(cover.title) * 1.25;
    return circle(width * 0.3, height * 0.42, width * 0.25, palette.accent) + stalks.join('') + rect(width - panel, 0, panel, height, palette.ground) + scrollTitle(cover) + sealed(cover, height - 92, palette.ink, width - 92);
  },
  door: cover => doorway(cover) + titled(cover, 'heavy', MARGIN, cover.height * 0.36),
  evidence: cover => {
    const { width, height, palette, random } = cover;
    const icon = iconFor(cover.title) ?? random.pick(['key', 'letter', 'window', 'moon']);
    const [x, y] = [width * 0.55, height * 0.66];
    const beam = `<path d="M${width} ${height * 0.2}L${x - width * 0.5} ${y - 40}L${x + width * 0.1} ${y + width * 0.45}z" fill="${palette.main}" opacity=".14"/>`;
    return beam + circle(x, y, width * 0.34, palette.accent) + drawIcon(icon, { ...palette, ink: palette.ground }, x, y, width * 0.46, random.int(-18, 18)) + titled(cover, 'heavy', MARGIN, height * 0.34);
  },
  nightfall: cover => windows(cover) + titled(cover, 'heavy', MARGIN, cover.height * 0.25),
  object: cover => {
    const { width, height, palette, random } = cover;
    const icon = iconFor(cover.title) ?? random.pick(['leaf', 'star', 'cup', 'house']);
    const plate = random.chance(0.5) ? circle(width / 2, height * 0.6, width * 0.36, palette.deep) : rect(width * 0.14, height * 0.39, width * 0.72, height * 0.5, palette.deep, `rx="${width * 0.36}"`);
    const faces: Face[] = isDarkColour(palette.ground) ? ['heavy', 'serif'] : ['hand', 'serif', 'heavy'];
    return plate + drawIcon(icon, { ...palette, deep: palette.ground }, width / 2, height * 0.61, width * 0.5, random.int(-8, 8)) + titled(cover, random.pick(faces), MARGIN + 8, height * 0.3, 'center', palette.ink, 96);
  },
  parade: cover => {
    const { width, height, palette, random } = cover;
    const icon = iconFor(cover.title) ?? 'cup';
    const size = width / 3.4;
    const crowd = Array.from({ length: 12 }, (_, index) => {
      const row = Math.floor(index / 3);
      const tint = index === 7 ? palette : { ...palette, main: palette.deep, accent: palette.ground, deep: palette.ground };
      return drawIcon(icon, tint, width * 0.17 + (index % 3) * width * 0.33, height * 0.4 + row * height * 0.165, size * 0.84, random.int(-10, 10));
    });
    return crowd.join('') + titled(cover, 'hand', MARGIN, height * 0.27, 'left', palette.ink, 92);
  },
  landscape: cover => hills(cover, 0.54) + titled(cover, 'serif', MARGIN + 10, cover.height * 0.32, cover.random.pick(['left', 'center']), cover.palette.ink, 88),
  blocks: cover => {
    const { width, height } = cover;
    const columns = cover.random.pick([3, 4]);
    const rows = columns;
    const top = height - (width / columns) * rows;
    return tiles(cover, columns, rows, top) + titled(cover, 'heavy', MARGIN - 8, top - MARGIN, 'left', cover.palette.ink, 86);
  },
  poster: cover => {
    const { width, height, palette, random } = cover;
    const low = height * 0.56;
    const stripes = Array.from({ length: 7 }, (_, index) => rect(0, low + index * 52, width * (1 - index * 0.12), 30, index % 2 ? palette.accent : palette.main));
    const stairs = Array.from({ length: 5 }, (_, index) => rect(width * 0.2 * index, height * (0.92 - index * 0.085), width * 0.2, height, index % 2 ? palette.accent : palette.main));
    const big = random.pick([
      circle(width * 0.95, height * 0.72, width * 0.62, palette.main) + circle(width * 0.95, height * 0.72, width * 0.3, palette.accent),
      rect(0, low, width, height - low, palette.main) + circle(width * 0.3, low, width * 0.2, palette.accent),
      stripes.join(''),
      stairs.join('') + circle(width * 0.7, height * 0.46, width * 0.08, palette.ink),
      `<path d="M0 ${height}V${low}L${width} ${height * 0.46}V${height}z" fill="${palette.main}"/><path d="M0 ${height}V${height * 0.74}L${width} ${height * 0.9}V${height}z" fill="${palette.accent}"/>`,
    ]);
    return big + rect(MARGIN, MARGIN, 64, 8, palette.accent) + titled(cover, 'heavy', MARGIN + 26, height * 0.42, 'left', palette.ink, 96);
  },
  orbit: cover => {
    const { width, height, palette, random } = cover;
    const [x, y] = [width * 0.5, height * 0.62];
    const rings = Array.from({ length: 6 }, (_, ring) => `<circle cx="${x}" cy="${y}" r="${48 + ring * 40}" fill="none" stroke="${ring % 2 ? palette.accent : palette.main}" stroke-width="${ring % 3 ? 3 : 10}"/>`);
    const planets = Array.from({ length: 4 }, (_, index) => {
      const angle = random.next() * Math.PI * 2;
      const far = 88 + index * 40;
      return circle(Math.round(x + Math.cos(angle) * far), Math.round(y + Math.sin(angle) * far), 10 + random.int(0, 12), index % 2 ? palette.ink : palette.accent);
    });
    return rings.join('') + planets.join('') + circle(x, y, 34, palette.accent) + titled(cover, 'heavy', MARGIN, height * 0.28, 'left', palette.ink, 84);
  },
} satisfies Record<string, Style>;

type StyleName = keyof typeof STYLES;

const BY_TONE: Record<Tone, StyleName[]> = {
  court: ['portrait', 'bouquet', 'pair', 'portrait'],
  love: ['pair', 'object', 'bouquet', 'portrait'],
  bond: ['pair', 'portrait', 'object'],
  drama: ['landscape', 'portrait', 'object'],
  dungeon: ['castle', 'portrait', 'castle', 'object'],
  murim: ['ink', 'brushed', 'bamboo'],
  thriller: ['door', 'nightfall', 'evidence', 'evidence'],
  daily: ['object', 'parade'],
  children: ['object', 'parade'],
  novel: ['landscape', 'object', 'bouquet', 'landscape'],
  essay: ['object', 'landscape', 'parade'],
  travel: ['landscape', 'poster'],
  humanities: ['blocks', 'poster', 'object'],
  business: ['poster', 'blocks'],
  growth: ['poster', 'blocks', 'object'],
  science: ['orbit', 'blocks', 'orbit'],
};

export function isDarkColour(colour: string) {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16));
  return red * 0.3 + green * 0.59 + blue * 0.11 < 128;
}

export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${Math.round(height)}" width="${width}" height="${Math.round(height)}" preserveAspectRatio="none">${content}</svg>`;

const WIDTH = 600;

const bylineOf = (work: Work) => {
  const [first, ...others] = work.authors;
  return others.length ? `${first!.name} · ${others[0]!.name}` : first!.name;
};

export const paletteOf = (work: Work) => createRandom(work.code * 31).pick(PALETTES[work.category.tone]);

/** The cover of a work, always the same for the same work. */
export function drawCover(work: Work) {
  const random = createRandom(work.code * 37);
  const height = Math.round((WIDTH * work.coverSize.height) / work.coverSize.width);
  const canvas: Canvas = { width: WIDTH, height, palette: paletteOf(work), random };
  const style = random.pick(BY_TONE[work.category.tone]);
  const art = STYLES[style]({ ...canvas, title: work.title, by: bylineOf(work) });
  return svg(canvas.width, canvas.height, rect(0, 0, canvas.width, canvas.height, canvas.palette.ground) + art);
}
