import { useApp } from '#/context/AppContext';
import { useScreenName } from '#/context/route';
import { SettingsFrame } from '../SettingsFrame';
import { AppSettings } from './AppSettings';
import { LibrarySettings } from './LibrarySettings';
import { ThemeModeSettings } from './ThemeModeSettings';
import { ViewerSettings } from './ViewerSettings';

export function Settings() {
  const screenName = useScreenName();
  const { feature } = useApp();
  return (
    <SettingsFrame title="설정">
      <AppSettings screenName={screenName} />
      {feature.isAppThemeChangeAvailable && <ThemeModeSettings screenName={screenName} />}
      <LibrarySettings screenName={screenName} />
      <ViewerSettings screenName={screenName} />
    </SettingsFrame>
  );
}
