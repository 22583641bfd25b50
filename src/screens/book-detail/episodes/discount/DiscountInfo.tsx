/*
 * Draws one offer as a pressable line: the discount rate, the title, the prices and an arrow. The
 * prices arrive as numbers and are formatted here, while `onPress` leaves the purchase itself to
 * the caller.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { won } from '#/base/price-and-count-text';
import type { Discount } from '#/purchase/useDiscountSection';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { DiscountSmallBadge } from './DiscountSmallBadge';

interface Props extends Discount {
  title: string;
  onPress(): void;
}

/**
 * The struck-through price appears only if `fullPrice` is defined. The check is against undefined
 * because a plain truth test on a price of 0 would make React Native render the bare number
 * outside a text.
 */
export const DiscountInfo = memo(function DiscountInfo({ title, fullPrice, salePrice, discountRate, onPress }: Props) {
  return (
    <Pressable style={styles.line} onPress={() => onPress()}>
      <DiscountSmallBadge num={discountRate} />
      <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={1} style={[styles.strong, styles.title]}>
        {title}
      </ThemedText>
      {fullPrice !== undefined && (
        <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.fullPrice}>
          {won(fullPrice)}
        </ThemedText>
      )}
      <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.strong}>
        {won(salePrice)}
      </ThemedText>
      <ThemedImage asset={Images.iconArrowRightRegular14} themeColor={VizeDezoz.fillPrimary} />
    </Pressable>
  );
});

/**
 * The title takes the width that the badge, prices and arrow leave over, and is cut to one line,
 * so a long title doesn't push the prices out.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', height: 48, marginHorizontal: 16 },
  strong: { marginLeft: 4, fontSize: 14, fontWeight: FontWeight.Medium, lineHeight: 17 },
  title: { flex: 1 },
  fullPrice: { fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 17, textDecorationLine: 'line-through' },
});
