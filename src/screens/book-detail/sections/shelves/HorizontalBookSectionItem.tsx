/*
 * Draws one shelf: a header, a horizontal list of its first books and the space to the next shelf.
 * The header opens the full list where there is one. Swipes are logged with the shelf's title, and
 * the layout is reported under the event name that belongs to its type.
 */
import { memo } from 'react';
import { CONTENTS_HOME_HORIZONTAL_LIST_LENGTH, ContentsHomeSectionType, SectionEventTypeMap } from '#/analytics/names';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { HorizontalBookList } from '#/ui/lists/HorizontalBookList';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import type { BookPageProps, ContentsHomeSection } from '../../page-props';
import { type SectionMeasure, SectionLayoutWrapper } from '../SectionLayoutWrapper';

interface Props {
  item: ContentsHomeSection;
  /**
   * The last shelf leaves out the space below, so that the caller can set its own distance.
   */
  isLastItem: boolean;
  logSwipeEvent: BookPageProps['logSwipeEvent'];
  /**
   * `index` is the book's place on the shelf, counted from 0. A press on the fourth book of an
   * author shelf gives 3 and "author".
   */
  onPressBook(book: ContentsHomeSection['initialBooks'][number], index: number, sectionName?: string): void;
  onPressNavigate(section: ContentsHomeSection): void;
  /**
   * Optional, so the wrapper gets a function that does nothing without it.
   */
  onSectionLayout?(layout: SectionMeasure): void;
}

/** Shelves without a full list to open. */
const WHOLE: readonly ContentsHomeSectionType[] = [ContentsHomeSectionType.Bestseller, ContentsHomeSectionType.SimilarPurchased];

export const HorizontalBookSectionItem = memo(function HorizontalBookSectionItem({
  item,
  isLastItem,
  logSwipeEvent,
  onPressBook,
  onPressNavigate,
  onSectionLayout,
}: Props) {
  // `initialBooks` may hold more than the shelf shows. The list is cut here, while
  // `onPressNavigate` receives the whole section.
  const { initialBooks, title, type } = item;
  return (
    <SectionLayoutWrapper title={title} type={SectionEventTypeMap[type]} onSectionLayout={layout => onSectionLayout?.(layout)}>
      <SectionNavigationBar title={title} onPress={WHOLE.includes(type) ? undefined : () => onPressNavigate(item)} />
      <HorizontalBookList
        data={initialBooks.slice(0, CONTENTS_HOME_HORIZONTAL_LIST_LENGTH)}
        type={type}
        coverSize={ThumbnailTypeSize.Horizontal}
        isShortened={false}
        handleClickBook={onPressBook}
        logSwipeEvent={() => logSwipeEvent('section', { sectionTitle: title })}
      />
      {!isLastItem && <EmptyBlock height={COMMON_SECTION_VERTICAL_SPACING} />}
    </SectionLayoutWrapper>
  );
});
