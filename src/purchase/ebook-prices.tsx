import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TimeFormat } from '#/base/date';
import { getNumberWithComma, won } from '#/base/price-and-count-text';
import { checkDiscountType } from '#/base/value-tests';
import type { MagicBook } from '#/models/book/magic-book';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

const days = (count: number) => `${getNumberWithComma(count)}일`;

interface Price {
  fullPrice?: number;
  salePrice?: number;
}

/** Renders the price to pay, after the struck-through full price if there is a discount. */
export function priceLine({ fullPrice, salePrice }: Price, suffix = ''): ReactNode {
  const text = (salePrice ? won(salePrice) : '무료') + suffix;
  if (!fullPrice || !checkDiscountType(fullPrice, salePrice)) return text;
  return (
    <View style={styles.line}>
      <ThemedText themeColor={VizeDezoz.white} style={[styles.text, styles.fullPrice]}>
        {won(fullPrice)}
      </ThemedText>
      <ThemedText themeColor={VizeDezoz.white} style={[styles.text, styles.salePrice]}>
        {text}
      </ThemedText>
    </View>
  );
}

export const purchaseLine = ({ purchase }: Pick<MagicBook, 'purchase'>) => priceLine(purchase ?? {});

export const rentalLine = ({ rental }: Pick<MagicBook, 'rental'>) => priceLine(rental ?? {}, rental?.days ? ` (${days(rental.days)})` : '');

/** Returns the remaining rental time, which only starts to run when the book is opened. */
export function remainingLine({ expirationDate, isMarkedAsNewFromServer }: MagicBook, { rental }: MagicBook): string {
  if (!isMarkedAsNewFromServer) return TimeFormat.remainTimeText(expirationDate);
  return rental?.days ? `${days(rental.days)} 대여` : '';
}

const styles = StyleSheet.create({
  // Two prices that are too long for their button wrap, so that the price to pay is never cut off.
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 4 },
  text: { fontSize: 10, fontWeight: FontWeight.Medium, lineHeight: 12 },
  fullPrice: { opacity: 0.5, textDecorationLine: 'line-through' },
  salePrice: { opacity: 0.8 },
});
