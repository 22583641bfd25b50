/*
 * Stacks two equal layers: halfway down each covers 0.5, together 1 - 0.5 × 0.5 = 0.75, while the
 * ends stay at 0 and 1.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { colorToRgba } from '#/base/colour';
import { LinearGradient } from '#/ui/primitives/LinearGradient';

/**
 * Both ends use the same colour, so only the opacity changes. The default replaces undefined, not
 * null.
 */
const useTopCarouselBannerGradient = (colour = 'transparent') => [colorToRgba(colour, 0), colorToRgba(colour, 1)];

/** Shades a banner behind its text. A single gradient would be too weak in its middle. */
export const TopCarouselBannerGradient = memo(function TopCarouselBannerGradient({ gradationColor }: { gradationColor: string }) {
  const colors = useTopCarouselBannerGradient(gradationColor);
  return (
    <>
      <LinearGradient colors={colors} style={styles.fade} />
      <LinearGradient colors={colors} style={styles.fade} />
    </>
  );
});

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 100,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    overflow: 'hidden',
  },
});
