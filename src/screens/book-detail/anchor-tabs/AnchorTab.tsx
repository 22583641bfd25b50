/*
 * Draws a row of tab buttons, or a skeleton in the same bar until the page is ready. The parent
 * decides which tab is focused and hears of presses through `onPressTab`. As `memo` compares props
 * by reference, a new `tabs` array or callback makes the bar render again.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { HAIRLINE } from '#/ui/layout/hairline';
import { ANCHOR_TAB_HEIGHT, COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { AnchorTabSkeleton } from '../placeholders/AnchorTabSkeleton';
import type { Anchor } from './anchors';
import { AnchorTabButton } from './AnchorTabButton';

interface Props {
  focusedTab?: Anchor;
  isPageReady: boolean;
  /**
   * Titles must differ, as they serve as React keys and decide which button is focused.
   */
  tabs: readonly Anchor[];
  onPressTab(tab: Anchor, index: number): void;
}

/** Tab bar that scrolls to the parts of the page. */
export const AnchorTab = memo(function AnchorTab({ focusedTab, isPageReady, tabs, onPressTab }: Props) {
  // The border turns transparent but keeps its width, so nothing shifts when the page becomes
  // ready.
  const borderBottomColor = useThemeColor(isPageReady ? VizeDezoz.grey300 : VizeDezoz.transparent);
  // Without a focused tab the first one is highlighted. An empty list leaves this `undefined`.
  const focused = focusedTab ?? tabs[0];
  return (
    <ThemedView accessibilityRole="tablist" themeColor={VizeDezoz.bgBase} style={[styles.bar, { borderBottomColor }]}>
      {isPageReady ? (
        tabs.map((tab, index) => (
          <AnchorTabButton
            key={tab.title}
            isFocused={tab.title === focused?.title}
            title={tab.title}
            onPress={() => onPressTab(tab, index)}
          />
        ))
      ) : (
        <AnchorTabSkeleton style={styles.skeleton} />
      )}
    </ThemedView>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: ANCHOR_TAB_HEIGHT, borderBottomWidth: HAIRLINE },
  skeleton: { marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
});
