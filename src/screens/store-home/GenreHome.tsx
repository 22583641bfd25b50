/*
 * Loads the store's navigation and shows a skeleton until it arrives, then hands it to
 * `GenreHomeTab` together with the deep link from the route. Everything sits in an error boundary
 * that `useGenreHomeErrorBoundary` reaches through a ref and supplies with its refresh state. When
 * the error page takes the place of the content, a header is drawn next to the boundary, so that
 * the reader can still move to another page.
 */
import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useCallback, useState } from 'react';
import { View } from 'react-native';
import { useRouteParams, useScreenName } from '#/context/route';
import { useLoadNavigation } from '#/context/store-home/useLoadNavigation';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { useUserIdx } from '#/models/account/useUserIdx';
import { useFollowedGenreHomeNavigation } from '#/models/store-home/last-position';
import { TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useNotifyRenderStarted } from '#/ui/screen/render-time';
import { useRootView } from '#/ui/screen/useRootView';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { useToastPosition } from '#/ui/screen/useToastPosition';
import { VizeDezoz } from '#/ui/theme/colours';
import { FailedPageHeader } from './controller/FailedPageHeader';
import { GenreHomeTab } from './controller/GenreHomeTab';
import { useGenreHomeErrorBoundary } from './controller/useGenreHomeErrorBoundary';
import { GenreHomeSkeleton } from './skeleton/GenreHomeSkeleton';

/** Resets the status bar, which the failed page's cover may have made light. */
function ErrorPage({ children }: PropsWithChildren) {
  useStatusBar({ backgroundColor: 'transparent' });
  return children;
}

/** The store home, where readers browse by genre: the third of the app's five tabs. */
export function GenreHome() {
  const link = useRouteParams('GenreHome');
  const screenName = useScreenName();
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  // Also the `key` of `GenreHomeTab`, so a change of user remounts the tab and drops the state and
  // refs of the previous user.
  const userIdx = useUserIdx();
  useRootView();
  // Lifts toasts above the tab bar: with a bottom inset of 34 they sit 34 above the bar's own
  // height.
  useToastPosition({ bottom: TAB_BAR_HEIGHT + bottom });
  useNotifyRenderStarted(screenName);

  // `isFailed` is joined with `isServiceError` below, so a failed load of the navigation shows the
  // same error page as a failing service.
  const { data: navigation, isFailed, refetch } = useLoadNavigation(isFocused);
  const { lastGenreHomeNavigation } = useFollowedGenreHomeNavigation();
  // `refetch` is handed over just while there is no navigation, so a refresh after that can't
  // reload it through this argument.
  const { errorBoundaryRef, isRefreshing, isServiceError, onRefresh } = useGenreHomeErrorBoundary(navigation ? undefined : refetch, {
    last: lastGenreHomeNavigation,
    link,
    userIdx,
  });
  // The error page unmounts the content, which calls the ref with `null`.
  const [isContentReplaced, setIsContentReplaced] = useState(false);
  // Must keep its identity: React calls a changed ref callback with `null` and then with the view,
  // so an inline function would switch the state back and forth on every render.
  const followContent = useCallback((content: View | null) => setIsContentReplaced(!content), []);

  // The extra header needs the navigation too. If that never loaded, the error page stands alone.
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={{ flex: 1 }}>
      <NetworkErrorBoundary
        ref={errorBoundaryRef}
        ErrorWrapper={ErrorPage}
        isRefreshing={isRefreshing}
        isServiceError={isServiceError || isFailed}
        screenName={screenName}
        onRefresh={() => void onRefresh()}
      >
        <View ref={followContent} style={{ flex: 1 }}>
          {navigation ? (
            <GenreHomeTab
              key={userIdx}
              userIdx={userIdx}
              deeplinkNavigation={link}
              genreHomeNavigation={navigation}
              screenName={screenName}
            />
          ) : (
            <GenreHomeSkeleton />
          )}
        </View>
      </NetworkErrorBoundary>
      {isContentReplaced && navigation && <FailedPageHeader genreHomeNavigation={navigation} screenName={screenName} />}
    </ThemedView>
  );
}
