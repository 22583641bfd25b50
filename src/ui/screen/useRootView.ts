import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { type ThemeColorPair, VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface RootView {
  alpha?: number;
  backgroundTheme?: ThemeColorPair;
}

const alphaDigits = (alpha: number) =>
  Math.round(Math.min(Math.max(alpha, 0), 1) * 255)
    .toString(16)
    .padStart(2, '0');

/** Colours the host's view behind the app's screens, while this screen is focused. */
export function useRootView({ alpha = 1, backgroundTheme = VizeDezoz.bgBase }: RootView = {}) {
  const isFocused = useIsFocused();
  const colour = useThemeColor(backgroundTheme);
  const background = `#${alphaDigits(alpha)}${colour.slice(1, 7)}`;
  useEffect(() => {
    if (isFocused) ScreenBridge.setRootViewBackground(background);
  }, [isFocused, background]);
}
