/*
 * Shows a section's books in a horizontal list over a backdrop made from the first book's cover.
 * The result of useSectionItems feeds the wrapper, the backdrop and the list alike. The wrapper
 * supplies the container's style and layout handler, and presses are passed on together with the
 * section.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlainSection } from '#/models/store-home/sections';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { HorizontalBookList } from '#/ui/lists/HorizontalBookList';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { wrapInNativeGestures } from '../kit/NativeGestureWrapper';
import { useSectionItems } from '../kit/useSectionItems';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import type { ReportSectionHeight, SectionProps } from '../section-props';
import { TopCarouselBookBackground } from './TopCarouselBookBackground';

interface Props {
  section: PlainSection<'TopCarouselBook'>;
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  /**
   * Called with the pressed book, its index and the section.
   */
  onPressBook: SectionProps['onPressBook'];
}

/** Books in front of the first book's blurred cover, with hooking sentences as titles. */
export const TopCarouselBook = memo(function TopCarouselBook({ logSwipeEvent, onLayout, onPressBook, section }: Props) {
  const loaded = useSectionItems(section);
  const wrapper = useSectionWrapper(loaded, onLayout);
  // Without items, src is undefined and the backdrop stays plain grey.
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={wrapper.containerStyle} onLayout={wrapper.onLayout}>
      <TopCarouselBookBackground src={loaded.items[0]?.coverUrls.xxlarge} />
      <View style={styles.books}>
        <HorizontalBookList
          isSimple
          coverSize={ThumbnailTypeSize.Horizontal}
          data={loaded.items}
          handleClickBook={(book, index) => onPressBook(book, index, section)}
          logSwipeEvent={logSwipeEvent}
          renderWrapper={wrapInNativeGestures}
          type={section.layout}
        />
      </View>
    </ThemedView>
  );
});

/**
 * The list spans 40 to 270, past the backdrop's end at 217. Both are absolute, so neither gives
 * the container any height.
 */
const styles = StyleSheet.create({
  books: { position: 'absolute', top: 40, width: '100%', height: 230 },
});
