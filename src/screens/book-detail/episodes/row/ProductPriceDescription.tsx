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
  );
}

/** What an episode or volume costs; nothing for a free one, which has a badge. */
export const ProductPriceDescription = memo(function ProductPriceDescription(book: Pick<MagicBook, 'isFree' | 'purchase' | 'rental'>) {
  if (book.isFree) return null;
  const rental = book.rental?.salePrice ? book.rental : undefined;
  const purchase = book.purchase?.salePrice ? book.purchase : undefined;
  return (
    <View style={styles.line}>
      {rental && <PriceText name="대여" {...rental} />}
      {rental && purchase && <Dot themeColor={VizeDezoz.blue} style={styles.dot} />}
      {purchase && <PriceText name="소장" {...purchase} />}
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 4 },
  text: { fontSize: 12, fontWeight: FontWeight.Medium, lineHeight: 15 },
  struck: { textDecorationLine: 'line-through' },
  dot: { width: 1.5, height: 1.5, marginHorizontal: 5 },
});
