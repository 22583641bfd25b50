/*
 * Shows a signed-in user's notification tabs, and a login prompt to anyone else. The user index
 * decides the branch: with one, the tabs query runs while the screen is focused, and its answer
 * replaces the skeletons with `NotificationTabs`. The route's link is passed down unchanged and
 * picks the first tab there. Both error boundaries wrap the body but not the navigation bar, so
 * the title and the settings button stay in place when the body fails.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNotificationTabsQuery } from '#/api/graphql/account';
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { useOpenEventNotificationSettings } from '#/links/openers';
import { useUserIdx } from '#/models/account/useUserIdx';
import { TabBarName } from '#/models/store-home/genres';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING, TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { NeedAuthorization } from '#/ui/login/NeedAuthorization';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderFinishedCallback, useNotifyRenderStarted } from '#/ui/screen/render-time';
import { TopSafeView } from '#/ui/screen/SafeViews';
import { useRootView } from '#/ui/screen/useRootView';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { useToastPosition } from '#/ui/screen/useToastPosition';
import { VizeDezoz } from '#/ui/theme/colours';
import { NotificationTabs } from './NotificationTabs';
import { NotificationListSkeleton, NotificationTabSkeleton } from './skeletons';

/** The user's notifications from the store, in the store's own tabs. */
export function NotificationCenter() {
  const link = useRouteParams('NotificationCenter');
  const screenName = useScreenName();
  const userIdx = useUserIdx();
  // Compared with undefined rather than tested for truth, so an index of 0 would still count as
  // signed in.
  const isLoggedIn = userIdx !== undefined;
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  useRootView();
  useStatusBar({ backgroundColor: 'transparent' });
  // Toasts have to clear the tab bar as well as the bottom inset. With an inset of 34 they are
  // placed 34 above the height of the bar.
  useToastPosition({ bottom: TAB_BAR_HEIGHT + bottom });
  useNotifyRenderStarted(screenName);
  // The prompt and the tabs are never laid out together. Separate postfixes keep their render
  // times apart under the one screen key.
  const onPromptLayout = useNotifyRenderFinishedCallback({ key: screenName, postfix: 'not_logged_in' });
  const onTabsLayout = useNotifyRenderFinishedCallback({ key: screenName, postfix: 'logged_in' });

  // A link's tab is meant for the user who followed the link, not for the next user.
  const navigation = useNavigation();
  // The cleanup does the work: it runs when the user changes, signs out or the screen unmounts.
  // While signed out no cleanup is registered, so a tab from a link opened before login survives
  // the login and is cleared at the next sign-out.
  useEffect(() => {
    if (isLoggedIn) return () => navigation.setParams({ tab: undefined });
  }, [isLoggedIn, navigation, userIdx]);

  // The tabs reload at each return to the screen. Loaded tabs stay, even if that fails.
  const { data, isFetching, isLoadingError, refetch } = useNotificationTabsQuery(undefined, { enabled: isLoggedIn && isFocused });
  // Empty until the first answer, so the skeletons below cover the wait.
  const tabs = data?.notificationTabs ?? [];

  // The service error is tied to `isLoggedIn`, so the login prompt isn't replaced by an error. In
  // the key of the tabs, user 7 with three tabs gives "7/3", and a fourth tab gives "7/4" and a
  // fresh mount.
  return (
    <TopSafeView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      <NavigationBar
        title={TabBarName.NotificationCenter}
        isBackButtonVisible={false}
        RightIcon={isLoggedIn && <SettingButton screenName={screenName} />}
      />
      <FatalErrorBoundary screenName={screenName}>
        <NetworkErrorBoundary
          isRefreshing={isFetching}
          isServiceError={isLoggedIn && isLoadingError}
          screenName={screenName}
          onRefresh={() => void refetch()}
        >
          {!isLoggedIn ? (
            <NeedAuthorization screenName={screenName} onLayout={onPromptLayout} />
          ) : tabs.length > 0 ? (
            // The current and the alive tabs are reset for another user or number of tabs.
            <NotificationTabs key={`${userIdx}/${tabs.length}`} link={link} screenName={screenName} tabs={tabs} onLayout={onTabsLayout} />
          ) : (
            <View style={styles.screen}>
              <NotificationTabSkeleton />
              <NotificationListSkeleton />
            </View>
          )}
        </NetworkErrorBoundary>
      </FatalErrorBoundary>
    </TopSafeView>
  );
}

/**
 * A component of its own because it calls hooks in its markup, while the bar shows it just for
 * signed-in users. Hooks can't be called conditionally in the parent.
 */
function SettingButton({ screenName }: { screenName: string }) {
  return (
    <View style={styles.setting}>
      <Pressable accessibilityLabel="알림 설정" hitSlop={useHitSlop(10, 10)} onPress={useOpenEventNotificationSettings(screenName)}>
        <ThemedImage asset={Images.buttonSetting} themeColor={VizeDezoz.fillPrimary} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  setting: { marginLeft: 'auto', marginRight: COMMON_SECTION_HORIZONTAL_SPACING, justifyContent: 'center' },
});
