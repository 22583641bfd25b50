/*
 * Picks the library's colours, and renders its views again when the theme setting or the device's
 * theme changes.
 */
import { settings } from '../../modules/settings-manager';
import { useDevice, useValue } from '../../phone/use-value';

const LOOKS = {
  light: { page: '#ffffff', text: '#141414', soft: '#787878', line: '#f0f0f0', accent: '#1e9eff', warning: '#dc3232' },
  dark: { page: '#1a1a1a', text: '#ffffff', soft: '#999999', line: '#2d2d2d', accent: '#1496e6', warning: '#ff6b5e' },
};

/** The app's theme setting also applies to the host's views. */
export function useColours() {
  const { themeMode } = useValue(settings);
  const { theme } = useDevice();
  // Any setting other than dark or light follows the device's theme.
  return LOOKS[themeMode === 'dark' || themeMode === 'light' ? themeMode : theme];
}
