/*
 * Draws one level of the filter as a header with a wrapping row of chips. The parent owns the
 * choice: a chip is marked when its id equals selectedId, and a press hands the entry back
 * together with that mark. Nothing changes here until the parent passes a new selectedId.
 */
import { StyleSheet, View } from 'react-native';
import type { LibraryFilterEntry, LibraryFilterId, LibraryFilterType } from '#/store/library-filter-state';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface Props {
  level: LibraryFilterType;
  list: readonly LibraryFilterEntry[];
  /**
   * Undefined leaves each chip unmarked. The comparison is strict, so the number 10 does not match
   * an entry whose id is the string "10".
   */
  selectedId?: LibraryFilterId;
  /**
   * isSelected is the state before the press, which lets the caller turn a second press into a
   * clear.
   */
  onPress: (entry: LibraryFilterEntry, isSelected: boolean) => void;
}

export function FilterGroup({ level, list, selectedId, onPress }: Props) {
  // An empty level loses its header too, so no title stands above nothing.
  if (list.length === 0) return null;
  return (
    <View>
      <ThemedText accessibilityRole="header" themeColor={VizeDezoz.fillPrimary} style={styles.level}>
        {level}
      </ThemedText>
      <View style={styles.chips}>
        {list.map(entry => (
          <Chip
            key={entry.id}
            title={entry.title}
            isSelected={entry.id === selectedId}
            onPress={() => onPress(entry, entry.id === selectedId)}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The border is 1 wide in both states and only changes colour, so choosing a chip does not shift
 * its neighbours.
 */
function Chip({ isSelected, title, onPress }: { isSelected: boolean; title: string; onPress: () => void }) {
  const fill = useThemeColor(VizeDezoz.fillPrimary);
  const line = useThemeColor(VizeDezoz.grey300);
  const colours = isSelected ? { backgroundColor: fill, borderColor: fill } : { borderColor: line };
  return (
    <Pressable aria-selected={isSelected} pressEventThrottle={0} style={[styles.chip, colours]} onPress={onPress}>
      <ThemedText themeColor={isSelected ? VizeDezoz.bgElevated : VizeDezoz.fillPrimary} style={styles.title}>
        {title}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  level: { height: 36, fontSize: 15, lineHeight: 36, fontWeight: FontWeight.SemiBold },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 4, paddingBottom: 20 },
  chip: { height: 34, justifyContent: 'center', paddingHorizontal: 14, borderWidth: 1, borderRadius: 17 },
  title: { fontSize: 13, lineHeight: 16 },
});
