/*
 * Renders the qualities for downloaded comics as a list in which the row equal to the current
 * setting is marked. A press logs the choice and writes it to the shared settings, and the mark
 * follows from the stored value, not from state of its own.
 */
import { StyleSheet } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import type { HostSettings } from '#/bridges/host-contract';
import { useScreenName } from '#/context/route';
import { COMIC_QUALITY_ITEMS, DownloadSettingMenu, QualitySettingMenu } from '#/models/settings/settings-menu';
import { useQuerySelector } from '#/store/useQuerySelector';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { SettingsFrame } from '../SettingsFrame';

/**
 * `Object.keys` is typed as `string[]`, hence the cast. The rows appear in the key order of
 * `COMIC_QUALITY_ITEMS`.
 */
const QUALITIES = Object.keys(COMIC_QUALITY_ITEMS) as HostSettings['comicQualityOnDownload'][];

export function QualitySettings() {
  const screenName = useScreenName();
  const [{ comicQualityOnDownload }, setSettings] = useQuerySelector('Settings');

  const choose = (quality: HostSettings['comicQualityOnDownload']) => {
    Analytics.logEvent(screenName, 'select', 'menu', { menu: quality });
    // Spreading `current` keeps the other settings, which share this one object.
    setSettings(current => ({ ...current, comicQualityOnDownload: quality }));
  };

  return (
    <SettingsFrame title={DownloadSettingMenu.Items.Quality.title}>
      <SettingMenu
        containerStyle={styles.group}
        footer={QualitySettingMenu.Footer}
        items={QUALITIES.map(quality => ({
          ...COMIC_QUALITY_ITEMS[quality],
          value: comicQualityOnDownload === quality,
          onPress: () => choose(quality),
        }))}
      />
    </SettingsFrame>
  );
}

const styles = StyleSheet.create({
  group: { marginTop: 11 },
});
