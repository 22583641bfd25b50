/*
 * Shows the exclusive titles with genre tabs, a header and a filter popup laid over the list. The
 * data, the selections and most of the actions come from useQuvoOnly; this component adds the
 * parts that depend on layout and touch. Measuring the header positions the popup and also reports
 * the end of rendering. Touches on the list close the popup first, and a ref carries that fact
 * over to the press that may follow.
 */
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useRouteParams, useScreenName } from '#/context/route';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { MagicBook } from '#/models/book/magic-book';
import { VerticalBookList } from '#/ui/book/VerticalBookList';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';
import { FilterPopup } from '#/ui/lists/FilterPopup';
import { NoBooks } from '#/ui/lists/NoBooks';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderFinishedCallback, useNotifyRenderStarted } from '#/ui/screen/render-time';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import type { FilterOption } from './filter-options';
import { SubTabs, Tabs } from './GenreTabs';
import { HeaderSkeleton, QuvoOnlyHeader } from './QuvoOnlyHeader';
import { useQuvoOnly } from './useQuvoOnly';

/** Screen of the store's exclusive titles, by genre. */
export function QuvoOnly() {
  const { genre } = useRouteParams('QuvoOnly');
  const screenName = useScreenName();
  useNotifyRenderStarted(screenName);
  const finishRender = useNotifyRenderFinishedCallback({ key: screenName });

  const list = useQuvoOnly({ initialGenre: genre, screenName });
  const { isFilterPopupVisible, onCloseFilterPopup, selectedFilters } = list;

  // Stays 0 until the header is first laid out, and keeps its last value while HeaderSkeleton is
  // shown, as that has no onLayout.
  const [headerBottom, setHeaderBottom] = useState(0);
  // The y offset includes any tab rows above the header. With y at 48 and a height of 60 the
  // bottom is 108, and the popup's top is 107, overlapping the header by 1.
  const onLayoutHeader = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    setHeaderBottom(layout.y + layout.height);
    finishRender();
  };

  /** A touch that closes the filter popup must not open a book. Browsers report its press after the popup has closed. */
  const wasTouchForFilters = useRef(false);
  const onPressBook = useStableCallback((book: MagicBook, index: number) => {
    // Two checks are needed because the popup may close before or after the press arrives. If
    // onTouchEnd has already closed it, the state reads false here and only the ref still tells
    // that the touch began over an open popup.
    const isForFilters = isFilterPopupVisible || wasTouchForFilters.current;
    // Cleared after one press, so the next press can open a book even if it comes without a touch
    // start.
    wasTouchForFilters.current = false;
    if (isForFilters) onCloseFilterPopup();
    else list.onPressBook(book, index);
  });

  // A tab row appears only when it offers a choice, that is, from two entries up. A genre change
  // replaces the whole header with its skeleton, while other fetches keep the header and hide only
  // the total. The empty text depends on the filters: with at least one selected it says that
  // nothing matches them.
  return (
    <ScreenFrame>
      <NavigationBar title={list.title} />
      <FatalErrorBoundary screenName={screenName}>
        <NetworkErrorBoundary isRefreshing={list.isRefreshing} isServiceError={list.isServiceError} onRefresh={list.onRefresh}>
          {list.tabs.length > 1 && <Tabs focusedTab={list.focusedTab} tabs={list.tabs} onPressTab={list.onPressTab} />}
          {list.subTabs.length > 1 && (
            <SubTabs focusedSubTab={list.focusedSubTab} subTabs={list.subTabs} onPressSubTab={list.onPressSubTab} />
          )}
          {list.isFetchingByGenreChanged ? (
            <HeaderSkeleton />
          ) : (
            <QuvoOnlyHeader
              isFetching={list.isFetching}
              orderText={list.orderText}
              selectedFilterCount={selectedFilters.length}
              totalCount={list.totalItemCount}
              onLayout={onLayoutHeader}
              onPressFilter={list.onPressFilterButton}
              onPressOrder={list.onPressOrder}
            />
          )}
          <View
            style={styles.list}
            onTouchStart={() => {
              // Must be recorded at the start, before the move and end handlers close the popup.
              // Each new touch overwrites the value, so a scroll that ended without a press
              // doesn't block a later one. The close callback can run many times in one touch and
              // has to tolerate an already closed popup.
              wasTouchForFilters.current = isFilterPopupVisible;
            }}
            onTouchMove={onCloseFilterPopup}
            onTouchEnd={onCloseFilterPopup}
            onTouchCancel={onCloseFilterPopup}
          >
            <VerticalBookList
              books={list.items}
              isLoading={list.isFetching}
              isQuvoOnlyBadgeVisible={false}
              ListEmptyComponent={<NoBooks text={selectedFilters.length ? '필터에 해당하는 작품이 없습니다.' : undefined} />}
              onEndReached={list.fetchNextPage}
              onPressBook={onPressBook}
            />
          </View>
          {isFilterPopupVisible && (
            <FilterPopup
              coveredHeight={headerBottom}
              items={list.filters}
              selected={selectedFilters}
              style={{ minWidth: 107, top: headerBottom - 1 }}
              onClose={onCloseFilterPopup}
              onPressFilter={option => list.onPressFilterOption(option as FilterOption)}
            />
          )}
        </NetworkErrorBoundary>
      </FatalErrorBoundary>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
});
