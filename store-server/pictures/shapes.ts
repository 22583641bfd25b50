import type { Random } from '../catalogue/random.ts';
import { blend, lightness } from './colour.ts';
import type { Palette } from './palettes.ts';

/** Size, palette and random numbers of a picture. The numbers are seeded, so it always looks the same. */
export interface Canvas {
  width: number;
  height: number;
  palette: Palette;
  random: Random;
}

export const rect = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" fill="${fill}"${more && ` ${more}`}/>`;
export const circle = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="${fill}"${more && ` ${more}`}/>`;
export const oval = (x: number, y: number, wide: number, high: number, fill: string, more = '') =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(wide)}" ry="${round(high)}" fill="${fill}"${more && ` ${more}`}/>`;
export const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}"${more && ` ${more}`}/>`;
export const line = (d: string, stroke: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${round(width)}" stroke-linecap="round" stroke-linejoin="round"${more && ` ${more}`}/>`;

export const round = (value: number) => Math.round(value * 10) / 10;

export const group = (content: string, { x = 0, y = 0, turn = 0, scale = 1, flip = false, more = '' }) =>
  `<g transform="translate(${round(x)} ${round(y)})${turn ? ` rotate(${round(turn)})` : ''}${scale !== 1 || flip ? ` scale(${flip ? -round3(scale) : round3(scale)} ${round3(scale)})` : ''}"${more && ` ${more}`}>${content}</g>`;

const round3 = (value: number) => Math.round(value * 1000) / 1000;

/** A linear gradient, by default from top to bottom. Stops are [place, colour, opacity]. */
export const gradient = (id: string, stops: readonly (readonly [number, string, number?])[], turn = 90) =>
  `<defs><linearGradient id="${id}" gradientTransform="rotate(${turn} .5 .5)">${stops
    .map(
      ([at, colour, opacity]) =>
        `<stop offset="${at}" stop-color="${colour}"${opacity === undefined ? '' : ` stop-opacity="${opacity}"`}/>`,
    )
    .join('')}</linearGradient></defs>`;

export const glow = (id: string, colour: string, strength = 1) =>
  `<defs><radialGradient id="${id}"><stop stop-color="${colour}" stop-opacity="${strength}"/><stop offset=".45" stop-color="${colour}" stop-opacity="${round(strength * 0.4)}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient></defs>`;

/** Recolours a drawing in shades between two colours. */
export function inTwoColours(drawing: string, dark: string, light: string) {
  return drawing.replace(/#([0-9a-f]{6})\b/g, colour => blend(dark, light, lightness(colour)));
}
