import type { BookPageProps } from '../page-props';
import type { SectionMeasure } from '../sections/SectionLayoutWrapper';
import { ContentsHomeHorizontalBookSection } from '../sections/shelves/ContentsHomeHorizontalBookSection';

interface Props {
  page: BookPageProps;
  onSectionLayout(layout: SectionMeasure): void;
}

export const PageShelves = ({ page, onSectionLayout }: Props) => (
  <ContentsHomeHorizontalBookSection
    bookId={page.bookData.book.delegateId}
    horizontalSectionList={page.horizontalBookSectionContext.horizontalSectionList}
    logSwipeEvent={page.logSwipeEvent}
    screenName={page.screenName}
    onPressBook={page.onPressBook}
    onPressNavigate={page.horizontalBookSectionContext.onPressHorizontalSection}
    onSectionLayout={onSectionLayout}
  />
);
