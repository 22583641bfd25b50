/*
 * Draws one review: stars, buyer mark, user, date, text and a like button. The card's background
 * and the content both open the review, while the like button lies beside the content and handles
 * its own press. The like state and count come from `review` alone, so a press shows only once the
 * caller passes a changed review.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Review } from '#/api/reviews';
import { getDisplayShortDateString } from '#/base/date';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';
import type { BookPageProps } from '../../page-props';
import { ReviewBlock } from './ReviewBlock';
import { ReviewCard } from './ReviewCard';
import { ReviewStars } from './ReviewStars';

interface Props extends Pick<BookPageProps, 'handlePressReview' | 'handleReviewLike'> {
  /**
   * The carousel sets the card's width through this.
   */
  containerStyle?: StyleProp<ViewStyle>;
  review: Review;
}

/**
 * The like button is only a small icon and a number, so its touch area reaches beyond it on all
 * sides.
 */
const LIKE_SLOP = { top: 10, bottom: 10, left: 12, right: 12 };

/**
 * `memo` spares the other cards when one review changes, provided that their `review` objects and
 * both handlers stay the same.
 */
export const ReviewInfo = memo(function ReviewInfo({ containerStyle, handlePressReview, handleReviewLike, review }: Props) {
  // `isScreened` swaps only the text for `ReviewBlock`. The stars, the user, the date and the like
  // button stay.
  const { content, createdAt, isLike, isScreened, likeCount, rating, reviewId, userId, verifiedBuyer } = review;
  // Used twice: by the card for presses on its padding, and by the inner `Pressable` for presses
  // on the content. The two are needed because `hasButtons` makes the card a mere background.
  const open = () => handlePressReview('review_section', reviewId);
  return (
    <ReviewCard hasButtons style={[styles.card, containerStyle]} onPress={open}>
      <Pressable onPress={open}>
        <ReviewStars score={rating} />
        <View style={styles.line}>
          {verifiedBuyer && <ThemedImage asset={Images.iconBuyer} style={styles.buyer} />}
          <ThemedText themeColor={VizeDezoz.fillTertiary} numberOfLines={1} style={[styles.text, styles.user]}>
            {userId}
          </ThemedText>
          <VerticalLine themeColor={VizeDezoz.grey300} style={styles.rule} />
          <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.text}>
            {getDisplayShortDateString(createdAt)}
          </ThemedText>
        </View>
        {isScreened ? (
          <ReviewBlock />
        ) : (
          <View style={styles.content}>
            <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={4} ellipsizeMode="tail" style={styles.words}>
              {content}
            </ThemedText>
          </View>
        )}
      </Pressable>
      <Pressable
        accessibilityLabel={`좋아요 ${likeCount}`}
        aria-selected={isLike}
        hitSlop={LIKE_SLOP}
        style={styles.like}
        onPress={() => void handleReviewLike(reviewId, !isLike)}
      >
        <ThemedImage asset={isLike ? Images.iconLikeOn : Images.iconLikeOff} />
        <ThemedText themeColor={isLike ? VizeDezoz.blue : VizeDezoz.fillTertiary} style={styles.text}>
          {likeCount}
        </ThemedText>
      </Pressable>
    </ReviewCard>
  );
});

/**
 * The text area has a fixed height, so a short review makes as high a card as a long one. Four
 * lines of 21 need 84, which fits into 85; raise the height along with `numberOfLines` or
 * `lineHeight`. `flexShrink` on the user lets a long name be cut off while the date stays whole.
 */
const styles = StyleSheet.create({
  card: { padding: 20 },
  line: { flexDirection: 'row', alignItems: 'center', height: 16, marginTop: 10 },
  buyer: { marginRight: 4 },
  user: { flexShrink: 1 },
  rule: { height: 9, marginHorizontal: 6 },
  content: { height: 85, marginVertical: 16 },
  words: { fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 21 },
  like: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4 },
  text: { fontSize: 12, fontWeight: FontWeight.Regular, lineHeight: 15 },
});
