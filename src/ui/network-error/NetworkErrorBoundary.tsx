/*
 * Chooses between its children, a spinner and an error page. The choice rests on a label, derived
 * from `isServiceError` and the last network check, and on a checking flag that is raised for a
 * fixed time when an error appears or changes. The page's refresh button checks the network again
 * and asks the owner to reload, while an owner can start a check with the spinner through the ref.
 * The children are unmounted while an error shows, so state kept inside them is lost.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentType, type PropsWithChildren, useCallback, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { sleep } from '#/base/timing';
import { LibraryBridge } from '#/bridges/LibraryBridge';
import { isAndroid } from '#/bridges/platform';
import { navigate } from '#/context/navigate';
import { REFRESHING_TIME_MS } from '#/store/QueryKey';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Spinner } from '#/ui/primitives/Spinner';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { withMemoRef } from '#/ui/primitives/withMemoRef';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { OpenDownloadContentsButton } from '../downloads/OpenDownloadContentsButton';
import { useNetworkErrorLabel } from './network-warning';
import { RefreshButton } from './RefreshButton';
import { useNetworkConnected } from './useNetworkConnected';

export interface NetworkErrorHandle {
  /** While there is an error: shows the spinner, checks the network and calls the callback, which may load again. */
  onRefreshNetwork: (callback?: () => void) => Promise<void>;
}

interface Props extends PropsWithChildren {
  /** Wraps the error page, but not its spinner. */
  ErrorWrapper?: ComponentType<PropsWithChildren>;
  /** Each change to a truthy value checks the network. */
  forceUpdateRequired?: unknown;
  /**
   * Keeps the spinner up while the owner loads. It has no effect without an error.
   */
  isRefreshing?: boolean;
  isServiceError?: boolean;
  /**
   * Without it the error page has no refresh button.
   */
  onRefresh?: () => void;
  /** Needed to log presses of the refresh button. */
  screenName?: string;
  /** Space at the top for a header that covers the content. */
  transformY?: number;
}

/** Replaces its children with an error page while the phone is offline or their data failed to load. */
export const NetworkErrorBoundary = withMemoRef<NetworkErrorHandle, Props>(function NetworkErrorBoundary(
  { children, ErrorWrapper, forceUpdateRequired, isRefreshing, isServiceError = false, onRefresh, screenName, transformY = 0 },
  ref,
) {
  const navigation = useNavigation();
  // The connection counts as present until the first check answers, so children without a service
  // error are rendered meanwhile.
  const { isNetworkConnected, retryNetworkCheck } = useNetworkConnected(forceUpdateRequired);
  const label = useNetworkErrorLabel(isServiceError, isNetworkConnected);
  // True from the start, so that the first error meets a raised flag and shows the spinner at
  // once. Until then nothing lowers it.
  const [isChecking, setIsChecking] = useState(true);
  const blue = useThemeColor(VizeDezoz.blue);

  const hasError = label !== undefined;
  const onRefreshNetwork = useCallback(
    async (callback?: () => void) => {
      if (!hasError) return;
      setIsChecking(true);
      // Neither the check nor the callback is awaited. The spinner stays for `REFRESHING_TIME_MS`
      // however soon they finish, and a longer load has to extend it through `isRefreshing`.
      void retryNetworkCheck();
      callback?.();
      await sleep(REFRESHING_TIME_MS);
      setIsChecking(false);
    },
    [hasError, retryNetworkCheck],
  );
  // The handle is replaced when `hasError` changes, so callers should read `ref.current` at each
  // call. A function kept from before an error would return without doing anything.
  useImperativeHandle(ref, () => ({ onRefreshNetwork }), [onRefreshNetwork]);
  // A layout effect, so that the spinner appears before the error page.
  useLayoutEffect(() => void onRefreshNetwork(), [isServiceError, isNetworkConnected, onRefreshNetwork]);

  // Has to come before the spinner's test, because `isChecking` can be true without an error and
  // would then hide the children.
  if (!label) return <View style={styles.area}>{children}</View>;

  if (isRefreshing || isChecking) {
    return (
      <ErrorLayer transformY={transformY}>
        <Spinner testID="networkErrorIndicator" size="large" color={isAndroid() ? blue : undefined} style={styles.area} />
      </ErrorLayer>
    );
  }

  const refresh = () => {
    if (screenName) Analytics.logEvent(screenName, 'select', 'refresh');
    // Runs beside the reload. If the answer changes `isNetworkConnected` and an error remains, the
    // layout effect raises the spinner again; an unchanged answer doesn't.
    void retryNetworkCheck();
    onRefresh?.();
  };
  const openDownloads = () => {
    LibraryBridge.defaultShelfMoveRequired();
    // The random key makes this a new request if the library was sent to its shelf before.
    navigate(navigation, RouteName.Library, { isUserAction: true, randomKey: Math.random(), tab: 'Shelf' });
  };
  const page = (
    <View testID="networkErrorPage" style={styles.page}>
      <ThemedImage asset={isNetworkConnected ? Images.iconCaution : Images.iconNetwork} themeColor={VizeDezoz.fillPrimary} />
      <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.title} textBreakStrategy="balanced">
        {label.title}
      </ThemedText>
      <ThemedText themeColor={VizeDezoz.grey500} style={styles.subtitle}>
        {label.subtitle}
      </ThemedText>
      {onRefresh && <RefreshButton style={{ width: isNetworkConnected ? 120 : 200 }} onPress={refresh} />}
      {!isNetworkConnected && <OpenDownloadContentsButton onPress={openDownloads} />}
    </View>
  );
  return <ErrorLayer transformY={transformY}>{ErrorWrapper ? <ErrorWrapper>{page}</ErrorWrapper> : page}</ErrorLayer>;
});

/**
 * Fills the parent and starts the coloured layer `transformY` below its top. The bottom padding
 * lifts the centred content by a quarter of that value: with 100 the layer begins at 100, is
 * padded by 50, and its content sits 25 above the layer's own middle.
 */
const ErrorLayer = ({ children, transformY }: PropsWithChildren<{ transformY: number }>) => (
  <View style={[styles.area, styles.front]}>
    <ThemedView
      testID="networkErrorBoundary"
      themeColor={VizeDezoz.bgBase}
      style={[styles.layer, { top: transformY, paddingBottom: transformY / 2 }]}
    >
      {children}
    </ThemedView>
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1 },
  front: { zIndex: Position.NetworkErrorScreen },
  layer: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', justifyContent: 'center' },
  page: { alignItems: 'center' },
  title: { marginTop: 16, marginBottom: 4, fontSize: 16, lineHeight: 19, fontWeight: FontWeight.SemiBold, textAlign: 'center' },
  subtitle: { fontSize: 13, lineHeight: 16, textAlign: 'center' },
});
