/*
 * Lets the user choose between a light, a dark and a system theme, of which one row is marked. The
 * mark comes from the `Settings` query, and a choice is written back there after it has been
 * reported to analytics. Choosing the system theme has to ask the host first, so choices can
 * overtake each other.
 */
import { useEffect, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { UserProperty } from '#/analytics/user-property';
import type { HostSettings } from '#/bridges/host-contract';
import { fire } from '#/bridges/host-module';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useApp } from '#/context/AppContext';
import { ModeSettingMenu } from '#/models/settings/settings-menu';
import { Visit } from '#/store/late-answers';
import { useQuerySelector } from '#/store/useQuerySelector';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';

type ThemeMode = HostSettings['themeMode'];

const { Dark, Light, System } = ModeSettingMenu.Items;

export function ThemeModeSettings({ screenName }: { screenName: string }) {
  const { isAppThemeAutomaticChangeAvailable } = useApp().feature;
  const [stored, setSettings] = useQuerySelector('Settings', settings => settings.themeMode);
  // Marks the system row in the first render too, before the effect below has stored that default.
  const marked = stored || 'system';

  const mark = (themeMode: ThemeMode) => setSettings(settings => ({ ...settings, themeMode }));
  useEffect(() => {
    // The host may have no stored theme mode.
    if (!stored) setSettings(settings => ({ ...settings, themeMode: 'system' }));
  }, [stored, setSettings]);

  // The last choice wins, even if the user has left the screen.
  const [choice] = useState(() => new Visit());
  const choose = async (mode: ThemeMode) => {
    const isLatest = choice.begin();
    Analytics.logEvent(screenName, 'select', 'menu', { menu: 'theme_mode', type: mode });
    // The property also records which theme the system has now, for example `system_dark`. Only
    // this branch waits for the host; light and dark go straight on.
    const theme = mode === 'system' ? `system_${(await ScreenBridge.getDeviceInfo()).systemTheme}` : mode;
    // If the user presses System and then Light while the host is still answering, Light is stored
    // at once and the System choice stops here. Its press has been logged all the same.
    if (!isLatest()) return;
    void Analytics.setUserProperty(UserProperty.APP_THEME, theme);
    mark(mode);
  };
  const row = (mode: ThemeMode) => ({ value: marked === mode, onPress: () => fire(choose(mode)) });

  return (
    <SettingMenu
      title={ModeSettingMenu.Title}
      items={[
        { ...Light, ...row('light') },
        { ...Dark, ...row('dark') },
        { ...System, ...row('system'), isHidden: !isAppThemeAutomaticChangeAvailable },
      ]}
      footer={isAppThemeAutomaticChangeAvailable ? ModeSettingMenu.Footer : undefined}
    />
  );
}
