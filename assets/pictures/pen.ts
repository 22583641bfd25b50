import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { parse } from 'opentype.js';
import { VizeDezoz } from '../../src/ui/theme/colours';

/** Size of a picture, in the app's layout points. */
export interface Box {
  width: number;
  height: number;
}
export type Scheme = 'light' | 'dark';
export type Drawing = (box: Box, scheme: Scheme) => string;
type Colour = keyof typeof VizeDezoz;

const load = createRequire(__filename);

/** Colour of most pictures. Callers tint them; without a tint, they are readable in both colour schemes. */
export const INK: string = VizeDezoz.fillTertiary.light;
export const WHITE: string = VizeDezoz.white.light;
export const colour = (name: Colour, scheme: Scheme) => VizeDezoz[name][scheme];

/** One stroke weight for each size, so that pictures side by side look alike. */
const WEIGHTS: [upTo: number, weight: number][] = [
  [12, 1.2],
  [14, 1.25],
  [16, 1.35],
  [18, 1.4],
  [20, 1.5],
  [26, 1.6],
  [36, 1.7],
  [40, 2.2],
  [Infinity, 2.6],
];
export const weightFor = (size: number) => WEIGHTS.find(([upTo]) => size <= upTo)![1];

/** Shapes of a Lucide icon, on a grid of 24 by 24. */
export function lucide(name: string): string[] {
  const svg = readFileSync(load.resolve(`lucide-static/icons/${name}.svg`), 'utf8');
  return svg.match(/<(?:path|circle|rect|line|polyline|polygon|ellipse)\b[^>]*>/g) ?? [];
}

interface LineStyle {
  /** Side of the icon's grid, in points. Defaults to the box's shorter side. */
  size?: number;
  colour?: string;
  fill?: string;
  weight?: number;
  /** Offset of the shapes from the box's centre. */
  x?: number;
  y?: number;
}

/** Draws icon shapes in the middle of the box. The stroke weight doesn't scale with them. */
export function lines(shapes: string | string[], { width, height }: Box, style: LineStyle = {}): string {
  const size = style.size ?? Math.min(width, height);
  const { colour: stroke = INK, fill = 'none', weight = weightFor(size), x = 0, y = 0 } = style;
  const scale = size / 24;
  const left = (width - size) / 2 + x;
  const top = (height - size) / 2 + y;
  return `<g transform="translate(${left} ${top}) scale(${scale})" fill="${fill}" stroke="${stroke}" stroke-width="${weight / scale}"
    stroke-linecap="round" stroke-linejoin="round">${[shapes].flat().join('')}</g>`;
}

/** Cuts the shapes in `holes` out of `content`. */
export function cut(content: string, holes: string): string {
  const id = `cut-${content.length}-${holes.length}`;
  return `<mask id="${id}" maskUnits="userSpaceOnUse" x="-99" y="-99" width="999" height="999"><rect x="-99" y="-99" width="999" height="999" fill="#fff"/>
    ${holes}</mask><g mask="url(#${id})">${content}</g>`;
}

export type Weight = 'Regular' | 'Medium' | 'SemiBold' | 'Bold' | 'ExtraBold' | 'Black';
const fonts = new Map<Weight, ReturnType<typeof parse>>();

export function readFont(file: string) {
  const { buffer, byteOffset, length } = readFileSync(file);
  return parse(buffer.slice(byteOffset, byteOffset + length) as ArrayBuffer);
}

export function font(weight: Weight) {
  let found = fonts.get(weight);
  if (!found) {
    const file = path.join(path.dirname(load.resolve('pretendard/package.json')), `dist/public/static/Pretendard-${weight}.otf`);
    found = readFont(file);
    fonts.set(weight, found);
  }
  return found;
}

interface TextStyle {
  size: number;
  weight?: Weight;
  /** Squeezes or stretches the text to this width. */
  width?: number;
  x?: number;
  y?: number;
}

/** Outlines of a text in the middle of the box, centred by the height of a letter, not of the line. */
export function textPath(text: string, box: Box, { size, weight = 'Bold', width, x = 0, y = 0 }: TextStyle): string {
  const outlines = font(weight).getPath(text, 0, 0, size);
  const bounds = outlines.getBoundingBox();
  const letter = font(weight)
    .getPath(/[가-힣]/.test(text) ? '한' : 'H', 0, 0, size)
    .getBoundingBox();
  const stretch = width ? width / (bounds.x2 - bounds.x1) : 1;
  const left = box.width / 2 + x - ((bounds.x1 + bounds.x2) / 2) * stretch;
  const baseline = box.height / 2 + y - (letter.y1 + letter.y2) / 2;
  // Coordinates are rounded, since opentype.js can't write numbers as small as 1e-7.
  const round = (value: number) => Math.round(value * 1000) / 1000;
  for (const point of outlines.commands) {
    for (const key of ['x', 'x1', 'x2'] as const) if (key in point) point[key] = round(point[key]! * stretch + left);
    for (const key of ['y', 'y1', 'y2'] as const) if (key in point) point[key] = round(point[key]! + baseline);
  }
  return outlines.toPathData(3);
}

export const text = (content: string, box: Box, style: TextStyle & { colour?: string }) =>
  `<path fill="${style.colour ?? INK}" d="${textPath(content, box, style)}"/>`;

/** A filled rectangle over the whole box. */
export const plate = ({ width, height }: Box, fill: string, radius = 0) =>
  `<rect width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
