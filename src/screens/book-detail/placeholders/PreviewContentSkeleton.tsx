/*
 * Draws two full-width blocks, one for the introduction and one for the preview below it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_SEPARATOR, PREVIEW_PLACEHOLDER_HEIGHT } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';
import { useContentWidth } from '../useContentsHomeScreenSize';

export function PreviewContentSkeleton({ style }: { style?: StyleProp<ViewStyle> }) {
  // Takes off the same side margins that the block styles add, so the two must change together.
  const width = useContentWidth() - 2 * COMMON_SECTION_HORIZONTAL_SPACING;
  return (
    <View style={[styles.content, style]}>
      <Block width={width} height={98} style={styles.intro} />
      <Block width={width} height={PREVIEW_PLACEHOLDER_HEIGHT} style={styles.preview} />
    </View>
  );
}

/**
 * The content grows by default; a caller's style comes later and can turn that off.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  intro: { marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING, marginVertical: COMMON_SECTION_SEPARATOR },
  preview: { marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
});
