import { type ThemeColorPair, VizeDezoz } from './colours';

/** Colours of the comment screens. */
export const ThemeColor = {
  line3: { dark: '#475161', light: '#d1d5d9' },
  skeleton: { dark: '#212b3b', light: '#f2f4f5' },
  title1: { dark: '#59667a', light: '#9ea7ad' },
  title2: { dark: '#d6deeb', light: '#303538' },
} as const satisfies Record<string, ThemeColorPair>;

/** Colours behind authors' initials. */
export const IconThemeColor = {
  blue: VizeDezoz.blue,
  darkGray: VizeDezoz.grey400,
  darkNavy: VizeDezoz.darkNavy,
  gold: VizeDezoz.gold,
  green: VizeDezoz.mint,
  orange: VizeDezoz.orange,
  purple: VizeDezoz.purple,
} as const satisfies Record<string, ThemeColorPair>;
