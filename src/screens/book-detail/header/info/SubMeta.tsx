import { StyleSheet, View } from 'react-native';
import { getNumberWithComma } from '#/base/price-and-count-text';
import type { MagicBook } from '#/models/book/magic-book';
import { Images } from '#/ui/images';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { RatingButton } from './RatingButton';

interface Props {
  commentCount: number;
  interestCount: number;
  isShowComment: boolean;
  isShowInterestCount: boolean;
  rating: MagicBook['rating'];
  onPressComment(): void;
  onPressReview(): void;
}

/** What readers made of the book. */
export const SubMeta = (props: Props) => (
  <View style={styles.row}>
    <RatingButton rating={props.rating} onPress={props.onPressReview} />
    {props.isShowComment && (
      <Pressable hitSlop={HIT_SLOP} style={styles.comments} onPress={() => props.onPressComment()}>
        <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.text}>
          댓글 {getNumberWithComma(props.commentCount)}
        </ThemedText>
        <ThemedImage asset={Images.iconArrowRightThin9} themeColor={VizeDezoz.fillTertiary} />
      </Pressable>
    )}
    {props.isShowInterestCount && (
      <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.text}>
        관심 {getNumberWithComma(props.interestCount)}
      </ThemedText>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 17, marginTop: 8 },
  comments: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 13, lineHeight: 17 },
});
