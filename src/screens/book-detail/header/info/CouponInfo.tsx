/*
 * Draws the round coupon button in one of two states: a grey icon once all coupons are downloaded,
 * or a coloured icon with a red bubble that holds the remaining number.
 */
import { StyleSheet } from 'react-native';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { HIT_SLOP } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface Props {
  /** Number of coupons that the user can still download. */
  couponCount: string;
  /**
   * Takes precedence over `couponCount`, which then appears neither in the bubble nor in the
   * accessibility label.
   */
  isAllDownloaded: boolean;
  onPress(): void;
}

export function CouponInfo({ couponCount, isAllDownloaded, onPress }: Props) {
  // The border colour depends on the colour scheme, so it is read on render and can't be part of
  // the static styles.
  const borderColor = useThemeColor(VizeDezoz.grey400);
  return (
    <Pressable
      accessibilityLabel={isAllDownloaded ? '쿠폰 모두 받음' : `받을 수 있는 쿠폰 ${couponCount}장`}
      hitSlop={HIT_SLOP}
      style={[styles.button, { borderColor }]}
      onPress={() => onPress()}
    >
      {isAllDownloaded ? (
        <ThemedImage asset={Images.iconCouponOff} themeColor={VizeDezoz.grey500} />
      ) : (
        <>
          <ThemedImage asset={Images.iconCouponOn} />
          <ThemedView themeColor={VizeDezoz.red} style={styles.bubble}>
            <ThemedText themeColor={VizeDezoz.white} style={styles.count}>
              {couponCount}
            </ThemedText>
          </ThemedView>
        </>
      )}
    </Pressable>
  );
}

/**
 * The button's radius is half of its 40 points, which makes it a circle. The bubble is placed
 * absolutely, so its width doesn't move the icon, and its radius of 8 is half its height, which
 * keeps the ends round when a longer number widens it.
 */
const styles = StyleSheet.create({
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20, borderWidth: 1 },
  bubble: {
    position: 'absolute',
    top: -3,
    // The bubble grows to the right, away from the coupon icon.
    left: 25,
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
  },
  count: { fontSize: 10, fontWeight: FontWeight.Bold, lineHeight: 12 },
});
