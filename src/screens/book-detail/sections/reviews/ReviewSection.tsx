/*
 * Puts the header with its link above the carousel and names the place of each event. A press on
 * the header reports `review_section_header`, and a swipe reports `review_section`. All other
 * props go through to the carousel unchanged.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ContentsHomeSectionTitle, ContentsHomeSectionType } from '#/analytics/names';
import type { MagicBook } from '#/models/book/magic-book';
import { COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import type { BookPageProps } from '../../page-props';
import { ReviewCarousel } from './ReviewCarousel';

interface Props extends Pick<BookPageProps, 'handlePressReview' | 'handleReviewLike' | 'logSwipeEvent' | 'reviews'> {
  isLoading?: boolean;
  rating: MagicBook['rating'];
  /**
   * Reports the position and size of the whole section, header and bottom space included.
   */
  onLayout?: ViewProps['onLayout'];
}

/**
 * `logSwipeEvent` is taken out of the props because the carousel expects a function without
 * arguments; the section's name is filled in here.
 */
export const ReviewSection = memo(function ReviewSection({ logSwipeEvent, onLayout, ...props }: Props) {
  return (
    <View style={styles.section} onLayout={onLayout}>
      <SectionNavigationBar
        title={ContentsHomeSectionTitle[ContentsHomeSectionType.Review]!}
        onPress={() => props.handlePressReview('review_section_header')}
      />
      <ReviewCarousel {...props} logSwipeEvent={() => logSwipeEvent('review_section')} />
    </View>
  );
});

/**
 * `overflow` cuts off the cards that reach beyond the section's edges.
 */
const styles = StyleSheet.create({
  section: { paddingBottom: COMMON_SECTION_VERTICAL_SPACING + COMMON_SECTION_SEPARATOR, overflow: 'hidden' },
});
