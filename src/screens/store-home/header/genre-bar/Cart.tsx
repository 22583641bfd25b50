import { memo } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { isIos } from '#/bridges/platform';
import { HAIRLINE } from '#/ui/layout/hairline';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { type ThemeColorPair, VizeDezoz } from '#/ui/theme/colours';
import { CrossFade } from '../CrossFade';
import { BADGE_SIZE, getBadgePlace, getCartPicture } from './cart-look';

interface Props {
  headerProgress: SharedValue<number>;
  itemCount: number;
  onPress(): void;
}

const hitSlop = { top: 12, left: 12, right: 12 };

export const Cart = memo(function Cart({ headerProgress, itemCount, onPress }: Props) {
  const draw = (color: ThemeColorPair, digits: ThemeColorPair) => (
    <>
      <ThemedImage asset={getCartPicture(itemCount)} themeColor={color} />
      {itemCount > 0 && (
        <ThemedView themeColor={color} style={[styles.badge, getBadgePlace(itemCount)]}>
          <ThemedText themeColor={digits} style={styles.digits}>
            {itemCount}
          </ThemedText>
        </ThemedView>
      )}
    </>
  );
  return (
    <Pressable accessibilityLabel={`카트 ${itemCount}`} hitSlop={hitSlop} style={styles.area} onPress={onPress}>
      <CrossFade
        headerProgress={headerProgress}
        light={draw(VizeDezoz.white, VizeDezoz.black)}
        themed={draw(VizeDezoz.fillPrimary, VizeDezoz.bgTabBar)}
      />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  area: { marginTop: 12, width: 24 },
  badge: { position: 'absolute', top: -2, height: BADGE_SIZE, borderRadius: BADGE_SIZE, alignItems: 'center', justifyContent: 'center' },
  digits: {
    fontSize: 8,
    fontWeight: FontWeight.Bold,
    letterSpacing: -0.04,
    lineHeight: 10,
    paddingTop: HAIRLINE,
    ...(isIos() && { paddingLeft: HAIRLINE, textAlign: 'center', top: -PixelRatio.roundToNearestPixel(0.3) }),
  },
});
