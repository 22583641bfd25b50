import type { Random } from '../catalogue/random.ts';
import type { Palette } from './palettes.ts';

/** Backgrounds and patterns; each fills a picture of the given size. */
export interface Canvas {
  width: number;
  height: number;
  palette: Palette;
  random: Random;
}

export const rect = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`;
export const circle = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;

export const fade = (id: string, from: string, to: string, turn = 0) =>
  `<linearGradient id="${id}" gradientTransform="rotate(${turn || 90})"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

function ridge({ width, height, random }: Canvas, top: number, rough: number) {
  let d = `M0 ${height}V${top}`;
  const steps = 6;
  for (let step = 1; step <= steps; step += 1) {
    const x = (width * step) / steps;
    const y = top + (random.next() - 0.5) * rough;
    d += `S${x - width / steps / 2} ${y + (random.next() - 0.5) * rough * 0.4} ${x} ${y}`;
  }
  return `${d}V${height}z`;
}

/** Hills in the evening, or waves when they are low. */
export function hills(canvas: Canvas, top = 0.55, layers = 4) {
  const { width, height, palette, random } = canvas;
  const sun = circle(width * (0.25 + random.next() * 0.5), height * (top - 0.02), width * 0.17, palette.accent);
  const fills = [palette.deep, palette.main, palette.accent, palette.ink];
  const ridges = Array.from({ length: layers }, (_, layer) => {
    const y = height * (top + ((1 - top) * layer) / layers);
    return `<path d="${ridge(canvas, y, height * 0.09)}" fill="${fills[layer % fills.length]}" opacity="${layer === 2 ? 0.85 : 1}"/>`;
  });
  return sun + ridges.join('');
}

export function stars({ width, height, palette, random }: Canvas, count = 50) {
  return Array.from({ length: count }, () =>
    circle(
      Math.round(random.next() * width),
      Math.round(random.next() * height * 0.7),
      0.8 + random.next() * 2,
      palette.ink,
      'opacity=".8"',
    ),
  ).join('');
}

/** Towers before a huge moon. */
export function towers(canvas: Canvas) {
  const { width, height, palette, random } = canvas;
  const moon =
    circle(width / 2, height * 0.4, width * 0.33, palette.main) +
    circle(width / 2, height * 0.4, width * 0.4, palette.main, 'opacity=".16"');
  const tower = (x: number, top: number, wide: number, fill: string) => {
    const lights = Array.from({ length: 3 }, (_, row) => rect(x - 3, top + wide * 0.7 + row * wide * 0.9, 6, 13, palette.main, 'rx="3"'));
    const body = `M${x - wide / 2} ${height}V${top}H${x + wide / 2}V${height}z`;
    const roof = `M${x - wide * 0.66} ${top}L${x} ${top - wide * 1.5}L${x + wide * 0.66} ${top}z`;
    return `<path d="${body}${roof}" fill="${fill}"/>${lights.join('')}`;
  };
  const far = [0.16, 0.34, 0.7, 0.87].map(at => tower(width * at, height * (0.5 + random.next() * 0.14), width * 0.08, palette.deep));
  const near = tower(width * (0.45 + random.next() * 0.1), height * 0.36, width * 0.13, palette.ground);
  return stars(canvas) + moon + far.join('') + near + `<path d="${ridge(canvas, height * 0.74, height * 0.06)}" fill="${palette.ground}"/>`;
}

/** Brush-like peaks under a red sun. */
export function peaks({ width, height, palette, random }: Canvas) {
  const peak = (x: number, top: number, wide: number, opacity: number) =>
    `<path d="M${x - wide} ${height}C${x - wide * 0.5} ${top + 130} ${x - wide * 0.2} ${top + 20} ${x} ${top}C${x + wide * 0.16} ${top + 40} ${x + wide * 0.5} ${top + 160} ${x + wide} ${height}z" fill="${palette.main}" opacity="${opacity}"/>`;
  const sun = circle(width * 0.3, height * 0.3, width * 0.15, palette.accent);
  return (
    sun +
    peak(width * 0.8, height * 0.42, width * 0.55, 0.25) +
    peak(width * (0.15 + random.next() * 0.1), height * 0.55, width * 0.5, 0.5) +
    peak(width * 0.58, height * 0.62, width * 0.62, 1)
  );
}

/** A lit doorway in the dark. */
export function doorway({ width, height, palette, random }: Canvas) {
  const x = width * (0.42 + random.next() * 0.2);
  const [top, bottom, wide] = [height * 0.42, height * 0.74, width * 0.2];
  return (
    rect(0, bottom, width, height - bottom, palette.deep) +
    `<path d="M${x} ${bottom}h${wide}l${width * 0.3} ${height - bottom}h${-wide - width * 0.5}z" fill="${palette.main}" opacity=".9"/>` +
    rect(x, top, wide, bottom - top, palette.main) +
    circle(x + wide * 0.5, top + wide * 0.75, wide * 0.15, palette.ground) +
    `<path d="M${x + wide * 0.28} ${bottom + 40}V${top + wide * 1.2}q0 ${-wide * 0.25} ${wide * 0.22} ${-wide * 0.25}t${wide * 0.22} ${wide * 0.25}V${bottom + 40}z" fill="${palette.ground}"/>`
  );
}

/** Rows of windows, few of them lit. */
export function windows({ width, height, palette, random }: Canvas) {
  const [columns, rows] = [5, 8];
  const [wide, high] = [width / (columns * 1.55), height / (rows * 1.75)];
  const lit = random.int(8, columns * rows - 12);
  const panes = Array.from({ length: columns * rows }, (_, index) => {
    const x = width * 0.06 + ((index % columns) * (width * 0.88 - wide)) / (columns - 1);
    const y = height * 0.3 + Math.floor(index / columns) * height * 0.092;
    const fill = index === lit ? palette.accent : random.chance(0.13) ? palette.main : palette.deep;
    return rect(Math.round(x), Math.round(y), Math.round(wide), Math.round(high), fill, 'rx="2"');
  });
  return panes.join('');
}

/** Quarter circles, discs and bars on a grid. */
export function tiles({ width, palette, random }: Canvas, columns: number, rows: number, top: number) {
  const size = width / columns;
  const fills = [palette.main, palette.accent, palette.deep, palette.ink];
  const tile = (column: number, row: number) => {
    const [x, y] = [column * size, top + row * size];
    const [fill, other] = random.some(fills, 2) as [string, string];
    const turn = `transform="rotate(${random.int(0, 3) * 90} ${x + size / 2} ${y + size / 2})"`;
    const kind = random.int(0, 5);
    if (kind === 0) return `<path ${turn} d="M${x} ${y}h${size}a${size} ${size} 0 0 1 ${-size} ${size}z" fill="${fill}"/>`;
    if (kind === 1) return rect(x, y, size, size, fill) + circle(x + size / 2, y + size / 2, size * 0.3, other);
    if (kind === 2) return `<path ${turn} d="M${x} ${y}h${size}L${x} ${y + size}z" fill="${fill}"/>`;
    if (kind === 3) return `<g ${turn}>${[0, 1, 2].map(bar => rect(x, y + (bar * size) / 3, size, size / 6, fill)).join('')}</g>`;
    if (kind === 4) return circle(x + size / 2, y + size / 2, size / 2, fill);
    return `<path ${turn} d="M${x} ${y + size / 2}a${size / 2} ${size / 2} 0 0 1 ${size} 0z" fill="${fill}"/>`;
  };
  return Array.from({ length: columns * rows }, (_, index) => tile(index % columns, Math.floor(index / columns))).join('');
}

/** Stems with leaves and blossoms growing in from the edges. */
export function garden({ width, height, palette, random }: Canvas) {
  const leaf = (x: number, y: number, turn: number, size: number, fill: string) =>
    `<path transform="translate(${x} ${y}) rotate(${turn})" d="M0 0C${size * 0.4} ${-size * 0.5} ${size} ${-size * 0.4} ${size * 1.3} 0C${size} ${size * 0.4} ${size * 0.4} ${size * 0.5} 0 0z" fill="${fill}"/>`;
  const blossom = (x: number, y: number, size: number) =>
    Array.from({ length: 5 }, (_, petal) => {
      const angle = (petal * 72 * Math.PI) / 180;
      return circle(
        Math.round(x + Math.cos(angle) * size * 0.62),
        Math.round(y + Math.sin(angle) * size * 0.62),
        size * 0.5,
        palette.accent,
      );
    }).join('') + circle(x, y, size * 0.36, palette.ground);
  const corner = (x: number, y: number, base: number) =>
    Array.from({ length: 9 }, (_, index) =>
      leaf(
        x,
        y,
        base + (index - 4) * 15 + random.int(-5, 5),
        width * (0.16 + random.next() * 0.15),
        index % 3 ? palette.main : palette.deep,
      ),
    ).join('') +
    [0, 1, 2]
      .map(index => {
        const angle = ((base + (index - 1) * 34) * Math.PI) / 180;
        const far = width * (0.14 + index * 0.045);
        return blossom(Math.round(x + Math.cos(angle) * far), Math.round(y + Math.sin(angle) * far), width * 0.055);
      })
      .join('');
  return corner(0, 0, 45) + corner(width, height, 225) + (random.chance(0.5) ? corner(width, 0, 135) : '');
}
