import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAuthorNames } from '#/models/book/book-text';
import type { MagicBook } from '#/models/book/magic-book';
import { BookCover } from '#/ui/book/BookCover';
import { getVidoDeviCoverSize, ThumbnailRatioType, ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { Rating } from '#/ui/book/Rating';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import type { SectionName, SectionProps } from '../section-props';
import { BookMeta } from './BookMeta';

interface Props {
  book: MagicBook;
  containerHeight: number;
  containerWidth: number;
  /** From 1. */
  ranking: number;
  section: SectionName;
  onPress: SectionProps['onPressBook'];
}

const FRAME = ThumbnailTypeSize.List;

/** One line of a ranking: cover, rank and what the book is. */
export const HorizontalRankingBook = memo(function HorizontalRankingBook({
  book,
  containerHeight,
  containerWidth,
  onPress,
  ranking,
  section,
}: Props) {
  const restriction = useGetProductRestrictionType({ item: book });
  const fill = useThemeColor(VizeDezoz.grey100);
  const { ratioType, ...size } = getVidoDeviCoverSize({ maxCoverSize: FRAME, originalCoverSize: book.originalCoverSize });
  return (
    <Pressable
      style={[styles.line, { height: containerHeight, width: containerWidth }]}
      onPress={() => onPress(book, ranking - 1, section)}
    >
      <BookCover
        borderRadius={4}
        coverUrl={book.displayCoverUrl}
        isAdultsOnly={book.isAdultsOnly}
        productRestrictionType={restriction}
        ratioType={ratioType}
        resizeMode={ratioType === ThumbnailRatioType.Basic ? undefined : 'contain'}
        setBookCount={book.set?.total}
        size={size}
        wrapperSize={FRAME}
        wrapperStyle={[styles.frame, ratioType === ThumbnailRatioType.Long && { backgroundColor: fill }]}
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

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  frame: { ...FRAME, alignItems: 'flex-start', justifyContent: 'flex-end', borderRadius: 4 },
  rank: { width: 51, alignItems: 'center', justifyContent: 'center' },
  rankText: { fontSize: 18, lineHeight: 21, fontWeight: FontWeight.Medium },
  texts: { flex: 1, justifyContent: 'center' },
});
