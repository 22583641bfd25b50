/*
 * Draws one cover slide as a pressable stack of picture, gradients and texts. Later children are
 * drawn over earlier ones, so the gradients must stay between the picture and the texts. The
 * slide's position and the shared row offset are only handed on to the texts.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import type { CarouselItem } from '#/models/store-home/section-items';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import type { SectionName, SectionProps } from '../section-props';
import { TopCarouselCoverGradient } from './TopCarouselCoverGradient';
import { TopCarouselCoverTextarea } from './TopCarouselCoverTextarea';

interface Props {
  analyticParams: SectionName;
  /**
   * The index counts within the list of items, so a copy beyond the row's end reports the same one
   * as its original.
   */
  item: CarouselItem & { index: number };
  /** The slide's position in the row. The first item has 0. */
  transitionIndex: number;
  translateX: SharedValue<number>;
  onPress: SectionProps['onPressCover'];
}

export const TopCarouselCoverItem = memo(function TopCarouselCoverItem({
  analyticParams,
  item,
  onPress,
  transitionIndex,
  translateX,
}: Props) {
  // Visible behind the picture until that is drawn.
  const backgroundColor = useThemeColor(VizeDezoz.grey300);
  return (
    <Pressable style={[styles.cover, { backgroundColor }]} onPress={() => onPress(item, item.index, analyticParams)}>
      <Image src={item.mainImageUrl} resizeMode="cover" style={styles.picture} />
      <TopCarouselCoverGradient bottomGradientColor={item.gradationColor} />
      <TopCarouselCoverTextarea {...item} transitionIndex={transitionIndex} translateX={translateX} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  cover: { flex: 1 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
