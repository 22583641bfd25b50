/*
 * Puts a titled section around a book's goods: a box with the seller's row, if there is a seller,
 * and the strip of products. Presses are passed straight to the caller's two handlers.
 */
import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentsHomeSectionTitle, ContentsHomeSectionType } from '#/analytics/names';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import type { Goods } from '../../page-props';
import { SectionBox } from '../SectionBox';
import { GoodsHeader } from './GoodsHeader';
import { GoodsList } from './GoodsList';

interface Props {
  goods: Goods;
  onPressGoodsHeader: ComponentProps<typeof GoodsHeader>['onPress'];
  onPressGoodsItem: ComponentProps<typeof GoodsList>['onPressGoodsItem'];
}

export const GoodsSection = memo(function GoodsSection({ goods: { products, seller }, onPressGoodsHeader, onPressGoodsItem }: Props) {
  return (
    <View style={styles.section}>
      <SectionNavigationBar title={ContentsHomeSectionTitle[ContentsHomeSectionType.Goods]!} />
      <SectionBox style={styles.box}>
        {seller && <GoodsHeader seller={seller} onPress={onPressGoodsHeader} />}
        <GoodsList products={products} onPressGoodsItem={onPressGoodsItem} />
      </SectionBox>
    </View>
  );
});

/**
 * This padding narrows the room for the strip. getGoodsSizes doesn't see it and subtracts its own
 * margin constant instead, so check the tile widths when changing it.
 */
const styles = StyleSheet.create({
  section: { paddingBottom: 29 },
  box: { padding: 16 },
});
