import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { SectionGroup } from '#/api/store-home-views';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { TAB_ITEM_SIZE } from './group-tabs';

interface Props {
  group: SectionGroup;
  index: number;
  isActive: boolean;
  /** Gap to the next tab. Each tab takes the touches in its half of the gap. */
  spacing?: number;
  /** `undefined` makes the tab as wide as its name. */
  tabWidth?: number;
  onLayoutTabItem?(index: number, width: number): void;
  onPressTab(group: SectionGroup, index: number): void;
}

/** A tab of a group section. */
export const GroupSectionItem = memo(function GroupSectionItem({
  group,
  index,
  isActive,
  onLayoutTabItem,
  onPressTab,
  spacing = 0,
  tabWidth,
}: Props) {
  const fill = useThemeColor(VizeDezoz.fillCta);
  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={isActive}
      hitSlop={useHitSlop(0, spacing / 2)}
      style={[styles.tab, tabWidth === undefined ? styles.padded : { width: tabWidth }, isActive && { backgroundColor: fill }]}
      onLayout={onLayoutTabItem && (({ nativeEvent }) => onLayoutTabItem(index, nativeEvent.layout.width))}
      onPress={() => onPressTab(group, index)}
    >
      <ThemedText
        themeColor={isActive ? VizeDezoz.bgTabBar : VizeDezoz.grey500}
        numberOfLines={1}
        style={[styles.name, { fontWeight: isActive ? FontWeight.Bold : FontWeight.Medium }]}
      >
        {group.groupUnit.name}
      </ThemedText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tab: { height: TAB_ITEM_SIZE, alignItems: 'center', justifyContent: 'center', borderRadius: TAB_ITEM_SIZE / 2 },
  padded: { paddingHorizontal: 10 },
  name: { fontSize: 15, lineHeight: 18, textAlign: 'center' },
});
