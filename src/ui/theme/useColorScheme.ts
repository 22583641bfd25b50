import { createContext, useContext, useMemo } from 'react';
import type { ThemeColorPair } from './colours';

export type ColorScheme = 'light' | 'dark';

export const ColorSchemeContext = createContext<ColorScheme>('light');

export const useColorScheme = (): ColorScheme => useContext(ColorSchemeContext);

export function useThemeColor(pair: ThemeColorPair): string {
  return pair[useColorScheme()];
}

/** Selects one of two values by colour scheme: images, opacities, colours of a gradient. Colour pairs use `useThemeColor`. */
export function useThemeConditions<Light, Dark>(light: Light, dark: Dark): Light | Dark {
  const scheme = useColorScheme();
  return useMemo(() => (scheme === 'light' ? light : dark), [scheme, light, dark]);
}
