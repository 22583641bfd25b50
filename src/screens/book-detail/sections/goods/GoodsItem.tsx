/*
 * Draws one product as a tile with a centred picture. The name isn't shown, so it serves as the
 * accessibility label.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import type { Goods } from '../../page-props';

interface Props {
  product: Goods['products'][number];
  width: number;
  height: number;
  index: number;
  /**
   * Gets the product's link, with its name and its place in the list as extra data.
   */
  onPress(url: string, extra: { goodsTitle: string; index: number }): void;
}

export const GoodsItem = memo(function GoodsItem({ product: { link, name, thumbnail }, width, height, index, onPress }: Props) {
  // The picture is a square of 92% of the shorter side: a tile of 100 by 120 gives 92.
  const side = Math.min(width, height) * 0.92;
  return (
    <Pressable
      accessibilityLabel={name}
      style={[styles.tile, { width, height }]}
      onPress={() => onPress(link, { goodsTitle: name, index })}
    >
      <Image src={thumbnail} style={{ width: side, height: side }} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  // The shop's pictures are made for this background, in dark mode too.
  tile: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#F6F6F6' },
});
