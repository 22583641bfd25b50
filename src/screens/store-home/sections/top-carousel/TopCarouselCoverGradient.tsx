/*
 * Lays three gradients over a cover: a black one at the top and two overlapping ones at the
 * bottom, which share one fade colour.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { colorToRgba } from '#/base/colour';
import { LinearGradient } from '#/ui/primitives/LinearGradient';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeConditions } from '#/ui/theme/useColorScheme';

const TOP = ['rgba(0, 0, 0, 0.6)', 'rgba(0, 0, 0, 0)'];

/** In dark mode, every cover fades into the page's background colour. */
function useTopCarouselCoverGradients(colour?: string | null) {
  const fadeColour = useThemeConditions(colour, VizeDezoz.bgBase.dark);
  // Both stops have the same colour, so only the opacity changes. Without a colour both opacities
  // are 0 and the bottom gradients vanish.
  const fadeTo = (alpha: number) => [colorToRgba(fadeColour, 0), colorToRgba(fadeColour, fadeColour ? alpha : 0)];
  return { top: TOP, bottom1: fadeTo(0.76), bottom2: fadeTo(0.5) };
}

/** Shades a cover behind the header and the texts. */
export const TopCarouselCoverGradient = memo(function TopCarouselCoverGradient({
  bottomGradientColor,
}: {
  bottomGradientColor?: string | null;
}) {
  const { bottom1, bottom2, top } = useTopCarouselCoverGradients(bottomGradientColor);
  // Where both bottom gradients are at full strength, they cover the picture by 1 - 0.24 * 0.5 =
  // 0.88.
  return (
    <>
      <LinearGradient colors={top} style={styles.top} />
      <LinearGradient colors={bottom1} locations={[0.0026, 0.9079]} style={styles.bottom} />
      <LinearGradient colors={bottom2} locations={[0.4552, 0.9079]} style={styles.bottom} />
    </>
  );
});

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, width: '100%', height: 180 },
  bottom: { position: 'absolute', bottom: 0, width: '100%', height: 200 },
});
