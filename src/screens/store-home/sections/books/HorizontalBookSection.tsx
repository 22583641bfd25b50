import { memo, type ReactElement } from 'react';
import { View } from 'react-native';
import type { PlainSection } from '#/models/store-home/sections';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { HorizontalListWithScrollContext } from '../kit/HorizontalListWithScrollContext';
import { NativeGestureWrapper } from '../kit/NativeGestureWrapper';
import { useSectionItems } from '../kit/useSectionItems';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import { ViewableWrapper } from '../kit/ViewableWrapper';
import type { ReportSectionHeight, ScrollEventContext, SectionProps } from '../section-props';

interface Props {
  /** "simple" shows covers and titles only. */
  displayType?: 'default' | 'simple';
  section: PlainSection<'AiRecommendation' | 'NewRelease' | 'PreExclusive' | 'Selection' | 'SelectionHookingSentence'>;
  scrollEventContext: ScrollEventContext;
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  onPressBook: SectionProps['onPressBook'];
  onPressNavigate?: SectionProps['onPressHeader'];
}

const wrapList = (list: ReactElement) => <NativeGestureWrapper>{list}</NativeGestureWrapper>;

/** A titled row of books. */
export const HorizontalBookSection = memo(function HorizontalBookSection({
  displayType = 'default',
  logSwipeEvent,
  onLayout,
  onPressBook,
  onPressNavigate,
  scrollEventContext,
  section,
}: Props) {
  const loaded = useSectionItems(section);
  const { id, items, layout, moreDetailsResourceUrl, title } = loaded;
  const wrapper = useSectionWrapper(loaded, onLayout);
  return (
    <View style={wrapper.containerStyle} onLayout={wrapper.onLayout}>
      <SectionNavigationBar
        title={title}
        onPress={moreDetailsResourceUrl && onPressNavigate ? () => onPressNavigate(section) : undefined}
      />
      <ViewableWrapper section={loaded}>
        <HorizontalListWithScrollContext
          coverSize={ThumbnailTypeSize.Horizontal}
          data={items}
          handleClickBook={(book, index) => onPressBook(book, index, section)}
          isShortened={false}
          isSimple={displayType === 'simple'}
          logSwipeEvent={logSwipeEvent}
          renderWrapper={wrapList}
          scrollEventContext={scrollEventContext}
          sectionId={id}
          type={layout}
        />
      </ViewableWrapper>
      <EmptyBlock height={COMMON_SECTION_VERTICAL_SPACING} />
    </View>
  );
});
