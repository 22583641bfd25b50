/*
 * Draws the heading of a section. The title line is built once and then placed either in a plain
 * view or, with `onPress`, in a pressable bar that adds a label at the right and reacts over its
 * whole area.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type PressableProps } from 'react-native';
import { COMMON_SECTION_HORIZONTAL_SPACING, COMMON_SECTION_NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  title: string;
  /** Without it the bar is only a title. */
  onPress?: PressableProps['onPress'];
  /**
   * Stands right after the title. When space runs short the title shrinks, not the badge.
   */
  TitleBadge?: ReactNode;
}

export const SectionNavigationBar = memo(function SectionNavigationBar({ title, onPress, TitleBadge }: Props) {
  const titleLine = (
    <View style={styles.left}>
      <ThemedText
        accessibilityRole={onPress ? undefined : 'header'}
        themeColor={VizeDezoz.fillPrimary}
        numberOfLines={1}
        ellipsizeMode="tail"
        style={styles.title}
      >
        {title}
      </ThemedText>
      {TitleBadge}
    </View>
  );
  // Both variants share the `bar` style, so the height and the outer padding stay the same.
  if (!onPress) return <View style={styles.bar}>{titleLine}</View>;
  return (
    <Pressable onPress={onPress} style={styles.bar}>
      {titleLine}
      <ThemedText themeColor={VizeDezoz.grey500} style={styles.more}>
        더보기
      </ThemedText>
    </Pressable>
  );
});

/**
 * `left` takes the width that `more` leaves and keeps 29 points away from it. Its padding of 4
 * above and 11 below lifts the title 3.5 points above the middle.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: COMMON_SECTION_NAVBAR_HEIGHT,
    paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING,
    paddingRight: 15,
  },
  left: { flex: 1, flexDirection: 'row', alignItems: 'center', marginRight: 29, paddingTop: 4, paddingBottom: 11 },
  title: { flexShrink: 1, fontSize: 18, lineHeight: 22, fontWeight: FontWeight.Bold },
  more: { marginTop: 5, fontSize: 14, lineHeight: 17, fontWeight: FontWeight.Medium },
});
