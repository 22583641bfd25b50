import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type Ref, useCallback, useEffect, useRef } from 'react';
import { type FlatList, InteractionManager, StyleSheet, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import { useIsAppBecomeActiveState } from '#/context/useIsAppBecomeActiveState';
import { useEffectEvent } from '#/hooks/useEffectEvent';
import { useStableCallback } from '#/hooks/useStableCallback';
import { LibraryTabType } from '#/models/library/library-tabs';
import type { RecentRecordWithLibraryBook } from '#/models/library/recently-read/items';
import { useQuerySelector } from '#/store/useQuerySelector';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useNotifyRenderFinishedCallback } from '#/ui/screen/render-time';
import { VizeDezoz } from '#/ui/theme/colours';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { useOpenLibraryFilterSheet } from '../filter/useOpenLibraryFilterSheet';
import { LibraryList } from '../list-frame/LibraryList';
import { LibraryListSkeleton } from '../list-frame/LibraryListSkeleton';
import { usePressBook } from './press/usePressBook';
import { usePressReadRecord } from './press/usePressReadRecord';
import { RecentReadItem } from './RecentReadItem';
import { useFollowReader } from './useFollowReader';
import { useRecentBooks } from './useRecentBooks';
import { useRecentHomeTooltip } from './RecentHomeTooltip';

interface Props {
  /** The library's tab in front is this one. */
  isFocusedTab: boolean;
  screenName: string;
  scrollRef?: Ref<FlatList<RecentRecordWithLibraryBook[]>>;
}

/** Once the edit screen has gone: what the server said of the removal. */
function useRemovalToast(isFocused: boolean) {
  const [message, setMessage] = useQuerySelector('RemoveRecentReadsMessage');
  useEffect(() => {
    if (!isFocused || !message) return;
    const task = InteractionManager.runAfterInteractions(() => {
      ToastHandler.showToast(ToastType.RemoveRecentReads, { text: message });
      setMessage('');
    });
    return () => task.cancel();
  }, [isFocused, message, setMessage]);
}

/** The books that the user read last, to go on with. */
export function RecentHome({ isFocusedTab, screenName, scrollRef }: Props) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isCurrent = isFocused && isFocusedTab;
  const isBackFromOwnSheet = useRef(false);
  const recent = useRecentBooks(screenName);
  const { hideTooltip, isTooltipVisible } = useRecentHomeTooltip();
  const openFilterSheet = useOpenLibraryFilterSheet();
  const onPressBook = useStableCallback(usePressBook(screenName));
  const { forgetErrorOwnership, isErrorOwnership, ...reading } = usePressReadRecord(screenName, isFocusedTab);
  const onPressReadRecord = useStableCallback(reading.onPressReadRecord);
  const closeTooltip = useStableCallback(hideTooltip);
  const onLayout = useNotifyRenderFinishedCallback({ key: screenName, postfix: 'logged_in' });

  const logView = () => Analytics.logEvent(screenName, 'view', 'recent_read');
  const noteShown = useEffectEvent(() => {
    if (isCurrent && !isBackFromOwnSheet.current) logView();
    if (isCurrent) isBackFromOwnSheet.current = false;
  });
  useEffect(() => noteShown(), [isCurrent]);
  const isAppBackInFront = useIsAppBecomeActiveState();
  const noteAppShown = useEffectEvent(() => {
    if (isAppBackInFront && isCurrent) logView();
  });
  useEffect(() => noteAppShown(), [isAppBackInFront]);

  useFollowReader({ isCurrent, onBookOpened: hideTooltip, onReload: recent.onRefetchRecentBooks, onReturn: logView });
  useRemovalToast(isFocused);

  const renderItem = useCallback(
    (item: RecentRecordWithLibraryBook, index: number) => (
      <RecentReadItem
        index={index}
        item={item}
        onCloseTooltip={isTooltipVisible && index === 0 ? closeTooltip : undefined}
        onPressBook={onPressBook}
        onPressReadRecord={onPressReadRecord}
      />
    ),
    [closeTooltip, isTooltipVisible, onPressBook, onPressReadRecord],
  );

  if (recent.isEmptyList) {
    return (
      <View style={styles.empty} onLayout={onLayout}>
        <ThemedText themeColor={VizeDezoz.grey500} style={styles.emptyText}>
          최근 본 작품이 없습니다.
        </ThemedText>
      </View>
    );
  }
  const retry = () => {
    forgetErrorOwnership();
    recent.onRefresh();
  };
  return (
    <NetworkErrorBoundary
      forceUpdateRequired={isFocusedTab}
      isRefreshing={recent.isRefreshing}
      isServiceError={recent.isErrorRecentBooks || isErrorOwnership}
      onRefresh={retry}
    >
      {recent.isLoading || recent.isRefetchLoading ? (
        <LibraryListSkeleton />
      ) : (
        <LibraryList
          isFetchingNextPage={recent.isFetchingNextPage}
          isRefreshing={recent.isRefreshing}
          items={recent.data}
          listKey={recent.listKey}
          renderItem={renderItem}
          scrollRef={scrollRef}
          selectedIdMap={recent.libraryFilter.selectedIdMap}
          toolBar={
            <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.count}>
              {recent.itemCount}개 작품
            </ThemedText>
          }
          onEndReached={recent.onEndReached}
          onLayout={onLayout}
          onPressEdit={initialScrollIndex => {
            isBackFromOwnSheet.current = true;
            const { categoryIncludes } = recent;
            navigate(navigation, RouteName.RecentReadEditList, { categoryIncludes, initialScrollIndex });
          }}
          onPressFilter={() => {
            isBackFromOwnSheet.current = true;
            openFilterSheet({ type: LibraryTabType.RecentHome });
          }}
          onRefresh={recent.onRefresh}
        />
      )}
    </NetworkErrorBoundary>
  );
}

const styles = StyleSheet.create({
  count: { fontSize: 14, lineHeight: 17 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  emptyText: { fontSize: 15, lineHeight: 18 },
});
