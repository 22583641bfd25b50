/*
 * Holds the colour sets for all pictures and assigns one to each work. `MOODS` groups the sets,
 * `PALETTES` maps each tone to one or more groups, and `paletteOf` chooses from that list by the
 * work's place among the works of its tone. The places are counted once, when the module loads, in
 * the order of `WORKS`. Colours therefore depend on the order of the works and on the order and
 * length of the lists: a change to either can recolour existing works.
 */
import type { Tone } from '../catalogue/words/titles.ts';
import { WORKS, type Work } from '../catalogue/works.ts';

/** Five colours that sit well together. */
export interface Palette {
  /**
   * Fills the whole picture, behind everything else.
   */
  ground: string;
  /**
   * For large shapes on `ground`, such as discs and the top of a sky.
   */
  deep: string;
  main: string;
  /**
   * Must stand out from `ground`, because episode labels set lettering in `ground` on it.
   */
  accent: string;
  /** Colour of lettering on `ground`. */
  ink: string;
}

/**
 * Five strings in a fixed order: the compiler can't notice two that are swapped.
 */
const p = (ground: string, deep: string, main: string, accent: string, ink: string): Palette => ({ ground, deep, main, accent, ink });

/**
 * `satisfies` checks each set but keeps the group names, so a misspelt group below fails to
 * compile.
 */
const MOODS = {
  warm: [
    p('#f6e3d0', '#e8b898', '#c8553d', '#2d4a53', '#2b2320'),
    p('#f9d9c6', '#ef9f86', '#a63a50', '#f3c969', '#3b1c26'),
    p('#ffe8d6', '#ddbea9', '#6b705c', '#cb997e', '#3f4238'),
    p('#f3d8d0', '#d98c8c', '#7a3b52', '#f2b950', '#4a1f33'),
    p('#27374d', '#526d82', '#f0b86e', '#ed7b7b', '#fdf4e3'),
    p('#dfe7d4', '#a9bf95', '#44633f', '#e07a5f', '#26331f'),
    p('#6b2737', '#a44a3f', '#f4e3b2', '#e08e45', '#fff3dc'),
  ],
  bloom: [
    p('#fbe4e6', '#f0a6b4', '#7b2d43', '#3f6b5c', '#5c1a30'),
    p('#e9e2f5', '#b7a3dc', '#523a86', '#f0a58f', '#35235e'),
    p('#e5efe8', '#9fc7b0', '#2f5d50', '#e88f7a', '#1f3f37'),
    p('#fdf0dc', '#f2c38b', '#9c4a2f', '#56756c', '#5a2a18'),
    p('#dcebf7', '#94bfe0', '#2f5f8f', '#f7a072', '#1b3a5c'),
    p('#f46a6a', '#d94a55', '#fff1df', '#ffd27a', '#fff8ee'),
    p('#2c2a4a', '#4f518c', '#f7b2bd', '#dabfff', '#fdf1ff'),
    p('#ffd7ba', '#fec089', '#d1495b', '#30638e', '#4a1a2c'),
  ],
  court: [
    p('#20304a', '#31507a', '#f1d9a7', '#c9605a', '#fbf0d9'),
    p('#3c1f3d', '#6d3a66', '#f4c9a8', '#d99a4e', '#fde9d8'),
    p('#12403c', '#256b62', '#f0ddb4', '#e08e6d', '#fbf1da'),
    p('#e8e4f0', '#b9b4d8', '#3d3a78', '#d6a55c', '#2a2757'),
    p('#f7ece3', '#e6bfb2', '#8c2f39', '#c9a24b', '#4a1620'),
    p('#4a0e1c', '#8a1c30', '#f3d9b1', '#d8a657', '#fff0dc'),
    p('#dcebea', '#9ec9c6', '#1f5a63', '#d39b52', '#123a42'),
    p('#141a33', '#34407a', '#dfe4f5', '#b58ad6', '#f5f3ff'),
  ],
  epic: [
    p('#1b2340', '#3a4a8c', '#f2b56b', '#e2574c', '#fff3df'),
    p('#2a1838', '#6a2f63', '#f58f5b', '#ffd28a', '#fff0e0'),
    p('#0f2e3d', '#1f6673', '#f3d27a', '#e86f51', '#f8f3e0'),
    p('#31211c', '#7a3a28', '#f0a24b', '#f6d9a3', '#fff1dc'),
    p('#0c1b16', '#1e5a45', '#9be07a', '#e8d86b', '#effbe0'),
    p('#10101c', '#3a2f7a', '#63d4e8', '#e86bc8', '#f0fbff'),
    p('#35090f', '#8f1d22', '#ffb44a', '#f4e1c1', '#fff2e0'),
    p('#dfe9f2', '#93b4cf', '#1f3f66', '#d9512c', '#12263f'),
  ],
  ink: [
    p('#ece5d8', '#c9bda6', '#26302e', '#a8372e', '#1c2220'),
    p('#dfe6e2', '#a9bdb6', '#1f3a3a', '#b4473a', '#152827'),
    p('#f0e6d6', '#d9b98f', '#3a2a22', '#8f2f28', '#2a1c16'),
    p('#1d2427', '#3e4b4d', '#dcd3bf', '#b23a2c', '#f3ecdc'),
    p('#8e1f1d', '#b63c2c', '#f4e6c8', '#1f1a1a', '#fff2d8'),
    p('#d8dde4', '#9dabbd', '#233349', '#b8862f', '#141f30'),
  ],
  dark: [
    p('#14171f', '#2a3040', '#f2e6c9', '#d9412f', '#f5efe0'),
    p('#1c1418', '#49212b', '#e8b04a', '#e2574c', '#f8ecd8'),
    p('#10201f', '#1f4442', '#d8e06a', '#efe9d2', '#eef2dc'),
    p('#e9e6df', '#b9b4a8', '#1a1a1c', '#c8102e', '#141416'),
    p('#e3b81c', '#b88f0c', '#17161a', '#f4f0e4', '#17161a'),
    p('#232a4d', '#40508a', '#f2f0ea', '#ff6b4a', '#fbf7f0'),
  ],
  sunny: [
    p('#fff0c2', '#ffd166', '#ef6f53', '#2c7a7b', '#3a2b1a'),
    p('#d9f0ee', '#8fd0c8', '#1f6f78', '#ff9f5a', '#12444a'),
    p('#ffdcd1', '#ffab91', '#d6485a', '#3d5a98', '#4f1c2a'),
    p('#e3ecc8', '#b5cc7b', '#4c6b2f', '#f0803c', '#2d4118'),
    p('#ffb627', '#f7931e', '#fff4dc', '#1f4e79', '#3f1f10'),
    p('#2a9db5', '#1d7f98', '#ffe48a', '#ff6f59', '#fffbe6'),
    p('#f7c8da', '#ef95b5', '#7c3a8c', '#ffe066', '#4a1f56'),
    p('#e5dff7', '#b9a8ea', '#5a42a6', '#ffb35c', '#2d1f5e'),
  ],
  paper: [
    p('#f4f1ea', '#d8d2c4', '#d64933', '#26547c', '#22252a'),
    p('#e9eef2', '#b8c7d3', '#1d4e89', '#f7b32b', '#15263a'),
    p('#f2ece4', '#cfc3b2', '#2e5e4e', '#e07a5f', '#20302a'),
    p('#1f3c88', '#3556b0', '#f6d55c', '#ed553b', '#fbf7ea'),
    p('#f0c808', '#d9a900', '#1c2541', '#dd1c1a', '#1c2541'),
    p('#e4572e', '#c23f1a', '#f9e9d2', '#17bebb', '#fff5e8'),
    p('#0f5c4a', '#1d7d66', '#f7e7ce', '#ffa552', '#fbf5e6'),
    p('#ffffff', '#e3e3e0', '#111111', '#ff4b2b', '#111111'),
    p('#f6b8c4', '#ea8fa2', '#22306b', '#f03a47', '#1a2452'),
    p('#2b2b2e', '#47474d', '#e8e4da', '#c6f24e', '#f6f4ec'),
  ],
} satisfies Record<string, Palette[]>;

/**
 * Tones may share a group, but places are counted for each tone separately, so the first works of
 * `humanities` and `business` get the same colours. Banners use the first two entries of a list
 * for the light and the dark theme, so these should suit both uses.
 */
export const PALETTES: Record<Tone, readonly Palette[]> = {
  court: MOODS.court,
  love: MOODS.bloom,
  bond: [...MOODS.bloom, ...MOODS.court.slice(0, 3)],
  drama: MOODS.warm,
  dungeon: MOODS.epic,
  murim: MOODS.ink,
  thriller: MOODS.dark,
  daily: MOODS.sunny,
  children: MOODS.sunny,
  novel: [...MOODS.warm, ...MOODS.bloom],
  essay: [...MOODS.warm, ...MOODS.sunny],
  travel: MOODS.sunny,
  humanities: MOODS.paper,
  business: MOODS.paper,
  growth: MOODS.paper,
  science: [...MOODS.paper, ...MOODS.epic],
};

/**
 * Must stand before `places`, whose callback fills it while the module loads.
 */
const counts = new Map<Tone, number>();

/** Index of each work among those of its tone, used to give neighbours on a shelf different designs and colours. */
const places = new Map(
  WORKS.map(({ code, category: { tone } }) => {
    // The first work of a tone gets 0. A work inserted into the middle of `WORKS` moves the later
    // ones of its tone by one; one added at the end moves none.
    const place = counts.get(tone) ?? 0;
    counts.set(tone, place + 1);
    return [code, place];
  }),
);

/**
 * Works only for entries of `WORKS`; any other code would give undefined despite the type.
 */
export const placeOf = ({ code }: Work) => places.get(code)!;

/** Picks palettes in steps, so that a design rarely has the same colours again. */
export function paletteOf(work: Work) {
  const palettes = PALETTES[work.category.tone];
  const place = placeOf(work);
  // With 8 palettes the places 0 to 7 take 0, 3, 6, 1, 4, 7, 2, 5, and the second term starts the
  // next round at 1. It matters most for lengths divisible by 3: with 6 palettes a round takes
  // only 0 and 3, the next 1 and 4, then 2 and 5.
  return palettes[(place * 3 + Math.floor(place / palettes.length)) % palettes.length]!;
}
