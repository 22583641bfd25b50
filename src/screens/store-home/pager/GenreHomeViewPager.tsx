/*
 * Lays out all pages of the current tab in one wide row and shifts that row sideways under a fixed
 * header. `usePageRow` supplies the row position, the gesture and the header's looks, which the
 * header, the status bar and the row share. Presses on a sub-tab and calls through the ref both go
 * to `row.setPage`, whereas tab and genre presses go to the parent inside transitions. Every
 * sub-tab has a mounted page, but only those in `aliveSubTabs` are active.
 */
import { useIsFocused } from '@react-navigation/native';
import { startTransition, useImperativeHandle, useTransition } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { withMemoRef } from '#/ui/primitives/withMemoRef';
import { VizeDezoz } from '#/ui/theme/colours';
import { GenreHomeSwipeTab } from '../header/GenreHomeSwipeTab';
import { GenreHomeSubTab } from '../page/GenreHomeSubTab';
import { GenreHomeSkeleton } from '../skeleton/GenreHomeSkeleton';
import { HeaderStatusBar } from './HeaderStatusBar';
import type { GenreHomeViewPagerHandle, GenreHomeViewPagerProps } from './pager-props';
import { usePageRow } from './usePageRow';

/** The pages of a tab side by side, below the store home's header. */
export const GenreHomeViewPager = withMemoRef<GenreHomeViewPagerHandle, GenreHomeViewPagerProps>(function GenreHomeViewPager(
  {
    aliveSubTabs,
    analyticParamsRef,
    initialPage = 0,
    needsOverlayBackground,
    onPressGenre,
    onPressTab,
    onSubTabViewChanged,
    screenName,
    sectionProps,
    skeletonSectionLayouts,
    ...header
  },
  ref,
) {
  const { currentTab, selectedSubTab, subTabs, tabs } = header;
  // The header's depth depends on this flag, so the pages and the skeleton receive the same value.
  const isTabComponentVisible = tabs.length > 1;
  const { width } = useWindowInfo();
  // While another screen has the focus, no page counts as focused. The selected page then forgets
  // its logged views and logs them again when the user returns.
  const isFocused = useIsFocused();
  // Pages render slowly, so a skeleton covers them as soon as the tab changes.
  const [isTabPending, changeTab] = useTransition();

  const row = usePageRow({
    initialPage,
    isEnabled: !isTabPending,
    needsOverlayBackground,
    onSettled: onSubTabViewChanged,
    pages: subTabs,
  });
  // Without a dependency list, the handle is rebuilt after each render and so holds the current
  // `row.setPage`.
  useImperativeHandle(ref, () => ({ setSubTabIndex: row.setPage }));
  const { rowPosition } = row;
  // The position is counted in pages: at 1.5 with a width of 400, the row moves by -600, which
  // shows half of pages 1 and 2.
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: -rowPosition.get() * width }] }));

  // Some hooks are called within this JSX, so no early return may precede it. `selectedSubTab`
  // must be the same object as its entry in `subTabs`, since focus is decided by identity. The tab
  // id in each key gives a new tab fresh pages even if sub-tab ids recur.
  return (
    <View style={[styles.window, { width }]}>
      <GenreHomeSwipeTab
        {...header}
        headerProgress={row.headerProgress}
        swipePosition={row.swipePosition}
        onPressGenre={useStableCallback(genre => startTransition(() => onPressGenre(genre)))}
        onPressSubTab={useStableCallback(row.setPage)}
        onPressTab={useStableCallback((tab, index) => changeTab(() => onPressTab(tab, index)))}
      />
      <HeaderStatusBar pageLooks={row.pageLooks} rowPosition={rowPosition} startsOverCover={needsOverlayBackground[initialPage] ?? false} />
      <GestureDetector gesture={row.gesture} touchAction="pan-y">
        <Animated.View style={[styles.row, { width: width * subTabs.length }, place]}>
          {subTabs.map((subTab, index) => (
            <GenreHomeSubTab
              key={`${currentTab.id}-${subTab.id}`}
              analyticParamsRef={analyticParamsRef}
              handleSubTabScroll={row.handleSubTabScroll}
              index={index}
              isActiveSubTab={aliveSubTabs.includes(subTab.id)}
              isFocusedSubTab={isFocused && subTab === selectedSubTab}
              isTabComponentVisible={isTabComponentVisible}
              screenName={screenName}
              sectionProps={sectionProps}
              subTab={subTab}
            />
          ))}
        </Animated.View>
      </GestureDetector>
      {isTabPending && (
        <ThemedView themeColor={VizeDezoz.bgBase} style={StyleSheet.absoluteFill}>
          <GenreHomeSkeleton isTabComponentVisible={isTabComponentVisible} skeletonSectionLayouts={skeletonSectionLayouts} />
        </ThemedView>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  // Hides neighbouring pages if the window rotates before its new width is known.
  window: { flex: 1, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row' },
});
