/*
 * Lays out one line of the recent list: the book on one side, its progress on the other, and the
 * tooltip on top if there is a handler to close it. It holds no state and adds the item and its
 * index to the presses of both parts before passing them up.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { RecentRecordWithLibraryBook } from '#/models/library/recently-read/items';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';
import { LibraryBook } from '../book-line/LibraryBook';
import { describeRecord } from './describe-record';
import type { ReadRecordPress } from './press/usePressReadRecord';
import { RecentHomeTooltip } from './RecentHomeTooltip';
import { RecentReadProgress } from './RecentReadProgress';

interface Props {
  /**
   * Position in the list, which the press handlers receive along with the item.
   */
  index: number;
  item: RecentRecordWithLibraryBook;
  /** Closes the tooltip about the progress. `undefined` shows no tooltip. */
  onCloseTooltip?: () => void;
  onPressBook: (item: RecentRecordWithLibraryBook, index: number) => void;
  onPressReadRecord: (press: ReadRecordPress) => void;
}

/**
 * The memo helps only as long as the parent passes the same item and the same callbacks.
 */
export const RecentReadItem = memo(function RecentReadItem({ index, item, onCloseTooltip, onPressBook, onPressReadRecord }: Props) {
  const { isCompactLayout, width } = useWindowInfo();
  const { book, progressRatio, progressText } = item;
  // In the wide layout a line is limited to about half the window: a width of 801 gives (801 - 1)
  // / 2 = 400. Without the limit, flex would let a line with no neighbour fill the row.
  return (
    <View testID="libraryLine" style={[styles.item, { maxWidth: isCompactLayout ? undefined : (width - 1) / 2 }]}>
      <LibraryBook {...describeRecord(item)} onPressBook={() => onPressBook(item, index)} />
      <RecentReadProgress
        bookId={book.bookId}
        progressRatio={progressRatio}
        progressText={progressText}
        onPress={isClickDownloadButton => onPressReadRecord({ index, isClickDownloadButton, recentRecordWithLibraryBook: item })}
      />
      {onCloseTooltip && <RecentHomeTooltip style={{ bottom: -12, right: isCompactLayout ? 16 : 32 }} onPress={onCloseTooltip} />}
    </View>
  );
});

const styles = StyleSheet.create({
  item: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
    marginBottom: COMMON_SECTION_SEPARATOR,
  },
});
