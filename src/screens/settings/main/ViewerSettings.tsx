/*
 * Shows the reading screen's settings: switches for syncing progress and notes, a custom font, and
 * the soft keys where the device has them. The switches come from `useSettingSwitches`; the font
 * row runs an import through the host and then stores the resulting file name in the `Settings`
 * query.
 */
import { Analytics } from '#/analytics/Analytics';
import { fire } from '#/bridges/host-module';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { useApp } from '#/context/AppContext';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { ViewerSettingMenu } from '#/models/settings/settings-menu';
import { useQuerySelector } from '#/store/useQuerySelector';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { useSettingSwitches } from '../useSettingSwitches';

const { HideSoftkey, SyncReadingNote, SyncReadingPage, UserFont } = ViewerSettingMenu.Items;

export function ViewerSettings({ screenName }: { screenName: string }) {
  const { isSoftKeyAvailable } = useApp().feature;
  const switchOf = useSettingSwitches(screenName);
  const [font, setSettings] = useQuerySelector('Settings', settings => settings.customFontFileNameOnViewer);
  const once = useOnceAtATime();

  const chooseFont = async () => {
    // The event below carries the file name, so it can be logged only after the import. A rejected
    // import skips both the event and the change.
    const customFontFileNameOnViewer = await SettingsBridge.tryImportCustomFont();
    Analytics.logEvent(screenName, 'select', 'menu', { menu: 'user_font_setting', value: customFontFileNameOnViewer });
    // Builds on the settings passed in, not on those of the render that was pressed, since others
    // may have changed during the import.
    setSettings(settings => ({ ...settings, customFontFileNameOnViewer }));
  };

  return (
    <SettingMenu
      title={ViewerSettingMenu.Title}
      items={[
        { ...SyncReadingPage, ...switchOf('isReadingProgressSyncEnabledOnViewer', 'sync_reading_progress') },
        { ...SyncReadingNote, ...switchOf('isReadingNoteSyncEnabledOnViewer', 'sync_reading_note') },
        {
          ...UserFont,
          subtitle: font ? `현재: ${font}` : UserFont.subtitle,
          onPress: () => fire(once('font', chooseFont)),
        },
        { ...HideSoftkey, ...switchOf('isHidingSoftKeyEnabledOnViewer', 'hide_soft_key'), isHidden: !isSoftKeyAvailable },
      ]}
    />
  );
}
