import type { Font } from 'opentype.js';
import { HostFont } from '#/bridges/host-contract';
import { font, readFont } from '../../../assets/pictures/pen';
import type { Os } from '../../phone/device';

/** Widths and heights of characters. Similar fonts take the place of the phones' own, which can't be had here. */

export type TextStyle = Record<string, any>;

export const FONT_FILES: Record<string, string> = {
  [HostFont.icons]: 'src/assets/fonts/icomoon.otf',
  [HostFont.ranking]: 'src/assets/fonts/Roboto-MediumItalic.otf',
};

const opened = new Map<string, Font>();

function open(file: string): Font {
  const font = opened.get(file) ?? readFont(file);
  opened.set(file, font);
  return font;
}

const weightOf = ({ fontWeight = 400 }: TextStyle) => ({ normal: 400, bold: 700 })[fontWeight as string] ?? Number(fontWeight);

/** Android's font for everything but Korean. */
const latinFont = (weight: number) =>
  open(`node_modules/@fontsource/roboto/files/roboto-latin-${weight >= 600 ? 700 : weight >= 450 ? 500 : 400}-normal.woff`);

const systemFont = (weight: number) => font(weight >= 650 ? 'Bold' : weight >= 550 ? 'SemiBold' : weight >= 450 ? 'Medium' : 'Regular');

/** Joiners and variation selectors. */
const INVISIBLE = /[\p{Cf}\u{fe00}-\u{fe0f}]/u;

const KOREAN = /[ᄀ-ᇿ⺀-鿿ꀀ-꓏가-힣豈-﫿＀-｠]/;

function readWidth(character: string, style: TextStyle, os: Os): number {
  if (INVISIBLE.test(character)) return 0;
  // All syllables of Android's Korean font have this width.
  if (os === 'android' && KOREAN.test(character)) return 0.92;
  const weight = weightOf(style);
  const own = FONT_FILES[style.fontFamily];
  const fonts = [...(own ? [open(own)] : []), ...(os === 'android' ? [latinFont(weight)] : []), systemFont(weight)];
  for (const font of fonts) {
    const { index, advanceWidth } = font.charToGlyph(character);
    if (index > 0) return advanceWidth! / font.unitsPerEm;
  }
  // Emoji are as wide as they are high.
  return 1;
}

const widths = new Map<string, number>();

/** The width of a character in em. */
export function widthOf(character: string, style: TextStyle, os: Os): number {
  const key = [character, style.fontFamily, style.fontWeight, os].join();
  const width = widths.get(key) ?? readWidth(character, style, os);
  widths.set(key, width);
  return width;
}

/** The height of a line in em, if the text's style doesn't set it. */
export function lineHeightOf(text: string, { fontFamily }: TextStyle, os: Os): number {
  const own = FONT_FILES[fontFamily];
  if (own) return (open(own).ascender - open(own).descender) / open(own).unitsPerEm;
  if (os === 'ios') return 1.2;
  // On Android a line is as high as the highest font in it.
  return KOREAN.test(text) ? 1.45 : 1.17;
}
