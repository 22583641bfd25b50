/*
 * Shows the list of followed titles, with paging, filter, order, alarms and a way to the edit
 * screen. The stored category includes decide what is loaded: applying the filter sheet changes
 * them, which renders this component with new pages. useLibraryList turns those pages into the
 * rows, flags and handlers that the rest of the component passes on. The side hooks deal with
 * reloading, the removal message and view logs.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type RefObject, useCallback } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { navigate, push } from '#/context/navigate';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { InterestContentsWithLibraryBook } from '#/models/library/followed-titles/items';
import { useLoadInterestContents } from '#/models/library/followed-titles/useLoadInterestContents';
import { LibraryTabType } from '#/models/library/library-tabs';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { LibraryList } from '../list-frame/LibraryList';
import { LibraryListSkeleton } from '../list-frame/LibraryListSkeleton';
import { useLibraryList } from '../list-frame/useLibraryList';
import { useLogListView } from '../list-frame/useLogListView';
import { useRemovalToast } from '../list-frame/useRemovalToast';
import { FollowedTitle } from './FollowedTitle';
import { OrderButton } from './OrderButton';
import { usePressAlarm } from './usePressAlarm';
import { useRefetchInterestContents } from './useRefetchInterestContents';
import { useSingleRefetchInterestContents } from './useSingleRefetchInterestContents';

type Item = InterestContentsWithLibraryBook;

interface Props {
  /** Whether this is the library's selected tab. */
  isFocusedTab: boolean;
  screenName: string;
  /**
   * Created by the parent and handed to the list. Nothing is attached to it while the skeleton or
   * the empty text is shown.
   */
  scrollRef: RefObject<FlatList | null>;
}

/** The titles that the user follows. */
export function InterestContents({ isFocusedTab, screenName, scrollRef }: Props) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [categoryIncludes] = useQuerySelector('InterestContentsCategoryIncludes');
  const pages = useLoadInterestContents({ categoryIncludes });
  // The two flags are taken out because they are used on their own. The remaining fields stay
  // together in followed, which is also passed whole to useSingleRefetchInterestContents.
  const { isFetchingNextPage, isRefreshing, ...followed } = useLibraryList({
    isCountedByFilter: true,
    isLogged: isFocusedTab,
    pages,
    screenName,
    target: 'interest',
    type: LibraryTabType.InterestContents,
  });
  // The list counts as current only when the screen has focus and this tab is the selected one,
  // since a screen in focus may be showing another tab.
  const { noteOwnScreen } = useLogListView({ isCurrent: isFocused && isFocusedTab, screenName, target: 'interest' });
  useRefetchInterestContents({ isFocusedTab, onReload: followed.onReload });
  // InterestContentsEditList writes this slice after a successful deletion, so the message shows
  // up here and not on the screen that did the work.
  useRemovalToast('RemoveInterestContentsMessage');
  useSingleRefetchInterestContents(followed);
  const openBook = useOpenBookContentsHome();
  const pressAlarm = usePressAlarm(screenName);

  const onPressAlarm = useStableCallback((item: Item, index: number) => {
    // A press on a bell while the next page loads is dropped, not queued.
    if (!isFetchingNextPage) void pressAlarm(item, index);
  });
  const onPressBook = useStableCallback(({ bookId }: Item, index: number) => {
    Analytics.logEvent(screenName, 'select', 'interest_book', { index, itemId: bookId });
    openBook({ from: screenName, id: bookId, target: 'interest' });
  });
  // Depends only on the two handlers. If they were created anew on each render, each memoized row
  // would be drawn again whenever the list renders.
  const renderItem = useCallback(
    (item: Item, index: number) => <FollowedTitle index={index} item={item} onPressAlarm={onPressAlarm} onPressBook={onPressBook} />,
    [onPressAlarm, onPressBook],
  );

  // Called as a plain function and not used as a component. As a component it would be a new type
  // on each render, and React would mount the list again and lose its scroll position.
  const drawList = () => {
    // Loading is checked first, so the text for an empty list does not stand in for titles still
    // on their way.
    if (followed.isLoading) return <LibraryListSkeleton />;
    if (followed.isEmptyList) return <NothingFollowed />;
    return (
      <LibraryList
        isFetchingNextPage={isFetchingNextPage}
        isRefreshing={isRefreshing}
        items={followed.books}
        listKey={followed.listKey}
        renderItem={renderItem}
        scrollRef={scrollRef}
        selectedIdMap={followed.libraryFilter.selectedIdMap}
        toolBar={
          <OrderButton
            itemCount={followed.itemCount}
            onPress={() => {
              // Noted before the route opens, as with edit and filter below, because the new route
              // can take the focus that isCurrent depends on.
              noteOwnScreen();
              push(navigation, RouteName.InterestContentsSheet);
            }}
          />
        }
        onEndReached={followed.onEndReached}
        onMomentumScrollEnd={followed.onMomentumScrollEnd}
        onPressEdit={initialScrollIndex => {
          noteOwnScreen();
          // The edit screen gets the same includes, so it works on the titles that are listed
          // here, starting from the given index.
          navigate(navigation, RouteName.InterestContentsEditList, { categoryIncludes, initialScrollIndex });
        }}
        onPressFilter={() => {
          noteOwnScreen();
          followed.openFilter();
        }}
        onPull={followed.onPull}
      />
    );
  };
  // The boundary stays mounted around the skeleton, the empty text and the list alike, and gets
  // the same refresh handler in each case.
  return (
    <NetworkErrorBoundary
      forceUpdateRequired={isFocusedTab}
      isRefreshing={isRefreshing}
      isServiceError={followed.isError}
      onRefresh={followed.onRefresh}
    >
      {drawList()}
    </NetworkErrorBoundary>
  );
}

/**
 * Takes the place of the whole list, including its order button and the ways to the edit screen
 * and the filter.
 */
const NothingFollowed = () => (
  <View style={styles.empty}>
    <ThemedText themeColor={VizeDezoz.grey500} style={styles.emptyText}>
      {'관심 있는 작품을 모아보고\n신간 알림을 쉽게 관리해보세요! '}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  emptyText: { fontSize: 15, lineHeight: 22, textAlign: 'center' },
});
