import { useMemo, useRef } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { ContentsHomeSectionType } from '#/analytics/names';
import { getSnakeCase } from '#/base/name-case';
import type { MagicBook } from '#/models/book/magic-book';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import {
  SerialSortTypeActionSheetOptions,
  SerialSortTypeActionSheetOptionsText,
  SortTypeActionSheetOptions,
  SortTypeActionSheetOptionsText,
  VerticalBookOrderOptions,
  type VerticalBookSortType,
} from './book-sort';
import { useOpenBookContentsHome } from './useOpenBookContentsHome';
import type { BookGrid } from './VerticalBookList';

interface Options {
  screenName: string;
  sectionTitle?: string;
  setSortType?: (sortType: VerticalBookSortType) => void;
  sortType?: VerticalBookSortType;
  /** Kind of list: a section of the book page or a layout of the store home. */
  type: string;
}

/** Handles presses on the books and the sort button of a list. */
export function useVerticalBook({ screenName, sectionTitle, setSortType, sortType, type }: Options) {
  const openBook = useOpenBookContentsHome();
  const listRef = useRef<BookGrid>(null);

  return useMemo(() => {
    const target = getSnakeCase(type);
    const isSerial = type === ContentsHomeSectionType.Serial;
    const items: string[] = isSerial ? SerialSortTypeActionSheetOptionsText : SortTypeActionSheetOptionsText;
    const options = isSerial ? SerialSortTypeActionSheetOptions : SortTypeActionSheetOptions;

    return {
      listRef,
      onPressBook(book: MagicBook, index: number) {
        const id = book.delegateId;
        Analytics.logEvent(screenName, 'select', 'item', { index, itemId: id, sectionTitle, type: target });
        openBook({ from: screenName, id, target });
      },
      onPressOrder() {
        ActionSheetHandler.showActionSheet({
          items,
          screenName,
          selectedItem: sortType ? VerticalBookOrderOptions[sortType] : items[0],
          onPressItem: (_, index) => {
            const value = options[index]!;
            setSortType?.(value);
            setTimeout(() => listRef.current?.scrollToOffset({ animated: false, offset: 0 }));
            Analytics.logEvent(screenName, 'select', 'sort', { type: target, value });
          },
        });
      },
    };
  }, [openBook, screenName, sectionTitle, setSortType, sortType, type]);
}
