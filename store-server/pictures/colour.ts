import type { Palette } from './palettes.ts';

export const channels = (colour: string) => [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16));

const toHex = (parts: number[]) => `#${parts.map(part => Math.round(part).toString(16).padStart(2, '0')).join('')}`;

/** Lightness of a colour, from 0 for black to 1 for white. */
export function lightness(colour: string) {
  const [red = 0, green = 0, blue = 0] = channels(colour);
  return (red * 0.3 + green * 0.59 + blue * 0.11) / 255;
}

/** Mixes `share` of the second colour into the first. */
export const blend = (first: string, second: string, share: number) => {
  const other = channels(second);
  return toHex(channels(first).map((part, index) => part + (other[index]! - part) * share));
};

const DARK_ENOUGH = 0.42;

const vividness = (colour: string) => {
  const parts = channels(colour);
  return Math.max(...parts) - Math.min(...parts);
};

/** The palette's most vivid colour that is dark enough for white text. */
export function underWhite({ ground, deep, main, accent, ink }: Palette) {
  const dark = [ground, deep, main, accent, ink].filter(colour => lightness(colour) <= DARK_ENOUGH);
  return dark.length
    ? dark.reduce((best, colour) => (vividness(colour) > vividness(best) ? colour : best))
    : blend(deep, '#000000', 1 - DARK_ENOUGH / lightness(deep));
}

const darkestOf = (colours: readonly string[]) => colours.reduce((best, colour) => (lightness(colour) < lightness(best) ? colour : best));

/** A very dark shade of the palette's darkest colour. */
export const nightOf = ({ ground, deep, main, ink }: Palette) => blend(darkestOf([ground, deep, main, ink]), '#0b0712', 0.35);

/** A text colour that is readable on `colour`. */
export const inkOn = (colour: string, palette: Palette) => (lightness(colour) > 0.56 ? nightOf(palette) : '#fffaf0');
