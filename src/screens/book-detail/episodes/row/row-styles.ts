import { StyleSheet } from 'react-native';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';

/** Shared by the rows of episodes and of a set's volumes. */
export const rowStyles = StyleSheet.create({
  row: { flexDirection: 'row', height: PRODUCT_ITEM_HEIGHT },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING },
  /** For a row without a column at its right. */
  wide: { paddingRight: COMMON_SECTION_HORIZONTAL_SPACING },
  texts: { flex: 1, marginLeft: 12 },
});
