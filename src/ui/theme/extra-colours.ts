import { type ThemeColorPair, VizeDezoz } from './colours';
import { ColorPalette } from './palette';

/** Further pairs, of the comment screens. */
export const ThemeColor = {
  line3: { dark: ColorPalette.blueGray50, light: ColorPalette.slateGray20 },
  skeleton: { dark: ColorPalette.blueGray80, light: ColorPalette.slateGray5 },
  title1: { dark: ColorPalette.blueGray40, light: ColorPalette.slateGray40 },
  title2: { dark: ColorPalette.blueGray10, light: ColorPalette.slateGray90 },
} as const satisfies Record<string, ThemeColorPair>;

/** The colours of authors' initials. */
export const IconThemeColor = {
  blue: VizeDezoz.blue,
  darkGray: VizeDezoz.grey400,
  darkNavy: VizeDezoz.darkNavy,
  gold: VizeDezoz.gold,
  green: VizeDezoz.mint,
  orange: VizeDezoz.orange,
  purple: VizeDezoz.purple,
} as const satisfies Record<string, ThemeColorPair>;
