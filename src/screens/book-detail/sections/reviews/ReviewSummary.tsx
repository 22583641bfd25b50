/*
 * Shows a book's average score as a number and as stars, with the count of ratings below. It is
 * the first card of the carousel, and a press on it calls `onPress` without the press event.
 */
import { StyleSheet } from 'react-native';
import { getNumberWithComma } from '#/base/price-and-count-text';
import type { MagicBook } from '#/models/book/magic-book';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { CARD_HEIGHT, SUMMARY_WIDTH } from './carousel-geometry';
import { ReviewCard } from './ReviewCard';
import { ReviewStars } from './ReviewStars';

interface Props {
  rating: MagicBook['rating'];
  onPress(): void;
}

/**
 * Only 0 and 5 appear without a decimal: 4 becomes "4.0" and 4.34 becomes "4.3". The stars get the
 * score as it is.
 */
export const ReviewSummary = ({ rating: { count, score }, onPress }: Props) => (
  <ReviewCard style={styles.card} onPress={() => onPress()}>
    <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.score}>
      {score % 5 === 0 ? score : score.toFixed(1)}
    </ThemedText>
    <ReviewStars score={score} />
    <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.count}>{`${getNumberWithComma(count)}명 평가`}</ThemedText>
  </ReviewCard>
);

/**
 * The snap points start at `SUMMARY_WIDTH` plus one separator, so the width and the right margin
 * must stay in step with `getCarouselGeometry`.
 */
const styles = StyleSheet.create({
  card: {
    width: SUMMARY_WIDTH,
    minHeight: CARD_HEIGHT,
    marginRight: COMMON_SECTION_ITEM_SEPARATOR,
    alignItems: 'center',
    justifyContent: 'center',
  },
  score: { marginBottom: 8, fontSize: 40, fontWeight: FontWeight.Bold, lineHeight: 48 },
  count: { marginTop: 10, fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 16 },
});
