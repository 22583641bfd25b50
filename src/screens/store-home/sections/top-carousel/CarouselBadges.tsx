/*
 * Draws badges of equal height side by side, each as wide as its picture's proportions demand. A
 * badge starts with no width and grows once useImageSize reports the picture's size. That growth
 * triggers its onLayout, which tells the parent to reveal the frame.
 */
import { memo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import type { CarouselItem } from '#/models/store-home/section-items';
import { HAIRLINE } from '#/ui/layout/hairline';
import { Image } from '#/ui/primitives/Image';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useImageSize } from '#/ui/primitives/useImageSize';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

const HEIGHT = 18;

interface BadgeProps {
  badgeUrl: string;
  isLastBadge: boolean;
  onLayout(event: LayoutChangeEvent): void;
}

const CarouselBadgeItem = memo(function CarouselBadgeItem({ badgeUrl, isLastBadge, onLayout }: BadgeProps) {
  const [width, setWidth] = useState(0);
  // A picture of 120 × 36 becomes 120 × 18 / 36 = 60 wide. A height of 0 gives width 0 instead of
  // a division by zero.
  useImageSize({ imageUrl: badgeUrl, callback: (natural, height) => setWidth(height ? (natural * HEIGHT) / height : 0) });
  return (
    <View style={styles.badge} onLayout={onLayout}>
      <Image src={badgeUrl} resizeMode="contain" style={{ width, height: HEIGHT }} />
      {!isLastBadge && <ThemedView themeColor={VizeDezoz.white} style={styles.divider} />}
    </View>
  );
});

/** A slide's badges, in a frame that appears with the first picture. */
export const CarouselBadges = memo(function CarouselBadges({ badges }: Pick<CarouselItem, 'badges'>) {
  const [isShown, setIsShown] = useState(false);
  const borderColor = useThemeColor(VizeDezoz.white);
  // Must stay below the hooks, which have to run in the same order on every render.
  if (!badges?.length) return null;
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    // A badge without a picture can still be as wide as its divider, so the limit is 1 and not 0.
    // Nothing sets isShown back, so the frame stays once shown. Until then only its opacity hides
    // it, as the badges must be laid out to report a width.
    if (nativeEvent.layout.width > 1) setIsShown(true);
  };
  return (
    <View style={[styles.frame, { borderColor, opacity: isShown ? 1 : 0 }]}>
      {badges.map(({ badgeType, badgeUrl }, index) => (
        <CarouselBadgeItem key={badgeType || index} badgeUrl={badgeUrl} isLastBadge={index === badges.length - 1} onLayout={onLayout} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'flex-start', borderWidth: HAIRLINE, borderRadius: 2 },
  badge: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: HEIGHT },
  divider: { width: HAIRLINE, height: '100%' },
});
