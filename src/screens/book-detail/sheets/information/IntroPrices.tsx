/*
 * Draws the prices for renting and buying, each list beside its own title. One flag picks the form
 * for all entries: a compact line with the title behind the price, or a small block with the title
 * and the struck-out list price above it.
 */
import { StyleSheet, View } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { IntroItem, IntroText } from './lines';
import type { PriceEntry } from './price-lists';

interface Props {
  purchaseList: readonly PriceEntry[];
  rentList: readonly PriceEntry[];
  /** Whether the title stands after the price instead of above it. */
  isInLine: boolean;
}

/**
 * The percentage needs to be above 0 and below 100, so neither a full price nor a free book gets
 * one. The suffix follows the price without a space: "3,000원" with "(7일)" reads "3,000원(7일)".
 */
const Price = ({ percent, price, suffix = '' }: Pick<PriceEntry, 'percent' | 'price'> & { suffix?: string }) => (
  <ThemedText themeColor={VizeDezoz.blue} style={[styles.text, styles.price]}>
    {/* A free book shows no percentage. */}
    {percent > 0 && percent < 100 && <ThemedText themeColor={VizeDezoz.red}>{percent}% </ThemedText>}
    {price}
    {suffix}
  </ThemedText>
);

/**
 * Comparing the title with '' yields a boolean, so an empty title never becomes a bare string
 * inside the `View`.
 */
const TitledPrice = ({ fullPrice, percent, price, title }: PriceEntry) => (
  <View style={styles.entry}>
    {title !== '' && <IntroText>{title}</IntroText>}
    {fullPrice && (
      <ThemedText themeColor={VizeDezoz.grey500} style={[styles.text, styles.struck]}>
        {fullPrice}
      </ThemedText>
    )}
    <Price percent={percent} price={price} />
  </View>
);

/**
 * The in-line form passes the entry's title as suffix and does not draw `fullPrice`, even if the
 * entry has one.
 */
export function IntroPrices({ isInLine, purchaseList, rentList }: Props) {
  const lists = [
    ['대여', rentList],
    ['소장', purchaseList],
  ] as const;
  return (
    <View style={{ gap: isInLine ? 8 : 24 }}>
      {lists.map(
        ([title, list]) =>
          list.length > 0 && (
            <IntroItem key={title} title={title}>
              <View style={styles.list}>
                {list.map((entry, index) =>
                  isInLine ? <Price key={index} {...entry} suffix={entry.title} /> : <TitledPrice key={index} {...entry} />,
                )}
              </View>
            </IntroItem>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 15 },
  entry: { gap: 3 },
  text: { fontSize: 14, lineHeight: 18 },
  price: { fontWeight: FontWeight.Medium },
  struck: { fontWeight: FontWeight.Regular, textDecorationLine: 'line-through' },
});
