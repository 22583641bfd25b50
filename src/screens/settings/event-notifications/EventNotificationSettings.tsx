/*
 * Shows the screen on which a user picks the kinds of store notification to receive. Logged-out
 * users get a login prompt in place of the list, so the hook that loads the settings runs only for
 * logged-in ones. The list then shows a spinner, an error page with a retry button, or one block
 * per section, and passes presses on to the hook.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { EventNotificationSettingMenu } from '#/models/settings/settings-menu';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { NeedAuthorization } from '#/ui/login/NeedAuthorization';
import { RefreshButton } from '#/ui/network-error/RefreshButton';
import { FontWeight } from '#/ui/primitives/font-style';
import { Spinner } from '#/ui/primitives/Spinner';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { SettingsFrame } from '../SettingsFrame';
import { EventNotificationGroup } from './EventNotificationGroup';
import { useEventNotificationSettings } from './useEventNotificationSettings';

/** Settings for the kinds of notification that the store sends. */
export function EventNotificationSettings() {
  const screenName = useScreenName();
  const isLoggedIn = useIsLoggedIn();
  return (
    <SettingsFrame title={EventNotificationSettingMenu.Title!}>
      {isLoggedIn ? (
        <EventNotificationList />
      ) : (
        <BrightPage>
          {/* The prompt covers its parent, so this one ends above the system's bar. */}
          <View style={styles.page}>
            <NeedAuthorization screenName={screenName} />
          </View>
        </BrightPage>
      )}
    </SettingsFrame>
  );
}

/** Buttons with a border are invisible on the groups' background, so their pages have another one, down to the screen's edge. */
function BrightPage({ children, style }: PropsWithChildren<{ style?: ViewStyle }>) {
  // The negative margin stretches the page over the bottom inset, and the equal padding keeps its
  // content out of there. With an inset of 34 the background reaches 34 further down while the
  // children end where they did before. `style` comes last, so a caller can replace either value.
  const { bottom } = useSafeAreaInsets();
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={[styles.page, { marginBottom: -bottom, paddingBottom: bottom }, style]}>
      {children}
    </ThemedView>
  );
}

function EventNotificationList() {
  const { isError, isLoading, notificationGroupList, refresh, updateNotificationSettings } = useEventNotificationSettings();
  // Loading is tested before the error, so a retry replaces the error page with the spinner while
  // the request runs. As loading covers every fetch, the spinner also hides groups that are
  // already in the cache.
  if (isLoading) return <Spinner style={styles.center} />;
  // A lost connection counts as an error too, so this page can take the place of a list that had
  // loaded.
  if (isError) return <EventNotificationErrorView onRefresh={refresh} />;
  return (
    <View style={styles.list}>
      {notificationGroupList.map(group => (
        <EventNotificationGroup key={group.parentId} group={group} onPressNotificationSettingItem={updateNotificationSettings} />
      ))}
    </View>
  );
}

function EventNotificationErrorView({ onRefresh }: { onRefresh(): void }) {
  // The height above the page is taken to be the navigation bar plus the top inset. With an inset
  // of 47 the bottom padding is `NAVBAR_HEIGHT + 47`, and it replaces the padding that
  // `BrightPage` sets for the bottom inset.
  const { top } = useSafeAreaInsets();
  return (
    // The padding below equals the height above, which centres the message on the whole screen.
    <BrightPage style={{ ...styles.center, paddingBottom: NAVBAR_HEIGHT + top }}>
      <ThemedText themeColor={VizeDezoz.grey500} style={styles.title}>
        일시적인 오류가 발생했습니다.
      </ThemedText>
      <ThemedText themeColor={VizeDezoz.grey500} style={styles.subtitle}>
        잠시 후 다시 시도해 주세요.
      </ThemedText>
      <RefreshButton style={{ width: 120 }} onPress={onRefresh} />
    </BrightPage>
  );
}

const styles = StyleSheet.create({
  center: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  list: { paddingBottom: 50, paddingTop: 20 },
  page: { flex: 1 },
  subtitle: { fontSize: 14, lineHeight: 20, marginTop: 6 },
  title: { fontSize: 17, fontWeight: FontWeight.SemiBold, lineHeight: 24 },
});
