/*
 * Stacks the given rows, a hairline and the button that leads to the full list. The caller builds
 * the rows and passes them as finished elements, so this component neither loads nor sorts
 * anything.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { VizeDezoz } from '#/ui/theme/colours';
import { ProductLoadMoreButton } from './ProductLoadMoreButton';

/**
 * `ProductItemsComponent` is a rendered node, not a component type. `memo` compares it by
 * reference, so a newly created element renders the list again.
 */
interface Props {
  ProductItemsComponent: ReactNode;
  totalCountUnitText: string;
  onPressMoreProducts(): void;
}

/** The first episodes of a book, with a button for the full list. */
export const ProductList = memo(function ProductList({ ProductItemsComponent, totalCountUnitText, onPressMoreProducts }: Props) {
  return (
    <View style={styles.list}>
      {ProductItemsComponent}
      <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} style={styles.line} />
      <ProductLoadMoreButton totalCountUnitText={totalCountUnitText} onPress={onPressMoreProducts} />
    </View>
  );
});

const styles = StyleSheet.create({
  list: { paddingBottom: COMMON_SECTION_VERTICAL_SPACING },
  line: { marginTop: 8 },
});
