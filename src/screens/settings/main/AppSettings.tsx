/*
 * Shows the app's own settings: the passcode lock, the notification screen and a debug switch that
 * starts out hidden. Presses on the strip above the menu are counted, and enough of them reveal
 * the debug row. The lock screen opens only after the host has confirmed the passcode.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { fire } from '#/bridges/host-module';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { navigate } from '#/context/navigate';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { AppSettingMenu } from '#/models/settings/settings-menu';
import { followScreen } from '#/store/late-answers';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { TapStrip } from '../TapStrip';

const { DebugViewSettings, NotificationSettings, PasscodeLockSettings } = AppSettingMenu.Items;
/**
 * The row appears with the seventh press. The count lives in component state, so the row is hidden
 * again after a remount.
 */
const PRESSES_TO_DEBUG_ROW = 7;

function useDebugView() {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    // The switch shows off until the stored state has arrived. Any value other than `ENABLED`,
    // including none, counts as off.
    void Analytics.getStoredDebugViewState().then(state => setIsOn(state === 'ENABLED'));
  }, []);
  return {
    value: isOn,
    onPress() {
      // State and storage are both set from the `isOn` of this render, so they get the same new
      // value.
      setIsOn(!isOn);
      Analytics.setDebugViewState(isOn ? 'DISABLED' : 'ENABLED');
    },
  };
}

export function AppSettings({ screenName }: { screenName: string }) {
  const navigation = useNavigation();
  const once = useOnceAtATime();
  const debugView = useDebugView();
  const [pressCount, setPressCount] = useState(0);

  const select = (menu: string) => Analytics.logEvent(screenName, 'select', 'menu', { menu });
  const openLock = async () => {
    // Taken before the wait, so that it refers to the screen on which the row was pressed. If the
    // user leaves while the passcode prompt is open, a late confirmation doesn't navigate.
    const isSameScreen = followScreen();
    const isOwner = await once('lock', SettingsBridge.tryVerifyOrSetupPasscode);
    if (isOwner && isSameScreen()) navigate(navigation, RouteName.PasscodeLockSettings);
  };

  return (
    <>
      <TapStrip height={20} onPress={() => setPressCount(count => count + 1)} />
      <SettingMenu
        title={AppSettingMenu.Title}
        containerStyle={styles.group}
        items={[
          {
            ...PasscodeLockSettings,
            onPress() {
              select('lock_settings');
              fire(openLock());
            },
          },
          {
            ...NotificationSettings,
            onPress() {
              select('noti_settings');
              navigate(navigation, RouteName.NotificationSettings);
            },
          },
          { ...DebugViewSettings, ...debugView, isHidden: pressCount < PRESSES_TO_DEBUG_ROW },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  group: { marginTop: 0 },
});
