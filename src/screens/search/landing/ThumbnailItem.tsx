import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { getAuthorNames } from '#/models/book/book-text';
import type { MagicBook } from '#/models/book/magic-book';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { FramedCover } from '#/ui/book/FramedCover';
import { useGetProductRestrictionType } from '#/ui/book/product-restriction';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  book: MagicBook;
  ranking: number;
  onPress: (bookId: string, title: string, ranking: number) => void;
}

export const ThumbnailItem = memo(function ThumbnailItem({ book, ranking, onPress }: Props) {
  const { authors, bookId, coverUrls, displayTitle, originalCoverSize } = book;
  const { width } = useWindowInfo();
  return (
    <Pressable style={styles.line} onPress={() => onPress(bookId, displayTitle, ranking)}>
      <FramedCover
        coverUrl={coverUrls.xxlarge}
        frame={ThumbnailTypeSize.Product}
        originalCoverSize={originalCoverSize}
        productRestrictionType={useGetProductRestrictionType({ item: book })}
      />
      <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.ranking}>
        {ranking}
      </ThemedText>
      <View style={{ width: width - OTHER_THINGS }}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={styles.title}>
          {displayTitle}
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.fillTertiary} numberOfLines={1} style={styles.author}>
          {getAuthorNames(authors)}
        </ThemedText>
      </View>
    </Pressable>
  );
});

/** Width of everything beside the texts: cover, number and spaces. */
const OTHER_THINGS = 144;

export const rankingStyles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, paddingVertical: 8 },
  ranking: { marginHorizontal: 16, width: 18 },
});

const styles = StyleSheet.create({
  line: rankingStyles.line,
  ranking: { ...rankingStyles.ranking, fontSize: 15, fontWeight: FontWeight.Bold, lineHeight: 18, textAlign: 'center' },
  title: { fontSize: 15, fontWeight: FontWeight.Medium, lineHeight: 20 },
  author: { fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 18, marginTop: 2 },
});
