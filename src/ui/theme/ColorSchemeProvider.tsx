import { type PropsWithChildren, useState } from 'react';
import { useColorScheme as useDeviceColorScheme } from 'react-native';
import { useApp } from '#/context/AppContext';
import { useQuerySelector } from '#/store/useQuerySelector';
import { type ColorScheme, ColorSchemeContext } from './useColorScheme';

/**
 * The user's choice, else the device's scheme. A change of the device's scheme waits until the app is active:
 * iOS flips the scheme back and forth while it takes pictures of an app in the background.
 */
export function ColorSchemeProvider({ children }: PropsWithChildren) {
  const [themeMode] = useQuerySelector('Settings', settings => settings.themeMode);
  const { state } = useApp();
  const device: ColorScheme = useDeviceColorScheme() === 'dark' ? 'dark' : 'light';
  const [held, setHeld] = useState(device);
  if (state === 'active' && held !== device) setHeld(device);
  return <ColorSchemeContext value={themeMode && themeMode !== 'system' ? themeMode : held}>{children}</ColorSchemeContext>;
}
