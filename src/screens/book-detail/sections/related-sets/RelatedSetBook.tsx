/*
 * Draws one set as a row with its cover, title and prices, and hands the whole book back when the
 * row is pressed. The struck-out price comes from the first offer with a discount, with buying
 * looked at before renting. Below it stand the prices to pay, the rental first, with a dot between
 * them only if both are shown. A sale price of 0 or a missing offer leaves its label out.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { won } from '#/base/price-and-count-text';
import type { MagicBook } from '#/models/book/magic-book';
import { BookCover } from '#/ui/book/BookCover';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { Dot } from '#/ui/primitives/Dot';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  book: MagicBook;
  /**
   * Gets the book as an argument, so that one function can serve all rows and `memo` can skip
   * those whose book is unchanged.
   */
  onPress(book: MagicBook): void;
}

/** Returns the price before a discount, or `undefined` without one. */
const fullPriceOf = ({ purchase, rental }: MagicBook) =>
  [purchase, rental].find(offer => offer && offer.fullPrice > offer.salePrice)?.fullPrice;

export const RelatedSetBook = memo(function RelatedSetBook({ book, onPress }: Props) {
  const { displayCoverUrl, displayTitle, isAdultsOnly, purchase, rental } = book;
  // With purchase 900 → 800 and rental 300 → 300 this is 900. With purchase 9000 → 9000 and rental
  // 5000 → 3000 it is 5000, the rental's price. It is compared with `undefined` below, while the
  // sale prices are tested for truth, so a book at 900 → 0 shows its full price and no price to
  // pay.
  const fullPrice = fullPriceOf(book);
  return (
    <Pressable style={styles.row} onPress={() => onPress(book)}>
      <View style={styles.cover}>
        <BookCover
          borderRadius={4}
          coverUrl={displayCoverUrl}
          isAdultsOnly={isAdultsOnly}
          resizeMode="cover"
          size={ThumbnailTypeSize.Product}
        />
      </View>
      <View style={styles.texts}>
        <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={2} ellipsizeMode="tail" style={styles.title}>
          {displayTitle}
        </ThemedText>
        {fullPrice !== undefined && (
          <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.price}>
            정가{' '}
            <ThemedText themeColor={VizeDezoz.fillTertiary} style={[styles.price, styles.struck]}>
              {won(fullPrice)}
            </ThemedText>
          </ThemedText>
        )}
        <View style={styles.prices}>
          {rental?.salePrice ? (
            <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.price}>{`대여 ${won(rental.salePrice)}`}</ThemedText>
          ) : null}
          {rental?.salePrice && purchase?.salePrice ? <Dot themeColor={VizeDezoz.grey500} style={styles.dot} /> : null}
          {purchase?.salePrice ? (
            <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.price}>{`소장 ${won(purchase.salePrice)}`}</ThemedText>
          ) : null}
        </View>
      </View>
    </Pressable>
  );
});

/**
 * The row is 32 higher than the cover, which makes room for the cover's margin of 16 above and
 * below. Change the two together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: ThumbnailTypeSize.Product.height + 32 },
  cover: { margin: 16 },
  texts: { flex: 1, justifyContent: 'center', paddingRight: 16 },
  title: { marginBottom: 4, fontSize: 14, fontWeight: FontWeight.Medium, lineHeight: 18 },
  prices: { flexDirection: 'row', alignItems: 'center' },
  price: { fontSize: 12, fontWeight: FontWeight.Regular, lineHeight: 16 },
  struck: { textDecorationLine: 'line-through' },
  dot: { marginHorizontal: 5 },
});
