/*
 * Lays out all slides, copies included, in one absolutely placed row and shifts the row by
 * translateX. The shared value is read inside an animated style, so a drag moves the row without a
 * React render. The caller owns the carousel state and passes it in.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { useCarousel } from './useCarousel';

/**
 * Taken from the hook's return type, so the two can't drift apart.
 */
type Carousel<Item extends object> = ReturnType<typeof useCarousel<Item>>;

interface Props<Item extends object> {
  carousel: Carousel<Item>;
  clonesPerSide: number;
  /**
   * Distance between the left edges of two slides. The slide's width and margins must add up to
   * it.
   */
  sliderWidth: number;
  /** Where the first item's place begins. */
  start?: number;
  slideStyle: StyleProp<ViewStyle>;
  /** Copies in front of the first item have negative positions. */
  renderSlide(item: Item & { index: number }, position: number): ReactElement;
}

/** The row of a carousel's slides, which the finger moves. */
export function CarouselTrack<Item extends { id: number }>({
  carousel: { carouselItems, isLoaded, panGesture, translateX },
  clonesPerSide,
  renderSlide,
  slideStyle,
  sliderWidth,
  start = 0,
}: Props<Item>) {
  // Moves the copies in front out of the way: with one copy and slides of 390, left is start -
  // 390, and slot 1 begins at start.
  const place = { left: start - sliderWidth * clonesPerSide, width: sliderWidth * carouselItems.length };
  const move = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  return (
    <GestureDetector gesture={panGesture} touchAction="pan-y">
      <Animated.View style={[styles.track, place, move]}>
        {carouselItems.map((item, slot) => {
          // A copy's position differs from its item's index, which hides it from screen readers.
          // Slides not loaded yet keep an empty View, so the others stay in place.
          const position = slot - clonesPerSide;
          return (
            <View key={`${slot}-${item.id}`} aria-hidden={position !== item.index} style={slideStyle}>
              {isLoaded(slot) && renderSlide(item, position)}
            </View>
          );
        })}
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  track: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
});
