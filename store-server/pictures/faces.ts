import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Command, Font, parse } from 'opentype.js';
import { createRandom } from '../catalogue/random.ts';

/** Letters are drawn as outlines, since an SVG picture can't load fonts and the device may have no Korean one. */
const FILES = {
  thin: 'pretendard/dist/web/static/woff-subset/Pretendard-Light.subset.woff',
  sans: 'pretendard/dist/web/static/woff-subset/Pretendard-Bold.subset.woff',
  black: 'pretendard/dist/web/static/woff-subset/Pretendard-Black.subset.woff',
  heavy: '@fontsource/black-han-sans/files/black-han-sans-korean-400-normal.woff',
  book: '@fontsource/nanum-myeongjo/files/nanum-myeongjo-korean-400-normal.woff',
  serif: '@fontsource/nanum-myeongjo/files/nanum-myeongjo-korean-800-normal.woff',
  hand: '@fontsource/gaegu/files/gaegu-korean-700-normal.woff',
};

type File = keyof typeof FILES;

/** Typefaces for lettering. `brush` is the serif face with worn edges. */
export type Face = File | 'brush';

/** Fallback fonts for missing characters, mostly Latin letters. */
const SPARE: Record<File, File> = { thin: 'thin', sans: 'sans', black: 'black', heavy: 'black', book: 'thin', serif: 'sans', hand: 'sans' };

/** Makes the parser read each glyph only when it is first drawn. */
const LAZY = { lowMemory: true };

const fonts = new Map<File, Font>();
const require = createRequire(import.meta.url);
let opentype: { parse: typeof parse } | undefined;

function fontOf(file: File) {
  let font = fonts.get(file);
  if (!font) {
    const { buffer, byteOffset, length } = readFileSync(require.resolve(FILES[file]));
    opentype ??= require('opentype.js') as { parse: typeof parse };
    font = opentype.parse(buffer.slice(byteOffset, byteOffset + length) as ArrayBuffer, LAZY);
    fonts.set(file, font);
  }
  return font;
}

/** Outline coordinates are whole thousandths of the type size. */
export const EM = 1000;

const toOutline = ({ type, x1, y1, x2, y2, x, y }: Command) =>
  type +
  [x1, y1, x2, y2, x, y]
    .filter(value => value !== undefined)
    .map(Math.round)
    .join(' ');

/** Gives letters a brushed look, with uneven edges and a slight slant. */
function wear(commands: readonly Command[], seed: number): Command[] {
  const random = createRandom(seed);
  const worn: Command[] = [];
  const shake = (value: number, by: number) => value + (random.next() - 0.5) * by;
  let [fromX, fromY] = [0, 0];
  const lean = (x: number, y: number) => x - y * 0.13;
  for (const command of commands) {
    const { type, x = 0, y = 0 } = command;
    if (type === 'Z') {
      worn.push(command);
      continue;
    }
    const far = Math.hypot(x - fromX, y - fromY);
    const steps = type === 'M' ? 1 : Math.min(5, Math.max(1, Math.round(far / 55)));
    for (let step = 1; step <= steps; step += 1) {
      const at = step / steps;
      const [cx, cy] = type === 'Q' || type === 'C' ? [command.x1!, command.y1!] : [(fromX + x) / 2, (fromY + y) / 2];
      const px = (1 - at) ** 2 * fromX + 2 * at * (1 - at) * cx + at ** 2 * x;
      const py = (1 - at) ** 2 * fromY + 2 * at * (1 - at) * cy + at ** 2 * y;
      worn.push({ type: type === 'M' ? 'M' : 'L', x: shake(lean(px, py), 24), y: shake(py, 20) });
    }
    [fromX, fromY] = [x, y];
  }
  return worn;
}

interface Glyph {
  outline: string;
  /** Width of the glyph, as a fraction of the type size. */
  advance: number;
}

const glyphs = new Map<string, Glyph>();

export function glyphOf(face: Face, character: string): Glyph {
  const key = face + character;
  let made = glyphs.get(key);
  if (!made) {
    const file = face === 'brush' ? 'serif' : face;
    const own = fontOf(file);
    const font = own.charToGlyph(character).index > 0 ? own : fontOf(SPARE[file]);
    const glyph = font.charToGlyph(character);
    const { commands } = glyph.getPath(0, 0, EM);
    made = {
      outline: (face === 'brush' ? wear(commands, character.charCodeAt(0)) : commands).map(toOutline).join(''),
      advance: (glyph.advanceWidth ?? font.unitsPerEm) / font.unitsPerEm,
    };
    glyphs.set(key, made);
  }
  return made;
}
