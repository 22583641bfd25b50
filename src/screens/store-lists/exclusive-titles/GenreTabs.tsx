/*
 * Draws two levels of genre tabs: an underlined row and, beneath it, a segmented control. Neither
 * component holds state. The caller passes in the focused entry and learns of presses through the
 * callbacks, so the highlight moves only when the caller passes another entry.
 */
import { StyleSheet, View } from 'react-native';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import type { GenreSubTab, GenreTab } from './genre-tabs';

interface TabsProps {
  /**
   * May be missing, in which case a tab that has a genre isn't highlighted.
   */
  focusedTab?: GenreTab;
  tabs: readonly GenreTab[];
  onPressTab(tab: GenreTab): void;
}

export const Tabs = ({ focusedTab, onPressTab, tabs }: TabsProps) => (
  <View role="tablist" style={styles.row}>
    {tabs.map(tab => {
      // Compared by genre and not by object, so the highlight survives when the caller rebuilds
      // the tab objects. Genres must be unique within the row, as they are the React keys too.
      const isFocused = tab.genre === focusedTab?.genre;
      return (
        <Pressable key={tab.genre} role="tab" aria-selected={isFocused} style={styles.tab} onPress={() => onPressTab(tab)}>
          <ThemedText
            themeColor={isFocused ? VizeDezoz.fillPrimary : VizeDezoz.grey500}
            numberOfLines={1}
            style={[styles.title, { fontWeight: isFocused ? FontWeight.Bold : FontWeight.Medium }]}
          >
            {tab.title}
          </ThemedText>
          <BottomLine
            themeColor={isFocused ? VizeDezoz.fillPrimary : VizeDezoz.grey300}
            height={isFocused ? 2 : HAIRLINE}
            style={styles.line}
          />
        </Pressable>
      );
    })}
  </View>
);

interface SubTabsProps {
  focusedSubTab?: GenreSubTab;
  subTabs: readonly GenreSubTab[];
  onPressSubTab(subTab: GenreSubTab): void;
}

/**
 * The grey track stays visible around the focused segment, whose face takes the base background
 * while the other faces are transparent.
 */
export const SubTabs = ({ focusedSubTab, onPressSubTab, subTabs }: SubTabsProps) => (
  <ThemedView role="tablist" themeColor={VizeDezoz.grey200} style={[styles.row, styles.subTabs]}>
    {subTabs.map(subTab => {
      // Only the face and the font weight depend on this; unlike in Tabs, the text colour is the
      // same for both states.
      const isFocused = subTab.genre === focusedSubTab?.genre;
      return (
        <Pressable key={subTab.genre} role="tab" aria-selected={isFocused} style={styles.subTab} onPress={() => onPressSubTab(subTab)}>
          <ThemedView themeColor={isFocused ? VizeDezoz.bgBase : VizeDezoz.transparent} style={styles.subTabFace}>
            <ThemedText
              themeColor={VizeDezoz.fillPrimary}
              numberOfLines={1}
              style={[styles.title, { fontWeight: isFocused ? FontWeight.Bold : FontWeight.Medium }]}
            >
              {subTab.title}
            </ThemedText>
          </ThemedView>
        </Pressable>
      );
    })}
  </ThemedView>
);

/**
 * The underline is positioned absolutely, so its change from HAIRLINE to 2 doesn't shift the
 * title. In the segmented control, the height of 40 less a padding of 3 on both sides leaves faces
 * 34 high. Both rows divide their width equally through flex: 1, and long titles are cut to one
 * line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: { alignItems: 'center', flex: 1, height: 48, justifyContent: 'center' },
  title: { fontSize: 14, lineHeight: 17 },
  line: { bottom: 0, position: 'absolute' },
  subTabs: { borderRadius: 6, height: 40, marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, marginTop: 16, padding: 3 },
  subTab: { flex: 1 },
  subTabFace: { alignItems: 'center', borderRadius: 4, flex: 1, justifyContent: 'center' },
});
