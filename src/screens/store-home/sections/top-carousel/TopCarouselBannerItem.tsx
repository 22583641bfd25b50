/*
 * Draws a banner as a picture, an optional gradient and the texts, in that order, since later
 * siblings cover earlier ones. The gradient is left out when the item has no colour.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { CarouselItem } from '#/models/store-home/section-items';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import type { SectionName, SectionProps } from '../section-props';
import { TopCarouselBannerGradient } from './TopCarouselBannerGradient';
import { TopCarouselBannerTextarea } from './TopCarouselBannerTextarea';

interface Props {
  analyticParams: SectionName;
  carouselItemWidth: number;
  /**
   * A press reports this index and not the slot, so a copy counts as the item it repeats.
   */
  item: CarouselItem & { index: number };
  onPressBanner: SectionProps['onPressBanner'];
}

export const TopCarouselBannerItem = memo(function TopCarouselBannerItem({
  analyticParams,
  carouselItemWidth,
  item,
  onPressBanner,
}: Props) {
  // Shows through wherever the picture isn't drawn yet.
  const backgroundColor = useThemeColor(VizeDezoz.grey300);
  return (
    <Pressable style={[styles.card, { backgroundColor }]} onPress={() => onPressBanner(item, item.index, analyticParams)}>
      <Image src={item.mainImageUrl} resizeMode="cover" style={styles.picture} />
      {item.gradationColor ? <TopCarouselBannerGradient gradationColor={item.gradationColor} /> : null}
      <TopCarouselBannerTextarea {...item} carouselItemWidth={carouselItemWidth} />
    </Pressable>
  );
});

/**
 * The card fills the slide, and the picture is taken out of the flow so that it doesn't push the
 * texts down.
 */
const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 6 },
  picture: { position: 'absolute', width: '100%', height: '100%', borderRadius: 6 },
});
