import normalizeColor from '@react-native/normalize-colors';

const ICON_THEME_COLOR_KEYS = ['purple', 'blue', 'green', 'darkNavy', 'darkGray'] as const;

type IconThemeColorKey = (typeof ICON_THEME_COLOR_KEYS)[number];

/** A given alpha replaces the colour's own. A colour that can't be read is fully transparent. */
export function colorToRgba(color?: string | null, alpha?: number) {
  const rgba = normalizeColor(color);
  if (rgba === null) return 'rgba(0, 0, 0, 0)';
  const alphaByte = alpha === undefined ? rgba & 0xff : Math.round(Math.min(Math.max(alpha, 0), 1) * 255);
  return `rgba(${rgba >>> 24}, ${(rgba >>> 16) & 0xff}, ${(rgba >>> 8) & 0xff}, ${alphaByte / 255})`;
}

export const getAlpha = (color: string): number => ((normalizeColor(color) ?? 0) & 0xff) / 255;

/** Returns keys in runs of five different ones. Each run starts at a random key. */
export function getRandomIconThemeColorKeys(count: number): IconThemeColorKey[] {
  const runs = Array.from({ length: Math.ceil(count / ICON_THEME_COLOR_KEYS.length) }, () => {
    const start = Math.floor(Math.random() * ICON_THEME_COLOR_KEYS.length);
    return [...ICON_THEME_COLOR_KEYS.slice(start), ...ICON_THEME_COLOR_KEYS.slice(0, start)];
  });
  return runs.flat().slice(0, count);
}
