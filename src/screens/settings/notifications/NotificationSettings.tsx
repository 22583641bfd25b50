/*
 * Shows the notification settings, with more rows for logged-in users. App pushes are a device
 * setting and appear for everyone, while the entry for the store's notification kinds and the
 * marketing consents belong to an account. Each part is a component of its own, so the hooks of
 * the account parts don't run for logged-out users.
 */
import { StyleSheet } from 'react-native';
import { useScreenName } from '#/context/route';
import { useOpenEventNotificationSettings } from '#/links/openers';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import {
  AppPushSettingMenu,
  AppSettingMenu,
  EventNotificationSettingMenu,
  MarketingPushSettingMenu,
} from '#/models/settings/settings-menu';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { SettingsFrame } from '../SettingsFrame';
import { useSettingSwitches } from '../useSettingSwitches';
import { useUserMarketingAgreement } from './useUserMarketingAgreement';

interface Props {
  screenName: string;
}

export function NotificationSettings() {
  const screenName = useScreenName();
  const isLoggedIn = useIsLoggedIn();
  return (
    <SettingsFrame title={AppSettingMenu.Items.NotificationSettings.title}>
      <AppPushSettings screenName={screenName} />
      {isLoggedIn && (
        <>
          <EventNotificationEntry screenName={screenName} />
          <MarketingPushSettings screenName={screenName} />
        </>
      )}
    </SettingsFrame>
  );
}

function AppPushSettings({ screenName }: Props) {
  const switchOf = useSettingSwitches(screenName);
  const { Items, Title } = AppPushSettingMenu;
  // The spread adds the switch's value and handler to the fixed texts of the row.
  const items = [{ ...Items.PushAlarm, ...switchOf('isAppPushEnabledOnApp', 'app_push') }];
  return <SettingMenu title={Title} items={items} containerStyle={styles.first} />;
}

function EventNotificationEntry({ screenName }: Props) {
  const open = useOpenEventNotificationSettings(screenName);
  const { Items, Title } = EventNotificationSettingMenu;
  return <SettingMenu title={Title} items={[{ ...Items.EventNotification, onPress: open }]} />;
}

function MarketingPushSettings({ screenName }: Props) {
  const { menuItems, userAgreement } = useUserMarketingAgreement(screenName);
  const { Footer, Title } = MarketingPushSettingMenu;
  // Without an agreement, for instance before it has loaded, the whole section is left out, title
  // and footer included, so no consent is shown with a guessed value.
  return userAgreement && <SettingMenu title={Title} items={menuItems} footer={Footer} />;
}

const styles = StyleSheet.create({
  first: { marginTop: 20 },
});
