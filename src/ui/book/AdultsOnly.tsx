import { memo } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';
import type { CoverSize } from '#/api/resource-book';
import { type ImageAsset, Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { ResponsiveThumbnailSizeType as Step } from './cover-sizes';

/** Returns the largest picture whose minimum width or height the cover reaches. */
function pictureFor<Picture>(size: CoverSize, steps: readonly (readonly [CoverSize, Picture])[], smallest: Picture): Picture {
  const reached = steps.find(([step]) => size.width >= step.width || size.height >= step.height);
  return reached ? reached[1] : smallest;
}

const marks: [CoverSize, { asset: ImageAsset; margin: number }][] = [
  [Step.Large, { asset: Images.iconAdultsOnlyBadgeLarge, margin: 4 }],
  [Step.Medium, { asset: Images.iconAdultsOnlyBadgeMedium, margin: 4 }],
];
const smallMark = { asset: Images.iconAdultsOnlyBadgeSmall, margin: 2 };

/** Adults-only mark at the top right of a cover that stands at the bottom of its box. */
export const AdultsOnlyBadge = memo(function AdultsOnlyBadge({ coverSize }: { coverSize: CoverSize }) {
  const { asset, margin } = pictureFor(coverSize, marks, smallMark);
  const bottom = PixelRatio.roundToNearestPixel(coverSize.height) - (asset.size.width + margin);
  return <ThemedImage asset={asset} style={[styles.mark, { bottom, right: margin }]} />;
});

const placeholders: [CoverSize, ImageAsset][] = [
  [Step.ExtraLarge, Images.iconAdultsOnlyCoverExtraLarge],
  [Step.Large, Images.iconAdultsOnlyCoverLarge],
  [Step.Medium, Images.iconAdultsOnlyCoverMedium],
  [Step.Small, Images.iconAdultsOnlyCoverSmall],
  [Step.ExtraSmall, Images.iconAdultsOnlyCoverExtraSmall],
];

/** Replaces an adults-only cover for users who aren't verified adults. */
export const AdultsOnlyCover = memo(function AdultsOnlyCover({ size, borderRadius = 4 }: { size: CoverSize; borderRadius?: number }) {
  return (
    <ThemedView themeColor={VizeDezoz.grey200} style={[styles.placeholder, { borderRadius }]}>
      <ThemedImage asset={pictureFor(size, placeholders, Images.iconAdultsOnlyCoverTiny)} themeColor={VizeDezoz.grey400} />
    </ThemedView>
  );
});

const styles = StyleSheet.create({
  mark: { position: 'absolute' },
  placeholder: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
});
