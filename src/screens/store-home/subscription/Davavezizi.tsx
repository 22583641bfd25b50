import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { sleep } from '#/base/timing';
import type { GenreHomeNavigation } from '#/models/store-home/navigation-record';
import { REFRESHING_TIME_MS } from '#/store/QueryKey';
import { useUserIdx } from '#/models/account/useUserIdx';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { Spinner } from '#/ui/primitives/Spinner';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { TopSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { WebView } from '#/web-view/WebView';
import { buildSelectScript } from './buildSelectScript';
import { handleSelectMessage, webViewCallbackValues } from './select-messages';
import { useSelectColours } from './useSelectColours';
import { useSelectPage } from './useSelectPage';

interface Props {
  genreHomeNavigation: Pick<GenreHomeNavigation, 'tabBar'>;
  onPressGenre(genre: { title: string }): void;
}

const FEATURE_FLAGS = [{ 'app-genre-home-navigation': true }];

/** The page says that it is drawn a little before it can be seen. */
const RENDER_TIME_MS = 150;

/** The subscription service in the store home: its own web site, which also leads to the other genres. */
export function Davavezizi({ genreHomeNavigation: { tabBar }, onPressGenre }: Props) {
  const userIdx = useUserIdx();
  const [reloadCount, setReloadCount] = useState(0);
  const { isFocused, isSubscribing, pageUrl } = useSelectPage(userIdx, reloadCount);
  const colours = useSelectColours(isFocused, isSubscribing);
  const blue = useThemeColor(VizeDezoz.blue);
  const [isRendered, setIsRendered] = useState(false);
  const [isServiceError, setIsServiceError] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);

  const fail = () => {
    setIsServiceError(true);
    setIsRefreshing(false);
  };
  const retry = async () => {
    setIsRefreshing(true);
    setReloadCount(count => count + 1);
    setIsServiceError(false);
    await sleep(REFRESHING_TIME_MS);
    setIsRefreshing(false);
  };

  const changeGenre = (title: unknown) => {
    const genre = tabBar.find(entry => entry.title === title);
    if (genre) onPressGenre({ title: genre.title });
  };
  const script = buildSelectScript({ getFeatureFlagData: FEATURE_FLAGS, getNavigation: tabBar });

  return (
    <TopSafeView themeColor={colours.top} style={styles.screen}>
      <NetworkErrorBoundary isRefreshing={isRefreshing} isServiceError={isServiceError} onRefresh={() => void retry()}>
        {pageUrl !== '' && (
          <WebView
            key={`${userIdx ?? 'guest'}/${reloadCount}`}
            url={pageUrl}
            showsVerticalScrollIndicator={false}
            injectedJavaScript={script}
            injectedJavaScriptBeforeContentLoaded={script}
            webViewCallbackValues={webViewCallbackValues}
            onError={({ nativeEvent }) => nativeEvent.code < 0 && fail()}
            // Such an answer holds no page that could say that it is drawn, or lead to another genre.
            onHttpError={({ nativeEvent }) => nativeEvent.statusCode >= 500 && fail()}
            onMessage={event => {
              handleSelectMessage(event, {
                onChangeGenre: changeGenre,
                onInitialRendered: () => setTimeout(() => setIsRendered(true), RENDER_TIME_MS),
              });
              // The tab is no screen that a page could close.
              return true;
            }}
          />
        )}
        {!isRendered && (
          <ThemedView themeColor={colours.page} style={styles.loading}>
            <Spinner color={blue} />
          </ThemedView>
        )}
      </NetworkErrorBoundary>
    </TopSafeView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Takes all the room: the page loads under it, without any.
  loading: { height: '100%', justifyContent: 'center' },
});
