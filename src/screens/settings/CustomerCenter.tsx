import { StyleSheet } from 'react-native';
import { CustomerCenterUrl } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useScreenName } from '#/context/route';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { CustomerCenterMenu } from '#/models/settings/settings-menu';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { SettingsFrame } from './SettingsFrame';

const { FAQ, FreeChargingStationInquiry, Notice, QuvoInquiry } = CustomerCenterMenu.Items;

/** Links to the store's help pages, and to the host's inquiry about free charging. */
export function CustomerCenter() {
  const screenName = useScreenName();
  const openLink = useLinkOpenQuvo(screenName);
  const select = (target: string) => Analytics.logEvent(screenName, 'select', target);
  const openPage = (target: string, url: string) => () => {
    select(target);
    void openLink({ url, utmCampaign: `select_${target}` });
  };
  return (
    <SettingsFrame title="고객센터">
      <SettingMenu
        containerStyle={styles.group}
        items={[
          { ...Notice, onPress: openPage('notices', CustomerCenterUrl.Notice) },
          { ...FAQ, onPress: openPage('faq', CustomerCenterUrl.FAQ) },
          { ...QuvoInquiry, onPress: openPage('one_on_one', CustomerCenterUrl.QuvoInquiry) },
          {
            ...FreeChargingStationInquiry,
            onPress() {
              select('nbt_inquiry');
              ScreenBridge.tryOpenFreeChargingStationInquiry();
            },
          },
        ]}
      />
    </SettingsFrame>
  );
}

const styles = StyleSheet.create({
  group: { marginTop: 11 },
});
