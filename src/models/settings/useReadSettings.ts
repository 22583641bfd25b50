import { SettingsBridge } from '#/bridges/SettingsBridge';
import { useSlice } from '#/store/useQuerySelector';

/** Takes over what the host changed in its settings by itself. */
export function useReadSettings() {
  const settings = useSlice('Settings');
  return async () => {
    const known = settings.read();
    const stored = await SettingsBridge.getSettings();
    // What the user has changed since is newer than the answer.
    if (stored && settings.read() === known) settings.write({ ...known, ...stored });
  };
}
