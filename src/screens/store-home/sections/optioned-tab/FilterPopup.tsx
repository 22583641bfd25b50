import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { generateVerticalScrollWithOptionedTabFilterKey } from '#/models/store-home/optioned-tab-url';
import type { TabOption } from '#/models/store-home/sections';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING, TOOLBAR_HEIGHT } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable, PRESS_THROTTLE_MS } from '#/ui/primitives/Pressable';
import { ShadowView } from '#/ui/primitives/ShadowView';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface TextProps {
  filter: TabOption;
  isSelected: boolean;
  onPress(filter: TabOption): void;
}

const FilterText = memo(function FilterText({ filter, isSelected, onPress }: TextProps) {
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      hitSlop={useHitSlop(8)}
      pressEventThrottle={0}
      style={styles.option}
      onPress={() => onPress(filter)}
    >
      {isSelected ? (
        <ThemedImage asset={Images.buttonCheckOn18} />
      ) : (
        <ThemedImage asset={Images.buttonCheckOff18} themeColor={VizeDezoz.grey400} />
      )}
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.label}>
        {filter.displayName}
      </ThemedText>
    </Pressable>
  );
});

interface Props {
  items: readonly TabOption[];
  selected: readonly TabOption[];
  onClose(): void;
  onPressFilter(filter: TabOption): void;
}

/** The filters under their button. A press beside them closes them. */
export function FilterPopup({ items, onClose, onPressFilter, selected }: Props) {
  const backgroundColor = useThemeColor(VizeDezoz.bgBase);
  const borderColor = useThemeColor(VizeDezoz.grey400);
  const [openedAt] = useState(Date.now);
  // The second press of a hasty pair was meant for the button.
  const pressBeside = () => {
    if (Date.now() - openedAt > PRESS_THROTTLE_MS) onClose();
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <Pressable accessibilityLabel="필터 닫기" pressEventThrottle={0} style={StyleSheet.absoluteFill} onPress={pressBeside} />
      <ShadowView shadow={SHADOW} style={[styles.box, { backgroundColor, borderColor }]}>
        {items.map(filter => (
          <FilterText
            key={generateVerticalScrollWithOptionedTabFilterKey(filter)}
            filter={filter}
            isSelected={selected.includes(filter)}
            onPress={onPressFilter}
          />
        ))}
      </ShadowView>
    </View>
  );
}

const SHADOW = {
  shadowColor: VizeDezoz.black.light,
  shadowOffset: { height: 5, width: 5 },
  shadowOpacity: 0.08,
  shadowRadius: 10,
};

const styles = StyleSheet.create({
  box: {
    borderRadius: 3,
    borderWidth: 1,
    minWidth: 100,
    // The border lies inside the margins.
    paddingHorizontal: 15,
    paddingTop: 15,
    position: 'absolute',
    right: COMMON_SECTION_HORIZONTAL_SPACING,
    top: TOOLBAR_HEIGHT - 1,
  },
  option: { alignItems: 'center', flexDirection: 'row', gap: 8, marginBottom: 16 },
  label: { fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 17 },
});
