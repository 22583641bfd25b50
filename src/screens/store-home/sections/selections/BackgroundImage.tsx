/*
 * Builds the band from stacked layers: a themed grey base, the card's own colour, an optional
 * picture and an adults-only badge. Later children lie above earlier ones, so the badge has to
 * come last to stay visible over the picture.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { Image } from '#/ui/primitives/Image';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  /**
   * If null, missing or empty, the colour layer stays transparent and the grey base shows through.
   */
  bgColor?: string | null;
  imageUrl?: string | null;
  isAdultsOnly: boolean;
  width: number;
}

/** The band behind a card's picture. */
export const BackgroundImage = memo(function BackgroundImage({ bgColor, imageUrl, isAdultsOnly, width }: Props) {
  return (
    <ThemedView themeColor={VizeDezoz.grey100} style={[styles.band, { width }]}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: bgColor || undefined }]} />
      {imageUrl ? <Image src={imageUrl} resizeMode="cover" style={StyleSheet.absoluteFill} /> : null}
      {isAdultsOnly && <ThemedImage asset={Images.iconAdultsOnlyBadgeMedium} style={styles.badge} />}
    </ThemedView>
  );
});

/**
 * `overflow` clips the colour and the picture, which fill the band, to its rounded corners.
 */
const styles = StyleSheet.create({
  band: { height: 100, borderRadius: 4, overflow: 'hidden' },
  badge: { position: 'absolute', top: 6, right: 6 },
});
