/*
 * Draws one row with a star, a score and, if a count is given, the number of votes in brackets.
 * Whether the score is above 0 decides both the star picture and the colour of the score, while
 * the votes keep the default colour.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { getNumberWithComma } from '#/base/price-and-count-text';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { type ThemeColorPair, VizeDezoz } from '#/ui/theme/colours';

interface Props {
  /** Number of votes. `undefined` hides it. */
  count?: number;
  countStyle?: StyleProp<TextStyle>;
  /**
   * Colour of the votes, and of the score while that is not above 0. A positive score is red
   * whatever is passed here.
   */
  defaultTheme?: ThemeColorPair;
  score: number;
  scoreStyle?: StyleProp<TextStyle>;
  /**
   * `true` writes the unit straight after the number, so 4.5 reads "4.5점".
   */
  showScoreSuffix?: boolean;
  starSize?: number;
}

export const Rating = memo(function Rating({
  count,
  countStyle,
  defaultTheme = VizeDezoz.fillSecondary,
  score,
  scoreStyle,
  showScoreSuffix = true,
  starSize = 11,
}: Props) {
  // A score of 0 counts as not rated. It is still written out, next to the other star.
  const isRated = score > 0;
  return (
    <View style={styles.row}>
      <ThemedImage
        asset={isRated ? Images.iconStarOn : Images.iconStarOff}
        resizeMode="contain"
        style={[styles.star, { width: starSize, height: starSize }]}
      />
      <ThemedText themeColor={isRated ? VizeDezoz.red : defaultTheme} style={[styles.text, scoreStyle]}>
        {showScoreSuffix ? `${score}점` : score}
      </ThemedText>
      {count !== undefined && (
        <ThemedText themeColor={defaultTheme} style={[styles.text, countStyle]}>
          ({getNumberWithComma(count)})
        </ThemedText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  star: { alignSelf: 'center', marginBottom: 1, marginRight: 1 },
  text: { fontSize: 12, lineHeight: 14, fontWeight: FontWeight.Regular },
});
