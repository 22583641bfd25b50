/*
 * Draws a title row and, below it, one block for each entry of a size table.
 */
import { StyleSheet, View } from 'react-native';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { Block } from '#/ui/primitives/Block';

/** Placeholder lines below the title: width, height and space above. */
const LINES = [
  [180, 17, 5], // authors
  [100, 17, 8], // rating
  [288, 25, 12], // keywords
  [180, 21, 31], // notices
  [90, 20, 5],
  [130, 40, 26], // buttons
] as const;

/**
 * A block's key is its width plus the space above it, such as 185 and 108 for the first two. A new
 * entry needs a sum that no other has.
 */
export const ContentsHomeInfoSkeleton = () => (
  <View style={styles.info}>
    <View style={styles.title}>
      <Block width={260} height={24} />
      <Block width={35} height={24} />
    </View>
    {LINES.map(([width, height, marginTop]) => (
      <Block key={marginTop + width} width={width} height={height} style={{ marginTop }} />
    ))}
  </View>
);

/**
 * The rows add up to 261 of the 300, so the box's height doesn't depend on them.
 */
const styles = StyleSheet.create({
  info: { height: 300, marginHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
  title: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 10 },
});
