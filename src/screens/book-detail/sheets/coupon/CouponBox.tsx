/*
 * Draws one row of the coupon sheet, and the whole row is the button. Whether the coupon is
 * downloaded decides the colours, the image and the end of the accessibility label. A downloaded
 * coupon can still be pressed: the row passes it on, and the handler answers with a toast.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Coupon } from '#/models/book/coupons';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { COUPON_BOX_HEIGHT, COUPON_BOX_SEPARATOR_HEIGHT } from './coupon-sheet-size';

interface Props {
  coupon: Coupon;
  /**
   * The last box has no margin below it, as the sheet's height counts gaps only between boxes.
   */
  isLastItem: boolean;
  /**
   * Receives the coupon, so all boxes can share one function and `memo` can skip those whose props
   * are unchanged.
   */
  onPress: (coupon: Coupon) => void;
}

/** One coupon, grey once the user has it. */
export const CouponBox = memo(function CouponBox({ coupon, isLastItem, onPress }: Props) {
  const { isDownloaded, message, title } = coupon;
  // The border needs a plain colour value, while the themed components below take the theme colour
  // itself.
  const borderColor = useThemeColor(VizeDezoz.grey300);
  // `filter(Boolean)` keeps an empty message from leaving a stray comma in the label.
  return (
    <Pressable
      testID="coupon"
      accessibilityLabel={[title, message, isDownloaded ? '받은 쿠폰' : '쿠폰 받기'].filter(Boolean).join(', ')}
      style={[styles.box, { borderColor }, !isLastItem && styles.separated]}
      onPress={() => onPress(coupon)}
    >
      <View style={styles.texts}>
        <ThemedText themeColor={isDownloaded ? VizeDezoz.grey500 : VizeDezoz.fillPrimary} numberOfLines={1} style={styles.title}>
          {title}
        </ThemedText>
        <ThemedText themeColor={isDownloaded ? VizeDezoz.grey500 : VizeDezoz.fillSecondary} numberOfLines={2} style={styles.message}>
          {message}
        </ThemedText>
      </View>
      <VerticalLine themeColor={VizeDezoz.grey300} />
      <View style={styles.mark}>
        <ThemedImage
          asset={isDownloaded ? Images.buttonCouponDownloadOff : Images.buttonCouponDownloadOn}
          themeColor={isDownloaded ? VizeDezoz.grey500 : VizeDezoz.fillPrimary}
        />
      </View>
    </Pressable>
  );
});

/**
 * The sheet's size is calculated from the same two height constants, so a box must not grow with
 * its text. One title line and two message lines take 20 + 4 + 34 = 58, which fits into the 95.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', height: COUPON_BOX_HEIGHT, borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
  separated: { marginBottom: COUPON_BOX_SEPARATOR_HEIGHT },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
  title: { fontSize: 16, lineHeight: 20, fontWeight: FontWeight.SemiBold },
  message: { marginTop: 4, fontSize: 13, lineHeight: 17 },
  mark: { width: 60, alignItems: 'center', justifyContent: 'center' },
});
