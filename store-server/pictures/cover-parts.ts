/*
 * Provides lettering pieces that cover designs join into one SVG. A design, a `Style`, gets a
 * `Cover` with the canvas, title and author and returns its drawing as text. `titled` sets title
 * and author downwards from a given top, and `footed` works out that top from the bottom edge and
 * then hands over to `titled`.
 */
import { drawBlock, drawColumns, drawLine, setBlock, type Face } from './lettering.ts';
import { rect, type Canvas } from './scenery.ts';

export interface Cover extends Canvas {
  title: string;
  by: string;
}

export type Style = (cover: Cover) => string;

export const MARGIN = 40;

/** A title with its author below, in the box that begins at `top`. */
export function titled(
  { title, by, palette, width }: Cover,
  face: Face,
  top: number,
  high: number,
  align: 'left' | 'center' = 'left',
  fill = palette.ink,
  largest = 104,
) {
  const x = align === 'left' ? MARGIN : width / 2;
  // 46 units of the box are kept for the author's line, whose baseline is 30 below the title.
  const block = setBlock(title, face, { width: width - MARGIN * 2, height: high - 46, largest }, face === 'serif' ? -0.02 : 0);
  return (
    drawBlock(block, x, top, { face, fill, align }) +
    drawLine(by, x, top + block.height + 30, { face: 'sans', size: 21, fill, align, opacity: 0.75 })
  );
}

/** The same, standing on the bottom edge over a shade that keeps it legible. */
export function footed(cover: Cover, face: Face, high: number, fill: string, shade: string, align: 'left' | 'center' = 'center') {
  const { title, width, height } = cover;
  // Set here just to learn its height, since `titled` sets the title again. The height limit and
  // the 108 have to match the call below, or the title would miss its place.
  const block = setBlock(title, face, { width: width - MARGIN * 2, height: high - 46, largest: 108 });
  // With a height of 900 and a title 200 high, the top is 900 - 40 - 36 - 200 = 624 and the
  // author's line is at 854.
  const top = height - MARGIN - 36 - block.height;
  return (
    `<defs><linearGradient id="shade" x2="0" y2="1"><stop stop-color="${shade}" stop-opacity="0"/><stop offset=".42" stop-color="${shade}" stop-opacity=".92"/><stop offset="1" stop-color="${shade}"/></linearGradient></defs>` +
    rect(0, top - 130, width, height - top + 130, 'url(#shade)') +
    titled(cover, face, top, high, align, fill, 108)
  );
}

/** A title from top to bottom at the right edge. */
export const scrollTitle = ({ title, width, height, palette }: Cover) =>
  drawColumns(title, width - MARGIN, MARGIN + 6, height * 0.6, { face: 'serif', size: columnSize(title), fill: palette.ink });

/**
 * Indexed by the number of words: one or two give 96, three give 76, and more fall back to 58.
 * Splitting gives at least one part, so index 0 just fills the place.
 */
export const columnSize = (title: string) => [96, 96, 96, 76][title.split(' ').length] ?? 58;

/** The author's seal and name. */
export const sealed = ({ by, palette }: Cover, y: number, fill: string, x = MARGIN) =>
  rect(x, y, 48, 48, palette.accent, 'rx="5"') +
  drawLine(by[0]!, x + 24, y + 35, { face: 'serif', size: 31, fill: palette.ground, align: 'center' }) +
  (x === MARGIN ? drawLine(by, x + 64, y + 32, { face: 'sans', size: 21, fill }) : '');
