/** Draws the picture files of src/ui/images.ts from the sources in assets/. */
import { readdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import sharp from 'sharp';
import { badges } from '../assets/pictures/badges';
import { icons } from '../assets/pictures/icons';
import type { Box, Drawing, Scheme } from '../assets/pictures/pen';
import type { Images } from '../src/ui/images';

/** Pixels to a point: enough for the densest screens that are common. */
const DENSITY = 3;
const ROW = /^ {2}(\w+): (?:single|pair)\(\s*(\d+),\s*(\d+),\s*(.*?)\),$(?=\n {2}\w|\n\})/gms;

const drawings: Record<keyof typeof Images, Drawing> = { ...icons, ...badges };
const root = path.join(__dirname, '..');
const folder = path.join(root, 'src/assets/images');

async function draw(file: string, box: Box, drawing: Drawing, scheme: Scheme) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${box.width * DENSITY}" height="${box.height * DENSITY}"
    viewBox="0 0 ${box.width} ${box.height}">${drawing(box, scheme)}</svg>`;
  const { size } = await sharp(Buffer.from(svg)).png({ palette: true, colours: 64, dither: 0, effort: 10 }).toFile(path.join(folder, file));
  return size;
}

async function main() {
  for (const file of readdirSync(folder)) rmSync(path.join(folder, file));
  const sizes: number[] = [];
  for (const [, name, height, width, files] of readFileSync(path.join(root, 'src/ui/images.ts'), 'utf8').matchAll(ROW)) {
    const box = { width: Number(width), height: Number(height) };
    const schemes: Scheme[] = ['light', 'dark'];
    for (const [, file] of files!.matchAll(/([\w]+\.png)/g))
      sizes.push(await draw(file!, box, drawings[name as keyof typeof Images], schemes.shift()!));
  }
  console.log(`${sizes.length} pictures, ${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1024)} kB`);
}

void main();
