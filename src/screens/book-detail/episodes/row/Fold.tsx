import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { ProductsSortType } from '#/api/product-list-params';
import { Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';

/** Folded corner that marks the episode read last, on the side of the next episode. */
export const Fold = memo(function Fold({ sortType }: { sortType: ProductsSortType }) {
  const isLatestFirst = sortType === ProductsSortType.LATEST;
  return (
    <ThemedImage
      testID="lastReadFold"
      asset={isLatestFirst ? Images.iconFoldDown : Images.iconFoldUp}
      style={[styles.fold, isLatestFirst ? { top: 0 } : { bottom: 0 }]}
    />
  );
});

const styles = StyleSheet.create({
  fold: { position: 'absolute', right: 0 },
});
