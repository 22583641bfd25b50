import { deflateSync } from 'node:zlib';
import type { Random } from '../catalogue/random.ts';
import { channels } from './colour.ts';

/** Colours as red, green and blue up to 255. */
export type Rgb = readonly [red: number, green: number, blue: number];

/** Smooth noise in [0, 1] that never repeats within a picture. */
export function createNoise(random: Random) {
  const lattice = Float64Array.from({ length: 1024 }, random.next);
  // A page of covers calls this function a million times, so it avoids arrays and closures.
  return (x: number, y: number, octaves = 4) => {
    let sum = 0;
    let total = 0;
    let size = 0.5;
    let [px, py] = [x, y];
    for (let octave = 0; octave < octaves; octave += 1) {
      const column = Math.floor(px);
      const row = Math.floor(py);
      const dx = px - column;
      const dy = py - row;
      const u = dx * dx * (3 - 2 * dx);
      const at = column * 57 + row * 131;
      const top = lattice[at & 1023]! * (1 - u) + lattice[(at + 57) & 1023]! * u;
      const bottom = lattice[(at + 131) & 1023]! * (1 - u) + lattice[(at + 188) & 1023]! * u;
      sum += (top + (bottom - top) * dy * dy * (3 - 2 * dy)) * size;
      total += size;
      size /= 2;
      px = px * 2.03 + 17;
      py *= 2.03;
    }
    return sum / total;
  };
}

export type Noise = ReturnType<typeof createNoise>;

/** Creates a function that returns the colour at a place from 0 to 1 along a row of colours. */
export function createRamp(colours: readonly string[]) {
  const steps = Array.from({ length: 256 }, (_, index): Rgb => {
    const at = (index / 255) * (colours.length - 1);
    const from = Math.min(Math.floor(at), colours.length - 2);
    const [first, second] = [channels(colours[from]!), channels(colours[from + 1]!)];
    return [0, 1, 2].map(part => first[part]! + (second[part]! - first[part]!) * (at - from)) as unknown as Rgb;
  });
  return (place: number) => steps[Math.max(0, Math.min(255, Math.round(place * 255)))]!;
}

const CRCS = Array.from({ length: 256 }, (_, index) => {
  let crc = index;
  for (let bit = 0; bit < 8; bit += 1) crc = crc & 1 ? 0xedb88320 ^ (crc >>> 1) : crc >>> 1;
  return crc >>> 0;
});

function chunk(name: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(name, 'latin1'), data]);
  let crc = 0xffffffff;
  for (const byte of body) crc = CRCS[(crc ^ byte) & 255]! ^ (crc >>> 8);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE((crc ^ 0xffffffff) >>> 0);
  return Buffer.concat([length, body, check]);
}

const SIGNATURE = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);

/**
 * Creates a small PNG that looks like a blurred photograph when enlarged. `colourAt` gets coordinates from 0 to 1, from
 * the top left corner.
 */
export function photograph(across: number, down: number, colourAt: (x: number, y: number) => Rgb) {
  const stride = across * 3 + 1;
  const data = Buffer.alloc(stride * down);
  const above = new Uint8Array(across * 3);
  for (let row = 0; row < down; row += 1) {
    // PNG filter 2 stores the difference from the row above, which compresses well in soft pictures.
    data[row * stride] = 2;
    for (let column = 0; column < across; column += 1) {
      const colour = colourAt((column + 0.5) / across, (row + 0.5) / down);
      for (let part = 0; part < 3; part += 1) {
        const value = Math.max(0, Math.min(255, Math.round(colour[part]!)));
        const at = column * 3 + part;
        data[row * stride + 1 + at] = value - above[at]!;
        above[at] = value;
      }
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(across, 0);
  header.writeUInt32BE(down, 4);
  header.set([8, 2, 0, 0, 0], 8);
  const file = Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(data, { level: 4 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
  return `data:image/png;base64,${file.toString('base64')}`;
}
