/*
 * Sets text as SVG paths from glyph outlines: single lines, blocks of broken lines and vertical
 * columns. The set functions try growing line counts, let `breakInto` divide the words, and return
 * lines with type sizes; the draw functions turn that result into markup through `drawLine`.
 * Widths are measured in multiples of the type size, so dividing the box by a width gives the size
 * that fits. A block must be drawn with the face and tracking it was set with, or its lines no
 * longer match the box.
 */
import { EM, glyphOf, type Face } from './faces.ts';

export type { Face } from './faces.ts';

export interface Lettering {
  face: Face;
  size: number;
  fill: string;
  /** Space between letters, as a fraction of the type size. */
  tracking?: number;
  align?: 'left' | 'center' | 'right';
  opacity?: number;
  /** Outline behind the letters. */
  edge?: { colour: string; width: number };
}

/**
 * Starts at minus one `tracking` because the sum also adds one after the last letter: three
 * letters get two gaps. The result counts in type sizes, so 2.5 at size 40 is 100 wide.
 */
export const widthOf = (text: string, face: Face, tracking = 0) =>
  [...text].reduce((width, character) => width + glyphOf(face, character).advance + tracking, -tracking);

const ALIGN = { left: 0, center: 0.5, right: 1 };

const round = (value: number) => Math.round(value * 100) / 100;

/** Draws one line of text. `y` is its baseline. */
export function drawLine(text: string, x: number, y: number, lettering: Lettering) {
  const { face, size, fill, tracking = 0, align = 'left', opacity = 1, edge } = lettering;
  const scale = size / EM;
  let pen = 0;
  let letters = '';
  for (const character of text) {
    const { outline, advance } = glyphOf(face, character);
    // A glyph with an empty outline adds no path but still moves the pen.
    if (outline) letters += `<path${pen ? ` transform="translate(${Math.round(pen)})"` : ''} d="${outline}"/>`;
    pen += (advance + tracking) * EM;
  }
  // `pen` includes one `tracking` after the last letter, which must not shift centred or
  // right-aligned text.
  const left = x - (pen / EM - tracking) * size * ALIGN[align];
  const place = `data-type="${Math.round(size)}" transform="translate(${round(left)} ${round(y)}) scale(${Math.round(scale * 1e5) / 1e5})"`;
  // The stroke lies inside the scaled group, so its width is divided by `scale` first: 4 at a
  // scale of 0.05 becomes 80 and is drawn 4 wide.
  const line = edge && `stroke="${edge.colour}" stroke-width="${Math.round(edge.width / scale)}" stroke-linejoin="round"`;
  return (
    (line ? `<g ${place} fill="${edge!.colour}" ${line}>${letters}</g>` : '') +
    `<g ${place} fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}>${letters}</g>`
  );
}

/** Breaks the words into `count` lines, so that the widest line is as narrow as possible. */
function breakInto(words: readonly string[], count: number, face: Face, tracking: number) {
  const widths = words.map(word => widthOf(word, face, tracking));
  // Word widths leave out the gap at their end, so a space brings its own advance and the tracking
  // on both sides.
  const space = widthOf(' ', face) + 2 * tracking;
  const lineWidth = (from: number, to: number) => widths.slice(from, to).reduce((sum, width) => sum + width, 0) + (to - from - 1) * space;
  const known = new Map<number, { width: number; ends: number[] }>();
  // Finds the best division of the words from `from` on, with the end index of each line. `known`
  // keeps results because different earlier breaks lead to the same remainder. There must be at
  // least as many words as lines, which the callers ensure by their loop limits.
  const rest = (from: number, lines: number): { width: number; ends: number[] } => {
    if (lines === 1) return { width: lineWidth(from, words.length), ends: [words.length] };
    const key = from * 16 + lines;
    let best = known.get(key);
    if (best) return best;
    // Leaves one word for every later line: with 5 words and 3 lines, the first line ends at 3 at
    // the latest.
    for (let end = from + 1; end <= words.length - lines + 1; end += 1) {
      const after = rest(end, lines - 1);
      const width = Math.max(lineWidth(from, end), after.width);
      if (!best || width < best.width) best = { width, ends: [end, ...after.ends] };
    }
    known.set(key, best!);
    return best!;
  };
  const { width, ends } = rest(0, count);
  // Each end is the start of the next line: ends 2 and 5 give words 0 to 1 and 2 to 4.
  return { width, lines: ends.map((end, index) => words.slice(ends[index - 1] ?? 0, end).join(' ')) };
}

export interface Block {
  lines: string[];
  /** Type size of each line. */
  sizes: number[];
  lead: number;
  height: number;
}

interface Box {
  width: number;
  height: number;
  largest: number;
}

const MOST_LINES = 8;

/** Sets a text as large as fits into the box, with breaks only between words. */
export function setBlock(text: string, face: Face, box: Box, tracking = 0, lead = 1.18): Block {
  const words = text.split(' ');
  let best: { lines: string[]; size: number } | null = null;
  for (let count = 1; count <= Math.min(words.length, MOST_LINES); count += 1) {
    const { lines, width } = breakInto(words, count, face, tracking);
    const size = Math.min(box.largest, box.width / width, box.height / (count * lead));
    if (!best || size > best.size * 1.06) best = { lines, size };
  }
  const { lines, size } = best!;
  return { lines, sizes: lines.map(() => size), lead, height: size * lead * lines.length };
}

/** Sets every line as wide as the box, as on posters. */
export function setPoster(text: string, face: Face, box: Box, lead = 1.06): Block {
  const words = text.split(' ');
  let best: Block | null = null;
  let most = 0;
  for (let count = 1; count <= Math.min(words.length, MOST_LINES); count += 1) {
    const { lines } = breakInto(words, count, face, 0);
    const full = lines.map(line => Math.min(box.largest, box.width / widthOf(line, face)));
    const high = full.reduce((sum, size) => sum + size * lead, 0);
    // Shrinks all lines alike if they are too high together: sizes 200 and 100 with lead 1.06 need
    // 318, so a box 159 high halves them to 100 and 50.
    const scale = Math.min(1, box.height / high);
    const sizes = full.map(size => size * scale);
    const smallest = Math.min(...sizes);
    // Compares the smallest line, since a division with one huge and one tiny line reads badly.
    if (smallest > most * 1.06) {
      most = smallest;
      best = { lines, sizes, lead, height: high * scale };
    }
  }
  return best!;
}

export function drawBlock({ lines, sizes, lead }: Block, x: number, top: number, lettering: Omit<Lettering, 'size'>) {
  let y = top;
  return lines
    .map((line, index) => {
      const size = sizes[index]!;
      y += size * lead;
      // `y` is already the bottom of this line, so the baseline lands 0.9 sizes below its top
      // whatever the lead: top 100, size 50 and lead 1.18 give 159 - 14 = 145.
      return drawLine(line, x, y - size * (lead - 0.9), { ...lettering, size });
    })
    .join('');
}

interface Columns {
  columns: string[];
  size: number;
  width: number;
  height: number;
}

const COLUMN_STEP = 1.22;
const ROW_STEP = 1.06;

/** Sets a vertical text in columns from right to left, with breaks only between words. */
export function setColumns(text: string, box: Box): Columns {
  const words = text.split(' ');
  let best: Columns | null = null;
  for (let count = 1; count <= words.length; count += 1) {
    const { lines } = breakInto(words, count, 'serif', 0);
    const longest = Math.max(...lines.map(longOf));
    // The longest column limits the size by height, the number of columns by width.
    const size = Math.min(box.largest, box.height / (longest * ROW_STEP), box.width / (count * COLUMN_STEP));
    if (!best || size > best.size * 1.04) {
      best = { columns: lines, size, width: size * COLUMN_STEP * count, height: longest * size * ROW_STEP };
    }
  }
  return best!;
}

/** Height of a column in letters. Spaces are shorter than letters. */
const longOf = (column: string) => [...column].reduce((sum, letter) => sum + (letter === ' ' ? 0.4 : 1), 0);

export const drawColumns = ({ columns, size }: Columns, right: number, top: number, lettering: Omit<Lettering, 'size'>) =>
  columns
    .flatMap((column, at) => {
      // Centre of the column: with `right` 200 and size 20, the first is at 190 and the second at
      // 165.6.
      const x = right - size * (0.5 + at * COLUMN_STEP);
      return [...column].map((letter, row) => {
        const y = top + size * (0.88 + longOf(column.slice(0, row)) * ROW_STEP);
        return letter === ' ' ? '' : drawLine(letter, x, y, { ...lettering, size, align: 'center' });
      });
    })
    .join('');
