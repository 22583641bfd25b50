import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CarouselItem } from '#/models/store-home/section-items';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { CarouselBadges } from './CarouselBadges';
import { CarouselCopyrights } from './CarouselCopyrights';

interface Props extends Pick<CarouselItem, 'badges' | 'copyrights' | 'hookingSentence' | 'title'> {
  /**
   * Width of one banner. At 400, the whole block may be 280 wide and the box with the title 204.
   */
  carouselItemWidth: number;
}

export const TopCarouselBannerTextarea = memo(function TopCarouselBannerTextarea({
  badges,
  carouselItemWidth,
  copyrights,
  hookingSentence,
  title,
}: Props) {
  return (
    <View style={[styles.area, { maxWidth: carouselItemWidth * 0.7 }]}>
      <View style={{ maxWidth: carouselItemWidth * 0.51 }}>
        <CarouselBadges badges={badges} />
        <ThemedText themeColor={VizeDezoz.white} numberOfLines={2} style={styles.title}>
          {HTMLParser.parseLineBreakTag(title)}
        </ThemedText>
        {hookingSentence ? (
          <ThemedText themeColor={VizeDezoz.white} numberOfLines={2} style={styles.hook}>
            {hookingSentence}
          </ThemedText>
        ) : null}
      </View>
      <CarouselCopyrights copyrights={copyrights} wrapperStyle={styles.copyrights} />
    </View>
  );
});

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 16, bottom: 16 },
  title: { marginTop: 8, marginBottom: 5, fontSize: 20, lineHeight: 24, fontWeight: FontWeight.Bold },
  hook: { fontSize: 12, lineHeight: 15, fontWeight: FontWeight.Regular, opacity: 0.8 },
  copyrights: { marginTop: 7 },
});
