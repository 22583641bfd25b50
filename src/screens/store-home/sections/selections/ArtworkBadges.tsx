/*
 * Places up to two badges side by side in the top right corner of a card, the update badge before
 * the wait-free one. Each depends on its own flag, so a single badge moves to the right edge and
 * no gap is left for the other.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';

interface Props {
  /** Distance of the badges from the card's top and right edges. */
  inset: number;
  isUpdated?: boolean;
  isWaitFree: boolean;
}

export const ArtworkBadges = memo(function ArtworkBadges({ inset, isUpdated, isWaitFree }: Props) {
  return (
    <View style={[styles.badges, { right: inset, top: inset }]}>
      {isUpdated && <ThemedImage asset={Images.iconUpSquare} style={styles.badge} />}
      {isWaitFree && <ThemedImage asset={Images.iconWaitFreeSquare} style={styles.badge} />}
    </View>
  );
});

const styles = StyleSheet.create({
  badges: { position: 'absolute', flexDirection: 'row', gap: 2 },
  badge: { borderRadius: 4 },
});
