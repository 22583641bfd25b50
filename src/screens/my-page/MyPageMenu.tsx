/*
 * Draws the menu of my page in one or two groups of items. Items that do not apply stay in the
 * arrays and are marked hidden, according to the store build and the login. Presses that lead to
 * another page are logged before they navigate, while the switch is logged only once its outcome
 * is known.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { QUVO_DOMAIN } from '#/addresses/build-environment';
import { ZeDareUrl } from '#/addresses/web-urls';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { isOneStore } from '#/bridges/platform';
import { navigate } from '#/context/navigate';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { ZeDareMenu } from '#/models/settings/settings-menu';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { SettingMenu } from '#/ui/settings-menu/SettingMenu';
import { VizeDezoz } from '#/ui/theme/colours';
import { useZelkanSettings } from './useZelkanSettings';

const { CustomerCenter, Outlink, PanelRecruitment, Settings, Zelkan } = ZeDareMenu.Items;

export function MyPageMenu({ screenName }: { screenName: string }) {
  const navigation = useNavigation();
  const openLink = useLinkOpenQuvo(screenName);
  const isLoggedIn = useIsLoggedIn();
  const { disabled, isZelkan, onToggleZelkan } = useZelkanSettings();
  const isForOneStore = isOneStore();

  const select = (target: string) => Analytics.logEvent(screenName, 'select', target);
  // `isZelkan` is the value from the render in which the switch was pressed. If it was false and
  // the handler gives back false, nothing changed and nothing is logged; if it gives back true,
  // the event carries `value: true`.
  const toggleZelkan = async () => {
    const next = await onToggleZelkan();
    if (next !== isZelkan) Analytics.logEvent(screenName, 'toggle', 'zelkan', { value: next });
  };

  // The second group's condition joins those of its two items. Without it, a logged-out user
  // outside One Store would get a group in which both items are hidden. An item added there with
  // another condition must be added to the outer one too.
  return (
    <ThemedView themeColor={VizeDezoz.bgOldLibrary}>
      <SettingMenu
        containerStyle={styles.group}
        items={[
          { ...Zelkan, disabled, isHidden: !isForOneStore, value: isZelkan, onPress: () => void toggleZelkan() },
          {
            ...Settings,
            onPress() {
              select('settings');
              navigate(navigation, RouteName.Settings);
            },
          },
          {
            ...CustomerCenter,
            onPress() {
              select('customer_center');
              navigate(navigation, RouteName.CustomerCenter);
            },
          },
        ]}
      />
      {(isForOneStore || isLoggedIn) && (
        <SettingMenu
          containerStyle={styles.group}
          items={[
            {
              ...Outlink,
              isHidden: !isForOneStore,
              onPress() {
                select('store');
                void openLink({ url: `https://${QUVO_DOMAIN}`, useSsoLink: true, utmCampaign: 'select_store' });
              },
            },
            {
              ...PanelRecruitment,
              isHidden: !isLoggedIn,
              onPress() {
                select('panel_recruitment');
                void openLink({ url: ZeDareUrl.PanelRecruitment });
              },
            },
          ]}
        />
      )}
    </ThemedView>
  );
}

/**
 * The gap above each group lets the background of the surrounding view show through as a thin
 * line.
 */
const styles = StyleSheet.create({
  group: { marginTop: 1 },
});
