import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Command, Font, parse } from 'opentype.js';

/**
 * A picture can't load a font of its own, and the viewer's machine may have no Korean one:
 * letters are drawn as outlines.
 */
const FILES = {
  sans: 'pretendard/dist/web/static/woff-subset/Pretendard-Bold.subset.woff',
  heavy: '@fontsource/black-han-sans/files/black-han-sans-korean-400-normal.woff',
  serif: '@fontsource/nanum-myeongjo/files/nanum-myeongjo-korean-800-normal.woff',
  hand: '@fontsource/gaegu/files/gaegu-korean-700-normal.woff',
};

export type Face = keyof typeof FILES;

/** Glyphs are read when they are first drawn. */
const LAZY = { lowMemory: true };

const fonts = new Map<Face, Font>();
const require = createRequire(import.meta.url);
let opentype: { parse: typeof parse } | undefined;

function fontOf(face: Face) {
  let font = fonts.get(face);
  if (!font) {
    const { buffer, byteOffset, length } = readFileSync(require.resolve(FILES[face]));
    opentype ??= require('opentype.js') as { parse: typeof parse };
    font = opentype.parse(buffer.slice(byteOffset, byteOffset + length) as ArrayBuffer, LAZY);
    fonts.set(face, font);
  }
  return font;
}

/** The face's own glyph, or the sans one where the face has none. */
function glyphOf(face: Face, character: string) {
  const font = fontOf(face);
  const glyph = font.charToGlyph(character);
  return glyph.index > 0 || face === 'sans' ? { font, glyph } : { font: fontOf('sans'), glyph: fontOf('sans').charToGlyph(character) };
}

const advances = new Map<string, number>();

function advanceOf(face: Face, character: string) {
  const key = face + character;
  let advance = advances.get(key);
  if (advance === undefined) {
    const { font, glyph } = glyphOf(face, character);
    advance = (glyph.advanceWidth ?? font.unitsPerEm) / font.unitsPerEm;
    advances.set(key, advance);
  }
  return advance;
}

export interface Lettering {
  face: Face;
  size: number;
  fill: string;
  /** Space between letters, in parts of the size. */
  tracking?: number;
  align?: 'left' | 'center' | 'right';
  opacity?: number;
}

export const widthOf = (text: string, face: Face, tracking = 0) =>
  [...text].reduce((width, character) => width + advanceOf(face, character) + tracking, -tracking);

const ALIGN = { left: 0, center: 0.5, right: 1 };

const decimal = (value: number) => String(Math.round(value * 10) / 10);

const toOutline = ({ type, x1, y1, x2, y2, x, y }: Command) =>
  type +
  [x1, y1, x2, y2, x, y]
    .filter(value => value !== undefined)
    .map(decimal)
    .join(' ');

/** One line; y is its baseline. */
export function drawLine(text: string, x: number, y: number, { face, size, fill, tracking = 0, align = 'left', opacity = 1 }: Lettering) {
  let pen = x - widthOf(text, face, tracking) * size * ALIGN[align];
  let outlines = '';
  for (const character of text) {
    outlines += glyphOf(face, character).glyph.getPath(pen, y, size).commands.map(toOutline).join('');
    pen += (advanceOf(face, character) + tracking) * size;
  }
  return `<path fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''} d="${outlines}"/>`;
}

/** Every way to break the words into so many lines, by the narrowest widest line. */
function breakInto(words: string[], count: number, face: Face, tracking: number): { lines: string[]; width: number } {
  if (count === 1) {
    const line = words.join(' ');
    return { lines: [line], width: widthOf(line, face, tracking) };
  }
  let best: { lines: string[]; width: number } | null = null;
  for (let head = 1; head <= words.length - count + 1; head += 1) {
    const first = words.slice(0, head).join(' ');
    const rest = breakInto(words.slice(head), count - 1, face, tracking);
    const width = Math.max(widthOf(first, face, tracking), rest.width);
    if (!best || width < best.width) best = { lines: [first, ...rest.lines], width };
  }
  return best!;
}

export interface Block {
  lines: string[];
  size: number;
  leading: number;
  height: number;
}

/** The largest setting of a title that fits into the box, broken between words only. */
export function setBlock(
  text: string,
  face: Face,
  box: { width: number; height: number; largest: number },
  tracking = 0,
  lead = 1.18,
): Block {
  const words = text.split(' ');
  let best: Block | null = null;
  for (let count = 1; count <= Math.min(words.length, 5); count += 1) {
    const { lines, width } = breakInto(words, count, face, tracking);
    const size = Math.min(box.largest, box.width / width, box.height / (count * lead));
    if (!best || size > best.size * 1.06) best = { lines, size, leading: size * lead, height: size * lead * count };
  }
  return best!;
}

export const drawBlock = ({ lines, size, leading }: Block, x: number, top: number, lettering: Omit<Lettering, 'size'>) =>
  lines.map((line, index) => drawLine(line, x, top + size * 0.9 + index * leading, { ...lettering, size })).join('');

/** A title set from top to bottom, one column a word, from right to left. */
export function drawColumns(text: string, right: number, top: number, height: number, { size: largest, ...lettering }: Lettering) {
  const columns = text.split(' ');
  const size = Math.min(largest, height / Math.max(...columns.map(column => column.length)) / 1.08);
  const letters = columns.map((column, at) =>
    [...column].map((letter, row) =>
      drawLine(letter, right - size * (0.5 + at * 1.25), top + size * (0.9 + row * 1.08), {
        ...lettering,
        size,
        align: 'center',
      }),
    ),
  );
  return letters.flat().join('');
}
