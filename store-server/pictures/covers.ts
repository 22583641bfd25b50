import { createRandom } from '../catalogue/random.ts';
import type { Tone } from '../catalogue/words/titles.ts';
import type { Work } from '../catalogue/works.ts';
import { PALETTES } from './palettes.ts';
import { PLAIN_COVERS } from './plain-covers.ts';
import { rect, type Canvas } from './scenery.ts';
import { STORY_COVERS } from './story-covers.ts';

const STYLES = { ...STORY_COVERS, ...PLAIN_COVERS };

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
