/*
 * Lays out the goods in a horizontal strip of equal tiles. The tile size comes from getGoodsSizes,
 * and the strip is made just as wide as its tiles, up to the width of the column.
 */
import { type ComponentProps, memo } from 'react';
import { StyleSheet } from 'react-native';
import { GOODS_SECTION_ITEM_SEPARATOR } from '#/ui/layout/sizes';
import { ScrollView } from '#/ui/primitives/ScrollView';
import type { Goods } from '../../page-props';
import { useContentWidth, useIsSplitLayout } from '../../useContentsHomeScreenSize';
import { getGoodsSizes } from './goods-sizes';
import { GoodsItem } from './GoodsItem';

interface Props {
  products: Goods['products'];
  onPressGoodsItem: ComponentProps<typeof GoodsItem>['onPress'];
}

export const GoodsList = memo(function GoodsList({ products, onPressGoodsItem }: Props) {
  const isSplit = useIsSplitLayout();
  const { width, height } = getGoodsSizes(products.length, useContentWidth(), isSplit);
  // There is one gap fewer than there are tiles: three tiles of 100 with a gap of 8 take 3 * 108 -
  // 8 = 316.
  const stripWidth = products.length * (width + GOODS_SECTION_ITEM_SEPARATOR) - GOODS_SECTION_ITEM_SEPARATOR;
  return (
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={[styles.strip, { width: stripWidth, height }]}
      contentContainerStyle={styles.tiles}
    >
      {products.map((product, index) => (
        <GoodsItem key={`goods-id-${product.id || `at-${index}`}`} {...{ height, index, product, width }} onPress={onPressGoodsItem} />
      ))}
    </ScrollView>
  );
});

/**
 * The strip is as wide as its tiles so that its rounded corners sit on the outer ones when there
 * are fewer than fill the column.
 */
const styles = StyleSheet.create({
  // The list scrolls if the goods are wider than the column.
  strip: { flexGrow: 0, maxWidth: '100%', marginTop: 16, borderRadius: 4 },
  tiles: { gap: GOODS_SECTION_ITEM_SEPARATOR },
});
