import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { won } from '#/base/price-and-count-text';
import type { MagicBook } from '#/models/book/magic-book';
import { Dot } from '#/ui/primitives/Dot';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

type Price = { fullPrice?: number; salePrice: number };

function PriceText({ fullPrice = 0, name, salePrice }: Price & { name: string }) {
  const isDiscounted = salePrice > 0 && salePrice !== fullPrice;
  return (
    <View style={styles.price}>
      <Dot themeColor={VizeDezoz.blue} style={styles.dot} />
      <ThemedText themeColor={VizeDezoz.blue} style={styles.text}>
        {`${name} `}
        {isDiscounted ? (
          <>
            <ThemedText themeColor={VizeDezoz.grey500} style={[styles.text, styles.struck]}>
              {won(fullPrice)}
            </ThemedText>
            <ThemedText themeColor={VizeDezoz.red} style={styles.text}>
              {` ${won(salePrice)}`}
            </ThemedText>
          </>
        ) : (
          won(fullPrice)
        )}
      </ThemedText>
    </View>
  );
}

/** Renders no prices for a free book, which has a badge instead. */
export const ProductPriceDescription = memo(function ProductPriceDescription(book: Pick<MagicBook, 'isFree' | 'purchase' | 'rental'>) {
  if (book.isFree) return null;
  const rental = book.rental?.salePrice ? book.rental : undefined;
  const purchase = book.purchase?.salePrice ? book.purchase : undefined;
  return (
    <View style={styles.area}>
      <View style={styles.line}>
        {rental && <PriceText name="대여" {...rental} />}
        {purchase && <PriceText name="소장" {...purchase} />}
      </View>
    </View>
  );
});

const DOT_SIZE = 1.5;
const DOT_MARGIN = 5;

const styles = StyleSheet.create({
  area: { overflow: 'hidden', marginTop: 4 },
  // Cuts off the dot before the first price of each line. A narrow phone has a line for each price.
  line: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -(DOT_SIZE + 2 * DOT_MARGIN) },
  price: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 12, fontWeight: FontWeight.Medium, lineHeight: 15 },
  struck: { textDecorationLine: 'line-through' },
  dot: { width: DOT_SIZE, height: DOT_SIZE, marginHorizontal: DOT_MARGIN },
});
