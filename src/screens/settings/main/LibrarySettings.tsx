/*
 * Shows the library's settings: two switches tied to stored settings, and a row that starts the
 * import of a local file. The switches get their value and press handler from
 * `useSettingSwitches`, while the import row logs its own press.
 */
import { Analytics } from '#/analytics/Analytics';
import { isIos } from '#/bridges/platform';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { LibrarySettingMenu } from '#/models/settings/settings-menu';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { useSettingSwitches } from '../useSettingSwitches';

const { AddLocalFile, HideCover, ViewRecentReadBook } = LibrarySettingMenu.Items;

export function LibrarySettings({ screenName }: { screenName: string }) {
  const switchOf = useSettingSwitches(screenName);
  return (
    <SettingMenu
      title={LibrarySettingMenu.Title}
      items={[
        { ...HideCover, ...switchOf('isBookCoverHiddenOnLibrary', 'hide_cover') },
        { ...ViewRecentReadBook, ...switchOf('isRecentBookShowingOnLibrary', 'show_recent_books') },
        {
          ...AddLocalFile,
          isHidden: isIos(),
          // Runs only off iOS, where the row is hidden.
          onPress() {
            Analytics.logEvent(screenName, 'select', 'menu', { menu: 'import_user_file' });
            SettingsBridge.tryImportLocalFile();
          },
        },
      ]}
    />
  );
}
