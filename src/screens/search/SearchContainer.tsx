import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { FlagKey } from '#/api/feature-flags';
import type { SearchBanner } from '#/api/search';
import { sleep } from '#/base/timing';
import { isAndroidAPIOlderThan29 } from '#/bridges/platform';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useFeatureFlag } from '#/context/useFeatureFlag';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { getAdultOption } from '#/models/book/adult-option';
import { REFRESHING_TIME_MS } from '#/store/QueryKey';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useNotifyRenderFinishedCallback } from '#/ui/screen/render-time';
import { TopSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { toggleAdultExclude, writeAdultExclude } from './adult-exclude';
import { SearchLandingPage } from './landing/SearchLandingPage';
import { useLandingLoads } from './landing/useLandingLoads';
import { ResultPage } from './ResultPage';
import { SearchBar } from './SearchBar';
import { TypingPageA } from './typing/TypingPageA';
import { TypingPageB } from './typing/TypingPageB';
import { useInstantSearch } from './typing/useInstantSearch';
import { useAdultExclude } from './useAdultExclude';
import { useSearch } from './useSearch';

interface Props {
  isZelkan: boolean;
  screenName: string;
}

const describe = ({ landingUrl, subTitle, title }: SearchBanner) => ({ landingUrl, mainText: title, subText: subTitle });

/** Keeps the keyboard from pushing up the tab bar on older Android versions. */
function useSteadyTabBar(isFocused: boolean) {
  useEffect(() => {
    if (!isFocused || !isAndroidAPIOlderThan29()) return;
    ScreenBridge.setSoftInputMode('adjustPan');
    return () => ScreenBridge.setSoftInputMode('adjustResize');
  }, [isFocused]);
}

export function SearchContainer({ isZelkan, screenName }: Props) {
  const isFocused = useIsFocused();
  const [adultExclude, chooseAdultExclude] = useAdultExclude(isZelkan);
  const search = useSearch({ adultExclude, isFocused, screenName });
  const { isTyping, keyword, url } = search;
  const { banner, isBannerAwaited, load } = useLandingLoads(isZelkan);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const openLink = useLinkOpenQuvo(screenName);
  const finishRender = useNotifyRenderFinishedCallback({ key: screenName });
  useSteadyTabBar(isFocused);

  const variant = useFeatureFlag(FlagKey.AppSearchTypingPage);
  const books = useInstantSearch({
    adultExclude: writeAdultExclude(adultExclude),
    adultOption: getAdultOption(adultExclude),
    keyword,
    size: variant === 'A' ? 3 : 10,
  });

  // If only adult works match, a user who excludes them must still see the switch.
  const hasAnswer = books !== undefined && (books.length > 0 || adultExclude === true);

  const isTypingPageShown = isTyping && keyword !== '' && hasAnswer;
  const isResultShown = !isTyping && url !== '';

  const isLandingInSight = isFocused && !keyword && !url;
  const logBanner = useStableCallback(() => {
    if (banner && isLandingInSight) Analytics.logEvent(screenName, 'view', 'banner', describe(banner));
  });
  useEffect(() => logBanner(), [banner, isLandingInSight, logBanner]);

  const pressBanner = (pressed: SearchBanner) => {
    if (pressed.landingUrl) void openLink({ url: pressed.landingUrl });
    Analytics.logEvent(screenName, 'select', 'banner', describe(pressed));
  };

  const toggle = () => {
    const choice = toggleAdultExclude(adultExclude);
    Analytics.logEvent(screenName, 'toggle', 'adult_exclude', { value: choice });
    chooseAdultExclude(choice);
  };

  const refresh = async () => {
    setIsRefreshing(true);
    const isConnected = await search.checkNetwork();
    await sleep(REFRESHING_TIME_MS);
    await load();
    search.recover(isConnected);
    setIsRefreshing(false);
  };

  const typing = {
    books: books ?? [],
    isAdultExclude: adultExclude === true,
    onPressBackground: search.rest,
    onPressBook: search.pressBook,
    onToggleAdultExclude: toggle,
  };

  return (
    <TopSafeView themeColor={VizeDezoz.bgBase} style={styles.screen} onLayout={finishRender}>
      <SearchBar
        inputRef={search.input}
        inputValue={keyword}
        isTyping={isTyping}
        onChange={search.type}
        onFocus={search.focus}
        onPressSubmit={search.submit}
        onClear={search.clear}
        onCancel={search.cancel}
      />
      <NetworkErrorBoundary
        isRefreshing={isRefreshing}
        // The spinner stays until there is something to show.
        isServiceError={search.isServiceError || isRefreshing}
        screenName={screenName}
        onRefresh={() => void refresh()}
      >
        <View style={styles.screen}>
          <View aria-hidden={isTypingPageShown || isResultShown} style={styles.screen}>
            <SearchLandingPage
              history={search.history}
              onPressRecentKeyword={search.pressRecentKeyword}
              onRemoveHistory={search.removeHistory}
              onRemoveHistoryAll={search.removeAllHistory}
              banner={banner}
              isBannerAwaited={isBannerAwaited}
              onPressBanner={pressBanner}
              onPressBackground={search.rest}
            />
          </View>
          {isTypingPageShown && (
            <ThemedView themeColor={VizeDezoz.bgBase} style={StyleSheet.absoluteFill}>
              {variant === 'B' ? (
                <TypingPageB {...typing} keyword={keyword} onPressShortcut={search.pressShortcut} />
              ) : (
                <TypingPageA {...typing} />
              )}
            </ThemedView>
          )}
          {isResultShown && <ResultPage url={url} onChangeAdultExclude={chooseAdultExclude} onClose={search.leave} />}
        </View>
      </NetworkErrorBoundary>
    </TopSafeView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
