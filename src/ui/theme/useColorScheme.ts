import { useMemo, useState } from 'react';
import { useColorScheme as useDeviceColorScheme } from 'react-native';
import { useApp } from '#/context/AppContext';
import { useQuerySelector } from '#/store/useQuerySelector';
import type { ThemeColorPair } from './colours';

export type ColorScheme = 'light' | 'dark';

/**
 * The user's choice, else the device's scheme. A change of the device's scheme waits until the app is active:
 * iOS flips the scheme back and forth while it takes pictures of an app in the background.
 */
export function useColorScheme(): ColorScheme {
  const [{ themeMode }] = useQuerySelector('Settings');
  const { state } = useApp();
  const device: ColorScheme = useDeviceColorScheme() === 'dark' ? 'dark' : 'light';
  const [held, setHeld] = useState(device);
  if (state === 'active' && held !== device) setHeld(device);
  return themeMode && themeMode !== 'system' ? themeMode : held;
}

export function useThemeColor(pair: ThemeColorPair): string {
  return pair[useColorScheme()];
}

/** For what differs by scheme and is no colour pair: a picture, an opacity, the colours of a gradient. */
export function useThemeConditions<Light, Dark>(light: Light, dark: Dark): Light | Dark {
  const scheme = useColorScheme();
  return useMemo(() => (scheme === 'light' ? light : dark), [scheme, light, dark]);
}
