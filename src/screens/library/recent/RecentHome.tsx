/*
 * Shows the recently read books as a list, a skeleton while they load, or a short text if there
 * are none. The categories from the store select the pages, useLibraryList turns these into list
 * state, and the press hooks handle the two press areas of a line. Being current takes both the
 * screen's focus and the selected tab, and this drives the view log and the return from the
 * reader. The edit screen reports back through a message in the store, which useRemovalToast shows
 * here.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type RefObject, useCallback } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import { useStableCallback } from '#/hooks/useStableCallback';
import { LibraryTabType } from '#/models/library/library-tabs';
import type { RecentRecordWithLibraryBook } from '#/models/library/recently-read/items';
import { useLoadRecentRead } from '#/models/library/recently-read/useLoadRecentRead';
import { useQuerySelector } from '#/store/useQuerySelector';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useNotifyRenderFinishedCallback } from '#/ui/screen/render-time';
import { VizeDezoz } from '#/ui/theme/colours';
import { LibraryList } from '../list-frame/LibraryList';
import { LibraryListSkeleton } from '../list-frame/LibraryListSkeleton';
import { useLibraryList } from '../list-frame/useLibraryList';
import { useLogListView } from '../list-frame/useLogListView';
import { useRemovalToast } from '../list-frame/useRemovalToast';
import { usePressBook } from './press/usePressBook';
import { usePressReadRecord } from './press/usePressReadRecord';
import { useRecentHomeTooltip } from './RecentHomeTooltip';
import { RecentReadItem } from './RecentReadItem';
import { useFollowReader } from './useFollowReader';

interface Props {
  /** Whether this is the library's selected tab. */
  isFocusedTab: boolean;
  /**
   * Names the screen in analytics and is also the key under which the finished render is reported.
   */
  screenName: string;
  /**
   * Comes from the parent and is handed on to the list. It stays unattached while the skeleton or
   * the empty text is shown.
   */
  scrollRef: RefObject<FlatList | null>;
}

/** The books that the user read last. */
export function RecentHome({ isFocusedTab, screenName, scrollRef }: Props) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  // The screen can have focus while another library tab is selected, so neither flag is enough
  // alone.
  const isCurrent = isFocused && isFocusedTab;
  const [categoryIncludes] = useQuerySelector('RecentHomeCategoryIncludes');
  const pages = useLoadRecentRead({ categoryIncludes });
  const recent = useLibraryList({ pages, screenName, target: 'recent_read', type: LibraryTabType.RecentHome });
  // Depends on the screen's focus rather than on isCurrent, so a change of tab alone doesn't read
  // the stored state again.
  const { hideTooltip, isTooltipVisible } = useRecentHomeTooltip(isFocused);
  // The press handlers are wrapped because renderItem depends on them: a new function on each
  // render would defeat the memo of the lines.
  const onPressBook = useStableCallback(usePressBook(screenName));
  const { isErrorOwnership, ...reading } = usePressReadRecord({ isFocusedTab, listKey: recent.listKey, screenName });
  const onPressReadRecord = useStableCallback(reading.onPressReadRecord);
  const closeTooltip = useStableCallback(hideTooltip);
  const onLayout = useNotifyRenderFinishedCallback({ key: screenName, postfix: 'logged_in' });

  const { logView, noteOwnScreen } = useLogListView({ isCurrent, screenName, target: 'recent_read' });
  // Opening a book also hides the tooltip on later visits, since hideTooltip writes to the
  // storage.
  useFollowReader({ isCurrent, onBookOpened: hideTooltip, onReload: recent.onReload, onReturn: logView });
  useRemovalToast('RemoveRecentReadsMessage');

  // Only the first line can get the tooltip. When it appears or goes, renderItem changes, but the
  // other lines still receive undefined and so can skip their render.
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

  // Comes after the hooks, because React needs the same hooks in the same order on each render. It
  // also comes before the error boundary, so an empty list shows its text even if an error is set.
  // Like the list, the text gets onLayout, whereas the skeleton doesn't: a loading screen is not
  // reported as finished.
  if (recent.isEmptyList) {
    return (
      <View style={styles.empty} onLayout={onLayout}>
        <ThemedText themeColor={VizeDezoz.grey500} style={styles.emptyText}>
          최근 본 작품이 없습니다.
        </ThemedText>
      </View>
    );
  }
  return (
    <NetworkErrorBoundary
      forceUpdateRequired={isFocusedTab}
      isRefreshing={recent.isRefreshing}
      isServiceError={recent.isError || isErrorOwnership}
      onRefresh={recent.onRefresh}
    >
      {recent.isLoading ? (
        <LibraryListSkeleton />
      ) : (
        <LibraryList
          isFetchingNextPage={recent.isFetchingNextPage}
          isRefreshing={recent.isRefreshing}
          items={recent.books}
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
          onMomentumScrollEnd={recent.onMomentumScrollEnd}
          onLayout={onLayout}
          onPressEdit={initialScrollIndex => {
            // Has to run before the navigation. The note is used up when the list becomes current
            // again, and that return is then not logged as a new view.
            noteOwnScreen();
            // The edit screen needs the same categories, or the scroll index would point at a
            // different book there.
            navigate(navigation, RouteName.RecentReadEditList, { categoryIncludes, initialScrollIndex });
          }}
          onPressFilter={() => {
            noteOwnScreen();
            recent.openFilter();
          }}
          onPull={recent.onPull}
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
