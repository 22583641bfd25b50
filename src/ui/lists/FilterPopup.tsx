import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useBackKey } from '#/hooks/useBackKey';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { useExpectRepeatedPress } from '#/ui/primitives/repeated-press';
import { ShadowView } from '#/ui/primitives/ShadowView';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { inFront } from '#/ui/screen/in-front';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface OptionProps {
  isSelected: boolean;
  text: string;
  onPress(): void;
}

const Option = ({ isSelected, onPress, text }: OptionProps) => (
  <Pressable
    accessibilityRole="checkbox"
    aria-checked={isSelected}
    hitSlop={useHitSlop(8)}
    pressEventThrottle={0}
    style={styles.option}
    onPress={onPress}
  >
    {isSelected ? (
      <ThemedImage asset={Images.buttonCheckOn18} />
    ) : (
      <ThemedImage asset={Images.buttonCheckOff18} themeColor={VizeDezoz.grey400} />
    )}
    <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.label}>
      {text}
    </ThemedText>
  </Pressable>
);

interface Props {
  /**
   * Height of the area at the top where a press closes the popup. Defaults to the full height. Set it if the content
   * below closes the popup itself.
   */
  coveredHeight?: number;
  /** Texts of the filters, all different. */
  items: readonly string[];
  selected: readonly string[];
  style: StyleProp<ViewStyle>;
  onClose(): void;
  onPressFilter(item: string, index: number): void;
}

/** A list's filters, below their button. A press beside them or the back key closes the popup. */
export function FilterPopup({ coveredHeight, items, onClose, onPressFilter, selected, style }: Props) {
  const backgroundColor = useThemeColor(VizeDezoz.bgBase);
  const borderColor = useThemeColor(VizeDezoz.grey400);
  useExpectRepeatedPress();
  const isFocused = useSafeIsFocused();
  useBackKey(() => {
    if (isFocused) onClose();
    return isFocused;
  });
  return (
    <View {...inFront(onClose)} style={[StyleSheet.absoluteFill, styles.layer]}>
      <Pressable
        accessibilityLabel="필터 닫기"
        style={coveredHeight === undefined ? StyleSheet.absoluteFill : { height: coveredHeight }}
        onPress={onClose}
      />
      <ShadowView shadow={SHADOW} style={[styles.box, { backgroundColor, borderColor }, style]}>
        {items.map((item, index) => (
          <Option key={item} isSelected={selected.includes(item)} text={item} onPress={() => onPressFilter(item, index)} />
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
  layer: { pointerEvents: 'box-none' },
  box: {
    borderRadius: 3,
    borderWidth: 1,
    // The border takes one of the 16 points between the edge and the filters.
    paddingHorizontal: 15,
    paddingTop: 15,
    position: 'absolute',
    right: COMMON_SECTION_HORIZONTAL_SPACING,
  },
  option: { alignItems: 'center', flexDirection: 'row', gap: 8, marginBottom: 16 },
  label: { fontSize: 14, fontWeight: FontWeight.Regular, lineHeight: 17 },
});
