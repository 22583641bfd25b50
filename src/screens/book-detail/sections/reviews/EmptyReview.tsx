/*
 * Fills the place of a review card with an icon and a two-line invitation. It leaves the press to
 * `ReviewCard`, which is a single button here because nothing inside it can be pressed. The width
 * comes from the caller, so that the card can match the reviews it stands in for.
 */
import { StyleSheet } from 'react-native';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { ReviewCard } from './ReviewCard';

/** Invites the user to write the first review. */
export const EmptyReview = ({ width, onPress }: { width: number; onPress(): void }) => (
  <ReviewCard style={[styles.card, { width }]} onPress={() => onPress()}>
    <ThemedImage asset={Images.iconReviewAdd} themeColor={VizeDezoz.grey500} />
    <ThemedText themeColor={VizeDezoz.fillTertiary} numberOfLines={2} style={styles.text}>
      {'이 작품의 첫 번째\n리뷰어가 되어주세요'}
    </ThemedText>
  </ReviewCard>
);

/**
 * `textAlign` is needed besides `alignItems`: the one centres the two lines within the text, the
 * other the text within the card.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: 10, fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 20, textAlign: 'center' },
});
