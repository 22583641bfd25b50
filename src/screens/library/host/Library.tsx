/*
 * Composes the library from the host's native view and two lists of the app, recent and followed,
 * that are laid over it. The host's view serves the shelf and the purchased books. What
 * useLibraryTab reports drives the rest: which list is shown, who handles a scroll to the top, and
 * which notice tells that rendering has finished.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { type FlatList, StyleSheet } from 'react-native';
import { RouteName } from '#/base/route-names';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { LibraryTabIndex } from '#/models/library/library-tabs';
import { useQuerySelector } from '#/store/useQuerySelector';
import { TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { useScrollToTop } from '#/ui/lists/useScrollToTop';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useNotifyRenderFinishedEffect, useNotifyRenderStarted } from '#/ui/screen/render-time';
import { useRootView } from '#/ui/screen/useRootView';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { useToastPosition } from '#/ui/screen/useToastPosition';
import { VizeDezoz } from '#/ui/theme/colours';
import { InterestContents } from '../followed/InterestContents';
import { RecentHome } from '../recent/RecentHome';
import { MagicView } from './MagicView';
import { NativeLibraryView } from './NativeLibraryView';
import { useLibraryTab } from './useLibraryTab';

/**
 * Two of the tabs get other names here, because the list components imported above are called
 * InterestContents and RecentHome as well.
 */
const { InterestContents: Followed, PurchasedBooks, RecentHome: Recent, Shelf } = LibraryTabIndex;

/** The library tab: the host's native view, with the app's two lists over it. */
export function Library() {
  const params = useRouteParams('Library');
  const screenName = useScreenName();
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  const [isSignedOut] = useQuerySelector('Account', ({ user }) => user === null);
  useRootView();
  useStatusBar();
  useToastPosition({ bottom: TAB_BAR_HEIGHT + bottom });
  useNotifyRenderStarted(screenName);

  // screenName comes after the spread, so a route parameter of the same name can't replace it.
  const { currentTab, isShown } = useLibraryTab({ ...params, screenName });
  const isRecentShown = isShown(Recent);
  const isFollowedShown = isShown(Followed);
  const isShelfShown = isShown(Shelf);

  /** A visible list of the app scrolls itself. Without one, the host scrolls its own view. */
  const scrollsWhen = (isListShown: boolean) => () => {
    // Both handlers below run this check. On the shelf each of them therefore calls the host,
    // while with a list shown neither does.
    if (!isRecentShown && !isFollowedShown) LibraryBridge.scrollToTop(currentTab);
    return isListShown;
  };
  const recent = useScrollToTop<FlatList>(RouteName.Library, scrollsWhen(isRecentShown));
  const followed = useScrollToTop<FlatList>(RouteName.Library, scrollsWhen(isFollowedShown));

  // Runs when the shelf comes into view and again when the user returns to the library with the
  // shelf shown.
  useEffect(() => {
    if (isFocused && isShelfShown) LibraryBridge.updateDownloadStateOfNotYetRentalStarted();
  }, [isFocused, isShelfShown]);

  const isNative = currentTab === Shelf || currentTab === PurchasedBooks;
  // At most one of these two conditions holds. A native tab counts as finished even when nobody is
  // signed in, and the signed-out notice is for the app's own lists. For a signed-in user on one
  // of those lists, neither condition is met here.
  useNotifyRenderFinishedEffect({ condition: isNative, key: screenName, postfix: 'native_component' });
  useNotifyRenderFinishedEffect({ condition: isSignedOut && !isNative, key: screenName, postfix: 'not_logged_in' });

  // Both lists stay in the tree, and MagicView decides whether their content is mounted. It raises
  // the shown one above the native view and puts a hidden one behind it, so switching tabs doesn't
  // rebuild a list. isFocusedTab follows the current tab alone, while isShown is the answer of
  // useLibraryTab.
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.screen}>
      <NativeLibraryView />
      <MagicView isShown={isRecentShown} screenName={screenName}>
        <RecentHome isFocusedTab={currentTab === Recent} screenName={screenName} scrollRef={recent.scrollRef} />
      </MagicView>
      <MagicView isShown={isFollowedShown} screenName={screenName}>
        <InterestContents isFocusedTab={currentTab === Followed} screenName={screenName} scrollRef={followed.scrollRef} />
      </MagicView>
    </ThemedView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
