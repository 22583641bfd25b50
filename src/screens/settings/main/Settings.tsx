/*
 * Puts together the main settings screen from its sections, in display order. The developer and
 * theme sections depend on feature flags; the others are always there. The screen name is read
 * once here and handed to the sections that take it, which use it for their analytics events,
 * while the developer section gets none.
 */
import { useApp } from '#/context/AppContext';
import { useScreenName } from '#/context/route';
import { DeveloperSettings } from '../developer/DeveloperSettings';
import { DownloadSettings } from '../downloads/DownloadSettings';
import { SettingsFrame } from '../SettingsFrame';
import { TermsSettings } from '../terms/TermsSettings';
import { AppSettings } from './AppSettings';
import { LibrarySettings } from './LibrarySettings';
import { ThemeModeSettings } from './ThemeModeSettings';
import { ViewerSettings } from './ViewerSettings';

export function Settings() {
  const screenName = useScreenName();
  const { feature } = useApp();
  return (
    <SettingsFrame title="설정">
      {feature.isDeveloperMenuAvailable && <DeveloperSettings />}
      <AppSettings screenName={screenName} />
      {feature.isAppThemeChangeAvailable && <ThemeModeSettings screenName={screenName} />}
      <DownloadSettings screenName={screenName} />
      <LibrarySettings screenName={screenName} />
      <ViewerSettings screenName={screenName} />
      <TermsSettings screenName={screenName} />
    </SettingsFrame>
  );
}
