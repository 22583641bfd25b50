/*
 * Draws a row of five equally wide blocks in place of the anchor tabs. The row sets no side
 * margins itself, so the caller's style has to add them, as ContentsHomeSkeleton does.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  ANCHOR_TAB_HEIGHT,
  ANCHOR_TAB_SKELTEON_HEIGHT,
  ANCHOR_TAB_SKELTEON_HORIZONTAL_SPACING,
  COMMON_SECTION_HORIZONTAL_SPACING,
} from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { useContentWidth } from '../useContentsHomeScreenSize';

const TABS = [0, 1, 2, 3, 4];

export function AnchorTabSkeleton({ style }: { style?: StyleProp<ViewStyle> }) {
  // Two outer margins plus the four spaces between five tabs; what remains of the content width is
  // split evenly.
  const gaps = 2 * COMMON_SECTION_HORIZONTAL_SPACING + (TABS.length - 1) * ANCHOR_TAB_SKELTEON_HORIZONTAL_SPACING;
  const width = (useContentWidth() - gaps) / TABS.length;
  return (
    <View style={[style, styles.row]}>
      {TABS.map(tab => (
        <Block key={tab} width={width} height={ANCHOR_TAB_SKELTEON_HEIGHT} style={styles.tab} />
      ))}
    </View>
  );
}

/**
 * The vertical margins centre the block, so a tab takes up ANCHOR_TAB_HEIGHT in total.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: {
    marginRight: ANCHOR_TAB_SKELTEON_HORIZONTAL_SPACING,
    marginVertical: (ANCHOR_TAB_HEIGHT - ANCHOR_TAB_SKELTEON_HEIGHT) / 2,
  },
});
