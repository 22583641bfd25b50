/*
 * Wraps a section's content in a rounded, outlined box with the common side margins. The outline
 * is a light and dark pair that is resolved to one colour on each render, so it follows the theme.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HAIRLINE } from '#/ui/layout/hairline';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

/** The outline is visible on light pages. On dark ones it has the colour of the box. */
const OUTLINE = { light: VizeDezoz.grey300.light, dark: VizeDezoz.bgReview.dark };

/**
 * The caller's style comes last, so it can add padding, as GoodsSection does, or replace the
 * margins and the outline.
 */
export const SectionBox = ({ children, style }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <ThemedView themeColor={VizeDezoz.bgReview} style={[styles.box, { borderColor: useThemeColor(OUTLINE) }, style]}>
    {children}
  </ThemedView>
);

const styles = StyleSheet.create({
  box: { marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, borderRadius: 4, borderWidth: HAIRLINE },
});
