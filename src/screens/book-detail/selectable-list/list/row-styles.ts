import { StyleSheet } from 'react-native';
import { PRODUCT_ITEM_HEIGHT } from '#/ui/layout/product-list-sizes';

/** Shared by selectable rows and their placeholders. */
export const selectableRowStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: PRODUCT_ITEM_HEIGHT },
  check: { alignItems: 'center', justifyContent: 'center', width: 54, height: PRODUCT_ITEM_HEIGHT },
  texts: { flex: 1, marginLeft: 12 },
});
