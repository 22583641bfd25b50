import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props extends Pick<ComponentProps<typeof Pressable>, 'accessibilityHint' | 'onPress'> {
  order: string;
}

/** Button that shows a list's sort order and changes it. */
export const OrderButton = ({ order, ...pressable }: Props) => (
  <Pressable {...pressable} hitSlop={useHitSlop(12, 10)} style={styles.button}>
    <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.order}>
      {order}
    </ThemedText>
    <ThemedImage asset={Images.iconArrowDownRegular9} themeColor={VizeDezoz.fillPrimary} style={styles.arrow} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center' },
  order: { fontSize: 14, lineHeight: 17, fontWeight: FontWeight.Medium },
  arrow: { marginLeft: 3, marginBottom: 2 },
});
