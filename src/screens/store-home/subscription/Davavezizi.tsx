import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { sleep } from '#/base/timing';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useUserIdx } from '#/models/account/useUserIdx';
import type { GenreHomeNavigation } from '#/models/store-home/navigation-record';
import { REFRESHING_TIME_MS } from '#/store/QueryKey';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { Spinner } from '#/ui/primitives/Spinner';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { TopSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { useReopening } from '#/web-view/page-process';
import { WebView } from '#/web-view/WebView';
import type { HeaderEntries, HeaderHandlers } from '../header/GenreHomeSwipeTab';
import { buildSelectScript } from './buildSelectScript';
import { handleSelectMessage, webViewCallbackValues } from './select-messages';
import { SelectHeader } from './SelectHeader';
import { useSelectColours } from './useSelectColours';
import { useSelectPage } from './useSelectPage';

interface Props {
  /** Genres for the web page's own genre bar. */
  genres: GenreHomeNavigation['tabBar'];
  header: HeaderEntries & HeaderHandlers;
}

const FEATURE_FLAGS = [{ 'app-genre-home-navigation': true }];

/** Time from the page's `initialRendered` message until the page is visible. */
const RENDER_TIME_MS = 150;
/** A loaded page that hasn't rendered after this time counts as failed. */
const PATIENCE_MS = 10_000;

/** Web page of the subscription service, with its own bar for changing the genre. */
export function Davavezizi({ genres, header }: Props) {
  const userIdx = useUserIdx();
  const [reloadCount, setReloadCount] = useState(0);
  const { isFocused, isSubscribing, pageUrl } = useSelectPage(userIdx, reloadCount);
  const blue = useThemeColor(VizeDezoz.blue);
  /** Each user and each retry gets a new web view. */
  const pageKey = `${userIdx ?? 'guest'}/${reloadCount}`;
  const [loadedPage, setLoadedPage] = useState('');
  const [renderedPage, setRenderedPage] = useState('');
  const isRendered = renderedPage === pageKey;
  const [isServiceError, setIsServiceError] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const hasHeader = !isRendered || isServiceError;
  const colours = useSelectColours(isFocused, isSubscribing, hasHeader);

  const fail = () => {
    setIsServiceError(true);
    setIsRefreshing(false);
  };
  const giveUp = useStableCallback(fail);
  const restart = () => setReloadCount(count => count + 1);
  const reopen = useReopening(restart, fail);
  const isBlank = loadedPage === pageKey && !isRendered;
  useEffect(() => {
    if (!isBlank) return;
    const timer = setTimeout(giveUp, PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isBlank, giveUp]);

  const retry = async () => {
    setIsRefreshing(true);
    restart();
    setIsServiceError(false);
    await sleep(REFRESHING_TIME_MS);
    setIsRefreshing(false);
  };

  const changeGenre = (title: unknown) => {
    const genre = genres.find(entry => entry.title === title);
    if (genre) header.onPressGenre(genre);
  };
  const script = buildSelectScript({ getFeatureFlagData: FEATURE_FLAGS, getNavigation: genres });

  return (
    <TopSafeView themeColor={colours.top} style={styles.screen}>
      {hasHeader && <SelectHeader {...header} />}
      <NetworkErrorBoundary isRefreshing={isRefreshing} isServiceError={isServiceError} onRefresh={() => void retry()}>
        {pageUrl !== '' && (
          <WebView
            key={pageKey}
            url={pageUrl}
            showsVerticalScrollIndicator={false}
            injectedJavaScript={script}
            injectedJavaScriptBeforeContentLoaded={script}
            webViewCallbackValues={webViewCallbackValues}
            restart={restart}
            reopen={reopen}
            onError={({ nativeEvent }) => nativeEvent.code < 0 && fail()}
            // An error response has no genre bar and never sends `initialRendered`.
            onHttpError={({ nativeEvent }) => nativeEvent.statusCode >= 400 && fail()}
            onLoad={() => setLoadedPage(pageKey)}
            onMessage={event => {
              handleSelectMessage(event, {
                onChangeGenre: changeGenre,
                onInitialRendered: () => setTimeout(() => setRenderedPage(pageKey), RENDER_TIME_MS),
              });
              // Returning `true` keeps the page from closing the screen.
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
  // The spinner takes all the height, so the web view has none while it loads.
  loading: { height: '100%', justifyContent: 'center' },
});
