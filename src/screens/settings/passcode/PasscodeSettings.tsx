/*
 * Renders the rows for unlocking with biometrics, changing the passcode and resetting it. The
 * first is a switch on the shared settings, while the other two log the press and hand over to the
 * host. A reset runs in a fixed order: the host's answer, a fresh read of the settings, then the
 * closing of the screen.
 */
import { StyleSheet } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { useApp } from '#/context/AppContext';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { PasswordSettingMenu } from '#/models/settings/settings-menu';
import { useReadSettings } from '#/models/settings/useReadSettings';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { useSettingSwitches } from '../useSettingSwitches';

const { Footer, Items, Title } = PasswordSettingMenu;

export function PasscodeSettings({ screenName }: { screenName: string }) {
  const { feature } = useApp();
  const switchOf = useSettingSwitches(screenName);
  const once = useOnceAtATime();
  const close = useCloseScreen();
  const readSettings = useReadSettings();
  const select = (menu: string) => Analytics.logEvent(screenName, 'select', 'menu', { menu });
  // A rejected bridge call counts as no reset, so the screen then stays open and the settings are
  // not read.
  const reset = async () => {
    const isReset = await SettingsBridge.tryResetPasscode().catch(() => false);
    if (!isReset) return;
    // The host has removed the lock. Unless its settings are read again, the next change would restore the lock.
    await readSettings().catch(() => {});
    // Reached even when the read fails, since its error is swallowed: the passcode is already gone
    // by then.
    close();
  };
  return (
    <SettingMenu
      title={Title}
      footer={Footer}
      isBottomLineHidden
      wrapperStyle={styles.rows}
      items={[
        {
          ...Items.UseBiometricsUnlock,
          ...switchOf('isBiometricUnlockEnabledOnPasscodeLock', 'use_biometric'),
          isHidden: !feature.isBiometricsAvailable,
        },
        {
          ...Items.ChangePassword,
          onPress() {
            select('change_password');
            SettingsBridge.tryChangePasscode();
          },
        },
        {
          ...Items.ResetPassword,
          onPress() {
            select('reset_password');
            // The event is logged outside `once`, so a press during a running reset is still
            // counted, though it starts no second one.
            void once('reset', reset);
          },
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  rows: { marginBottom: 7 },
});
