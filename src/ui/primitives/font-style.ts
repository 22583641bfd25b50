/*
 * Holds the font weights and special font styles, and fills in the defaults that text styles
 * share.
 */
import type { TextStyle } from 'react-native';
import { HostFont } from '#/bridges/host-contract';
import { isIos } from '#/bridges/platform';

export const FontWeight = {
  Thin: '100',
  SemiLight: '200',
  Light: '300',
  Regular: '400',
  Medium: '500',
  SemiBold: '600',
  Bold: '700',
  SemiBolder: '800',
  Bolder: '900',
} as const;

const DefaultFontStyle = {
  fontStyle: 'normal',
  includeFontPadding: false,
  letterSpacingPercent: -0.01,
} as const;

/** Font that contains some of the icons as glyphs. */
export const IconFontStyle = { fontFamily: HostFont.icons } as const;

/**
 * The platform is asked once, when the module loads.
 */
export const RankingFontStyle: TextStyle = {
  fontWeight: FontWeight.Medium,
  ...(isIos() ? { fontStyle: 'italic' } : { fontFamily: HostFont.ranking }),
};

export function buildFontStyle(style: TextStyle): TextStyle {
  const { fontStyle, includeFontPadding, letterSpacingPercent } = DefaultFontStyle;
  // A font size of 20 gives a spacing of -0.2, a missing one -0.01. The spread comes last, so the
  // caller's values win.
  return { fontStyle, includeFontPadding, letterSpacing: (style.fontSize ?? 1) * letterSpacingPercent, ...style };
}
