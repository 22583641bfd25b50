import { type PropsWithChildren, useState } from 'react';
import { useColorScheme as useDeviceColorScheme } from 'react-native';
import { useApp } from '#/context/AppContext';
import { useQuerySelector } from '#/store/useQuerySelector';
import { type ColorScheme, ColorSchemeContext } from './useColorScheme';

/**
 * Provides the user's colour scheme, or else the device's. A change of the device's scheme waits until the app is
 * active: iOS flips the scheme back and forth while it takes screenshots of an app in the background.
 */
export function ColorSchemeProvider({ children }: PropsWithChildren) {
  const [themeMode] = useQuerySelector('Settings', settings => settings.themeMode);
  const { state } = useApp();
  const device: ColorScheme = useDeviceColorScheme() === 'dark' ? 'dark' : 'light';
  const [held, setHeld] = useState(device);
  if (state === 'active' && held !== device) setHeld(device);
  return <ColorSchemeContext value={themeMode && themeMode !== 'system' ? themeMode : held}>{children}</ColorSchemeContext>;
}
