import type { Tone } from '../catalogue/words/titles.ts';

/** Five colours that sit well together. */
export interface Palette {
  ground: string;
  deep: string;
  main: string;
  accent: string;
  /** Lettering on the ground. */
  ink: string;
}

const p = (ground: string, deep: string, main: string, accent: string, ink: string): Palette => ({ ground, deep, main, accent, ink });

const MOODS = {
  warm: [
    p('#f6e3d0', '#e8b898', '#c8553d', '#2d4a53', '#2b2320'),
    p('#f9d9c6', '#ef9f86', '#a63a50', '#f3c969', '#3b1c26'),
    p('#ffe8d6', '#ddbea9', '#6b705c', '#cb997e', '#3f4238'),
    p('#f3d8d0', '#d98c8c', '#7a3b52', '#f2b950', '#4a1f33'),
  ],
  bloom: [
    p('#fbe4e6', '#f0a6b4', '#7b2d43', '#3f6b5c', '#5c1a30'),
    p('#e9e2f5', '#b7a3dc', '#523a86', '#f0a58f', '#35235e'),
    p('#e5efe8', '#9fc7b0', '#2f5d50', '#e88f7a', '#1f3f37'),
    p('#fdf0dc', '#f2c38b', '#9c4a2f', '#56756c', '#5a2a18'),
  ],
  court: [
    p('#20304a', '#31507a', '#f1d9a7', '#c9605a', '#fbf0d9'),
    p('#3c1f3d', '#6d3a66', '#f4c9a8', '#d99a4e', '#fde9d8'),
    p('#12403c', '#256b62', '#f0ddb4', '#e08e6d', '#fbf1da'),
    p('#e8e4f0', '#b9b4d8', '#3d3a78', '#d6a55c', '#2a2757'),
  ],
  epic: [
    p('#1b2340', '#3a4a8c', '#f2b56b', '#e2574c', '#fff3df'),
    p('#2a1838', '#6a2f63', '#f58f5b', '#ffd28a', '#fff0e0'),
    p('#0f2e3d', '#1f6673', '#f3d27a', '#e86f51', '#f8f3e0'),
    p('#31211c', '#7a3a28', '#f0a24b', '#f6d9a3', '#fff1dc'),
  ],
  ink: [
    p('#ece5d8', '#c9bda6', '#26302e', '#a8372e', '#1c2220'),
    p('#dfe6e2', '#a9bdb6', '#1f3a3a', '#b4473a', '#152827'),
    p('#f0e6d6', '#d9b98f', '#3a2a22', '#8f2f28', '#2a1c16'),
  ],
  dark: [
    p('#14171f', '#2a3040', '#f2e6c9', '#d9412f', '#f5efe0'),
    p('#1c1418', '#49212b', '#e8b04a', '#e2574c', '#f8ecd8'),
    p('#10201f', '#1f4442', '#d8e06a', '#efe9d2', '#eef2dc'),
  ],
  sunny: [
    p('#fff0c2', '#ffd166', '#ef6f53', '#2c7a7b', '#3a2b1a'),
    p('#d9f0ee', '#8fd0c8', '#1f6f78', '#ff9f5a', '#12444a'),
    p('#ffdcd1', '#ffab91', '#d6485a', '#3d5a98', '#4f1c2a'),
    p('#e3ecc8', '#b5cc7b', '#4c6b2f', '#f0803c', '#2d4118'),
  ],
  paper: [
    p('#f4f1ea', '#d8d2c4', '#d64933', '#26547c', '#22252a'),
    p('#e9eef2', '#b8c7d3', '#1d4e89', '#f7b32b', '#15263a'),
    p('#f2ece4', '#cfc3b2', '#2e5e4e', '#e07a5f', '#20302a'),
    p('#1f3c88', '#3556b0', '#f6d55c', '#ed553b', '#fbf7ea'),
    p('#f0c808', '#d9a900', '#1c2541', '#dd1c1a', '#1c2541'),
    p('#e4572e', '#c23f1a', '#f9e9d2', '#17bebb', '#fff5e8'),
  ],
} satisfies Record<string, Palette[]>;

export const PALETTES: Record<Tone, readonly Palette[]> = {
  court: MOODS.court,
  love: MOODS.bloom,
  bond: MOODS.bloom,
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
