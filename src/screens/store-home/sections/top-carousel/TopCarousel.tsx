/*
 * Joins a section's data, the carousel's motion and its logging, and leaves the look of a slide to
 * renderSlide. The loaded items go into useCarousel, which returns them with copies at both ends,
 * the current page and the shared translateX that moves the row. The page in turn feeds the page
 * number and an effect that logs views. The wrapper sizes the section and reports its height.
 */
import { type ReactElement, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import type { CarouselItem } from '#/models/store-home/section-items';
import type { PlainSection } from '#/models/store-home/sections';
import { Pagination } from '#/ui/lists/Pagination';
import { useSectionItems } from '../kit/useSectionItems';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import type { ReportSectionHeight, SectionName, SectionProps, TopCarouselHandle } from '../section-props';
import { useCarousel } from './useCarousel';

export interface TopCarouselProps<Layout extends 'TopCarouselBanner' | 'TopCarouselCover'> {
  /**
   * Counts as true when left out, so a page without sub tabs logs its slides.
   */
  isFocusedSubTab?: boolean;
  section: PlainSection<Layout>;
  logCarouselViewEvent: SectionProps['logCarouselViewEvent'];
  logSwipeEvent(): void;
  onLayout: ReportSectionHeight;
  updateTopCarouselRef(handle: TopCarouselHandle): void;
}

interface Slide {
  analyticParams: SectionName;
  /**
   * The index in the original list. A copy keeps the index of the item it repeats.
   */
  item: CarouselItem & { index: number };
  /** Copies in front of the first item have negative positions. */
  position: number;
  /**
   * The row's live offset, with which a slide can animate its own content without a render.
   */
  translateX: SharedValue<number>;
}

interface Props extends TopCarouselProps<'TopCarouselBanner' | 'TopCarouselCover'> {
  /** Number of slides repeated beyond each end. A single slide isn't repeated. */
  clones: number;
  getIsDisabled?: (absoluteY: number) => boolean;
  paginationStyle: StyleProp<ViewStyle>;
  slideStyle: StyleProp<ViewStyle>;
  /**
   * Step from one slide to the next. It must equal the width plus margins in slideStyle, or slides
   * drift from their places.
   */
  sliderWidth: number;
  /** Left edge of the first slide's place. */
  start?: number;
  testID: string;
  renderSlide(slide: Slide): ReactElement;
}

/** Slides that take turns at the top of a page, with the number of the current slide. */
export function TopCarousel({
  clones,
  getIsDisabled,
  isFocusedSubTab = true,
  logCarouselViewEvent,
  logSwipeEvent,
  onLayout,
  paginationStyle,
  renderSlide,
  section,
  slideStyle,
  sliderWidth,
  start = 0,
  testID,
  updateTopCarouselRef,
}: Props) {
  const loaded = useSectionItems(section);
  const { id, items, layout, title } = loaded;
  const wrapper = useSectionWrapper(loaded, onLayout);
  // Copies of a single slide would let it scroll into itself.
  const loopClonesPerSide = items.length > 1 ? clones : 0;
  const { carouselItems, currentPage, isLoaded, isViewable, panGesture, translateX } = useCarousel({
    getIsDisabled,
    isFocusedSubTab,
    items,
    logSwipeEvent,
    loopClonesPerSide,
    sliderWidth,
    updateTopCarouselRef,
  });

  // Logs each slide that comes to rest in view, but never the same one twice in a row.
  const lastPage = useRef<number>(undefined);
  // False until there are items, so an empty carousel logs no page.
  const isSeen = isFocusedSubTab && isViewable && items.length > 0;
  useEffect(() => {
    // The ref outlives leaving the view: coming back to the same slide logs nothing, while coming
    // back to another one does. The ref is set before logging and causes no render.
    if (!isSeen || lastPage.current === currentPage) return;
    lastPage.current = currentPage;
    logCarouselViewEvent(currentPage, layout);
  }, [currentPage, isSeen, layout, logCarouselViewEvent]);

  // With one copy and slides of 390, left is start - 390, so slot 0 lies outside and slot 1 begins
  // at start.
  const place = { left: start - sliderWidth * loopClonesPerSide, width: sliderWidth * carouselItems.length };
  const move = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  // Only these three fields go to the slides, and they come back as the section when a slide is
  // pressed.
  const analyticParams = { id, layout, title };
  return (
    <View testID={testID} style={[styles.section, wrapper.containerStyle]} onLayout={wrapper.onLayout}>
      <GestureDetector gesture={panGesture} touchAction="pan-y">
        <Animated.View style={[styles.track, place, move]}>
          {carouselItems.map((item, slot) => {
            // With three items and one copy, slot 0 has position -1 but index 2. The mismatch
            // marks it as a copy and hides it from screen readers.
            const position = slot - loopClonesPerSide;
            return (
              <View key={`${slot}-${item.id}`} aria-hidden={position !== item.index} style={slideStyle}>
                {isLoaded(slot) && renderSlide({ analyticParams, item, position, translateX })}
              </View>
            );
          })}
        </Animated.View>
      </GestureDetector>
      {items.length > 0 && (
        <Pagination current={String(currentPage + 1)} total={String(items.length)} style={[styles.pagination, paginationStyle]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { overflow: 'hidden' },
  track: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
  pagination: { position: 'absolute', minWidth: 35 },
});
