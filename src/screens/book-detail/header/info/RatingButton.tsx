/*
 * Shows the book's score and number of ratings, followed by a small arrow, as one button.
 */
import { StyleSheet } from 'react-native';
import type { MagicBook } from '#/models/book/magic-book';
import { Rating } from '#/ui/book/Rating';
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  rating: MagicBook['rating'];
  onPress(): void;
}

/**
 * The fields of `rating` are spread into props of `Rating`. The props after the spread win over
 * fields of the same name, so the order matters. The count uses the text style of the score plus a
 * small gap.
 */
export const RatingButton = ({ onPress, rating }: Props) => (
  <Pressable hitSlop={HIT_SLOP} style={styles.button} onPress={() => onPress()}>
    <Rating
      {...rating}
      defaultTheme={VizeDezoz.fillTertiary}
      starSize={12}
      scoreStyle={styles.text}
      countStyle={[styles.text, styles.count]}
    />
    <ThemedImage asset={Images.iconArrowRightThin9} themeColor={VizeDezoz.fillTertiary} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center' },
  count: { marginLeft: 2 },
  text: { fontSize: 13, lineHeight: 17 },
});
