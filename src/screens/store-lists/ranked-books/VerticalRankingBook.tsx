/*
 * Draws one line of a ranked list: a column with the rank or a star, the cover with its badges,
 * and the texts beside it. The parent decides whether the rank column appears and which kind of
 * subtitle is preferred, and receives the book and its index on a press. The component is
 * memoised, so a line skips rendering with its parent as long as the parent passes identical
 * props, including the same `onPress`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAuthorNames } from '#/models/book/book-text';
import type { MagicBook } from '#/models/book/magic-book';
import { BadgeList } from '#/ui/book/BadgeList';
import { BookMeta } from '#/ui/book/BookMeta';
import { getVidoDeviCoverSize, ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { FramedCover } from '#/ui/book/FramedCover';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { Rating } from '#/ui/book/Rating';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { getSubtitle, type RankedBook } from './ranked-books';

/**
 * One size for the frame of the cover, the placing of the badges and the height of the line.
 * Changing it changes the row height that a surrounding list has to reckon with.
 */
const COVER = ThumbnailTypeSize.List;
/**
 * Exported so that other layouts can line up with the rank column.
 */
export const RANK_WIDTH = 60;

interface Props extends RankedBook {
  /**
   * If true, the subtitle is the publisher's name, or empty if there is none. If false, the number
   * of chapters or volumes comes first and the publisher is the fallback.
   */
  isPublisherNameVisible: boolean;
  /**
   * If false, the whole column is left out, stars included, and `unranked` adds the usual side
   * padding in its place.
   */
  isRankVisible: boolean;
  /**
   * Receives the position in the list, which is not the rank. When books 0 and 3 are recommended,
   * the book at index 4 has rank 3.
   */
  onPress: (book: MagicBook, index: number) => void;
}

/** One book of a ranked list. A book that the store recommends has a star instead of a rank. */
export const VerticalRankingBook = memo(function VerticalRankingBook({
  book,
  index,
  isPublisherNameVisible,
  isRankVisible,
  onPress,
  rank,
}: Props) {
  const restriction = useGetProductRestrictionType({ item: book });
  // Only a rank that is `undefined` gives a star. The test is explicit, so a rank of 0 would still
  // be shown as a number.
  return (
    <Pressable style={[styles.line, !isRankVisible && styles.unranked]} onPress={() => onPress(book, index)}>
      {isRankVisible && (
        <View style={styles.rank}>
          {rank === undefined ? (
            <ThemedImage asset={Images.iconStarOn} themeColor={VizeDezoz.fillPrimary} style={styles.star} />
          ) : (
            <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.rankText}>
              {rank}
            </ThemedText>
          )}
        </View>
      )}
      <View>
        <FramedCover
          coverUrl={book.displayCoverUrl}
          frame={COVER}
          isAdultsOnly={book.isAdultsOnly}
          justifyContent="center"
          originalCoverSize={book.originalCoverSize}
          productRestrictionType={restriction}
          setBookBeltBottom={27}
          setBookCount={book.set?.total}
        />
        <BadgeList
          book={book}
          coverSize={COVER}
          isIncludeLatest={false}
          rawCoverSize={getVidoDeviCoverSize({ maxCoverSize: COVER, originalCoverSize: book.originalCoverSize })}
        />
      </View>
      <View style={styles.texts}>
        <BookMeta
          authors={getAuthorNames(book.authors, false)}
          needsCompleteBadge={book.isComplete}
          title={book.displayTitle}
          titleNumberOfLines={2}
        />
        <ThemedText themeColor={VizeDezoz.fillSecondary} numberOfLines={1} style={styles.subtitle}>
          {getSubtitle(book, isPublisherNameVisible)}
        </ThemedText>
        <Rating score={book.rating.score} count={book.rating.count} showScoreSuffix={false} />
      </View>
    </Pressable>
  );
});

/**
 * The height of a line is fixed to that of the cover, so long texts can't make it grow. `texts`
 * takes the width that the rank and cover leave.
 */
const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', height: COVER.height },
  unranked: { paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING },
  rank: { width: RANK_WIDTH, alignItems: 'center', justifyContent: 'center' },
  rankText: { fontSize: 18, lineHeight: 21, fontWeight: FontWeight.Medium, textAlign: 'center' },
  star: { width: 14, height: 14 },
  texts: { flex: 1, justifyContent: 'center', marginHorizontal: 16 },
  subtitle: { fontSize: 12, lineHeight: 14, fontWeight: FontWeight.Regular, marginBottom: 4 },
});
