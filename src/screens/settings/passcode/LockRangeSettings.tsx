/*
 * Renders the two switches that set how far the passcode lock reaches, each a row that mirrors one
 * boolean of the host's settings through `useSettingSwitches`.
 */
import { StyleSheet } from 'react-native';
import { LockRangeSettingMenu } from '#/models/settings/settings-menu';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { useSettingSwitches } from '../useSettingSwitches';

const { Items, Title } = LockRangeSettingMenu;

export function LockRangeSettings({ screenName }: { screenName: string }) {
  // The result is spread after the menu item, so its `value` and `onPress` win over fields of the
  // same name there.
  const switchOf = useSettingSwitches(screenName);
  return (
    <SettingMenu
      title={Title}
      isBottomLineHidden
      containerStyle={styles.group}
      wrapperStyle={styles.rows}
      items={[
        { ...Items.AppLock, ...switchOf('isAppLockEnabledOnPasscodeLock', 'lock_app') },
        { ...Items.ShowDownloadedBook, ...switchOf('isOnlyViewingDownloadedBooksOnPasscodeLock', 'downloaded_only') },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  group: { marginTop: 20 },
  rows: { marginBottom: 7 },
});
