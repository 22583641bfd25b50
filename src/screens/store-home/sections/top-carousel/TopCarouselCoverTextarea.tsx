import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { colorToRgba } from '#/base/colour';
import { useWindowInfo } from '#/context/WindowInfo';
import type { CarouselItem } from '#/models/store-home/section-items';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { CarouselBadges } from './CarouselBadges';
import { CarouselCopyrights } from './CarouselCopyrights';

interface Props extends Pick<CarouselItem, 'badges' | 'copyrights' | 'hookingSentence' | 'title'> {
  transitionIndex: number;
  /**
   * Offset of the whole row: 0 with the first item at rest, -width with the second.
   */
  translateX: SharedValue<number>;
}

/** Texts that move one and a half times as far as their cover. */
export const TopCarouselCoverTextarea = memo(function TopCarouselCoverTextarea({
  badges,
  copyrights,
  hookingSentence,
  title,
  transitionIndex,
  translateX,
}: Props) {
  const { width } = useWindowInfo();
  // The sum is the cover's distance from its resting place, and half of it is added to the texts.
  // With a width of 400, index 1 and an offset of -300, the cover is 100 away and its texts 150.
  // At rest the sum is 0.
  const outrun = useAnimatedStyle(() => ({ transform: [{ translateX: (width * transitionIndex + translateX.get()) / 2 }] }));
  return (
    <Animated.View style={[styles.area, { maxWidth: width * 0.7 }, outrun]}>
      <CarouselBadges badges={badges} />
      <ThemedText themeColor={VizeDezoz.white} numberOfLines={2} style={styles.title}>
        {HTMLParser.parseLineBreakTag(title)}
      </ThemedText>
      {hookingSentence ? (
        <ThemedText themeColor={VizeDezoz.white} numberOfLines={1} style={styles.hook}>
          {hookingSentence}
        </ThemedText>
      ) : null}
      <CarouselCopyrights copyrights={copyrights} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 16, bottom: 28, width: '100%' },
  title: {
    marginTop: 9,
    marginBottom: 4,
    fontSize: 24,
    lineHeight: 30,
    fontWeight: FontWeight.Bold,
    textShadowColor: colorToRgba(VizeDezoz.black.light, 0.2),
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 4,
  },
  hook: { fontSize: 13, lineHeight: 16, fontWeight: FontWeight.Medium, opacity: 0.8 },
});
