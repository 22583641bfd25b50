import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

export const CarouselCopyrights = memo(function CarouselCopyrights({
  copyrights,
  wrapperStyle = styles.wrapper,
}: {
  copyrights: readonly string[];
  /**
   * Replaces the default top margin instead of adding to it. The gap between lines stays unless
   * this style sets its own.
   */
  wrapperStyle?: StyleProp<ViewStyle>;
}) {
  if (copyrights.length === 0) return null;
  return (
    <View style={[styles.lines, wrapperStyle]}>
      {copyrights.map((line, index) => (
        <ThemedText key={index} themeColor={VizeDezoz.white} numberOfLines={1} style={styles.line}>
          {line}
        </ThemedText>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  wrapper: { marginTop: 8 },
  lines: { gap: 1 },
  line: { fontSize: 7, lineHeight: 8, fontWeight: FontWeight.Regular, opacity: 0.4 },
});
