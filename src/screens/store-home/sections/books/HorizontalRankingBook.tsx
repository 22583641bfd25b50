/*
 * Draws one row of a ranking: cover, rank number, then the title, authors and rating. The parent
 * fixes the row's size, and the texts take the width that the other parts leave over. A press
 * anywhere on the row reports the book together with its place.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAuthorNames } from '#/models/book/book-text';
import type { MagicBook } from '#/models/book/magic-book';
import { BookMeta } from '#/ui/book/BookMeta';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { FramedCover } from '#/ui/book/FramedCover';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { Rating } from '#/ui/book/Rating';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import type { SectionName, SectionProps } from '../section-props';

interface Props {
  book: MagicBook;
  containerHeight: number;
  containerWidth: number;
  /** Rank of the book, from 1. */
  ranking: number;
  /**
   * Not used for drawing; the row only hands it back when it is pressed.
   */
  section: SectionName;
  onPress: SectionProps['onPressBook'];
}

export const HorizontalRankingBook = memo(function HorizontalRankingBook({
  book,
  containerHeight,
  containerWidth,
  onPress,
  ranking,
  section,
}: Props) {
  // A hook can't run inside the parent's loop over books, so each row calls it for its own book.
  const restriction = useGetProductRestrictionType({ item: book });
  // `ranking` counts from 1 but `onPress` takes an index from 0, so the book ranked 4 is reported
  // as 3. A book may lack `set` or `serial`; the count or unit is then undefined.
  return (
    <Pressable
      style={[styles.line, { height: containerHeight, width: containerWidth }]}
      onPress={() => onPress(book, ranking - 1, section)}
    >
      <FramedCover
        coverUrl={book.displayCoverUrl}
        frame={ThumbnailTypeSize.List}
        isAdultsOnly={book.isAdultsOnly}
        originalCoverSize={book.originalCoverSize}
        productRestrictionType={restriction}
        setBookCount={book.set?.total}
      />
      <View style={styles.rank}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.rankText}>
          {ranking}
        </ThemedText>
      </View>
      <View style={styles.texts}>
        <BookMeta
          authors={getAuthorNames(book.authors, true)}
          freeBookCount={book.freeBookCount}
          subtitleTextMargin={5}
          title={book.displayTitle}
          unit={book.serial?.unit}
        />
        <Rating score={book.rating.score} count={book.rating.count} showScoreSuffix={false} />
      </View>
      <EmptyBlock width={26} />
    </Pressable>
  );
});

/**
 * Only `texts` stretches. In a row 327 wide, the rank (51) and the gap at the end (26) take 77,
 * which leaves 250 for the cover and the texts.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  rank: { width: 51, alignItems: 'center', justifyContent: 'center' },
  rankText: { fontSize: 18, lineHeight: 21, fontWeight: FontWeight.Medium },
  texts: { flex: 1, justifyContent: 'center' },
});
