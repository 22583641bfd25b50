/*
 * Lays out an edit screen: a title bar, the bar that selects everything, the list, and a delete
 * button while something is selected. The counts from `edit` go to the bars as props, whereas the
 * store and the press handler reach the items through `EditContext`. `useLibraryLines` turns the
 * items into lines and supplies the list's layout and scroll tracking.
 */
import { Fragment, type ReactElement, useCallback, useMemo, useRef } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { List } from '#/ui/lists/List';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { LibraryListFooter } from '../book-line/LibraryListFooter';
import { useLibraryLines } from '../list-frame/useLibraryLines';
import { EditToolBar } from './EditToolBar';
import { LibraryBottomActionButton } from './LibraryBottomActionButton';
import { EditContext } from './selection-store';
import type { LibraryEdit } from './useLibraryEdit';

interface Props<Item> {
  edit: LibraryEdit;
  /** Index of the line that was at the top of the edited list. */
  initialScrollIndex: number;
  isFetchingNextPage: boolean;
  items: readonly Item[];
  onEndReached: () => unknown;
  /** Returns an `EditItem`. Must be a stable function. */
  renderItem: (item: Item) => ReactElement;
  title: string;
}

/** A list of the library whose books can be chosen and removed. */
export function EditScreen<Item extends { bookId: string }>({
  edit,
  initialScrollIndex,
  isFetchingNextPage,
  items,
  onEndReached,
  renderItem,
  title,
}: Props<Item>) {
  const { bottom } = useSafeAreaInsets();
  const list = useRef<FlatList>(null);
  // A row of the list is a line, which is an array of items. The list's indexes therefore count
  // lines, not books.
  const { followScroll, layout, lines, lineStyle } = useLibraryLines(items, list);
  const { itemCount, onPressBook, onPressRemove, onPressSelectAll, selectedItemCount, store } = edit;
  // This screen renders again whenever the selected count changes. A new context object each time
  // would render every item that reads the context, even those wrapped in `memo`.
  const context = useMemo(() => ({ onPressBook, store }), [onPressBook, store]);
  // An unstable `renderItem` would replace this callback on each render and so hand the list a
  // changed prop after each press.
  const renderLine = useCallback(
    ({ item: line }: { item: Item[] }) => (
      <View style={lineStyle}>
        {line.map(item => (
          <Fragment key={item.bookId}>{renderItem(item)}</Fragment>
        ))}
      </View>
    ),
    [lineStyle, renderItem],
  );

  // The start index is limited to the lines at hand: index 12 with 5 lines gives 4, and with no
  // lines max(0, min(12, -1)) gives 0. The footer leaves room for the bottom inset only while
  // nothing is selected, because otherwise the delete button below the list includes that inset in
  // its own height.
  return (
    <ScreenFrame>
      <NavigationBar iconType="close" title={title} />
      <EditToolBar itemCount={itemCount} selectedItemCount={selectedItemCount} onPress={onPressSelectAll} />
      <EditContext value={context}>
        <List
          {...layout}
          ref={list}
          contentContainerStyle={styles.content}
          data={lines}
          initialScrollIndex={Math.max(0, Math.min(initialScrollIndex, lines.length - 1))}
          ListFooterComponent={<LibraryListFooter isFetchingNextPage={isFetchingNextPage} bottomInset={selectedItemCount ? 0 : bottom} />}
          renderItem={renderLine}
          onScroll={event => followScroll(event.nativeEvent.contentOffset.y)}
          onEndReached={onEndReached}
          onEndReachedThreshold={0.99}
        />
      </EditContext>
      {selectedItemCount > 0 && <LibraryBottomActionButton onPress={onPressRemove} />}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
});
