/*
 * Darkens the cover it lies on by half and centres a play icon over it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';

/** Play icon over the cover of an animation. */
export const PlayBookOverlay = memo(function PlayBookOverlay({ borderRadius = 0 }: { borderRadius?: number }) {
  return (
    <View style={[styles.overlay, { borderRadius }]}>
      <ThemedImage asset={Images.iconPlay} />
    </View>
  );
});

/**
 * absoluteFill stretches the overlay over its parent, so the parent must be exactly as large as
 * the cover.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
