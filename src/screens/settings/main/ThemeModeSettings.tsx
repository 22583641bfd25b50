import { useEffect } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { UserProperty } from '#/analytics/user-property';
import { fire } from '#/bridges/host-module';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import type { HostSettings } from '#/bridges/host-contract';
import { useApp } from '#/context/AppContext';
import { ModeSettingMenu } from '#/models/settings/settings-menu';
import { useQuerySelector } from '#/store/useQuerySelector';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';

type ThemeMode = HostSettings['themeMode'];

const { Dark, Light, System } = ModeSettingMenu.Items;

export function ThemeModeSettings({ screenName }: { screenName: string }) {
  const { isAppThemeAutomaticChangeAvailable } = useApp().feature;
  const [stored, setSettings] = useQuerySelector('Settings', settings => settings.themeMode);
  const marked = stored || 'system';

  const mark = (themeMode: ThemeMode) => setSettings(settings => ({ ...settings, themeMode }));
  useEffect(() => {
    // The host may have kept none.
    if (!stored) setSettings(settings => ({ ...settings, themeMode: 'system' }));
  }, [stored, setSettings]);

  const choose = async (mode: ThemeMode) => {
    Analytics.logEvent(screenName, 'select', 'menu', { menu: 'theme_mode', type: mode });
    const theme = mode === 'system' ? `system_${(await ScreenBridge.getDeviceInfo()).systemTheme}` : mode;
    void Analytics.setUserProperty(UserProperty.APP_THEME, theme);
    mark(mode);
  };
  const choice = (mode: ThemeMode) => ({ value: marked === mode, onPress: () => fire(choose(mode)) });

  return (
    <SettingMenu
      title={ModeSettingMenu.Title}
      items={[
        { ...Light, ...choice('light') },
        { ...Dark, ...choice('dark') },
        { ...System, ...choice('system'), isHidden: !isAppThemeAutomaticChangeAvailable },
      ]}
      footer={isAppThemeAutomaticChangeAvailable ? ModeSettingMenu.Footer : undefined}
    />
  );
}
