/*
 * Lays out the summary card and the reviews in one horizontal list that snaps from card to card.
 * `getCarouselGeometry` works out the card width and the snap points, and the list, the cards and
 * the placeholders all take their sizes from it. Without reviews the list shows a grey block while
 * they load, and then the invitation to write one.
 */
import type { MagicBook } from '#/models/book/magic-book';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { HORIZONTAL_MARGIN, SnapList } from '#/ui/lists/SnapList';
import { Block } from '#/ui/primitives/Block';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import type { BookPageProps } from '../../page-props';
import { useContentWidth, useIsSplitLayout } from '../../useContentsHomeScreenSize';
import { CARD_HEIGHT, getCarouselGeometry } from './carousel-geometry';
import { EmptyReview } from './EmptyReview';
import { ReviewInfo } from './ReviewInfo';
import { ReviewSummary } from './ReviewSummary';

interface Props extends Pick<BookPageProps, 'handlePressReview' | 'handleReviewLike' | 'reviews'> {
  /**
   * Matters only while `reviews` is empty: reviews that are there stay visible during a load.
   */
  isLoading?: boolean;
  rating: MagicBook['rating'];
  logSwipeEvent(): void;
}

export function ReviewCarousel({ handlePressReview, handleReviewLike, isLoading, logSwipeEvent, rating, reviews }: Props) {
  // `cardWidth` is taken out because the list knows it as `containerWidth`; the rest goes to
  // `SnapList` as it is. At a width of 390 the card is min(310, 358 × 0.9) = 310. An item is wider
  // than its card by one separator, which matches the distance between two snap points.
  const { cardWidth, ...geometry } = getCarouselGeometry(reviews.length, useContentWidth(), useIsSplitLayout());
  // The summary and the invitation open the reviews as a whole, so no review id is passed.
  const openReviews = () => handlePressReview('review_section');
  return (
    <SnapList
      {...geometry}
      keyPrefix="contentshome-review-carousel"
      data={reviews}
      containerWidth={cardWidth}
      viewableColumnCount={1}
      contentContainerStyle={{ paddingHorizontal: HORIZONTAL_MARGIN, paddingBottom: HAIRLINE }}
      contentStyle={{ flexDirection: 'row', width: cardWidth + COMMON_SECTION_ITEM_SEPARATOR }}
      HeaderComponent={<ReviewSummary rating={rating} onPress={openReviews} />}
      EmptyComponent={
        isLoading ? <Block width={cardWidth} height={CARD_HEIGHT} radius={6} /> : <EmptyReview width={cardWidth} onPress={openReviews} />
      }
      SeparatorComponent={<EmptyBlock width={COMMON_SECTION_ITEM_SEPARATOR} />}
      renderItem={review => (
        <ReviewInfo review={review} containerStyle={{ width: cardWidth }} {...{ handlePressReview, handleReviewLike }} />
      )}
      logSwipeEvent={logSwipeEvent}
    />
  );
}
