/*
 * Draws six rows as high as a ranking cover, in place of the product list.
 */
import { StyleSheet, View } from 'react-native';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_SEPARATOR, COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { useContentWidth } from '../useContentsHomeScreenSize';

export function ProductListSkeleton() {
  const width = useContentWidth() - 2 * COMMON_SECTION_HORIZONTAL_SPACING;
  // Five full rows and a last one of two thirds, rounded: a width of 350 gives 233. The rows never
  // change order, so their index can serve as key.
  const widths = [...Array<number>(5).fill(width), Math.round((width * 2) / 3)];
  return (
    <View style={styles.list}>
      {widths.map((rowWidth, row) => (
        <Block key={row} width={rowWidth} height={ThumbnailTypeSize.Ranking.height} below={COMMON_SECTION_SEPARATOR} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginBottom: COMMON_SECTION_VERTICAL_SPACING, marginLeft: COMMON_SECTION_HORIZONTAL_SPACING },
});
