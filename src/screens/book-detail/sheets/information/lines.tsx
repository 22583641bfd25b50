/*
 * Holds the layout pieces that the tabs of this sheet share: spaced blocks, titled long texts,
 * rows with a title and short texts.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { HtmlText } from '#/ui/html/HtmlText';
import { COMMON_SECTION_VERTICAL_SPACING } from '#/ui/layout/sizes';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { IntroTitle } from '../../sections/introduction/IntroTitle';

/**
 * The spacing comes from `gap`, so a child that renders nothing leaves no hole between its
 * neighbours.
 */
export const IntroBlocks = ({ children }: PropsWithChildren) => <View style={styles.blocks}>{children}</View>;

/** Renders nothing without a text. */
export const ContentsSection = ({ title, value }: { title: string; value?: string }) =>
  value ? (
    <View>
      <IntroTitle title={title} />
      <HtmlText html={value} isBoldPlain themeColor={VizeDezoz.fillTertiary} style={styles.long} />
    </View>
  ) : null;

/** A value beside its title. */
export const IntroItem = ({ children, title }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.item}>
    <ThemedText themeColor={VizeDezoz.fillTertiary} style={[styles.text, styles.title]}>
      {title}
    </ThemedText>
    <View style={styles.value}>{children}</View>
  </View>
);

/**
 * Cuts off after three lines, unlike the long texts of `ContentsSection`, which set no limit.
 */
export const IntroText = ({ children }: PropsWithChildren) => (
  <ThemedText themeColor={VizeDezoz.fillTertiary} numberOfLines={3} style={styles.text}>
    {children}
  </ThemedText>
);

/**
 * The minimum width lines up the values behind short titles, while a longer title pushes its value
 * to the right. The value takes the rest of the row, so its text wraps there.
 */
const styles = StyleSheet.create({
  blocks: { gap: COMMON_SECTION_VERTICAL_SPACING },
  long: { fontSize: 14, lineHeight: 23 },
  item: { flexDirection: 'row' },
  title: { minWidth: 48, marginRight: 20 },
  value: { flex: 1 },
  text: { fontSize: 14, lineHeight: 18 },
});
