import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

export const SUB_TAB_FILTER_HEIGHT = 50;

interface Props {
  displayName: string;
  index: number;
  isSelected: boolean;
  onPress(index: number, tab: { displayName: string }): void;
  onLayout(displayName: string, x: number, width: number): void;
}

/** A tab in the strip over a book list. */
export const DetailTabText = memo(function DetailTabText({ displayName, index, isSelected, onLayout, onPress }: Props) {
  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={isSelected}
      style={styles.tab}
      onLayout={({ nativeEvent: { layout } }) => onLayout(displayName, layout.x, layout.width)}
      onPress={() => onPress(index, { displayName })}
    >
      <ThemedText
        themeColor={isSelected ? VizeDezoz.fillPrimary : VizeDezoz.fillSecondary}
        style={[styles.label, { fontWeight: isSelected ? FontWeight.SemiBold : FontWeight.Medium }]}
      >
        {displayName}
      </ThemedText>
      {isSelected && <ThemedView themeColor={VizeDezoz.fillPrimary} style={styles.underline} />}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tab: { height: SUB_TAB_FILTER_HEIGHT, paddingHorizontal: 8, paddingTop: 15, zIndex: 1 },
  label: { fontSize: 14, lineHeight: 17 },
  underline: { position: 'absolute', bottom: 0, left: 8, right: 8, height: 2 },
});
