/*
 * Draws one pressable entry of a quick menu: a picture for the current colour scheme above a short
 * title. A press hands the item, its index and its section to the handler from the props, so the
 * component itself neither logs nor navigates.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { QuickMenuItem as Item } from '#/models/store-home/section-items';
import { FontWeight } from '#/ui/primitives/font-style';
import { Image } from '#/ui/primitives/Image';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useColorScheme } from '#/ui/theme/useColorScheme';
import type { SectionName, SectionProps } from '../section-props';

/**
 * Width of the whole item and both sides of the square icon. The title has to wrap within the same
 * width.
 */
export const QUICK_MENU_SIZE = 56;

interface Props {
  index: number;
  item: Item;
  section: SectionName;
  onPress: SectionProps['onPressQuickMenu'];
}

/** An icon with a label of up to three lines. More would not fit above the next section. */
export const QuickMenuItem = memo(function QuickMenuItem({ index, item, onPress, section }: Props) {
  // Selects the key of `mainImageUrl`. An item that has only a `light` picture shows that one in a
  // dark scheme too.
  const scheme = useColorScheme();
  return (
    <Pressable style={styles.item} onPress={() => onPress(item, index, section)}>
      <Image src={item.mainImageUrl[scheme] ?? item.mainImageUrl.light} style={styles.icon} />
      <ThemedText themeColor={VizeDezoz.grey600} numberOfLines={3} style={styles.title}>
        {item.title}
      </ThemedText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  item: { alignItems: 'center', width: QUICK_MENU_SIZE },
  icon: { height: QUICK_MENU_SIZE, marginBottom: 8, width: QUICK_MENU_SIZE },
  title: { fontSize: 11, fontWeight: FontWeight.Medium, lineHeight: 13, maxWidth: '100%', textAlign: 'center' },
});
