import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DiscountBadge } from '#/ui/book/NumberBadges';

/** The discount badge of covers, cropped to the height of a line of text. */
export const DiscountSmallBadge = memo(function DiscountSmallBadge({ style, ...badge }: ComponentProps<typeof DiscountBadge>) {
  return (
    <View style={styles.frame}>
      <DiscountBadge {...badge} style={[styles.badge, style]} />
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { height: 15, borderRadius: 2, overflow: 'hidden' },
  badge: { paddingHorizontal: 2, transform: [{ translateY: -5 }] },
});
