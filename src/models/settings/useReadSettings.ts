import { SettingsBridge } from '#/bridges/SettingsBridge';
import { useSlice } from '#/store/useQuerySelector';

/** Copies the host's settings, since the host changes some of them by itself. */
export function useReadSettings() {
  const settings = useSlice('Settings');
  return async () => {
    const known = settings.read();
    const stored = await SettingsBridge.getSettings();
    // A setting that the user changed while waiting is newer than the host's response.
    if (stored && settings.read() === known) settings.write({ ...known, ...stored });
  };
}
