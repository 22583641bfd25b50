/*
 * Draws one home section as a titled row of books that scrolls sideways. The section passed in
 * goes through `useSectionItems`, and the record that comes back supplies the title block, the
 * books, the id and the layout. Presses on a book or the title hand the parent the section as it
 * was passed in, not the loaded one.
 */
import { memo } from 'react';
import type { PlainSection } from '#/models/store-home/sections';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { HorizontalListWithScrollContext } from '../kit/HorizontalListWithScrollContext';
import { wrapInNativeGestures } from '../kit/NativeGestureWrapper';
import { TitledSection } from '../kit/TitledSection';
import { useSectionItems } from '../kit/useSectionItems';
import type { ReportSectionHeight, ScrollEventContext, SectionProps } from '../section-props';

interface Props {
  /** "simple" shows covers and titles only. */
  displayType?: 'default' | 'simple';
  section: PlainSection<'AiRecommendation' | 'NewRelease' | 'PreExclusive' | 'Selection' | 'SelectionHookingSentence'>;
  scrollEventContext: ScrollEventContext;
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  onPressBook: SectionProps['onPressBook'];
  /**
   * Without this the title can't be pressed, even if the section has an address for more details.
   */
  onPressNavigate?: SectionProps['onPressHeader'];
}

export const HorizontalBookSection = memo(function HorizontalBookSection({
  displayType = 'default',
  logSwipeEvent,
  onLayout,
  onPressBook,
  onPressNavigate,
  scrollEventContext,
  section,
}: Props) {
  // Keep `loaded` for drawing and `section` for the callbacks; the two may hold different items.
  const loaded = useSectionItems(section);
  const { id, items, layout, moreDetailsResourceUrl } = loaded;
  return (
    <TitledSection
      section={loaded}
      onLayout={onLayout}
      onPressTitle={moreDetailsResourceUrl && onPressNavigate ? () => onPressNavigate(section) : undefined}
    >
      <HorizontalListWithScrollContext
        coverSize={ThumbnailTypeSize.Horizontal}
        data={items}
        handleClickBook={(book, index) => onPressBook(book, index, section)}
        isShortened={false}
        isSimple={displayType === 'simple'}
        logSwipeEvent={logSwipeEvent}
        renderWrapper={wrapInNativeGestures}
        scrollEventContext={scrollEventContext}
        sectionId={id}
        type={layout}
      />
    </TitledSection>
  );
});
