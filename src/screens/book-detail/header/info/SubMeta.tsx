/*
 * Sets the rating, comments and interest count side by side, leaving out those that the parent
 * turns off.
 */
import { StyleSheet, View } from 'react-native';
import { getNumberWithComma } from '#/base/price-and-count-text';
import type { MagicBook } from '#/models/book/magic-book';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { CommentButton } from './CommentButton';
import { RatingButton } from './RatingButton';

/**
 * `bookId` and `commentCount` serve the comment button alone. While `isShowComment` is false that
 * button isn't mounted, so its query doesn't exist either.
 */
interface Props {
  bookId: string;
  commentCount: number;
  interestCount: number;
  isShowComment: boolean;
  isShowInterestCount: boolean;
  rating: MagicBook['rating'];
  onPressComment(): void;
  onPressReview(): void;
}

/** The book's rating, and its numbers of comments and followers. */
export const SubMeta = (props: Props) => (
  <View style={styles.row}>
    <RatingButton rating={props.rating} onPress={props.onPressReview} />
    {props.isShowComment && <CommentButton bookId={props.bookId} commentCount={props.commentCount} onPress={props.onPressComment} />}
    {props.isShowInterestCount && (
      <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.text}>
        관심 {getNumberWithComma(props.interestCount)}
      </ThemedText>
    )}
  </View>
);

/**
 * The height of 17 equals the line height of the texts here and in the two buttons, so the row
 * stays equally high whichever parts are shown.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 17, marginTop: 8 },
  text: { fontSize: 13, lineHeight: 17 },
});
