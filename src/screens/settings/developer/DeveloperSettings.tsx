import { useEffect, useState } from 'react';
import { Alert, StyleSheet } from 'react-native';
import { fire } from '#/bridges/host-module';
import { isIos, isOneStore } from '#/bridges/platform';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { DeveloperSettingMenu } from '#/models/settings/settings-menu';
import { Storage } from '#/store/Storage';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { useCodeUpdate } from './useCodeUpdate';

const { FeatureFlagId, ManualUpdateCodePush, Onboarding, RemoveAppDataAll, ReportTotalViewCount, TestCheckForAppUpdate, Tooltip } =
  DeveloperSettingMenu.Items;

interface Stored {
  ALWAYS_SHOW_ONBOARDING?: boolean;
  USE_REPORT_TOTAL_VIEW_COUNT?: boolean;
  USER_FFID?: string;
}
type Switch = 'ALWAYS_SHOW_ONBOARDING' | 'USE_REPORT_TOTAL_VIEW_COUNT';

const KEYS = ['ALWAYS_SHOW_ONBOARDING', 'USE_REPORT_TOTAL_VIEW_COUNT', 'USER_FFID'] as const satisfies readonly (keyof Stored)[];

/** Reads the stored developer settings once, and changes them. */
function useStored() {
  const [stored, setStored] = useState<Stored>({});
  useEffect(() => {
    void Storage.multiGet(KEYS).then(values => {
      const read = Object.fromEntries(KEYS.map((key, index) => [key, values[index]]));
      // Settings that were changed during the read are newer.
      setStored(changed => ({ ...read, ...changed }));
    });
  }, []);
  const switchOf = (key: Switch, follow?: (isOn: boolean) => void) => {
    const value = stored[key] === true;
    return {
      value,
      onPress() {
        void Storage.setItem(key, !value);
        setStored(current => ({ ...current, [key]: !value }));
        follow?.(!value);
      },
    };
  };
  return { ffid: stored.USER_FFID, switchOf };
}

async function resetTooltip() {
  await Storage.removeItem('SHOW_TOOLTIP_RECENT_HOME');
  Alert.alert('알림', '툴팁을 초기화 했습니다.', [{ text: '확인' }]);
}

async function removeAppData() {
  await SettingsBridge.removeAppDataAll();
  if (isIos()) SettingsBridge.appExit();
}

/** On Android the user deletes the data in the system settings. */
function confirmRemoval() {
  const [message, accept] = isIos()
    ? ['모든 데이터를 삭제합니다.', { text: '삭제', style: 'destructive' } as const]
    : ['설정으로 이동합니다.', { text: '이동', style: 'default' } as const];
  Alert.alert(RemoveAppDataAll.title, message, [{ ...accept, onPress: () => fire(removeAppData()) }, { text: '취소' }]);
}

export function DeveloperSettings() {
  const { ffid, switchOf } = useStored();
  const { status, update } = useCodeUpdate();
  return (
    <SettingMenu
      title={DeveloperSettingMenu.Title}
      containerStyle={styles.group}
      items={[
        { ...Onboarding, ...switchOf('ALWAYS_SHOW_ONBOARDING') },
        { ...Tooltip, onPress: () => void resetTooltip() },
        { ...FeatureFlagId, subtitle: ffid },
        { ...RemoveAppDataAll, onPress: confirmRemoval },
        { ...TestCheckForAppUpdate, isHidden: !isOneStore(), onPress: SettingsBridge.testCheckForAppUpdate },
        { ...ReportTotalViewCount, ...switchOf('USE_REPORT_TOTAL_VIEW_COUNT', ScreenBridge.setReportTotalViewCount) },
        { ...ManualUpdateCodePush, subtitle: status, onPress: () => void update() },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  group: { marginTop: 20 },
});
