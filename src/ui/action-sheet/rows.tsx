/*
 * Draws the rows that the sheets are built from: a title, a choice and the cancel row. Their
 * heights come from the constants that the size calculation adds up, so a row styled with another
 * height would no longer fit the sheet around it. Colours are passed as theme colours, and presses
 * go straight to the caller, which decides whether they still count.
 */
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { HAIRLINE } from '#/ui/layout/hairline';
import { EmptyBlock } from '#/ui/primitives/EmptyBlock';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { ORDER_CANCEL_HEIGHT, ORDER_ITEM_HEIGHT } from './action-sheet-size';

/**
 * Shares its style with the choices, because `getActionSheetSize` counts a title as one more row
 * of `ORDER_ITEM_HEIGHT`.
 */
export function Title({ title }: { title: string }) {
  return (
    <ThemedView themeColor={VizeDezoz.bgElevated} style={styles.row}>
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.title}>
        {title}
      </ThemedText>
    </ThemedView>
  );
}

interface OrderItemProps {
  text: string;
  /**
   * Adds the check mark and sets `aria-selected`. The row can still be pressed, and the caller
   * decides what that means.
   */
  isSelected?: boolean;
  onPress: () => void;
}

/** One choice of a sheet. */
export function OrderItem({ text, isSelected = false, onPress }: OrderItemProps) {
  return (
    <Pressable style={styles.row} aria-selected={isSelected} onPress={onPress}>
      {/* An equal space opposite the check mark keeps the text centred. */}
      {isSelected && <EmptyBlock width={Images.iconCheck.size.width} />}
      <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
        {text}
      </ThemedText>
      {isSelected && <ThemedImage asset={Images.iconCheck} themeColor={VizeDezoz.blue} style={styles.check} />}
    </Pressable>
  );
}

/**
 * The border colour depends on the theme, so it is read in each render and laid over the static
 * style.
 */
export function OrderCancel({ onPress }: { onPress: () => void }) {
  const borderColor = useThemeColor(VizeDezoz.grey400);
  return (
    <Pressable onPress={onPress}>
      <View style={[styles.cancel, { borderColor }]}>
        <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.text}>
          취소
        </ThemedText>
      </View>
    </Pressable>
  );
}

/**
 * The cancel text is placed from the top and not centred: 24 of padding and a line of 19 leave
 * about 16 of the 59 below it.
 */
const styles = StyleSheet.create({
  row: { height: ORDER_ITEM_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 19, textAlign: 'center' },
  text: { fontSize: 16, fontWeight: FontWeight.Regular, lineHeight: 19 },
  check: { marginLeft: 2 },
  cancel: { height: ORDER_CANCEL_HEIGHT, paddingTop: 24, alignItems: 'center', borderTopWidth: HAIRLINE },
});
