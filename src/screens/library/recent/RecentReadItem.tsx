import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { RecentRecordWithLibraryBook } from '#/models/library/recently-read/items';
import { useQuerySelector } from '#/store/useQuerySelector';
import { ProductRestrictionType } from '#/ui/book/product-restriction';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_SEPARATOR } from '#/ui/layout/sizes';
import { BookDescription } from '../book-line/BookDescription';
import { LibraryBook } from '../book-line/LibraryBook';
import type { ReadRecordPress } from './press/usePressReadRecord';
import { RecentHomeTooltip } from './RecentHomeTooltip';
import { RecentReadProgress } from './RecentReadProgress';

interface Props {
  index: number;
  item: RecentRecordWithLibraryBook;
  /** Where a press on the progress is still to be explained. */
  onCloseTooltip?: () => void;
  onPressBook: (item: RecentRecordWithLibraryBook, index: number) => void;
  onPressReadRecord: (press: ReadRecordPress) => void;
}

export const RecentReadItem = memo(function RecentReadItem({ index, item, onCloseTooltip, onPressBook, onPressReadRecord }: Props) {
  const { isCompactLayout, width } = useWindowInfo();
  const [isCoverHidden] = useQuerySelector('Settings', settings => settings.isBookCoverHiddenOnLibrary);
  const { book, displayTitle, elapsedTime, latestOwnership, newReleaseCount, progressRatio, progressText, type } = item;
  return (
    <View testID="libraryLine" style={[styles.item, { maxWidth: isCompactLayout ? undefined : (width - 1) / 2 }]}>
      <LibraryBook
        book={book}
        BookDescription={
          <BookDescription latestOwnership={latestOwnership} newReleaseCount={newReleaseCount} subtitle={elapsedTime} type={type} />
        }
        displayTitle={displayTitle}
        productRestrictionType={isCoverHidden ? ProductRestrictionType.HIDDEN_COVER : undefined}
        type={type}
        onPressBook={() => onPressBook(item, index)}
      />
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
