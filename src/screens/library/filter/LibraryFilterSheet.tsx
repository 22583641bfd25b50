/*
 * Shows the library filter as a bottom sheet. The outer component owns the sheet's size, animation
 * and closing, while Contents holds the choice through useLibraryFilterSheet. A chip press goes to
 * choose, which gives a new selection, and from it come the lists, the marks and the count. Only
 * apply and reset write to the library's filter, and both then call the close function that the
 * outer component passes down.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { useRouteParams, useScreenName } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import type { LibraryTabType } from '#/models/library/library-tabs';
import { LibraryFilterType } from '#/store/library-filter-state';
import type { SheetContentsProps } from '#/ui/bottom-sheet/frame';
import { Sheet } from '#/ui/bottom-sheet/Sheet';
import { ScreenState } from '#/ui/bottom-sheet/sheet-gestures';
import { BACKGROUND_OPACITY, TabViewWrapperMargin } from '#/ui/bottom-sheet/sheet-size';
import { TabViewWrapper } from '#/ui/bottom-sheet/TabViewWrapper';
import type { SheetHandle } from '#/ui/bottom-sheet/withTransform';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useCloseWithUser } from '#/ui/screen/useCloseWithUser';
import { useRootView } from '#/ui/screen/useRootView';
import { useToastPosition } from '#/ui/screen/useToastPosition';
import { VizeDezoz } from '#/ui/theme/colours';
import { useFilterSheetSize } from './filter-sheet-size';
import { FilterButtons } from './FilterButtons';
import { FilterGroup } from './FilterGroup';
import { useLibraryFilterSheet } from './useLibraryFilterSheet';

/**
 * Shared by the backdrop and the closing sheet in the compact layout, so both take equally long.
 * In the wide layout the sheet's own closing time is 0 and only the backdrop keeps this duration.
 */
const FADE_MS = 260;

const { Category, Genre, SubCategory } = LibraryFilterType;

export function LibraryFilterSheet() {
  const { type } = useRouteParams('LibraryFilterSheet');
  const screenName = useScreenName();
  const { isCompactLayout } = useWindowInfo();
  const { height, width } = useFilterSheetSize();
  const sheet = useRef<SheetHandle>(null);
  // Goes from false to true once and is not set back.
  const [isLeaving, setIsLeaving] = useState(false);
  useRootView({ alpha: BACKGROUND_OPACITY, backgroundTheme: VizeDezoz.black });
  useToastPosition();
  useCloseWithUser();

  // Closing goes through the sheet's handle, so that it can animate. Before the handle is
  // attached, the call does nothing.
  const close = () => sheet.current?.handleScreenState(ScreenState.NONE, true);
  return (
    <Sheet<ContentsProps>
      bottomSheetRef={sheet}
      bottomSheetHeight={height}
      bottomSheetWidth={width}
      screenName={screenName}
      animationOptions={{
        backdropOpacityDuration: FADE_MS,
        backdropOpacityEasing: Easing.bezier(0.65, 0, 0.35, 1),
        bottomSheetAnimationDuration: { [ScreenState.NONE]: isCompactLayout ? FADE_MS : 0, [ScreenState.FULL]: 320 },
        bottomSheetCloseEasing: Easing.bezier(0.31, 0.01, 0.2, 0.99),
        bottomSheetOpenEasing: Easing.bezier(0.29, 0.6, 0, 1),
      }}
      onLeave={() => setIsLeaving(true)}
      contentsViewProps={{ component: Contents, props: { close, isLeaving, screenName, type } }}
    />
  );
}

interface ContentsProps {
  close: () => void;
  /** Whether the sheet is closing and ignores presses. */
  isLeaving: boolean;
  screenName: string;
  type: LibraryTabType;
}

/**
 * The choice lives here and not in LibraryFilterSheet, so a chip press renders the contents again
 * without rendering the sheet around them. The rest of the props carries close, screenName and
 * type on to the hook.
 */
function Contents({ isLeaving, onScrollEndDragContents, ...props }: ContentsProps & SheetContentsProps) {
  // Genre differs from the other two levels: pressing the chosen genre chooses it again, since
  // apply reads the genre's id without a check for undefined. Pressing a chosen category or
  // subcategory passes undefined as the id, which clears that level.
  const { apply, categoryList, choose, genreList, reset, selection, subCategoryList } = useLibraryFilterSheet(props);
  // These heights come from the same calculation as the sheet's own height, so the contents fit
  // the frame. The bar of buttons lies over the bottom of the contents, and the wrapper's bottom
  // margin keeps the last chips from ending up behind it.
  const { buttonsHeight, contentsHeight, minimumHeight } = useFilterSheetSize();
  return (
    <View pointerEvents={isLeaving ? 'none' : 'auto'} style={{ height: contentsHeight }}>
      <TabViewWrapper
        tabHidden
        minHeight={minimumHeight}
        style={{ marginBottom: buttonsHeight - TabViewWrapperMargin.TOP }}
        onScrollEndDragContents={onScrollEndDragContents}
      >
        <FilterGroup level={Genre} list={genreList} selectedId={selection.genreId} onPress={({ id, title }) => choose(Genre, id, title)} />
        <FilterGroup
          level={Category}
          list={categoryList}
          selectedId={selection.categoryId}
          onPress={({ id, title }, isSelected) => choose(Category, isSelected ? undefined : id, title)}
        />
        <FilterGroup
          level={SubCategory}
          list={subCategoryList}
          selectedId={selection.subCategoryId}
          onPress={({ id, title }, isSelected) => choose(SubCategory, isSelected ? undefined : id, title)}
        />
      </TabViewWrapper>
      <ThemedView themeColor={VizeDezoz.bgElevated} style={[styles.buttons, { height: buttonsHeight }]}>
        <FilterButtons count={selection.count} onPressReset={reset} onPressSearch={apply} />
      </ThemedView>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
