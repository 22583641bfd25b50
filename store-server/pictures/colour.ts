import type { Palette } from './palettes.ts';

const channels = (colour: string) => [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16));

const toHex = (parts: number[]) => `#${parts.map(part => Math.round(part).toString(16).padStart(2, '0')).join('')}`;

/** From 0 for black to 1 for white. */
export function lightness(colour: string) {
  const [red = 0, green = 0, blue = 0] = channels(colour);
  return (red * 0.3 + green * 0.59 + blue * 0.11) / 255;
}

/** So much of the second colour in the first. */
export const blend = (first: string, second: string, share: number) => {
  const other = channels(second);
  return toHex(channels(first).map((part, index) => part + (other[index]! - part) * share));
};

const DARK_ENOUGH = 0.3;

/** The palette's own colour, as dark as white lettering needs it. */
export function underWhite({ ground, deep, main, accent }: Palette) {
  const colours = [ground, deep, main, accent];
  const darkest = colours.reduce((best, colour) => (lightness(colour) < lightness(best) ? colour : best));
  const light = lightness(darkest);
  return light > DARK_ENOUGH ? blend(darkest, '#000000', 1 - DARK_ENOUGH / light) : darkest;
}
