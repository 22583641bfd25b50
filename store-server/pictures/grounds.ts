/*
 * Paints backgrounds as small pictures worked out point by point from noise, then stretches them
 * over the canvas as an SVG image. A scene is built once from the canvas size and its random
 * source, and the chosen ground turns that scene into a function from a place to a colour. Places
 * run from 0 at the left and top towards 1 at the right and bottom, whatever the proportions. A
 * ground decides how light a place is and leaves the colour to the ramp, so any ground can be
 * shown in any light.
 */
import { createNoise, createRamp, photograph, type Noise, type Rgb } from './photo.ts';
import type { Canvas } from './shapes.ts';

/** Colours from the darkest to the lightest. */
export type Light = readonly [string, string, string, string, string];

export const LIGHTS = {
  dusk: ['#1d1b3a', '#4b2c5e', '#a6486a', '#f08a5d', '#ffd29a'],
  dawn: ['#31446b', '#6d7fae', '#c9a6bf', '#f7cdb4', '#fff0d6'],
  night: ['#070b1a', '#101f3f', '#1f3f6b', '#4d7ba6', '#cfe3ee'],
  noon: ['#2c6a9b', '#5b9fc9', '#9fcfe3', '#d9edf0', '#ffffff'],
  fog: ['#3b4a4e', '#6e8284', '#a3b3b1', '#cfd9d4', '#f0f3ee'],
  forest: ['#0d1f1a', '#1d4034', '#3f6f4f', '#8fb070', '#eef0bd'],
  ember: ['#160a0c', '#4a1216', '#9c2a1c', '#ec7a2a', '#ffe08a'],
  violet: ['#120b2c', '#33206b', '#6b3fa0', '#c27bd0', '#ffd9f2'],
  sand: ['#4a2f24', '#8f5f43', '#cf9a68', '#ecca98', '#fbeed2'],
  rose: ['#5c2a3c', '#a8526a', '#e08e98', '#f7c6bd', '#fff0e8'],
  sea: ['#062a3a', '#0d5566', '#2b8f96', '#8fcfc4', '#f2f7dc'],
  grey: ['#15171a', '#3a3e44', '#74797f', '#b5b8bb', '#eeeeec'],
  teal: ['#06181c', '#0e3b40', '#1f7072', '#6fc0a8', '#f4eec4'],
} satisfies Record<string, Light>;

export type LightName = keyof typeof LIGHTS;

interface Scene {
  noise: Noise;
  /**
   * Turns a lightness into a colour, with higher places lighter. It has to accept places beyond 1
   * as well: the sky behind the mountains reaches 0.62 + 0.62 = 1.24 at the bottom, before noise.
   */
  ramp: (place: number) => Rgb;
  /** Height of the picture divided by its width. */
  tall: number;
  /** Points in a row. */
  across: number;
  /** Random numbers from 0 to 1 that vary the picture. */
  chance: readonly number[];
}

/** Approximate number of points in a picture, whatever its proportions. */
const POINTS = 17_000;

/**
 * Works in two stages. The outer call runs once for a picture and can prepare ridges, trunks or
 * discs; the inner one runs for single points, so costly work belongs outside it.
 */
type Paint = (scene: Scene) => (x: number, y: number) => Rgb;

const clamp = (value: number) => Math.max(0, Math.min(1, value));
/**
 * A share of 1 or more returns the second colour itself, not a copy. A share below 0 would
 * overshoot the first colour, so callers clamp it.
 */
const mix = (first: Rgb, second: Rgb, share: number): Rgb =>
  share >= 1 ? second : (first.map((part, index) => part + (second[index]! - part) * share) as unknown as Rgb);
/**
 * Eases from 0 to 1 with a gentle start and end: smooth(0.2, 0.8, 0.35) gives at = 0.25 and a
 * result of about 0.16. The two limits must differ, or the division fails.
 */
const smooth = (from: number, to: number, value: number) => {
  const at = clamp((value - from) / (to - from));
  return at * at * (3 - 2 * at);
};

/** Caches a value that depends only on the column. */
function byColumn(across: number, valueAt: (x: number) => number) {
  // NaN marks a column not worked out yet, as 0 could be a real value. Here x must be at least 0
  // and below 1, since 1 would point past the end of the array.
  const known = new Float64Array(across).fill(NaN);
  return (x: number) => {
    const column = Math.floor(x * across);
    const value = known[column]!;
    return Number.isNaN(value) ? (known[column] = valueAt(x)) : value;
  };
}

const GROUNDS = {
  /** Clouds that the sun reaches from below. */
  sky:
    ({ noise, ramp, tall, chance: [a = 0, b = 0] }) =>
    (x, y) => {
      // Multiplying y by tall measures it in picture widths, like x, so the proportions don't
      // distort the noise. The chance offsets move the view to another part of the noise.
      const cloud = noise(x * 2.2 + a * 9, y * tall * (3.4 + b * 3) + b * 9, 5);
      // The base rises from 0.06 at the top to 0.78 at the bottom. Clouds count for about 0.74 of
      // their strength at the top edge and fully from y = 0.1 down.
      return ramp(y * 0.72 + 0.06 + (cloud - 0.45) * 0.75 * smooth(0, 0.3, y + 0.2));
    },
  mountains: ({ noise, ramp, tall, across, chance: [a = 0, b = 0] }) => {
    // Ridges are listed from the farthest to the nearest, and each is painted over the ones
    // before. Their base height moves down from 0.36 to 0.86 while the shade darkens from 0.68 to
    // 0.055.
    const ridges = Array.from({ length: 6 }, (_, index) => {
      const top = 0.36 + index * 0.1;
      const seed = index * 7 + a * 50;
      const edgeAt = byColumn(across, x => top + (0.5 - noise(x * 2.1 + seed, seed, 5)) * (0.32 + index * 0.05));
      return { edgeAt, shade: 0.68 - index * 0.125 };
    });
    // Half the height of one row of points. An edge blends over one row: the share is 0 at -soft,
    // 0.5 on the edge and 1 at +soft, which avoids jagged outlines.
    const soft = 0.5 / (across * tall);
    return (x, y) => {
      let colour = ramp(0.62 + y * 0.62 + (noise(x * 2 + b * 9, y * tall * 4, 3) - 0.5) * 0.14);
      for (const { edgeAt, shade } of ridges) {
        const below = y - edgeAt(x);
        if (below > -soft) colour = mix(colour, ramp(shade + below * 0.55), clamp(0.5 + below / soft / 2));
      }
      return colour;
    };
  },
  sea: ({ noise, ramp, tall, chance: [a = 0, b = 0] }) => {
    const [horizon, sun] = [0.42 + a * 0.2, 0.25 + b * 0.5];
    return (x, y) => {
      // Both the glow in the sky and the glitter on the water use this distance, which keeps the
      // glitter under the sun.
      const near = Math.abs(x - sun);
      if (y < horizon)
        return ramp(
          0.3 +
            (y / horizon) * 0.5 +
            0.25 * Math.exp(-(near ** 2 * 12 + (horizon - y) ** 2 * 26)) +
            (noise(x * 2, y * tall * 9, 4) - 0.5) * 0.24,
        );
      const deep = (y - horizon) / (1 - horizon);
      // The square root squeezes the waves together at the horizon and spreads them towards the
      // viewer, while the factor on x falls from 14 to 5 to widen them.
      const waves = noise(x * (14 - deep * 9), deep ** 0.5 * 34, 3);
      const glitter = Math.exp(-((near / (0.05 + deep * 0.2)) ** 2)) * smooth(0.5, 0.75, waves);
      return ramp(0.46 - deep * 0.4 + (waves - 0.5) * 0.26 + glitter * 0.6);
    };
  },
  forest: ({ noise, ramp, tall, chance: [a = 0] }) => {
    // Trunks run from far to near, so the later, wider and darker ones cover the earlier. The
    // width grows from 0.006 to about 0.053.
    const trunks = Array.from({ length: 26 }, (_, index) => {
      const far = 1 - index / 26;
      return { x: (noise(index * 3.7, a * 40, 2) * 2.4 + index * 0.381) % 1, wide: 0.006 + (1 - far) ** 1.6 * 0.05, far };
    });
    return (x, y) => {
      let place = 0.95 - Math.abs(y - 0.42) * 0.55 - Math.abs(x - 0.3 - a * 0.4) * 0.5 + (noise(x * 5, y * tall * 4, 3) - 0.5) * 0.2;
      for (const trunk of trunks) {
        // Skips distant trunks before the noise is computed. The margin of 0.03 leaves room for
        // the bend, which stays within 0.025 either way for noise from 0 to 1.
        if (Math.abs(x - trunk.x) > trunk.wide + 0.03) continue;
        const bend = (noise(trunk.x * 30, y * 2, 2) - 0.5) * 0.05;
        const inside = 1 - smooth(trunk.wide * 0.7, trunk.wide, Math.abs(x + bend - trunk.x));
        place += (trunk.far * 0.62 + 0.03 - place) * inside;
      }
      return ramp(place * (1 - smooth(0.78, 1, y) * 0.75));
    };
  },
  /** The lights of a street, out of focus. */
  lights: ({ noise, ramp, tall, chance }) => {
    const [a = 0, b = 0] = chance;
    const discs = Array.from({ length: 34 }, (_, index) => ({
      x: noise(index * 5.1, a * 60, 1) * 1.3 - 0.15,
      y: 0.12 + noise(index * 9.3, b * 60 + 5, 1) * 0.8,
      size: 0.03 + noise(index * 2.7, 77, 1) ** 2 * 0.16,
      bright: 0.16 + noise(index * 1.9, 31, 1) * 0.4,
    }));
    return (x, y) => {
      let place = 0.06 + y * 0.16 + noise(x * 3, y * 3, 2) * 0.12;
      for (const { x: dx, y: dy, size, bright } of discs) {
        // Squared distance in disc radii, so most misses need no square root. Scaling by tall
        // keeps the discs round.
        const square = ((x - dx) ** 2 + ((y - dy) * tall) ** 2) / size ** 2;
        if (square >= 1) continue;
        const far = Math.sqrt(square);
        // Light is added, so overlapping discs get brighter. A disc rises from 0.7 of its
        // brightness in the middle towards the rim, then fades out over the last 0.14 of its
        // radius.
        place += bright * (0.7 + far * 0.3) * (1 - smooth(0.86, 1, far));
      }
      return ramp(place);
    };
  },
  /** Sun through a window on a bare wall. */
  window:
    ({ noise, ramp, tall, chance: [a = 0, b = 0] }) =>
    (x, y) => {
      // Slanted coordinates that lean the panes as low sunlight would.
      const [u, v] = [x - (y - 0.5) * (0.3 + a * 0.3), (y - x * 0.22 - 0.1 - b * 0.12) * tall];
      const inside = (value: number, from: number, to: number) =>
        smooth(from - 0.02, from + 0.02, value) * (1 - smooth(to - 0.02, to + 0.02, value));
      // Two columns times three rows give six panes. The dark bar between columns comes from the
      // fades: one ends at 0.48, just where the next begins.
      const panes = inside(u, 0.2, 0.46) + inside(u, 0.5, 0.76);
      const rows = inside(v, 0.12, 0.44) + inside(v, 0.48, 0.8) + inside(v, 0.84, 1.12);
      const sun = panes * rows;
      // Where no sun falls this stays 0 and the noise is skipped.
      const leaves = sun && smooth(0.42, 0.58, noise(x * 7 + a * 30, y * tall * 7 + b * 30, 3));
      return ramp(0.5 + sun * (0.22 + leaves * 0.24) - y * 0.08);
    },
  space:
    ({ noise, ramp, tall, chance: [a = 0, b = 0] }) =>
    (x, y) => {
      const lean = x * 0.8 + y * tall * (b - 0.5) * 1.4;
      const dust = noise(x * 2.6 + a * 20, y * tall * 2.6, 5);
      const band = Math.exp(-((lean - 0.4) ** 2) * 7);
      const star = noise(x * 90, y * tall * 90, 1) > 0.955 ? 0.5 : 0;
      return ramp(0.02 + band * dust * 0.95 + star * (0.4 + band));
    },
  dunes: ({ noise, ramp, tall, across, chance: [a = 0] }) => {
    const dunes = Array.from({ length: 5 }, (_, index) => {
      // Shared by the crest line and the shading below it, so light and shadow follow the shape of
      // the dune.
      const phase = (x: number) => x * (3.2 + index * 0.7) + a * 9 + index * 2;
      const edgeAt = byColumn(
        across,
        x => 0.4 + index * 0.13 + Math.sin(phase(x)) * 0.05 + (noise(x * 2 + index * 9, a * 9, 2) - 0.5) * 0.12,
      );
      return { phase, edgeAt, shade: 0.56 - index * 0.05 };
    });
    const soft = 0.5 / (across * tall);
    return (x, y) => {
      let colour = ramp(0.98 - (0.45 - y) * 0.7);
      for (const { phase, edgeAt, shade } of dunes) {
        const below = y - edgeAt(x);
        if (below <= -soft) continue;
        const ripples = noise(x * 5 + below * 12, y * tall * 26, 2) - 0.5;
        colour = mix(
          colour,
          ramp(shade + Math.cos(phase(x) + below * 7) * 0.2 + ripples * 0.1 - below * 0.3),
          clamp(0.5 + below / soft / 2),
        );
      }
      return colour;
    };
  },
  /** Ink or milk in water. */
  smoke:
    ({ noise, ramp, tall, chance: [a = 0, b = 0] }) =>
    (x, y) => {
      // Two noise values shift the place where the final noise is read, which pulls plain blotches
      // into curls.
      const [dx, dy] = [noise(x * 2 + a * 20, y * tall * 2, 3), noise(x * 2 + 40, y * tall * 2 + b * 20, 3)];
      return ramp(smooth(0.22, 0.8, noise(x * 1.8 + dx * 3.2, y * tall * 1.8 + dy * 3.2, 4)));
    },
  paint:
    ({ noise, ramp, tall, chance: [a = 0, b = 0] }) =>
    (x, y) => {
      const bands = noise(x * 0.9 + a * 20, y * tall * (1.6 + b * 2), 2);
      // Noise that changes much faster down than across gives long, flat brush strokes.
      const strokes = noise(x * 4, y * tall * 34 + a * 9, 3) - 0.5;
      return ramp(smooth(0.2, 0.8, bands + strokes * 0.28));
    },
  /** A wet street, or a pane in the rain. */
  rain:
    ({ noise, ramp, tall, chance: [a = 0, b = 0] }) =>
    (x, y) => {
      // The reverse proportions make tall, thin streaks. They also shift the blurred view behind
      // by up to 0.025, as running water on glass would.
      const run = noise(x * 34 + a * 9, y * 2.2, 2);
      const glass = (run - 0.5) * 0.05;
      const far = noise((x + glass) * 3.2 + b * 20, (y + glass) * tall * 2.4, 2);
      const drop = noise(x * 44, y * tall * 40, 1) > 0.86 ? 0.2 : 0;
      return ramp(smooth(0.3, 0.86, far) * 0.72 + drop + (run > 0.72 ? 0.08 : 0));
    },
} satisfies Record<string, Paint>;

export type GroundName = keyof typeof GROUNDS;

/** Fills the canvas with a background that looks photographed or painted. */
export function drawGround(name: GroundName, light: Light, { width, height, random }: Pick<Canvas, 'width' | 'height' | 'random'>) {
  const tall = height / width;
  // Solves across × across × tall = POINTS. A canvas of 600 by 800 has tall = 1.33, which gives
  // 113 across and 151 down, or 17,063 points.
  const across = Math.round(Math.sqrt(POINTS / tall));
  // The noise is created before the two chance numbers are drawn; swapping them could change the
  // picture that a given random source leads to.
  const scene: Scene = { noise: createNoise(random), ramp: createRamp(light), tall, across, chance: [random.next(), random.next()] };
  const picture = photograph(across, Math.round(across * tall), GROUNDS[name](scene));
  return `<image width="${width}" height="${height}" preserveAspectRatio="none" href="${picture}"/>`;
}

/** Draws a random one of the given grounds in a random one of the given lights. */
export const drawSomeGround = (
  canvas: Pick<Canvas, 'width' | 'height' | 'random'>,
  names: readonly GroundName[],
  lights: readonly LightName[],
) => drawGround(canvas.random.pick(names), LIGHTS[canvas.random.pick(lights)], canvas);
